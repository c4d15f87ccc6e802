using pellatrove.misc;
using pellatrove.ui.constructor.fonts;
using quorlin.text;

namespace pellatrove.ui.constructor.data;

/// <summary>How a text of a template looks.</summary>
public class TemplateTextFormat
{
    /// <summary>The registered font that suits the face and size best.</summary>
    public string fontName = "";

    /// <summary>As 0xRRGGBB.</summary>
    public uint fontColor;

    public int fontSize, letterSpacing, lineSpacing;
    public string textAlign = "";
    public string vertAlign = "";
    public TextStyle? style;

    public TemplateTextFormat(ValueMap data) => fromJsonObject(data);

    public virtual void fromJsonObject(ValueMap data)
    {
        fontName = data.text("fontFace") ?? "";
        fontColor = data.color("fontColor");
        fontSize = (int)data.number("fontSize");
        letterSpacing = (int)data.number("letterSpacing");
        lineSpacing = (int)data.number("lineSpacing");
        textAlign = data.text("align") ?? "";
        vertAlign = data.text("vertAlign") ?? VAlign.CENTER;
        if (data["filters"] is List<object?> and [ValueMap filter, ..]) style = styleFromJsonObject(filter);
        BitmapFontsManager.getInstance()!.convertToGameFont(this);
    }

    /// <summary>None for a filter that texts don't know.</summary>
    public virtual TextStyle? styleFromJsonObject(ValueMap filter)
    {
        var type = filter.text("type");
        if (type is not (TextStyle.STYLE_GLOW or TextStyle.STYLE_SHADOW)) return null;

        var result = new TextStyle
        {
            type = type,
            color = filter.color("color"),
            blur = filter.number("blurX"),
            strength = filter.number("strength"),
        };
        if (type == TextStyle.STYLE_SHADOW)
        {
            var (sin, cos) = MathF.SinCos(filter.number("angle"));
            (result.x, result.y) = (filter.number("distance") * cos, filter.number("distance") * sin);
        }
        return result;
    }
}
