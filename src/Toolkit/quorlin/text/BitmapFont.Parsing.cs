using System.Globalization;
using System.IO;
using System.Xml;
using quorlin.textures;
using vantex.errors;
using vantex.geom;

namespace quorlin.text;

/// <remarks>This part reads the font's description.</remarks>
public partial class BitmapFont
{
    static readonly XmlReaderSettings XML = new() { DtdProcessing = DtdProcessing.Ignore, XmlResolver = null };

    /// <summary>All sizes in the description are so many times as large as the font's own.</summary>
    protected float mScale = 1;

    // An attribute that a glyph lacks is that of the glyph before.
    int _id, _x, _y, _width, _height, _xOffset, _yOffset, _xAdvance;

    protected virtual void parseFontInfo(XmlReader info)
    {
        mName = info.GetAttribute("face") ?? mName;
        if (info.GetAttribute("scale") != null)
            mScale *= readSize(info, "scale");
        mSize = readSize(info, "size") / mScale;
    }

    protected static float readFloat(XmlReader element, string attribute)
    {
        var text = element.GetAttribute(attribute);
        return float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out var number)
            ? number
            : throw new FormatException($"\"{attribute}\" of <{element.LocalName}> must be a number, not \"{text}\".");
    }

    static float readSize(XmlReader element, string attribute)
    {
        var size = readFloat(element, attribute);
        return size > 0 ? size : throw new FormatException($"\"{attribute}\" of <{element.LocalName}> must be above 0.");
    }

    static int readInt(XmlReader element, string attribute, int before)
    {
        var text = element.GetAttribute(attribute);
        if (text == null)
            return before;
        return int.TryParse(text, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out var number)
            ? number
            : throw new FormatException($"\"{attribute}\" of <{element.LocalName}> must be a whole number, not \"{text}\".");
    }

    void parseFontXml(string fontXml)
    {
        try
        {
            using var reader = XmlReader.Create(new StringReader(fontXml), XML);
            while (reader.Read())
            {
                if (reader.NodeType == XmlNodeType.Element)
                    parseElement(reader);
            }
        }
        catch (Exception e) when (e is XmlException or FormatException)
        {
            var picture = mTexture.texture?.Name;
            throw new ArgumentError($"The font \"{mName}\" with the picture \"{picture}\" can't be read: {e.Message}");
        }
    }

    void parseElement(XmlReader element)
    {
        switch (element.LocalName)
        {
            case "info":
                parseFontInfo(element);
                break;
            case "common":
                lineHeight = readFloat(element, "lineHeight") / mScale;
                baseline = readFloat(element, "base") / mScale;
                break;
            case "char":
                parseChar(element);
                break;
        }
    }

    void parseChar(XmlReader element)
    {
        _id = readInt(element, "id", _id);
        _x = readInt(element, "x", _x);
        _y = readInt(element, "y", _y);
        _width = readInt(element, "width", _width);
        _height = readInt(element, "height", _height);
        _xOffset = readInt(element, "xoffset", _xOffset);
        _yOffset = readInt(element, "yoffset", _yOffset);
        _xAdvance = readInt(element, "xadvance", _xAdvance);

        var region = new Rectangle(_x / mScale, _y / mScale, _width / mScale, _height / mScale);
        region.offset(mTexture.frame?.x ?? 0, mTexture.frame?.y ?? 0);
        addChar(_id, new BitmapChar(
            _id, QuorlinTexture.fromTexture(mTexture, region), _xOffset / mScale, _yOffset / mScale, _xAdvance / mScale));
    }
}
