using System.Text.Json.Nodes;

namespace ContentBuild.Layouts;

/// <summary>Makes single elements. Their names tell what they are.</summary>
sealed class ElementMaker(StyleBook styles, Arranger arranger)
{
    const string Label = "tfLabel", Round = "round/", Disabled = "button/grey-up";

    /// <summary>Between the edge of a thing and what is in it.</summary>
    const float Edge = 8, ButtonEdge = 12;

    readonly LayerMaker _layers = new(styles);

    public static bool IsButton(string name) => name.Contains("Button") || name.Contains("button");

    public Piece Make(Entry entry, string name, Style style, float room)
    {
        var scale = (entry.Wording.Scale ?? 1) * (style.Scale ?? 1);
        if (name.Contains("Checkbox") || name.Contains("checkbox"))
            return CheckBox(entry, name, style);
        if (entry.Wording.Has("image"))
            return Named(Picture(entry, style, scale), name);
        return IsButton(name) || entry.Wording.Has("button")
            ? Button(entry, name, style, scale)
            : Container(entry, name, style, scale, room);
    }

    public Piece Picture(Entry entry, Style style, float scale)
    {
        var picture = PictureOf(entry, style);
        var (width, height) = style.Size ?? styles.SizeOf(picture);
        var size = new Size(width * scale, height * scale);
        return new(size.Width, size.Height, [_layers.Image(null, picture, size)]);
    }

    static Piece Named(Piece image, string name)
    {
        image.Layers[0]["instanceName"] = name;
        return image;
    }

    /// <summary>The game never scales a check box.</summary>
    Piece CheckBox(Entry entry, string name, Style style)
    {
        style = style.Check != null ? style : styles.Find("check") ?? style;
        if (style.Check is not [var up, var icon])
            throw new ContentException(entry.Place, "shows no check box");
        var size = style.Size ?? styles.SizeOf(PictureOf(entry, style with { Picture = up }));
        var layers = new[] { _layers.Image("up", up, size), _layers.Image("CheckIcon", icon, size) };
        return new(size.Width, size.Height, [LayerMaker.Container("checkbox", name, layers, size, true, 1)]);
    }

    Piece Button(Entry entry, string name, Style style, float scale)
    {
        var art = ArtOf(entry, style, out var size);
        var inside = new Size(size.Width - 2 * ButtonEdge, size.Height - 18);
        var children = arranger.Read(entry.Source.Children)
            .Select(child => child with { Wording = child.Wording with { Style = child.Wording.Style.Or(style.Lettering) } });
        var content = arranger.Arrange([.. children], inside.Width).Layers;
        var hasLabel = style.Capitals != null && !content.Any(static layer => (string?)layer["instanceName"] == Label);
        var label = hasLabel ? new Piece(0, 0, [LayerMaker.Text(Label, style, inside)]).Move(0, -(style.Lift ?? 0)).Layers : [];
        return new(size.Width * scale, size.Height * scale,
            [LayerMaker.Container("button", name, [.. art, .. content, .. label], size, !entry.Wording.Has("turns"), scale)]);
    }

    /// <summary>Round buttons have a picture for being pressed; the others shrink.</summary>
    List<JsonObject> ArtOf(Entry entry, Style style, out Size size)
    {
        size = style.Size ?? new(64, 64);
        if (style.Picture is not { } picture)
            return [];
        var up = styles.HasPicture(picture) ? picture : PictureOf(entry, style with { Picture = picture + "-up" });
        size = style.Size ?? styles.SizeOf(up);
        var states = new List<(string Name, string Picture)> { ("up", up), ("over", picture + "-over") };
        if (picture.StartsWith(Round))
            states.Add(("down", picture + "-pressed"));
        else if (up != picture)
            states.Add(("disabled", style.Disabled ?? Disabled));
        if (style.Active is { } active)
            states.Add(("active", active));
        var room = size;
        return [.. states.Where(s => styles.HasPicture(s.Picture)).Select(s => _layers.Image(s.Name, s.Picture, room))];
    }

    Piece Container(Entry entry, string name, Style style, float scale, float room)
    {
        var inside = arranger.Arrange(arranger.Read(entry.Source.Children), style.Size?.Width - 2 * Edge ?? room);
        var back = style.Picture == null ? null : Picture(entry, style, 1);
        var size = style.Size ?? (back == null ? new(inside.Width, inside.Height) : new(back.Width, back.Height));
        IEnumerable<JsonObject> layers = [.. back?.Layers ?? [], .. inside.Layers];
        var container = LayerMaker.Container("sprite", name, layers, size, entry.Wording.Has("corner"), scale);
        if (entry.Wording.Has("mirrored"))
            container["scaleX"] = -scale;
        return new(size.Width * scale, size.Height * scale, [container]);
    }

    string PictureOf(Entry entry, Style style) => style.Picture is { } picture && styles.HasPicture(picture)
        ? picture
        : throw new ContentException(
            entry.Place, style.Picture == null ? "shows nothing" : $"the interface has no picture {style.Picture}");
}
