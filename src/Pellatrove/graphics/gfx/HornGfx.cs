namespace pellatrove.graphics.gfx;

/// <summary>A horn, which sounds when it is hit.</summary>
public class HornGfx() : BlockerGfx("horn")
{
    /// <summary>By level.</summary>
    public static readonly string?[] GRAPHICS_NAME = [null, "ruporLvl1", "ruporLvl2", "ruporLvl3"];

    public const string ANIMATION_NAME_PREFIX = "ruporLvl";
    public const string ANIMATION_NAME_POSTFIX = "Destroy";

    public override string? graphicsName => _level >= 0 && _level < GRAPHICS_NAME.Length ? GRAPHICS_NAME[_level] : null;
    public override string? explodeName => $"{ANIMATION_NAME_PREFIX}{_level}{ANIMATION_NAME_POSTFIX}";

    public override IStoneGfx? clone() => cloneInto(new HornGfx());
}
