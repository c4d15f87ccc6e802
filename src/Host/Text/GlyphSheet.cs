namespace Platform;

/// <summary>Packs glyphs into a picture in rows, one after another, so that none ever has to move.</summary>
sealed class GlyphSheet(int width, int height)
{
    /// <summary>Empty pixels between glyphs: outlines reach over a glyph's box.</summary>
    const int Gap = 4;

    int _x = Gap, _y = Gap, _rowHeight;

    internal Picture Picture { get; } = Picture.ForGlyphs(width, height);

    /// <summary>The glyph with its place in the picture, or none when there is no room left.</summary>
    internal Glyph? Put(in DrawnGlyph drawn)
    {
        if (drawn.Width == 0)
            return drawn.Glyph;
        if (_x + drawn.Width + Gap > width)
            (_x, _y, _rowHeight) = (Gap, _y + _rowHeight + Gap, 0);
        if (_y + drawn.Height + Gap > height)
            return null;

        Picture.PutGlyph(_x, _y, drawn.Width, drawn.Height, drawn.Coverage);
        float left = (float)_x / width, right = (float)(_x + drawn.Width) / width;
        float bottom = (float)_y / height, top = (float)(_y + drawn.Height) / height;
        _x += drawn.Width + Gap;
        _rowHeight = Math.Max(_rowHeight, drawn.Height);
        return drawn.Glyph with
        {
            UvTL = new(left, top),
            UvTR = new(right, top),
            UvBR = new(right, bottom),
            UvBL = new(left, bottom),
        };
    }

    internal void Clear()
    {
        (_x, _y, _rowHeight) = (Gap, Gap, 0);
        Picture.PutGlyph(0, 0, width, height, new byte[width * height]);
    }
}
