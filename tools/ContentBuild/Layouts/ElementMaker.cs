using System;
using System.Collections.Generic;
using System.Linq;
using System.Text.Json.Nodes;

namespace ContentBuild.Layouts;

/// <summary>Makes what the lines of a layout describe. Names tell the kind of an element.</summary>
sealed class ElementMaker(StyleBook styles, Shape shape)
{
    const string Label = "tfLabel", Round = "round/", Disabled = "button/grey-up";
    const float Gap = 8, Padding = 16;

    readonly LayerMaker _layers = new(styles);

    /// <summary>Leaves out what this shape doesn't have.</summary>
    public IEnumerable<(SourceLine Line, Wording Wording)> Read(IEnumerable<SourceLine> lines)
    {
        foreach (var line in lines)
        {
            if (Wording.Read(line.Text, shape, styles, line.Place) is { } wording)
                yield return (line, wording);
        }
    }

    /// <summary>The lines that take room, in a column around (0, 0), and above them those that have places of their own.</summary>
    /// <param name="room">The width that texts fill.</param>
    public Piece Arrange(IReadOnlyList<(SourceLine Line, Wording Wording)> lines, float room)
    {
        var column = Column(lines, room);
        return column with { Layers = [.. column.Layers, .. Placed(lines, room)] };
    }

    public Piece Column(IEnumerable<(SourceLine Line, Wording Wording)> lines, float room)
    {
        var rows = new List<List<(SourceLine Line, Wording Wording)>>();
        foreach (var line in lines.Where(static l => !l.Wording.IsPlaced))
        {
            if (line.Line.IsBeside && rows.Count > 0)
                rows[^1].Add(line);
            else
                rows.Add([line]);
        }
        return Piece.Column([.. rows.Select(row => Row(row, room))]);
    }

    public IEnumerable<JsonObject> Placed(IEnumerable<(SourceLine Line, Wording Wording)> lines, float room) =>
        lines.Where(static l => l.Wording.IsPlaced)
            .SelectMany(l => Make(l.Line, l.Wording, room).Move(l.Wording.At?.Width ?? 0, l.Wording.At?.Height ?? 0).Layers);

    Piece Row(List<(SourceLine Line, Wording Wording)> row, float room)
    {
        if (row.Count == 1)
            return Make(row[0].Line, row[0].Wording, room);
        var share = (room - Gap * (row.Count - 1)) / row.Count;
        var pieces = row.Select(l => Make(l.Line, l.Wording, share, true)).ToList();
        return Piece.Row(pieces, Gap) with { Above = pieces.Max(static p => p.Above) };
    }

    /// <summary>All elements of a line.</summary>
    /// <param name="isOneOfSeveral">Whether others stand beside them.</param>
    public Piece Make(SourceLine line, Wording wording, float room, bool isOneOfSeveral = false)
    {
        var names = wording.Names;
        var style = wording.Style;
        if ((isOneOfSeveral || names.Count > 1) && style.Several is { } several)
            style = several.Or(style);
        var piece = names.Count switch
        {
            0 => Picture(line, style),
            _ when names.Any(static n => IsText(n[0])) => WithTexts(line, wording, style, room),
            1 => Alternatives(line, wording, names[0], style, room),
            _ => Piece.Row([.. names.Select((n, i) => Alternatives(line, wording, n, Emphasise(style, i, names.Count), room))], Gap),
        };
        if (wording.Marks.Contains("hidden"))
        {
            foreach (var layer in piece.Layers)
                layer["alpha"] = 0;
        }
        return piece with { Above = style.Above ?? Gap };
    }

    static Style Emphasise(Style style, int index, int count) =>
        style.Middle is { } larger && count % 2 == 1 && index == count / 2 ? style with { Scale = (style.Scale ?? 1) * larger } : style;

    static bool IsText(string name) => name.StartsWith("tf") || name.StartsWith("txt");

    static bool IsButton(string name) => name.Contains("Button") || name.Contains("button");

    Piece Picture(SourceLine line, Style style)
    {
        var picture = PictureOf(line, style);
        var size = style.Size ?? styles.SizeOf(picture);
        return new(size.Width, size.Height, [_layers.Image(null, picture, size)]);
    }

    /// <summary>Texts share the width that the others leave. A picture lies behind all of them.</summary>
    Piece WithTexts(SourceLine line, Wording wording, Style style, float room)
    {
        var back = style.Picture is { } picture ? style.Size ?? new(room, styles.SizeOf(picture).Height) : (Size?)null;
        var others = wording.Names.Where(static n => !IsText(n[0]))
            .ToDictionary(static n => n, n => Alternatives(line, wording, n, style with { Picture = null, Size = null }, room));
        var left = (back?.Width - 2 * Padding ?? room) - others.Values.Sum(static o => o.Width) - Gap * (wording.Names.Count - 1);
        var width = back == null && style.Size is { } own ? own.Width : left / (wording.Names.Count - others.Count);
        var height = back == null && style.Size is { } tall ? tall.Height : LayerMaker.HeightOf(style);
        var row = Piece.Row([.. wording.Names.Select(n => others.GetValueOrDefault(n) ?? Texts(n, style, new(width, height)))], Gap);
        return back is not { } size ? row : new(
            Math.Max(size.Width, row.Width), Math.Max(size.Height, row.Height),
            [_layers.Image(null, style.Picture!, size), .. row.Move(0, -(style.Lift ?? 0)).Layers]);
    }

    static Piece Texts(string[] names, Style style, Size size) =>
        new(size.Width, size.Height, [.. names.Select(name => LayerMaker.Text(name, style, size))]);

    /// <summary>Elements that take each other's place have exactly the same one.</summary>
    Piece Alternatives(SourceLine line, Wording wording, string[] names, Style style, float room)
    {
        var first = Element(line, wording, names[0], style, room);
        var others = names.Skip(1).Select(name => IsButton(name)
            ? Element(line, wording, name, style, room).Layers[0]
            : LayerMaker.Container("sprite", name, [], default, false, 1)).ToList();
        foreach (var other in others)
            (other["x"], other["y"]) = ((float)first.Layers[0]["x"]!, (float)first.Layers[0]["y"]!);
        return first with { Layers = [.. first.Layers, .. others] };
    }

    Piece Element(SourceLine line, Wording wording, string name, Style style, float room)
    {
        var scale = (wording.Scale ?? 1) * (style.Scale ?? 1);
        if (name.Contains("Checkbox") || name.Contains("checkbox"))
            return CheckBox(line, name, style);
        if (wording.Marks.Contains("image"))
            return Picture(line, style) is var image ? image with { Layers = [Named(image.Layers[0], name)] } : null!;
        return IsButton(name) || wording.Marks.Contains("button")
            ? Button(line, name, style, scale)
            : Container(line, wording, name, style, scale, room);
    }

    static JsonObject Named(JsonObject layer, string name)
    {
        layer["instanceName"] = name;
        return layer;
    }

    Piece CheckBox(SourceLine line, string name, Style style)
    {
        if (style.Check == null)
            style = styles.Find("check") ?? throw new ContentException("ui/styles.json", "lacks check, the look of check boxes");
        var size = style.Size ?? styles.SizeOf(PictureOf(line, style));
        var layers = new[] { _layers.Image("up", style.Picture!, size), _layers.Image("CheckIcon", style.Check!, size) };
        return new(size.Width, size.Height, [LayerMaker.Container("checkbox", name, layers, size, true, 1)]);
    }

    /// <summary>Round buttons have a picture for being pressed; the others shrink.</summary>
    Piece Button(SourceLine line, string name, Style style, float scale)
    {
        var layers = new List<JsonObject>();
        var size = style.Size ?? new(64, 64);
        if (style.Picture is { } picture)
        {
            var up = styles.HasPicture(picture) ? picture : PictureOf(line, style with { Picture = picture + "-up" });
            size = style.Size ?? styles.SizeOf(up);
            layers.Add(_layers.Image("up", up, size));
            if (styles.HasPicture(picture + "-over"))
                layers.Add(_layers.Image("over", picture + "-over", size));
            if (picture.StartsWith(Round))
                layers.Add(_layers.Image("down", picture + "-pressed", size));
            else if (up != picture)
                layers.Add(_layers.Image("disabled", Disabled, size));
        }
        var children = Read(line.Children).Select(l => (l.Line, l.Wording with { Style = l.Wording.Style.Or(style.Lettering) }));
        var inside = Arrange([.. children], size.Width - 2 * Padding);
        layers.AddRange(inside.Layers);
        if (style.Capitals != null && !layers.Exists(static l => (string?)l["instanceName"] == Label))
            layers.AddRange(new Piece(0, 0, [LayerMaker.Text(Label, style, new(size.Width - 2 * Padding, size.Height - 12))]).Move(0, -(style.Lift ?? 0)).Layers);
        return new(size.Width * scale, size.Height * scale, [LayerMaker.Container("button", name, layers, size, true, scale)]);
    }

    Piece Container(SourceLine line, Wording wording, string name, Style style, float scale, float room)
    {
        var inside = Arrange([.. Read(line.Children)], style.Size?.Width - 2 * Gap ?? room);
        var size = style.Size ?? (style.Picture is { } drawn ? styles.SizeOf(PictureOf(line, style)) : new(inside.Width, inside.Height));
        var layers = style.Picture is { } picture ? [_layers.Image(null, picture, size), .. inside.Layers] : inside.Layers;
        return new(size.Width * scale, size.Height * scale,
            [LayerMaker.Container("sprite", name, layers, size, wording.Marks.Contains("corner"), scale)]);
    }

    string PictureOf(SourceLine line, Style style) => style.Picture is { } picture && styles.HasPicture(picture)
        ? picture
        : throw new ContentException(line.Place, style.Picture == null ? "shows nothing" : $"there is no drawing ui/{style.Picture}");
}
