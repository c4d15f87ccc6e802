using System.Collections.Generic;
using System.IO;
using System.Linq;
using ContentBuild.Art;

namespace ContentBuild.Layouts;

/// <summary>What the words of the layouts mean, and the drawings that they show.</summary>
sealed class StyleBook
{
    const string Art = "ui/";

    readonly Dictionary<string, Style> _styles;
    readonly Dictionary<string, Grid> _grids;
    readonly Gallery _gallery;

    public StyleBook(string root, Gallery gallery)
    {
        _gallery = gallery;
        var (styles, slices) = (Path.Combine(root, "ui", "styles.json"), Path.Combine(root, "art", "ui", "slices.json"));
        _styles = JsonFile.Read<Dictionary<string, Style>>(styles);
        _grids = JsonFile.Read<Dictionary<string, Grid>>(slices);
        Sources = [styles, slices, .. gallery.Match(Art + "*").Select(gallery.FileOf)];
    }

    /// <summary>Sizes come from the drawings.</summary>
    public IReadOnlyList<string> Sources { get; }

    /// <summary>None for a word that is neither a style nor a drawing.</summary>
    public Style? Find(string word)
    {
        if (_styles.TryGetValue(word, out var style))
            return style.Like is { } like && Find(like) is { } other ? style.Or(other) : style;
        return HasPicture(word) || HasPicture(word + "-up") ? new Style { Picture = word } : null;
    }

    public bool HasPicture(string name) => _gallery.Has(Art + name);

    public Size SizeOf(string picture) => new(_gallery[Art + picture].Width, _gallery[Art + picture].Height);

    /// <summary>The part of a drawing that stretches; none for one that doesn't.</summary>
    public Grid? GridOf(string picture) => _grids.GetValueOrDefault(picture);

    public sealed record Grid(int X, int Y, int Width, int Height);
}
