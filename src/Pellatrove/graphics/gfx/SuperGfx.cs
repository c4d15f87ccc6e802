using quorlin.display;

namespace pellatrove.graphics.gfx;

/// <summary>The super stone.</summary>
public class SuperGfx : SparklingGfx
{
    const string ASSET = "super";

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
