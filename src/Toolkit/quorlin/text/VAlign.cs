namespace quorlin.text;

/// <summary>Where a block of lines stands between top and bottom.</summary>
public static class VAlign
{
    public const string TOP = "top";
    public const string CENTER = "center";
    public const string BOTTOM = "bottom";

    public static bool isValid(string? value) => value is TOP or CENTER or BOTTOM;
}
