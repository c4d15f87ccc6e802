using pellatrove.quorlin.animation;

namespace pellatrove.quorlin.location;

/// <summary>A chest on the map, which holds a present.</summary>
public class LocationBonusWrapper : RigwellAnimationClip
{
    public virtual void setStateBonusChestEmpty() => gotoAndPlay("bonusChestEmpty");

    public virtual void setStateBonusChestIdle() => gotoAndPlay("bonusChestIdle", 0);

    public virtual void setStateBonusChestOpen(Action? onComplete) => gotoAndPlay("bonusChestOpen", 1, onComplete);
}
