/*
 * Builds the JSON template of a layout for one window shape. Make has the Arranger turn the source
 * lines into entries, hands them to Dialog, Fixed or Item according to the layout's kind, and
 * checks the finished tree for repeated names. Coordinates grow to the right and downwards, and
 * pieces are moved in place on the way.
 */
using System.Text.Json.Nodes;

namespace ContentBuild.Layouts;

/// <summary>Makes a template for one shape of the window from a layout.</summary>
sealed class TemplateMaker(StyleBook styles, LayoutSource source, Shape shape)
{
    /// <summary>Between the window's edge and what is fixed there.</summary>
    const float Margin = 8;

    /// <summary>A dialog makes room for what stands at the lower edge of the window.</summary>
    const float Lift = 32;

    readonly Arranger _arranger = new(styles, shape);

    /// <summary>Such a dialog has nothing beside it.</summary>
    readonly bool _isBroad = shape == Shape.Wide && source.Marks.Contains("broad");

    public JsonObject Make()
    {
        var (width, height) = shape switch
        {
            Shape.Wide => (_isBroad ? 640 : 850, 640),
            Shape.High => (480, 850),
            _ => (480, 640),
        };
        var entries = _arranger.Read(source.Lines);
        IEnumerable<JsonObject> layers = source.Kind switch
        {
            "dialog" => [Dialog(entries), .. entries.Where(static e => e.Wording.Side != null).SelectMany(e => Fixed(e, width))],
            "screen" => entries.SelectMany(e => Fixed(e, width)),
            _ => Item(entries),
        };
        // The layers are read out just once: for a screen they come lazily from Fixed, and a
        // second pass would move and rename them again.
        var template = new JsonObject { ["width"] = width, ["height"] = height, ["layers"] = new JsonArray([.. layers]) };
        CheckNames(template);
        return template;
    }

    JsonObject Dialog(IReadOnlyList<Entry> entries)
    {
        var frame = new DialogFrame(styles, source.Marks.Contains("plain"), _isBroad);
        // A lookup gives an empty group for a missing key, so a dialog with nothing behind it
        // needs no special case.
        var inside = entries.Where(static e => e.Wording.Side == null).ToLookup(static e => e.Wording.Has("behind"));
        var content = _arranger.Column(inside[false], frame.Room);
        // The height is checked with the frame included, and the pattern names the excess only
        // when it is above zero.
        if (frame.HeightFor(content) - DialogFrame.MostHeightFor(shape) is > 0 and var excess)
            throw new ContentException(source.Place, $"is {excess} too high for a dialog");

        var behind = inside[true].Select(e => _arranger.Make(e, frame.Room)).ToList();
        var layers = frame.Around(content, behind).Concat(_arranger.Placed(inside[false], frame.Room));
        // One entry fixed to a lower side, such as "BL", is enough to raise the whole dialog by
        // Lift.
        var lift = entries.Any(static e => e.Wording.Side?[0] == 'B') ? Lift : 0;
        return LayerMaker.Container("sprite", "PopupCanvas_CC", new Piece(0, 0, [.. layers]).Move(0, -lift).Layers, default, false, 1);
    }

    /// <summary>Fixes an element to its side of the window.</summary>
    IEnumerable<JsonObject> Fixed(Entry entry, float room)
    {
        var (side, at) = (entry.Wording.Side ?? "CC", entry.Wording.At ?? default);
        var piece = _arranger.Make(entry, room);
        // Counts from the side itself: a piece 100 wide at the right gets x = -58, which leaves
        // Margin beside it. The entry's own distance is added unchanged, so at the right a
        // negative one leads inwards.
        var x = side[1] switch { 'L' => Margin + piece.Width / 2, 'R' => -Margin - piece.Width / 2, _ => 0 };
        var y = side[0] switch { 'T' => Margin + piece.Height / 2, 'B' => -Margin - piece.Height / 2, _ => 0 };
        foreach (var layer in piece.Move(x + at.Width, y + at.Height).Layers)
        {
            // The side becomes part of the name, so "play" at "TL" turns into "play_TL". Every
            // outermost layer of the piece needs a name.
            layer["instanceName"] = layer["instanceName"] is { } name
                ? $"{name}_{side}"
                : throw new ContentException(entry.Place, "needs a name, or it can't follow the window's size");
            yield return layer;
        }
    }

    IEnumerable<JsonObject> Item(IReadOnlyList<Entry> entries)
    {
        var item = _arranger.Arrange(entries, 0);
        // Moves a centred item of 60 by 40 by (30, 20), which puts its upper left corner at (0,
        // 0).
        return source.Marks.Contains("corner") ? item.Move(item.Width / 2, item.Height / 2).Layers : item.Layers;
    }

    /// <summary>
    /// Compares only layers of the same parent, then goes down into each; the same name may return
    /// under another parent. Layers without a name don't count.
    /// </summary>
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
