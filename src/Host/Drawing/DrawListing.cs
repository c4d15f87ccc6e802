using System.Globalization;
using System.Text;

namespace Platform;

/// <summary>Writes a draw list as text, so that tests can check it without a graphics library.</summary>
sealed class DrawListing(View view)
{
    readonly StringBuilder _text = new();

    /// <param name="colour">Of the first corner, premultiplied.</param>
    public void Add(string layer, Painter painter, Rgba8 colour)
    {
        var paint = painter.Paint!;
        _text.Append(layer).Append(" | ").Append(painter.Node.Name).Append(" | ").Append(paint.Program);
        if (paint.Main != null)
            _text.Append(" \"").Append(paint.Main.Name).Append('"');
        _text.Append(' ').Append(BlendName(paint)).Append(MaskName(paint)).Append(' ').Append(colour).Append(" |");
        AddCorners(painter);
        _text.Append('\n');
    }

    public string End(int drawCalls) => _text.Append(CultureInfo.InvariantCulture, $"{drawCalls} draw calls\n").ToString();

    static string BlendName(Paint paint) => paint.Blend == Blend.Factors
        ? string.Create(CultureInfo.InvariantCulture, $"{paint.Source}/{paint.Destination}")
        : paint.Blend.ToString().ToLowerInvariant();

    static string MaskName(Paint paint) => paint.Stencil switch
    {
        Stencil.Inside => string.Create(CultureInfo.InvariantCulture, $" in mask {paint.MaskId}"),
        Stencil.Write => string.Create(CultureInfo.InvariantCulture, $" writes mask {paint.MaskId}"),
        _ => "",
    };

    /// <summary>Top left, top right, bottom right and bottom left of the mesh's extent, in pixels from the surface's top left.</summary>
    void AddCorners(Painter painter)
    {
        var extent = painter.Mesh!.Extent;
        AddCorner(painter, new Vec2(extent.Min.X, extent.Max.Y));
        AddCorner(painter, extent.Max);
        AddCorner(painter, new Vec2(extent.Max.X, extent.Min.Y));
        AddCorner(painter, extent.Min);
    }

    void AddCorner(Painter painter, Vec2 corner)
    {
        var pixel = view.ToPixels(painter.Node.ToWorld(corner));
        _text.Append(CultureInfo.InvariantCulture, $" {Round(pixel.X)},{Round(pixel.Y)}");
    }

    // Adding 0 turns -0 into 0.
    static double Round(float value) => Math.Round(value, 2) + 0;
}
