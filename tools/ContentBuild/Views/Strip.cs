/*
 * Renders animations as a PNG of small pictures, each showing one frame on a chequered floor.
 * ToPng picks the frames through MomentsOf, lays them out in rows of ten, and for each picture
 * paints the floor and then the layers in their order, so later layers cover earlier ones.
 */
using ContentBuild.Art;
using ContentBuild.Clips;
using SkiaSharp;

namespace ContentBuild.Views;

/// <summary>Shows a clip's movements as rows of pictures, one a moment, so that they can be judged without the game.</summary>
sealed class Strip(Gallery gallery, IReadOnlyCollection<Animation> movements)
{
    const int Cell = 64;
    const int Columns = 10;

    static readonly SKColor[] _floor = [new(0x63, 0x63, 0xAF), new(0x54, 0x54, 0xA0)];

    /// <param name="cells">How many cells of the board each picture shows, across and down.</param>
    public byte[] ToPng(int cells)
    {
        var size = cells * Cell;
        // Chunks within each movement, so that every movement starts a new row.
        var moments = movements
            .SelectMany(static m => MomentsOf(m).Select(frame => (Movement: m, Frame: frame)).Chunk(Columns)).ToList();
        return Raster.Png(Columns * (size + 4), moments.Count * (size + 4), canvas =>
        {
            for (var row = 0; row < moments.Count; row++)
            {
                for (var column = 0; column < moments[row].Length; column++)
                {
                    canvas.Save();
                    canvas.Translate(column * (size + 4), row * (size + 4));
                    canvas.ClipRect(new SKRect(0, 0, size, size));
                    PaintFloor(canvas, cells);
                    // The floor is laid from the corner, but poses count from the middle of the
                    // picture.
                    canvas.Translate(size / 2f, size / 2f);
                    foreach (var layer in moments[row][column].Movement.Layers)
                        Paint(canvas, layer, layer.At(moments[row][column].Frame));
                    canvas.Restore();
                }
            }
        });
    }

    /// <summary>Every second frame, or fewer of a long movement.</summary>
    static IEnumerable<int> MomentsOf(Animation movement)
    {
        // Keeps a movement within 19 pictures and so within two rows: 100 frames give a step of 6
        // and 17 pictures, 0 to 96. A movement of no frames still gives one.
        var step = Math.Max(2, movement.Frames / (2 * Columns - 1) + 1);
        return Enumerable.Range(0, movement.Frames / step + 1).Select(i => i * step);
    }

    static void PaintFloor(SKCanvas canvas, int cells)
    {
        using var paint = new SKPaint();
        for (var i = 0; i < cells * cells; i++)
        {
            paint.Color = _floor[(i / cells + i % cells) % 2];
            canvas.DrawRect(i % cells * Cell, i / cells * Cell, Cell, Cell, paint);
        }
    }

    void Paint(SKCanvas canvas, Layer layer, Pose pose)
    {
        // Comes before the gallery is asked, as a layer without a picture has no name to look up.
        // Negative scales pass and mirror the drawing.
        if (layer.Pic == "" || pose.Alpha <= 0 || pose.ScaleX == 0 || pose.ScaleY == 0)
            return;
        var drawing = gallery[layer.Pic];
        // Alpha is capped at 1 first, since more than 255 doesn't fit into the byte.
        var colour = layer.Tint.WithAlpha((byte)MathF.Round(Math.Min(1, pose.Alpha) * 255));
        using var tint = SKColorFilter.CreateBlendMode(colour, SKBlendMode.Modulate);
        using var paint = new SKPaint { ColorFilter = tint };
        canvas.Save();
        canvas.Translate(pose.X, pose.Y);
        canvas.RotateDegrees(pose.Turn);
        canvas.Scale(pose.ScaleX, pose.ScaleY);
        // The last step acts on the drawing first: its pivot, a fraction of its size, goes to the
        // origin, and then it is scaled, turned and moved.
        canvas.Translate(-layer.PivotX * drawing.Width, -layer.PivotY * drawing.Height);
        drawing.Paint(canvas, paint);
        canvas.Restore();
    }
}
