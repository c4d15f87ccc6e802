using System.IO;
using ContentBuild.Art;
using ContentBuild.Packs;

namespace ContentBuild.Layouts;

/// <summary>What the words of the layouts mean, and the drawings that they show.</summary>
sealed class StyleBook
{
    /// <summary>The pack with all pictures of the interface.</summary>
    const string Pack = "quorlinLibs/uiAtlas.zip";

    readonly Dictionary<string, Style> _styles;
    readonly Dictionary<string, Grid> _grids;
    readonly IReadOnlyDictionary<string, string> _pictures;
    readonly Gallery _gallery;

    public StyleBook(string root, Gallery gallery, Graphics graphics)
    {
        (_gallery, _pictures) = (gallery, graphics.DrawingsOf(Pack));
        var (styles, slices) = (Path.Combine(root, "ui", "styles.json"), Path.Combine(root, "art", "ui", "slices.json"));
        _styles = JsonFile.Read<Dictionary<string, Style>>(styles);
        _grids = JsonFile.Read<Dictionary<string, Grid>>(slices);
        Sources = [styles, slices, .. _pictures.Values.Select(gallery.FileOf)];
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

    /// <summary>Pictures are called by their folder too, elements never are.</summary>
    public bool HasPicture(string name) => name.Contains('/') && _pictures.ContainsKey(name);

    public Size SizeOf(string picture) => new(_gallery[_pictures[picture]].Width, _gallery[_pictures[picture]].Height);

    /// <summary>The part of a drawing that stretches; none for one that doesn't.</summary>
    public Grid? GridOf(string picture) => _grids.GetValueOrDefault(picture);

    public sealed record Grid(int X, int Y, int Width, int Height);
}
