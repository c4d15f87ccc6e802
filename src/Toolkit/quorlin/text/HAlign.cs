namespace quorlin.text;

/// <summary>Where lines stand between the left and the right side.</summary>
public static class HAlign
{
    public const string LEFT = "left";
    public const string CENTER = "center";
    public const string RIGHT = "right";

    public static bool isValid(string? value) => value is LEFT or CENTER or RIGHT;
}
