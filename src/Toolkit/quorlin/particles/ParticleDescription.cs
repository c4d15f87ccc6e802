/*
 * Looks up numbers, angles, colours and blend factors in an XML description by element name. The
 * constructor indexes the elements at any depth, and the other methods go through number, which
 * throws a FormatException for whatever it can't read. There are no defaults, so a value that is
 * asked for must be present.
 */
using System.Globalization;
using System.IO;
using System.Xml;
using System.Xml.Linq;

namespace quorlin.particles;

/// <summary>The elements of a description of particles. Of equal ones the first counts, wherever it stands.</summary>
sealed class ParticleDescription
{
    const float RADIANS = 0.017453292f;

    /// <summary>
    /// A DOCTYPE is skipped instead of raising an error, and nothing outside the text is fetched.
    /// </summary>
    static readonly XmlReaderSettings XML = new() { DtdProcessing = DtdProcessing.Ignore, XmlResolver = null };

    /// <summary>The host's codes of blend factors, by those in descriptions.</summary>
    static readonly Dictionary<int, int> BLEND_FACTORS = new()
    {
        [0] = 0, [1] = 1, [0x300] = 3, [0x301] = 6, [0x302] = 5, [0x303] = 10, [0x304] = 7, [0x305] = 8, [0x306] = 2, [0x307] = 4,
    };

    readonly Dictionary<string, XElement> _elements = [];

    public ParticleDescription(string xml)
    {
        using var reader = XmlReader.Create(new StringReader(xml), XML);
        // Keyed by local name, so namespaces and nesting make no difference.
        foreach (var element in XDocument.Load(reader).Descendants())
            _elements.TryAdd(element.Name.LocalName, element);
    }

    public float number(string element, string attribute = "value")
    {
        // A missing element or attribute gives null, which fails to parse like any bad text. The
        // invariant culture reads 0.5 alike on every machine.
        var text = _elements.GetValueOrDefault(element)?.Attribute(attribute)?.Value;
        return float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out var number)
            ? number
            : throw new FormatException($"\"{attribute}\" of <{element}> must be a number, not \"{text}\".");
    }

    /// <summary>In radians.</summary>
    public float angle(string element) => number(element) * RADIANS;

    public ColorArgb color(string element) =>
        new(number(element, "red"), number(element, "green"), number(element, "blue"), number(element, "alpha"));

    public int blendFactor(string element)
    {
        // Descriptions write the code in decimal: 770 is 0x302 and becomes 5.
        var code = (int)number(element);
        return BLEND_FACTORS.TryGetValue(code, out var factor)
            ? factor
            : throw new FormatException($"unsupported blending function: {code}");
    }
}
