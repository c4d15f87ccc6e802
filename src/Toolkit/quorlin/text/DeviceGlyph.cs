using Platform;

namespace quorlin.text;

/// <summary>A glyph of one of the computer's own fonts, put down with its pen on the baseline.</summary>
/// <param name="isMark">An accent that stands over or under the character before it and takes no room.</param>
public readonly struct DeviceGlyph(Glyph glyph, float baseline, bool isMark) : IGlyph
{
    public readonly Glyph glyph = glyph;
    public readonly bool isMark = isMark;

    public float xOffset => 0;
    public float yOffset { get; } = baseline;
    public float width => isMark ? 0 : glyph.Width;
    public float xAdvance => isMark ? 0 : glyph.Advance;
    public float bearing => isMark ? 0 : glyph.MinX;
    public bool isVisible => glyph.Width >= 1;
}
