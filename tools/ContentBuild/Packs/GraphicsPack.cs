using System.IO;
using System.Xml.Linq;
using ContentBuild.Art;
using ContentBuild.Clips;

namespace ContentBuild.Packs;

/// <summary>A pack of pictures as the list of packs describes it: an atlas, or clips with the atlas that they show.</summary>
sealed record GraphicsPack
{
    /// <summary>The folder of its clips, or several with blanks between them; none for a plain atlas.</summary>
    public string? ClipFolder { get; init; }

    /// <summary>What code calls the skeleton.</summary>
    public string Skeleton { get; init; } = "";

    /// <summary>The location whose map it holds: the picture, the layout, and clips of what moves there. 0 for none.</summary>
    public int Location { get; init; }

    /// <summary>The locations whose maps lie side by side on the map that it holds.</summary>
    public IReadOnlyList<int> Locations { get; init; } = [];

    /// <summary>The file of a room in which scenes are played; none for most packs.</summary>
    public string? Room { get; init; }

    /// <summary>Patterns of drawings that are shown by themselves. Each is called by its path below its first folder.</summary>
    public IReadOnlyList<string> Pictures { get; init; } = [];

    /// <summary>Further names, and the drawings that they show.</summary>
    public IReadOnlyDictionary<string, string> Names { get; init; } = new Dictionary<string, string>();

    /// <summary>All names with the paths of their drawings.</summary>
    public SortedDictionary<string, string> Contents(string pack, Gallery gallery, IEnumerable<Clip> clips)
    {
        var contents = new SortedDictionary<string, string>(StringComparer.Ordinal);
        foreach (var pattern in Pictures)
        {
            var found = gallery.Match(pattern).ToList();
            if (found.Count == 0)
                throw new ContentException(pack, $"no drawing is called {pattern}");
            found.ForEach(path => Add(NameOf(path), path));
        }
        foreach (var (name, path) in Names)
            Add(name, path);
        foreach (var clip in clips)
        {
            foreach (var path in clip.Animations.SelectMany(static a => a.Layers).Select(static l => l.Pic).Where(static pic => pic != "").Distinct())
                Add(NameOf(path), path, clip.Name);
        }
        return contents;

        void Add(string name, string path, string? clip = null)
        {
            if (!gallery.Has(path))
                throw new ContentException(clip == null ? pack : $"{pack}, {clip}", $"there is no drawing {path}.svg");
            if (!contents.TryAdd(name, path) && contents[name] != path)
                throw new ContentException(pack, $"{path} and {contents[name]} are both called {name}");
        }
    }

    public static string NameOf(string path) => path[(path.IndexOf('/') + 1)..];

    public IEnumerable<Output> Make(Atlas atlas, IReadOnlyList<Clip> clips)
    {
        if (ClipFolder == null)
            return [new("atlas.xml", Xml(atlas)), new("atlas.png", atlas.ToPng())];
        var regions = atlas.Regions.ToDictionary(static r => r.Name);
        return
        [
            new("skeleton.amf3", AmfWriter.Write(ContentBuild.Clips.Skeleton.Of(Skeleton, clips, path => regions[NameOf(path)]))),
            new("texture.amf3", AmfWriter.Write(Regions(atlas))),
            new("texture.png", atlas.ToPng()),
        ];
    }

    Dictionary<string, object> Regions(Atlas atlas) => new()
    {
        ["name"] = Skeleton,
        ["SubTexture"] = atlas.Regions.Select(static r => new Dictionary<string, object>
        {
            ["name"] = r.Name, ["x"] = r.X, ["y"] = r.Y, ["width"] = r.Width, ["height"] = r.Height,
        }).ToArray(),
    };

    static byte[] Xml(Atlas atlas)
    {
        var file = new MemoryStream();
        new XElement("TextureAtlas", atlas.Regions.Select(static r => new XElement(
            "SubTexture", new XAttribute("name", r.Name), new XAttribute("x", r.X), new XAttribute("y", r.Y),
            new XAttribute("width", r.Width), new XAttribute("height", r.Height)))).Save(file);
        return file.ToArray();
    }
}
