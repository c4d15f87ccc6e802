using System.Globalization;
using System.Text.Json.Nodes;

namespace ContentBuild.Layouts;

/// <summary>Makes single layers of templates. Each lies around the point (0, 0).</summary>
sealed class LayerMaker(StyleBook styles)
{
    /// <summary>The height of the font's capitals, and the least box in which a line doesn't shrink, for a size of 1.</summary>
    const float Capitals = 0.715f, Line = 1.25f;

    const string Font = "BubbleBodySdf", Cream = "#FFFBEA";

    public static JsonObject Layer(string type, string? name, float x, float y)
    {
        var layer = new JsonObject { ["type"] = type };
        if (name != null)
            layer["instanceName"] = name;
        (layer["x"], layer["y"]) = (MathF.Round(x), MathF.Round(y));
        return layer;
    }

    public JsonObject Image(string? name, string picture, Size size)
    {
        var layer = Layer("image", name, -size.Width / 2, -size.Height / 2);
        (layer["textureName"], layer["width"], layer["height"]) = (picture, MathF.Round(size.Width), MathF.Round(size.Height));
        if (styles.GridOf(picture) is { } grid)
        {
            layer["scalingGridRect"] = new JsonObject
            {
                ["x"] = grid.X, ["y"] = grid.Y, ["width"] = grid.Width, ["height"] = grid.Height,
            };
        }
        return layer;
    }

    public static float HeightOf(Style style) => MathF.Ceiling(FontSize(style) * Line);

    public static JsonObject Text(string name, Style style, Size size)
    {
        var layer = Layer("text", name, -size.Width / 2, -size.Height / 2);
        (layer["width"], layer["height"]) = (MathF.Round(size.Width), MathF.Round(size.Height));
        (layer["fontFace"], layer["fontSize"]) = (Font, FontSize(style));
        (layer["fontColor"], layer["align"]) = (Color(style.Color ?? Cream), style.Align ?? "center");
        if (style.Outline is { } outline)
        {
            layer["filters"] = new JsonArray(new JsonObject
            {
                ["type"] = "glow", ["color"] = Color(outline), ["blurX"] = 2 * OutlineOf(style), ["strength"] = 2000,
            });
        }
        return layer;
    }

    /// <summary>A layer that holds others. Its own place is its middle or its upper left corner.</summary>
    public static JsonObject Container(
        string type, string name, IEnumerable<JsonObject> layers, Size size, bool fromCorner, float scale)
    {
        var (x, y) = fromCorner ? (size.Width / 2, size.Height / 2) : (0, 0);
        var container = Layer(type, name, -x * scale, -y * scale);
        if (scale != 1)
            (container["scaleX"], container["scaleY"]) = (MathF.Round(scale, 2), MathF.Round(scale, 2));
        container["layers"] = new JsonArray([.. new Piece(0, 0, [.. layers]).Move(x, y).Layers]);
        return container;
    }

    /// <summary>Small letters drown in a broad line.</summary>
    static int OutlineOf(Style style) => Math.Clamp((int)MathF.Round((style.Capitals ?? 14) / 6.5f), 2, 4);

    static int FontSize(Style style) => (int)MathF.Round((style.Capitals ?? 14) / Capitals);

    static string Color(string color) =>
        color.StartsWith('#') && int.TryParse(color.AsSpan(1), NumberStyles.HexNumber, CultureInfo.InvariantCulture, out _)
            ? "0x" + color[1..]
            : throw new ContentException("ui/styles.json", $"{color} is no colour");
}
