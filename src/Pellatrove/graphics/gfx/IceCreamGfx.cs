namespace pellatrove.graphics.gfx;

/// <summary>An ice cream.</summary>
public class IceCreamGfx : ArmatureGfx
{
    const string ASSET = "ice_cream";

    public override void beginCreate()
    {
        setGfx(ASSET, true, StoneAssets.ICE_CREAM_STONE);
        base.beginCreate();
    }

    public override double playEffect()
    {
        start(StoneAssets.ICE_CREAM_IDLE);
        return _armatureObj?.armature.animation.lastAnimationState.realTotalTime ?? 0;
    }

    public override void onPlayHint() => start(StoneAssets.ICE_CREAM_STONE);

    public override IStoneGfx? clone() => cloneInto(new IceCreamGfx());
}
