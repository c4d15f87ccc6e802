namespace quorlin.text;

/// <summary>A glow around a text or a shadow under it. Several text fields may share one.</summary>
public class TextStyle
{
    public const string STYLE_GLOW = "glow";
    public const string STYLE_SHADOW = "dropShadow";

    /// <summary>How far the shadow lies from the text.</summary>
    public float x, y;

    public float strength;

    /// <summary>The size of the glow or of the shadow's soft edge.</summary>
    public float blur;

    /// <summary>One of the constants here.</summary>
    public string? type;

    /// <summary>As 0xRRGGBB.</summary>
    public uint color;
}
