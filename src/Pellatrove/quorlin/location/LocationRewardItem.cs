using pellatrove.quorlin.animation;
using vantex.errors;

namespace pellatrove.quorlin.location;

/// <summary>A thing on the map that a level brings.</summary>
public class LocationRewardItem : RigwellAnimationClip
{
    protected string? _name;

    public virtual void setName(string name) => _name = name;

    public virtual void play()
    {
        if (_name == null) throw new Error("'name' is undefined! call setName() first");

        gotoAndPlay(_name, 0);
    }
}
