using ContentBuild.Art;
using SkiaSharp;

namespace ContentBuild.Packs;

/// <summary>A part of a place, with somebody who stands before it.</summary>
/// <param name="X">The left edge of that part, in units of the place; so Y and Width.</param>
/// <param name="At">The middle of who stands there, in units of the card.</param>
sealed record Postcard(string Place, int X, int Y, int Width, string Who, int At)
{
    const int CardWidth = 480, CardHeight = 270;

    /// <summary>Who stands on a card, and how far above its lower edge.</summary>
    const float Tall = 190, Above = 16;

    /// <summary>From the card's edge to the end of its outline, and to the picture.</summary>
    const float Line = 4, Edge = 14;

    static readonly SKColor _line = new(0xB9, 0x7A, 0x3E), _paper = new(0xFF, 0xFB, 0xEA);

    public IEnumerable<string> Drawings => [Place, Who];

    public Product Make(string name, Gallery gallery)
    {
        if (Drawings.FirstOrDefault(path => !gallery.Has(path)) is { } missing)
            throw new ContentException(name, $"there is no drawing {missing}.svg");
        return Product.File(name, Drawings.Select(gallery.FileOf), () => Paint(gallery[Place], gallery[Who])) with
        {
            Recipe = ToString(),
        };
    }

    byte[] Paint(Drawing place, Drawing who) => Raster.Jpeg(CardWidth, CardHeight, canvas =>
    {
        canvas.Clear(_line);
        canvas.ClipRect(new SKRect(Line, Line, CardWidth - Line, CardHeight - Line));
        canvas.Clear(_paper);
        canvas.ClipRect(new SKRect(Edge, Edge, CardWidth - Edge, CardHeight - Edge));
        canvas.Save();
        canvas.Scale((float)CardWidth / Width);
        canvas.Translate(-X, -Y);
        place.Paint(canvas);
        canvas.Restore();
        var scale = Tall / who.Height;
        canvas.Translate(At - who.Width * scale / 2, CardHeight - Above - Tall);
        canvas.Scale(scale);
        who.Paint(canvas);
    });
}
