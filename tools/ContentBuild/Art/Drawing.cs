using System.Xml;
using System.Xml.Linq;
using SkiaSharp;
using Svg.Skia;

namespace ContentBuild.Art;

/// <summary>A checked SVG file. Its view box gives its size in units of the game's design.</summary>
sealed class Drawing
{
    static readonly string[] _unsupported = ["text", "image", "foreignObject", "script", "animate"];

    readonly Lazy<SKSvg> _svg;

    Drawing(string place, string xml, SKRect box)
    {
        Box = box;
        _svg = new(() =>
        {
            var svg = new SKSvg();
            return svg.FromSvg(xml) != null ? svg : throw new ContentException(place, "this drawing can't be painted");
        });
    }

    public SKRect Box { get; }
    public float Width => Box.Width;
    public float Height => Box.Height;

    /// <param name="place">Names the drawing in complaints.</param>
    public static Drawing Parse(string place, string xml)
    {
        var root = Read(place, xml);
        var box = ReadBox(place, root);
        CheckElements(place, root);
        return new Drawing(place, xml, box);
    }

    /// <summary>Paints with the box's upper left corner at the canvas's origin; nothing reaches beyond the box.</summary>
    public void Paint(SKCanvas canvas, SKPaint? paint = null)
    {
        var picture = _svg.Value.Picture!;
        canvas.Save();
        canvas.ClipRect(new SKRect(0, 0, Width, Height));
        canvas.Translate(-picture.CullRect.Left, -picture.CullRect.Top);
        canvas.DrawPicture(picture, paint);
        canvas.Restore();
    }

    static XElement Read(string place, string xml)
    {
        try
        {
            return XDocument.Parse(xml, LoadOptions.SetLineInfo).Root!;
        }
        catch (XmlException e)
        {
            throw new ContentException(place, e.Message);
        }
    }

    static SKRect ReadBox(string place, XElement root)
    {
        var numbers = ((string?)root.Attribute("viewBox") ?? "").Split(' ', StringSplitOptions.RemoveEmptyEntries);
        var box = numbers.Select(static n => int.TryParse(n, out var whole) ? whole : int.MinValue).ToArray();
        if (root.Name.LocalName != "svg" || box.Length != 4 || box.Contains(int.MinValue) || box[2] <= 0 || box[3] <= 0)
            throw new ContentException(place, "needs an <svg> with a viewBox of four whole numbers");
        return SKRect.Create(box[0], box[1], box[2], box[3]);
    }

    static void CheckElements(string place, XElement root)
    {
        var ids = root.Descendants().Select(static e => (string?)e.Attribute("id")).ToHashSet();
        foreach (var element in root.Descendants())
        {
            if (_unsupported.Contains(element.Name.LocalName))
                throw Fault($"<{element.Name.LocalName}> is not painted");
            foreach (var id in element.Attributes().Select(ReferenceIn).OfType<string>())
            {
                if (!ids.Contains(id))
                    throw Fault($"nothing has the id {id}");
            }

            ContentException Fault(string what) => new($"{place}:{((IXmlLineInfo)element).LineNumber}", what);
        }
    }

    static string? ReferenceIn(XAttribute attribute) => attribute.Value switch
    {
        ['u', 'r', 'l', '(', '#', .. var id, ')'] => id,
        ['#', .. var id] when attribute.Name.LocalName == "href" => id,
        _ => null,
    };
}
