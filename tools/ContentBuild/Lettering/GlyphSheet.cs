/*
 * Draws a typeface's characters into one picture and writes the matching tables. The constructor
 * does the work in order: Draw computes each glyph's pixels from its distance to the pen lines,
 * then Place gives the glyphs their positions and yields the picture's height. ToPng, ToAtlas and
 * ToTable only read that result, so their coordinates agree. With a spread the pixels hold a
 * distance field, without one plain smooth letters that may have a rim.
 */
using System.IO;
using System.Xml.Linq;
using SkiaSharp;

namespace ContentBuild.Lettering;

/// <summary>A typeface's letters on one picture, with the table that says where each stands.</summary>
sealed class GlyphSheet
{
    const int Width = 1024;

    static readonly SKColor _rimColour = new(0x4E, 0x24, 0x10);

    readonly Typeface _face;
    readonly int _size;
    readonly int _spread;
    readonly int _rim;
    readonly List<Glyph> _glyphs;
    readonly int _height;

    /// <param name="size">Pixels of an em.</param>
    /// <param name="spread">How many pixels around the edge the distance to it is told. 0 draws plain letters.</param>
    /// <param name="rim">How many dark pixels surround plain letters.</param>
    public GlyphSheet(Typeface face, IEnumerable<char> characters, int size, int spread, int rim = 0)
    {
        (_face, _size, _spread, _rim) = (face, size, spread, rim);
        // Draw reads the four fields set above, so they come first. AsOrdered keeps the
        // characters' order for the table although they are drawn in parallel.
        _glyphs = [.. characters.AsParallel().AsOrdered().Select(Draw)];
        _height = Place();
    }

    public byte[] ToPng()
    {
        // Four bytes for each pixel; what no glyph covers stays zero and thus transparent.
        var pixels = new byte[Width * _height * 4];
        foreach (var glyph in _glyphs)
        {
            for (var i = 0; i < glyph.Alpha.Length; i++)
                Colour(glyph, i).CopyTo(pixels, ((glyph.Y + i / glyph.Width) * Width + glyph.X + i % glyph.Width) * 4);
        }
        var info = new SKImageInfo(Width, _height, SKColorType.Rgba8888, SKAlphaType.Premul);
        using var image = SKImage.FromPixelCopy(info, pixels);
        using var data = image.Encode(SKEncodedImageFormat.Png, 100);
        return data.ToArray();
    }

    /// <summary>An atlas that knows the whole picture under each of the names.</summary>
    public byte[] ToAtlas(IEnumerable<string> names) => Save(new XElement("TextureAtlas", names.Select(name => new XElement(
        "SubTexture", Attributes(("name", name), ("x", 0), ("y", 0), ("width", Width), ("height", _height))))));

    public byte[] ToTable(string name)
    {
        var info = new XElement("info", Attributes(("face", name), ("size", _size)));
        // Only a distance field is announced to the reader of the table; plain letters go without
        // these attributes.
        if (_spread > 0)
            info.Add(Attributes(("renderMode", "sdf"), ("outline", _spread)));
        return Save(new XElement(
            "font", info,
            new XElement("common", Attributes(
                ("lineHeight", Scaled(_face.Ascent + _face.Descent)), ("base", Scaled(_face.Ascent)))),
            new XElement("chars", new XAttribute("count", _glyphs.Count), _glyphs.Select(Row))));
    }

    /// <summary>White letters, with the rim where they leave something of a pixel.</summary>
    static byte[] Colour(Glyph glyph, int pixel)
    {
        var (white, alpha) = (glyph.White[pixel], glyph.Alpha[pixel]);
        return [Mix(_rimColour.Red), Mix(_rimColour.Green), Mix(_rimColour.Blue), alpha];

        // Blends from the rim's colour to white, already multiplied by alpha as Premul demands.
        // With white 100, alpha 200 and a rim value of 78 it gives 100 + 100 * 78 / 255 = 130.
        // Without a rim white equals alpha, and so does the result.
        byte Mix(byte rim) => (byte)(white + (alpha - white) * rim / 255);
    }

    static XElement Row(Glyph glyph) => new("char", Attributes(
        ("id", (int)glyph.Character), ("x", glyph.X), ("y", glyph.Y), ("width", glyph.Width), ("height", glyph.Height),
        ("xoffset", glyph.Left), ("yoffset", glyph.Top), ("xadvance", glyph.Advance)));

    static XAttribute[] Attributes(params (string Name, object Value)[] values) =>
        [.. values.Select(static v => new XAttribute(v.Name, v.Value))];

    static byte[] Save(XElement root)
    {
        var file = new MemoryStream();
        root.Save(file);
        return file.ToArray();
    }

    int Scaled(float units) => (int)MathF.Round(units * _size / _face.Em);

    Glyph Draw(char character)
    {
        var scale = _size / (float)_face.Em;
        var lines = _face.LinesOf(character.ToString()).ToArray();
        var advance = Scaled(_face.Letters[character.ToString()].Advance);
        // A character without strokes keeps its advance but has no pixels, and Place passes it
        // over.
        if (lines.Length == 0)
            return new Glyph(character, 0, 0, 0, 0, advance, [], []);
        // Leaves room for the whole fade outside the edge, at least one pixel, and for the rim
        // beyond it.
        var margin = Math.Max(_spread, 1) + _rim;
        var ends = lines.SelectMany(static l => new[] { l.From, l.To }).ToArray();
        var left = (int)MathF.Floor(ends.Min(static e => e.X - e.Radius) * scale) - margin;
        var right = (int)MathF.Ceiling(ends.Max(static e => e.X + e.Radius) * scale) + margin;
        // The typeface's y goes up from the baseline and the picture's goes down from the ascent,
        // so the highest point gives the top.
        var top = (int)MathF.Floor((_face.Ascent - ends.Max(static e => e.Y + e.Radius)) * scale) - margin;
        var bottom = (int)MathF.Ceiling((_face.Ascent - ends.Min(static e => e.Y - e.Radius)) * scale) + margin;
        var white = new byte[(right - left) * (bottom - top)];
        var alpha = new byte[white.Length];
        for (var i = 0; i < alpha.Length; i++)
        {
            // Measures at the middle of the pixel, turned back into the typeface's units.
            var x = (left + i % (right - left) + 0.5f) / scale;
            var y = _face.Ascent - (top + i / (right - left) + 0.5f) / scale;
            // The nearest line decides, which joins overlapping strokes into one shape.
            var distance = float.MaxValue;
            foreach (var line in lines)
                distance = MathF.Min(distance, line.DistanceTo(x, y));
            white[i] = Cover(distance * scale);
            alpha[i] = Cover(distance * scale - _rim);
        }
        return new Glyph(character, right - left, bottom - top, left, top, advance, white, alpha);
    }

    /// <summary>
    /// The edge itself gives 128. With spread 0 the fade is one pixel wide; with spread 4 it runs
    /// from 4 pixels inside to 4 outside, and 2 pixels outside give 64.
    /// </summary>
    byte Cover(float pixelsFromEdge) => (byte)MathF.Round(255 * Math.Clamp(0.5f - pixelsFromEdge / Math.Max(2 * _spread, 1), 0, 1));

    /// <summary>
    /// Fills rows from left to right with one free pixel around each glyph, and returns the height
    /// used. Tallest first keeps the heights within a row close; the character settles ties, so the
    /// layout is repeatable.
    /// </summary>
    int Place()
    {
        var (x, y, row) = (1, 1, 0);
        var tallestFirst = _glyphs.Where(static g => g.Width > 0).OrderByDescending(static g => g.Height);
        foreach (var glyph in tallestFirst.ThenBy(static g => g.Character))
        {
            // A glyph 40 wide still fits at x = 983, since 983 + 40 + 1 is 1024; at 984 it begins
            // a new row below the tallest of this one.
            if (x + glyph.Width + 1 > Width)
                (x, y, row) = (1, y + row + 1, 0);
            (glyph.X, glyph.Y) = (x, y);
            (x, row) = (x + glyph.Width + 1, Math.Max(row, glyph.Height));
        }
        return y + row + 1;
    }

    sealed record Glyph(char Character, int Width, int Height, int Left, int Top, int Advance, byte[] White, byte[] Alpha)
    {
        /// <summary>
        /// Zero until Place sets them, and they stay so for a glyph without pixels.
        /// </summary>
        public int X { get; set; }
        public int Y { get; set; }
    }
}
