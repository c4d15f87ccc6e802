using System.IO;
using System.Xml;
using System.Xml.Linq;

namespace pellatrove.misc;

/// <summary>
/// Turns XML into the maps and lists that decoded JSON consists of: an element becomes a map of its text under
/// "nodeValue", of its attributes, and of a list for every name that its children have.
/// </summary>
public class XMLManager
{
    const string TEXT = "nodeValue";

    /// <summary>Numbers the elements of a document that have been converted.</summary>
    const string MARK = "_objLookupIndex";

    public static ValueMap XMLStringToObject(string xml, bool keepRootNode = false, bool parseLineBreaks = false)
    {
        using var reader = new CarefulReader(xml);
        return XMLToObject(XDocument.Load(reader), keepRootNode, parseLineBreaks);
    }

    /// <param name="keepRootNode">Otherwise its children lie at the top, and its own attributes and text are left out.</param>
    public static ValueMap XMLToObject(XDocument xml, bool keepRootNode = false, bool parseLineBreaks = false)
    {
        var top = new ValueMap();
        if (xml.Root is not { } root) return top;

        var converted = new List<ValueMap>();
        foreach (var element in keepRootNode ? root.DescendantsAndSelf() : root.Descendants())
        {
            var map = convert(element, parseLineBreaks);
            var isTop = element == root || element.Parent == root && !keepRootNode;
            add(map, isTop ? top : converted[(int)element.Parent!.Attribute(MARK)!], element.Name.LocalName);
            element.SetAttributeValue(MARK, converted.Count);
            converted.Add(map);
        }
        return top;
    }

    /// <summary>
    /// "true" and "false" become flags, and decimal numbers become numbers unless they begin with a 0, a plus or a point.
    /// </summary>
    /// <param name="parseLineBreaks">In other texts the two characters \n become a line break.</param>
    public static object clean(string s, bool parseLineBreaks = false) => s switch
    {
        "true" => true,
        "false" => false,
        ['-' or (>= '1' and <= '9'), ..] => isDecimal(s) ? ValueForm.toNumber(s) : s,
        _ => parseLineBreaks ? s.Replace("\\n", "\n") : s,
    };

    static bool isDecimal(string s) =>
        s.AsSpan(1).IndexOfAnyExcept("0123456789.") < 0 && !double.IsNaN(ValueForm.toNumber(s));

    static ValueMap convert(XElement element, bool parseLineBreaks)
    {
        var map = new ValueMap();
        if (element.FirstNode is XText and not XCData and { Value: { Length: > 0 } text })
            map[TEXT] = clean(text, parseLineBreaks);
        foreach (var attribute in element.Attributes()) map[attribute.Name.LocalName] = clean(attribute.Value, parseLineBreaks);
        return map;
    }

    static void add(ValueMap map, ValueMap owner, string name)
    {
        if (owner[name] is null) owner[name] = new List<object?>();
        if (owner[name] is not List<object?> list)
            throw new XmlException($"An element has an attribute and a child that are both called {name}.");
        list.Add(map);
    }

    /// <summary>Reads neither entities nor files from outside, and no deeper nesting than JSON may have.</summary>
    class CarefulReader : XmlTextReader
    {
        public CarefulReader(string xml) : base(new StringReader(xml))
        {
            DtdProcessing = DtdProcessing.Ignore;
            XmlResolver = null;
            WhitespaceHandling = WhitespaceHandling.None;
        }

        public override bool Read()
        {
            if (!base.Read()) return false;
            return Depth <= MiniJSONCodec.MAX_DEPTH ? true : throw new XmlException("The elements lie too deep in one another.");
        }
    }
}
