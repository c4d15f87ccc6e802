using System.Globalization;
using System.IO;
using System.Xml;
using vantex.errors;
using vantex.geom;

namespace quorlin.textures;

/// <summary>A picture with many small ones on it, each found by its name.</summary>
public class TextureAtlas
{
    static readonly XmlReaderSettings XML = new() { DtdProcessing = DtdProcessing.Ignore, XmlResolver = null };

    readonly QuorlinTexture mAtlasTexture;
    readonly Dictionary<string, SubTexture> mSubTextures = [];

    /// <param name="atlasXml">Describes the regions; without it they are added one by one.</param>
    public TextureAtlas(QuorlinTexture texture, string? atlasXml = null)
    {
        mAtlasTexture = texture;
        if (atlasXml != null)
            parseAtlasXmlString(atlasXml);
    }

    public virtual string name => mAtlasTexture.texture?.Name ?? "";
    public QuorlinTexture texture => mAtlasTexture;

    /// <summary>Adds a region for every element "SubTexture".</summary>
    public void parseAtlasXmlString(string xml)
    {
        using var reader = XmlReader.Create(new StringReader(xml), XML);
        try
        {
            while (reader.Read())
            {
                if (reader.NodeType == XmlNodeType.Element && reader.LocalName == "SubTexture")
                    addRegion(reader);
            }
        }
        catch (Exception e) when (e is XmlException or FormatException)
        {
            throw new ArgumentError($"The description of the atlas \"{name}\" can't be read: {e.Message}", "TextureAtlas");
        }
    }

    /// <param name="region">In the atlas's pixels.</param>
    /// <param name="frame">Where the picture lay before its empty edges were cut off.</param>
    public void addRegion(string name, Rectangle region, Rectangle? frame = null, bool rotated = false) =>
        mSubTextures[name] = new SubTexture(mAtlasTexture, region, ownsParent: false, frame, rotated);

    public void removeRegion(string name)
    {
        if (mSubTextures.Remove(name, out var removed))
            removed.dispose();
    }

    /// <summary>None for a name that the atlas lacks.</summary>
    public virtual SubTexture? getTexture(string name) => mSubTextures.GetValueOrDefault(name);

    /// <inheritdoc cref="getTexture"/>
    public virtual Rectangle? getRegion(string name) => mSubTextures.GetValueOrDefault(name)?.region;

    /// <summary>None also for a picture that wasn't trimmed.</summary>
    public Rectangle? getFrame(string name) => mSubTextures.GetValueOrDefault(name)?.frame;

    /// <summary>All names that begin with the prefix, sorted as text: a name ending in 10 comes before one ending in 2.</summary>
    /// <param name="result">Added to, sorted and returned.</param>
    public List<string> getNames(string prefix = "", List<string>? result = null)
    {
        result ??= [];
        foreach (var name in mSubTextures.Keys)
        {
            if (name.StartsWith(prefix, StringComparison.Ordinal))
                result.Add(name);
        }
        result.Sort(StringComparer.InvariantCulture);
        return result;
    }

    /// <summary>The textures of <see cref="getNames"/>, in their order, as the pictures of an animation are numbered.</summary>
    /// <param name="result">Added to; what it held already comes first.</param>
    public QuorlinTexture[] getTextures(string prefix = "", List<QuorlinTexture>? result = null)
    {
        result ??= [];
        foreach (var name in getNames(prefix))
            result.Add(getTexture(name)!);
        return [.. result];
    }

    public virtual void dispose() => mAtlasTexture.dispose();

    void addRegion(XmlReader element)
    {
        var name = element.GetAttribute("name") ?? throw new FormatException("A region has no name.");
        var frame = readRectangle(element, "frameX", "frameY", "frameWidth", "frameHeight");
        addRegion(name, readRectangle(element, "x", "y", "width", "height"), frame.isEmpty() ? null : frame,
            element.GetAttribute("rotated") == "true");
    }

    static Rectangle readRectangle(XmlReader element, string x, string y, string width, string height) =>
        new(readNumber(element, x), readNumber(element, y), readNumber(element, width), readNumber(element, height));

    static float readNumber(XmlReader element, string attribute)
    {
        var text = element.GetAttribute(attribute);
        return text == null ? 0 : float.Parse(text, NumberStyles.Float, CultureInfo.InvariantCulture);
    }
}
