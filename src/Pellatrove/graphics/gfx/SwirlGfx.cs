namespace pellatrove.graphics.gfx;

/// <summary>The swirl.</summary>
public class SwirlGfx : ArmatureGfx
{
    public const string GRAPGHICS_NAME = "swirl";
    public const string ACTIVE_ANIM_NAME = "swirlActive";
    public const string DESTROY_ANIM_NAME = "swirlDestroy";

    public override bool hasExplodeAnimation() => true;

    public override void beginCreate()
    {
        setGfx(GRAPGHICS_NAME, false, null);
        base.beginCreate();
        start(GRAPGHICS_NAME);
    }

    public override void explode()
    {
        start(DESTROY_ANIM_NAME);
        destroyMirror();
    }

    public override IStoneGfx? clone() => cloneInto(new SwirlGfx());
}
