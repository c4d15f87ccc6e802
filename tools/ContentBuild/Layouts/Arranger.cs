using System.Text.Json.Nodes;

namespace ContentBuild.Layouts;

/// <summary>Gives the elements of a layout their places: lines run downwards, the names in a line stand side by side.</summary>
sealed class Arranger
{
    const float Gap = 8, Padding = 16;

    readonly ElementMaker _elements;
    readonly StyleBook _styles;
    readonly Shape _shape;

    public Arranger(StyleBook styles, Shape shape)
    {
        (_styles, _shape) = (styles, shape);
        _elements = new ElementMaker(styles, this);
    }

    public IReadOnlyList<Entry> Read(IEnumerable<SourceLine> lines) => Entry.Read(lines, _shape, _styles);

    /// <summary>The lines that take room, around (0, 0), and above them those that have places of their own.</summary>
    /// <param name="room">The width that texts fill.</param>
    public Piece Arrange(IReadOnlyList<Entry> entries, float room)
    {
        var column = Column(entries, room);
        return column with { Layers = [.. column.Layers, .. Placed(entries, room)] };
    }

    public Piece Column(IEnumerable<Entry> entries, float room)
    {
        var rows = new List<List<Entry>>();
        foreach (var entry in entries.Where(static e => !e.IsPlaced))
        {
            if (entry.Source.IsBeside && rows.Count > 0)
                rows[^1].Add(entry);
            else
                rows.Add([entry]);
        }
        return Piece.Column([.. rows.Select(row => Row(row, room))]);
    }

    public IEnumerable<JsonObject> Placed(IEnumerable<Entry> entries, float room) => entries.Where(static e => e.IsPlaced)
        .SelectMany(e => Make(e, room).Move(e.Wording.At?.Width ?? 0, e.Wording.At?.Height ?? 0).Layers);

    /// <summary>All elements of a line.</summary>
    /// <param name="hasNeighbours">Whether those of other lines stand beside them.</param>
    public Piece Make(Entry entry, float room, bool hasNeighbours = false)
    {
        var (names, style) = (entry.Wording.Names, entry.Wording.Style);
        if ((hasNeighbours || names.Count > 1) && style.Several is { } several)
            style = several.Or(style);
        var piece = names.Count == 0 ? _elements.Picture(entry, style, entry.Wording.Scale ?? 1)
            : names.Any(static n => IsText(n[0])) ? WithTexts(entry, style, room)
            : Piece.Row([.. names.Select((_, i) => Alternatives(entry, i, Emphasise(style, i, names.Count), room))], Gap);
        if (entry.Wording.Has("hidden"))
        {
            foreach (var layer in piece.Layers)
                layer["alpha"] = 0;
        }
        return piece with { Above = style.Above ?? Gap };
    }

    static bool IsText(string name) => name.StartsWith("tf") || name.StartsWith("txt");

    static Style Emphasise(Style style, int index, int count) => count % 2 == 1 && index == count / 2 && count > 1
        ? style with { Scale = (style.Scale ?? 1) * (style.Middle ?? 1) }
        : style;

    Piece Row(List<Entry> row, float room)
    {
        if (row.Count == 1)
            return Make(row[0], room);
        if (row[0].Wording is { Style.Picture: not null, Names: [[var first, ..], ..] } && IsText(first))
            return OnRow(Make(row[0], room), [.. row.Skip(1).Select(e => Make(e, room, true))]);
        var share = (room - Gap * (row.Count - 1)) / row.Count;
        var pieces = row.Select(e => Make(e, share, true)).ToList();
        return Piece.Row(pieces, Gap) with { Above = pieces.Max(static p => p.Above) };
    }

    /// <summary>Where a picture lies behind the text, the others lie on its right end.</summary>
    static Piece OnRow(Piece row, IReadOnlyList<Piece> others)
    {
        var end = Piece.Row(others, Gap);
        return row with { Layers = [.. row.Layers, .. end.Move(row.Width / 2 - Padding - end.Width / 2, 0).Layers] };
    }

    /// <summary>Texts share the width that the others leave. A picture lies behind all of them.</summary>
    Piece WithTexts(Entry entry, Style style, float room)
    {
        var names = entry.Wording.Names;
        if (style.Picture is { } picture)
        {
            var back = style.Size ?? new(room, _styles.SizeOf(picture).Height);
            var row = WithTexts(entry, style with { Picture = null, Size = null }, back.Width - 2 * Padding);
            row.Move(0, -(style.Lift ?? 0));
            var layers = _elements.Picture(entry, style with { Size = back }, 1).Layers;
            return new(Math.Max(back.Width, row.Width), Math.Max(back.Height, row.Height), [.. layers, .. row.Layers]);
        }
        var others = names.Select((name, index) => IsText(name[0]) ? null : Other(index)).ToList();
        var left = room - others.Sum(static o => o?.Width ?? 0) - Gap * (names.Count - 1);
        var size = style.Size ?? new(left / others.Count(static o => o == null), LayerMaker.HeightOf(style));
        return Piece.Row([.. others.Select((o, i) => o ?? Texts(names[i], style, size))], Gap);

        Piece? Other(int index) => Alternatives(entry, index, style with { Size = null }, room);
    }

    static Piece Texts(string[] names, Style style, Size size) =>
        new(size.Width, size.Height, [.. names.Select(name => LayerMaker.Text(name, style, size))]);

    /// <summary>Those that take each other's place have exactly the same one, unless "@" says how far they lie from it.</summary>
    Piece Alternatives(Entry entry, int index, Style style, float room)
    {
        var names = entry.Wording.Names[index];
        if (entry.Wording.Names.Count > 1)
            entry = entry with { Source = entry.Source with { Children = entry.Source.ChildrenOf(index) } };
        var first = _elements.Make(entry, names[0], style, room);
        var (x, y) = ((float)first.Layers[0]["x"]!, (float)first.Layers[0]["y"]!);
        return first with { Layers = [.. first.Layers, .. names.Skip(1).Select(Other)] };

        JsonObject Other(string text)
        {
            var (name, distance) = (text, default(Size));
            if (text.Split('@') is [var moved, var at] && Size.TryParse(at, ',', out distance))
                name = moved;
            var other = ElementMaker.IsButton(name)
                ? _elements.Make(entry, name, style, room).Layers[0]
                : LayerMaker.Container("sprite", name, [], default, false, 1);
            (other["x"], other["y"]) = (x + distance.Width, y + distance.Height);
            return other;
        }
    }
}
