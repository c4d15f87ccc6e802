using quorlin.display;

namespace pellatrove.graphics.gfx;

/// <summary>The super stone.</summary>
public class SuperGfx : SparklingGfx
{
    const string ASSET = "super";

    /// <summary>Seconds from the burst to the end of its picture.</summary>
    const float BURST = 0.2f;

    /// <summary>The board goes on as soon as it bursts.</summary>
    public override double explodeDuration => base.explodeDuration - BURST;

    public override float destroyPause => BURST;

    public override void beginCreate()
    {
        setGfx(ASSET, true, null);
        base.beginCreate();
        createBonus();
    }

    public override void explode() => start(StoneAssets.EXPLOSION_GRAPHIC);

    public override void setGfxVisible(bool visible)
    {
        base.setGfxVisible(visible);
        if (_bonus?.armature.display is DisplayObject sparkle)
            sparkle.visible = visible;
    }

    public override IStoneGfx? clone() => cloneInto(new SuperGfx());
}
