namespace pellatrove.graphics.gfx;

/// <summary>A stone mask, which looks the same however many hits it still takes.</summary>
public class LockGfx() : BlockerGfx("lock")
{
    public const string GRAPHICS_NAME = "stoneMaskIdle";
    public const string DESTROY_NAME = "stoneMaskDestroy";

    public override string? graphicsName => GRAPHICS_NAME;
    public override string? explodeName => DESTROY_NAME;

    public override IStoneGfx? clone() => cloneInto(new LockGfx());
}
