using System.IO;

namespace ContentBuild.Packs;

/// <summary>Something that the game loads under one name, and how it is made.</summary>
/// <param name="Name">The path by which the game asks for it, such as "libs/Gfx.zip".</param>
/// <param name="Sources">The files that decide what it holds.</param>
sealed record Product(string Name, IEnumerable<string> Sources, Func<IEnumerable<Output>> Make)
{
    /// <summary>Where listed products lie below the folder of assets.</summary>
    public const string Folder = "Embed/";

    /// <summary>What decides about it besides its sources, in any wording.</summary>
    public string Recipe { get; init; } = "";

    /// <summary>What makes it, if a change of the content tool elsewhere is no reason to make it anew.</summary>
    public string? Maker { get; init; }

    /// <summary>Is made alone of its kind, as each needs the memory of the one before.</summary>
    public bool TakesTurns { get; init; }

    /// <summary>Names that the game looks up in the catalogue; others are opened by their path.</summary>
    public bool IsListed { get; init; } = true;

    /// <summary>The single files of a product that is a folder and not a file.</summary>
    public IReadOnlyCollection<string>? Members { get; init; }

    public static Product File(string name, IEnumerable<string> sources, Func<byte[]> make) =>
        new(name, sources, () => [new Output(Folder + name, make())]);

    /// <summary>A product outside the catalogue, which the game opens by its path.</summary>
    public static Product Plain(string path, IEnumerable<string> sources, Func<byte[]> make) =>
        new(path, sources, () => [new Output(path, make())]) { IsListed = false };

    public static Product Zip(string name, IEnumerable<string> sources, Func<IEnumerable<Output>> make) =>
        File(name, sources, () => ZipFile.Of(make()));

    public object CatalogueEntry() => Members is { } members
        ? new { type = "library", resource_path = $"{Folder}{Stem}/", files = members.ToDictionary(static m => m + ".mp3") }
        : new { type = "file", resource_path = Folder + Stem };

    string Stem => Path.ChangeExtension(Name, null);
}
