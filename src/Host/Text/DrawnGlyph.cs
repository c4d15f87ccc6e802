namespace Platform;

/// <summary>A glyph with its pixels, not yet in any picture.</summary>
/// <param name="Coverage">One byte a pixel, the bottom row first.</param>
readonly record struct DrawnGlyph(Glyph Glyph, int Width, int Height, byte[] Coverage);
