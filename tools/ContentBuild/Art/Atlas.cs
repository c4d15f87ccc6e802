using System;
using System.Collections.Generic;
using System.Linq;

namespace ContentBuild.Art;

/// <summary>Many drawings on one picture, in rows, the tallest first.</summary>
sealed class Atlas
{
    const int Gap = 2;
    const int UsualWidth = 1024;
    const int Most = 2048;

    readonly List<(Region Region, Drawing Drawing)> _entries = [];

    public IEnumerable<Region> Regions => _entries.Select(static e => e.Region);
    public int Width { get; private init; }
    public int Height { get; private set; }

    /// <param name="place">Names the atlas in complaints.</param>
    public static Atlas Pack(string place, IEnumerable<KeyValuePair<string, Drawing>> drawings)
    {
        var tallestFirst = drawings.OrderByDescending(static d => d.Value.Height).ThenBy(static d => d.Key, StringComparer.Ordinal).ToList();
        var widest = tallestFirst.Select(static d => (int)d.Value.Width).DefaultIfEmpty().Max();
        var atlas = new Atlas { Width = Math.Max(UsualWidth, widest + 2 * Gap) };
        var (x, y, row) = (Gap, Gap, 0);
        foreach (var (name, drawing) in tallestFirst)
        {
            var (width, height) = ((int)drawing.Width, (int)drawing.Height);
            if (x + width + Gap > atlas.Width)
                (x, y, row) = (Gap, y + row + Gap, 0);
            if (width > Most || y + height + Gap > Most)
                throw new ContentException(place, $"the pictures don't fit, beginning with {name}");
            atlas._entries.Add((new Region(name, x, y, width, height), drawing));
            (x, row) = (x + width + Gap, Math.Max(row, height));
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
            drawing.Paint(canvas);
            canvas.Restore();
        }
    });
}
