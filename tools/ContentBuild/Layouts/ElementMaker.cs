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
        if (row[0].Wording is { Style.Picture: not null, Names: [[var first, ..], ..] } && IsText(first))
            return OnRow(Make(row[0].Line, row[0].Wording, room), [.. row.Skip(1).Select(l => Make(l.Line, l.Wording, room, true))]);
        var share = (room - Gap * (row.Count - 1)) / row.Count;
        var pieces = row.Select(l => Make(l.Line, l.Wording, share, true)).ToList();
        return Piece.Row(pieces, Gap) with { Above = pieces.Max(static p => p.Above) };
    }

    /// <summary>Where a picture lies behind the text, the others lie on its right end.</summary>
    static Piece OnRow(Piece row, IReadOnlyList<Piece> others)
    {
        var end = Piece.Row(others, Gap);
        return row with { Layers = [.. row.Layers, .. end.Move(row.Width / 2 - Padding - end.Width / 2, 0).Layers] };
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
            0 => Picture(line, style, wording.Scale ?? 1),
            _ when names.Any(static n => IsText(n[0])) => WithTexts(line, wording, style, room),
            1 => Alternatives(line, wording, names[0], style, room),
            _ => Piece.Row([.. names.Select((n, i) => Alternatives(line with { Children = line.ChildrenOf(i) }, wording, n, Emphasise(style, i, names.Count), room))], Gap),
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

    Piece Picture(SourceLine line, Style style, float scale)
    {
        var picture = PictureOf(line, style);
        var (width, height) = style.Size ?? styles.SizeOf(picture);
        var size = new Size(width * scale, height * scale);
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

    /// <summary>Elements that take each other's place have exactly the same one, unless "@" says how far they lie from it.</summary>
    Piece Alternatives(SourceLine line, Wording wording, string[] names, Style style, float room)
    {
        var first = Element(line, wording, names[0], style, room);
        var (x, y) = ((float)first.Layers[0]["x"]!, (float)first.Layers[0]["y"]!);
        return first with { Layers = [.. first.Layers, .. names.Skip(1).Select(Other)] };

        JsonObject Other(string text)
        {
            var (name, distance) = text.Split('@') is [var moved, var at] && Size.TryParse(at, ',', out var found) ? (moved, found) : (text, default);
            var other = IsButton(name)
                ? Element(line, wording, name, style, room).Layers[0]
                : LayerMaker.Container("sprite", name, [], default, false, 1);
            (other["x"], other["y"]) = (x + distance.Width, y + distance.Height);
            return other;
        }
    }

    Piece Element(SourceLine line, Wording wording, string name, Style style, float room)
    {
        var scale = (wording.Scale ?? 1) * (style.Scale ?? 1);
        if (name.Contains("Checkbox") || name.Contains("checkbox"))
            return CheckBox(line, name, style);
        if (wording.Marks.Contains("image"))
            return Named(Picture(line, style, scale), name);
        return IsButton(name) || wording.Marks.Contains("button")
            ? Button(line, name, style, scale)
            : Container(line, wording, name, style, scale, room);
    }

    static Piece Named(Piece image, string name)
    {
        image.Layers[0]["instanceName"] = name;
        return image;
    }

    Piece CheckBox(SourceLine line, string name, Style style)
    {
        if (style.Check is not [var up, var icon])
        {
            style = styles.Find("check") ?? new Style();
            (up, icon) = style.Check is [var usual, var mark] ? (usual, mark) : throw new ContentException(line.Place, "shows no check box");
        }
        var size = style.Size ?? styles.SizeOf(PictureOf(line, style with { Picture = up }));
        var layers = new[] { _layers.Image("up", up, size), _layers.Image("CheckIcon", icon, size) };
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
            else if (up != picture && styles.HasPicture(Disabled))
                layers.Add(_layers.Image("disabled", Disabled, size));
        }
        var children = Read(line.Children).Select(l => (l.Line, l.Wording with { Style = l.Wording.Style.Or(style.Lettering) }));
        var inside = Arrange([.. children], size.Width - 2 * Padding);
        layers.AddRange(inside.Layers);
        if (style.Capitals != null && !layers.Exists(static l => (string?)l["instanceName"] == Label))
            layers.AddRange(new Piece(0, 0, [LayerMaker.Text(Label, style, new(size.Width - 24, size.Height - 18))]).Move(0, -(style.Lift ?? 0)).Layers);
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
        : throw new ContentException(line.Place, style.Picture == null ? "shows nothing" : $"the interface has no picture {style.Picture}");
}
