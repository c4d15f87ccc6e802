/*
 * Paints the drawings of a gallery, each with its name below, into one JPEG of 16 columns. ToJpeg
 * sorts the names into rows and places the cells, and Paint fits a drawing into its cell.
 */
using ContentBuild.Art;
using SkiaSharp;

namespace ContentBuild.Views;

/// <summary>All drawings at a glance, with their names.</summary>
static class ContactSheet
{
    const int Columns = 16;
    const int Width = 72, Height = 78;
    const float Room = 60;

    static readonly SKColor _back = new(0x8A, 0x8A, 0xC8), _title = new(0x2A, 0x2A, 0x5A);

    public static byte[] ToJpeg(Gallery gallery)
    {
        // Groups by the first folder, so each starts a new row; names without a slash share the
        // empty key.
        var rows = gallery.Names.GroupBy(static n => n[..(n.IndexOf('/') + 1)])
            .SelectMany(static folder => folder.Chunk(Columns)).ToList();
        return Raster.Jpeg(Columns * Width, rows.Count * Height, canvas =>
        {
            canvas.Clear(_back);
            using var font = new SKFont(SKTypeface.Default, 7);
            using var ink = new SKPaint { Color = _title, IsAntialias = true };
            for (var row = 0; row < rows.Count; row++)
            {
                for (var column = 0; column < rows[row].Length; column++)
                {
                    var name = rows[row][column];
                    canvas.Save();
                    // Moves the origin to the middle of the picture's room, which leaves the foot
                    // of the cell to the label.
                    canvas.Translate(column * Width + Width / 2f, row * Height + Room / 2 + 4);
                    Paint(canvas, gallery[name]);
                    canvas.Restore();
                    var shown = name[(name.LastIndexOf('/') + 1)..];
                    // Keeps the end of a long name: the ellipsis and 17 characters make 18.
                    var label = shown.Length > 18 ? "…" + shown[^17..] : shown;
                    canvas.DrawText(label, column * Width + Width / 2f, (row + 1) * Height - 4, SKTextAlign.Center, font, ink);
                }
            }
        });
    }

    static void Paint(SKCanvas canvas, Drawing drawing)
    {
        // Shrinks but never enlarges: a drawing 120 wide and 30 high is painted at half size.
        var scale = System.Math.Min(1, Room / System.Math.Max(drawing.Width, drawing.Height));
        canvas.Scale(scale);
        canvas.Translate(-drawing.Width / 2, -drawing.Height / 2);
        drawing.Paint(canvas);
    }
}
