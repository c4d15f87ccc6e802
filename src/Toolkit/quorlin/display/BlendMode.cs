using vantex.errors;

namespace quorlin.display;

/// <summary>The ways in which a display can join what lies below it, and the host's codes for their blend factors.</summary>
public static class BlendMode
{
    public const string AUTO = "auto";
    public const string NONE = "none";
    public const string NORMAL = "normal";
    public const string ADD = "add";
    public const string MULTIPLY = "multiply";
    public const string SCREEN = "screen";
    public const string ERASE = "erase";
    public const string MASK = "mask";
    public const string BELOW = "below";

    const int ZERO = 0;
    const int ONE = 1;
    const int DESTINATION_COLOR = 2;
    const int SOURCE_ALPHA = 5;
    const int DESTINATION_ALPHA = 7;
    const int ONE_MINUS_DESTINATION_ALPHA = 8;
    const int ONE_MINUS_SOURCE_ALPHA = 10;

    /// <summary>The factors for colours whose alpha is multiplied in, as all that is drawn has it.</summary>
    public static (int source, int destination) getBlendFactors(string mode, bool premultipliedAlpha = true) => mode switch
    {
        NONE => (ONE, ZERO),
        NORMAL or SCREEN => (ONE, ONE_MINUS_SOURCE_ALPHA),
        ADD => (ONE, ONE),
        MULTIPLY => (DESTINATION_COLOR, ONE_MINUS_SOURCE_ALPHA),
        ERASE => (ZERO, ONE_MINUS_SOURCE_ALPHA),
        MASK => (ZERO, SOURCE_ALPHA),
        BELOW => (ONE_MINUS_DESTINATION_ALPHA, DESTINATION_ALPHA),
        _ => throw new ArgumentError($"Invalid blend mode {mode}", "BlendMode"),
    };
}
