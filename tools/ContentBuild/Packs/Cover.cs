using ContentBuild.Art;

namespace ContentBuild.Packs;

/// <summary>A picture with the game's logo on it.</summary>
/// <param name="X">The middle of the logo, in units of the picture; so Y.</param>
sealed record Cover(string Picture, string Logo, int X, int Y, int Width)
{
    public IEnumerable<string> Drawings => [Picture, Logo];

    public Product Make(string name, Gallery gallery)
    {
        if (Drawings.FirstOrDefault(path => !gallery.Has(path)) is { } missing)
            throw new ContentException(name, $"there is no drawing {missing}.svg");
        return Product.Plain(name + ".jpg", Drawings.Select(gallery.FileOf), () => Paint(gallery[Picture], gallery[Logo])) with
        {
            Recipe = ToString(),
        };
    }

    byte[] Paint(Drawing picture, Drawing logo) => Raster.Jpeg((int)picture.Width, (int)picture.Height, canvas =>
    {
        picture.Paint(canvas);
        var scale = Width / logo.Width;
        canvas.Translate(X - Width / 2f, Y - logo.Height * scale / 2);
        canvas.Scale(scale);
        logo.Paint(canvas);
    });
}
