namespace pellatrove.graphics.gfx;

/// <summary>An empty cell of a column: only its mark and its sparkle are seen.</summary>
public class EmptyColumnGfx : SimpleStoneGfx
{
    public override void beginCreate() { }

    public override void advanceTime(float time) { }

    public override double playAnimation(PlayAnimationData data) => 0;

    public override void playOnceAnimation() { }

    public override void setGfxVisible(bool visible) { }

    public override void updateGfxVisible() { }

    public override IStoneGfx? clone()
    {
        var copy = new EmptyColumnGfx();
        copy.updateMark(_mark != null);
        return copy;
    }
}
