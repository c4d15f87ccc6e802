namespace quorlin.text;

/// <summary>A glyph with its place in a laid out text: x to the right, y downwards.</summary>
/// <param name="index">Which character of the text it shows.</param>
public struct CharLocation<TGlyph>(TGlyph chr, int index, float x, float y) where TGlyph : IGlyph
{
    public readonly TGlyph chr = chr;
    public readonly int index = index;
    public float x = x, y = y;

    /// <summary>How many pixels of the screen one of the font's takes.</summary>
    public float scale = 1;
}
