using SkiaSharp;

namespace ContentBuild.Art;

/// <summary>Many drawings on one picture, in rows, the tallest first.</summary>
sealed class Atlas
{
    const int Gap = 2;

    /// <summary>No power of two, as heights hardly ever are: software drawing makes its programs anew for each mixture of both.</summary>
    const int UsualWidth = 1020;

    const int Most = 2048;

    readonly List<(Region Region, Drawing Drawing)> _entries = [];

    public IEnumerable<Region> Regions => _entries.Select(static e => e.Region);
    public int Width { get; private init; }
    public int Height { get; private set; }

    /// <param name="place">Names the atlas in complaints.</param>
    /// <param name="width">What doesn't fit in gets a wider one.</param>
    public static Atlas Pack(string place, IEnumerable<KeyValuePair<string, Drawing>> drawings, int width = UsualWidth)
    {
        var tallestFirst = drawings.OrderByDescending(static d => d.Value.Height).ThenBy(static d => d.Key, StringComparer.Ordinal).ToList();
        var widest = tallestFirst.Select(static d => (int)d.Value.Width).DefaultIfEmpty().Max();
        var atlas = new Atlas { Width = Math.Max(width, widest + 2 * Gap) };
        var (x, y, row) = (Gap, Gap, 0);
        foreach (var (name, drawing) in tallestFirst)
        {
            var (wide, high) = ((int)drawing.Width, (int)drawing.Height);
            if (x + wide + Gap > atlas.Width)
                (x, y, row) = (Gap, y + row + Gap, 0);
            if (wide > Most || y + high + Gap > Most)
                return width < Most
                    ? Pack(place, tallestFirst, Most)
                    : throw new ContentException(place, $"the pictures don't fit, beginning with {name}");
            atlas._entries.Add((new Region(name, x, y, wide, high), drawing));
            (x, row) = (x + wide + Gap, Math.Max(row, high));
        }
        atlas.Height = y + row + Gap;
        return atlas;
    }

    public byte[] ToPng() => Raster.Png(Width, Height, canvas =>
    {
        foreach (var (region, drawing) in _entries)
        {
            canvas.Save();
            canvas.Translate(region.X, region.Y);
            PaintWithRim(canvas, drawing);
            canvas.Restore();
        }
    });

    /// <summary>Repeats a drawing's outermost pixels around it: the screen mixes them with what lies there, and tiles would show a line between them.</summary>
    static void PaintWithRim(SKCanvas canvas, Drawing drawing)
    {
        const float pixel = 1f / Raster.PixelsPerUnit;
        using var bitmap = Raster.Bitmap((int)drawing.Width, (int)drawing.Height, SKColors.Transparent, own => drawing.Paint(own));
        using var tile = SKShader.CreateBitmap(bitmap, SKShaderTileMode.Clamp, SKShaderTileMode.Clamp, SKMatrix.CreateScale(pixel, pixel));
        using var paint = new SKPaint { Shader = tile };
        canvas.DrawRect(SKRect.Inflate(SKRect.Create(drawing.Width, drawing.Height), pixel, pixel), paint);
    }
}
