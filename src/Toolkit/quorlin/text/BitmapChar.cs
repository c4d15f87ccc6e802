using quorlin.display;
using quorlin.textures;

namespace quorlin.text;

/// <summary>One glyph of a bitmap font.</summary>
/// <param name="charID">The character's code.</param>
/// <param name="xOffset">From the pen to the glyph's left side, in the font's own pixels.</param>
/// <param name="yOffset">From the top of the line to the glyph's top.</param>
public record BitmapChar(int charID, SubTexture texture, float xOffset, float yOffset, float xAdvance) : IGlyph
{
    public float width { get; } = texture.width;
    public float height { get; } = texture.height;
    public float bearing => xOffset;
    public bool isVisible => width > 0 && height > 0;

    public Image createImage() => new(texture);

    /// <summary>Has no effect: pairs of letters don't move closer.</summary>
    public void addKerning(int charID, float amount) { }

    public float getKerning(int charID) => 0;
}
