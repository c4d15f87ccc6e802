namespace pellatrove.graphics.gfx;

/// <summary>A fish in ice, which melts layer by layer.</summary>
public class FishGfx() : BlockerGfx("fish", hit: ANIMATION_NAME)
{
    public const string ANIMATION_NAME = "iceCubeDestroyFishLvl";

    /// <summary>By level.</summary>
    public static readonly string?[] GRAPHICS_NAME =
        [null, "iceCubeFishLvl1", "iceCubeFishLvl2", "iceCubeLvl3", "iceCubeLvl4", "iceCubeLvl5", "iceCubeLvl6"];

    public override string? graphicsName => _level >= 0 && _level < GRAPHICS_NAME.Length ? GRAPHICS_NAME[_level] : null;

    public override IStoneGfx? clone() => cloneInto(new FishGfx());
}
