using System;
using System.Collections.Generic;
using System.Linq;
using System.Text.Json.Nodes;

namespace ContentBuild.Layouts;

/// <summary>Makes a template for one shape of the window from a layout.</summary>
sealed class TemplateMaker(StyleBook styles, LayoutSource source, Shape shape)
{
    /// <summary>Between the window's edge and what is fixed there.</summary>
    const float Margin = 8;

    readonly ElementMaker _maker = new(styles, shape);

    public JsonObject Make()
    {
        var (width, height) = shape switch { Shape.Wide => (850, 640), Shape.High => (480, 850), _ => (480, 640) };
        var lines = _maker.Read(source.Lines).ToList();
        IEnumerable<JsonObject> layers = source.Kind switch
        {
            "dialog" => [Dialog(lines), .. lines.Where(static l => l.Wording.Side != null).SelectMany(l => Fixed(l, width))],
            "screen" => lines.SelectMany(l => Fixed(l, width)),
            _ => Item(lines),
        };
        var template = new JsonObject { ["width"] = width, ["height"] = height, ["layers"] = new JsonArray([.. layers]) };
        CheckNames(template);
        return template;
    }

    JsonObject Dialog(List<(SourceLine Line, Wording Wording)> lines)
    {
        var frame = new DialogFrame(styles, source.Marks.Contains("plain"));
        var inside = lines.Where(static l => l.Wording.Side == null).ToLookup(static l => l.Wording.Marks.Contains("behind"));
        var content = _maker.Column(inside[false], DialogFrame.Room);
        if (frame.HeightFor(content) - DialogFrame.MostHeight is > 0 and var excess)
            throw new ContentException(source.Place, $"is {excess} too high for a dialog");

        var behind = inside[true].Select(l => _maker.Make(l.Line, l.Wording, DialogFrame.Room)).ToList();
        return LayerMaker.Container(
            "sprite", "PopupCanvas_CC", [.. frame.Around(content, behind), .. _maker.Placed(inside[false], DialogFrame.Room)], default, false, 1);
    }

    /// <summary>Fixes an element to its side of the window.</summary>
    IEnumerable<JsonObject> Fixed((SourceLine Line, Wording Wording) element, float room)
    {
        var (line, wording) = element;
        var side = wording.Side ?? "CC";
        var piece = _maker.Make(line, wording, room);
        var x = side[1] switch { 'L' => Margin + piece.Width / 2, 'R' => -Margin - piece.Width / 2, _ => 0 };
        var y = side[0] switch { 'T' => Margin + piece.Height / 2, 'B' => -Margin - piece.Height / 2, _ => 0 };
        foreach (var layer in piece.Move(x + (wording.At?.Width ?? 0), y + (wording.At?.Height ?? 0)).Layers)
        {
            layer["instanceName"] = layer["instanceName"] is { } name
                ? $"{name}_{side}"
                : throw new ContentException(line.Place, "needs a name, or it can't follow the window's size");
            yield return layer;
        }
    }

    IEnumerable<JsonObject> Item(List<(SourceLine Line, Wording Wording)> lines)
    {
        var item = _maker.Arrange(lines, 0);
        return source.Marks.Contains("corner") ? item.Move(item.Width / 2, item.Height / 2).Layers : item.Layers;
    }

    void CheckNames(JsonObject parent)
    {
        if (parent["layers"] is not JsonArray layers)
            return;
        var twins = layers.Select(static layer => (string?)layer!["instanceName"]).Where(static name => name != null)
            .GroupBy(static name => name).FirstOrDefault(static name => name.Count() > 1);
        if (twins != null)
            throw new ContentException(source.Place, $"{twins.Key} stands there twice");
        foreach (var layer in layers)
            CheckNames(layer!.AsObject());
    }
}
