using pellatrove.misc;
using vantex.errors;
using vantex.geom;

namespace pellatrove.ui.constructor.data;

/// <summary>One element of a layout template. It is shared: nobody changes it.</summary>
public class TemplateLayer
{
    public const string TYPE_SPRITE = "sprite";
    public const string TYPE_BUTTON = "button";
    public const string TYPE_CHECKBOX = "checkbox";
    public const string TYPE_TEXT = "text";
    public const string TYPE_IMAGE = "image";
    public const string TYPE_SHAPE = "shape";
    public const string TYPE_ANIMATION = "animation";

    public const string ALIGN_TOP = "T";
    public const string ALIGN_LEFT = "L";
    public const string ALIGN_BOTTOM = "B";
    public const string ALIGN_RIGNT = "R";
    public const string ALIGN_CENTER = "C";

    public const string TEXT_V_TOP = "_VT";
    public const string TEXT_V_CENTER = "_VC";
    public const string TEXT_V_BOTTOM = "_VB";

    public const float ATLAS_SCALE = 1;

    /// <summary>What a name may hold to fix its layer to a side of the screen, or its text to a side of its box.</summary>
    public static readonly string[] ALIGN_TYPES =
        ["_TL", "_TC", "_TR", "_CL", "_CC", "_CR", "_BL", "_BC", "_BR", TEXT_V_TOP, TEXT_V_CENTER, TEXT_V_BOTTOM];

    const string IGNORED = "_ignore";

    public string? type;
    public string instanceName = "";

    /// <summary>The names from the top down, joined by dots. None for a layer without a name, and for all in it.</summary>
    public string? path;

    public string animationName = "";
    public float x, y, scaleX, scaleY, rotation, alpha;

    /// <summary>Whether the template says something about the visibility.</summary>
    public bool toggleVisiblity;

    public bool visible;
    public string hAlign = "left";
    public string vAlign = "top";
    public string? textureName;

    /// <summary>Whether the picture stretches around <see cref="scalingGridRect"/>.</summary>
    public bool scaling9Grid;

    public Rectangle? scalingGridRect;
    public double width, height;
    public TemplateTextFormat? textFormat;
    public List<TemplateLayer> layers = [];
    public string? customParams;

    /// <summary>Steps of movements by the movements' names.</summary>
    public ValueMap? tweenParams;

    /// <param name="path">What stands before the name in the layer's path; none inside a layer without a name.</param>
    public TemplateLayer(ValueMap data, string? path) => fromJsonObject(data, path);

    public virtual void fromJsonObject(ValueMap data, string? path)
    {
        type = data.text("type");
        readName(data, path);
        type = kindOf(instanceName) ?? type;

        (x, y) = (data.number("x"), data.number("y"));
        (width, height) = (data.number("width"), data.number("height"));
        (scaleX, scaleY) = (data.number("scaleX", 1), data.number("scaleY", 1));
        (rotation, alpha) = (data.number("rotation"), data.number("alpha", 1));
        toggleVisiblity = data.ContainsKey("visible");
        visible = data["visible"] is not false;
        customParams = data.text("customParams");
        tweenParams = data["tweenParams"] as ValueMap;

        switch (type)
        {
            case TYPE_SPRITE or TYPE_BUTTON or TYPE_CHECKBOX: processSprite(data); break;
            case TYPE_IMAGE: processImage(data); break;
            case TYPE_TEXT: processLabel(data); break;
            case TYPE_ANIMATION: processAnimation(data); break;
            case TYPE_SHAPE: processShape(data); break;
            default: throw new Error("Bad template layer type: " + type);
        }
    }

    /// <summary>The first entry that occurs anywhere in the text.</summary>
    public virtual string? getSubstring(string @string, string[] substringArr) =>
        Array.Find(substringArr, @string.Contains);

    public virtual void processSprite(ValueMap data)
    {
        if (data["layers"] is not List<object?> children) return;

        var prefix = path == null ? null : path + ".";
        layers = [.. children.OfType<ValueMap>()
            .Select(child => new TemplateLayer(child, prefix))
            .Where(static child => child.instanceName != IGNORED)];
    }

    public virtual void processImage(ValueMap data)
    {
        textureName = data.text("textureName");
        if (data["scalingGridRect"] is not ValueMap grid) return;

        scaling9Grid = true;
        scalingGridRect = new Rectangle(grid.number("x"), grid.number("y"), grid.number("width"), grid.number("height"));
    }

    public virtual void processLabel(ValueMap data) => textFormat = new TemplateTextFormat(data);

    /// <summary>Nothing is built for a shape, so it has no path by which screens would look for it.</summary>
    public virtual void processShape(ValueMap data) => path = null;

    /// <summary>What is shown is called as the layer, without the word in front that makes it an animation.</summary>
    public virtual void processAnimation(ValueMap data)
    {
        animationName = instanceName;
        if (animationName.StartsWith(TYPE_ANIMATION, StringComparison.Ordinal))
            animationName = animationName[TYPE_ANIMATION.Length..];
        if (getSubstring(animationName, ALIGN_TYPES) is { } code)
            animationName = animationName[(animationName.IndexOf(code, StringComparison.Ordinal) + code.Length)..];
        if (animationName.StartsWith('_')) animationName = animationName[1..];
    }

    void readName(ValueMap data, string? prefix)
    {
        if (data.text("instanceName") is not { } name) return;

        if (getSubstring(name, ALIGN_TYPES) is { } code)
        {
            align(data, code);
            name = name.Replace(code, "");
        }
        instanceName = name;
        path = prefix == null ? null : prefix + name;
    }

    void align(ValueMap data, string code)
    {
        if (code is TEXT_V_TOP or TEXT_V_CENTER or TEXT_V_BOTTOM)
        {
            data["vertAlign"] = sideOf(code[2..]);
            return;
        }
        (vAlign, hAlign) = (sideOf(code[1..2]), sideOf(code[2..]));
    }

    static string sideOf(string letter) => letter switch
    {
        ALIGN_TOP => "top",
        ALIGN_BOTTOM => "bottom",
        ALIGN_LEFT => "left",
        ALIGN_RIGNT => "right",
        _ => "center",
    };

    /// <summary>Some names tell the kind, whatever the template says.</summary>
    static string? kindOf(string name)
    {
        if (name.Contains("animation")) return TYPE_ANIMATION;
        if (name.Contains("checkbox") || name.Contains("Checkbox")) return TYPE_CHECKBOX;
        return name.Contains("button") || name.Contains("Button") ? TYPE_BUTTON : null;
    }
}
