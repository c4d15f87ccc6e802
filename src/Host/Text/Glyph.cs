namespace Platform;

/// <summary>One drawn character: its box around the pen on the baseline, y up, and where it lies in the font's picture.</summary>
public struct Glyph
{
    public float Advance, Width, MinX, MaxX, MinY, MaxY;
    public Vec2 UvTL, UvTR, UvBR, UvBL;
}
