using System.IO;
using System.Text.Json;
using ContentBuild.Art;
using ContentBuild.Clips;
using ContentBuild.Levels;
using ContentBuild.Maps;
using SkiaSharp;

namespace ContentBuild.Packs;

/// <summary>All drawings and clips of the sources, and the packs that they go into.</summary>
sealed class Graphics
{
    /// <summary>Photos have no clear places.</summary>
    static readonly SKColor _behindPhoto = new(0xFF, 0xE9, 0xC4);

    readonly ClipBook _book;
    readonly PackList _packs;
    readonly Gallery _gallery;
    readonly Dictionary<string, IReadOnlyList<Clip>> _clips;
    readonly Dictionary<string, SortedDictionary<string, string>> _contents;

    readonly Dictionary<string, IPlace> _places;

    public Graphics(string root, PackList packs, Gallery gallery, LevelBook levels)
    {
        (_packs, _gallery, _book) = (packs, gallery, new ClipBook(Path.Combine(root, "clips")));
        _clips = packs.Graphics.ToDictionary(static p => p.Key, p => ReadClips(p.Value));
        _contents = packs.Graphics.ToDictionary(static p => p.Key, p => p.Value.Contents(p.Key, gallery, _clips[p.Key]));
        _places = packs.Graphics.Select(p => (p.Key, Place: PlaceOf(p.Value, root, levels))).Where(static p => p.Place != null)
            .ToDictionary(static p => p.Key, static p => p.Place!);
    }

    public IEnumerable<Clip> Clips => _clips.Values.SelectMany(static c => c);

    public bool HasMapOf(int location) => _packs.Graphics.Values.Any(pack => pack.Location == location || pack.Locations.Contains(location));

    public IReadOnlyList<Clip> ClipsOf(string pack) => _clips[pack];

    public IReadOnlyCollection<string> PicturesOf(string pack) => _contents[pack].Keys;

    /// <summary>The drawings of a pack by the names of their pictures.</summary>
    public IReadOnlyDictionary<string, string> DrawingsOf(string pack) =>
        _contents.TryGetValue(pack, out var drawings) ? drawings : throw new ContentException("packs.json", $"lacks {pack}");

    public IEnumerable<Product> Products() => _packs.Graphics.Select(Pack)
        .Concat(_packs.Pictures.Select(Picture))
        .Concat(_packs.Covers.Select(cover => cover.Value.Make(cover.Key, _gallery)))
        .Concat(_packs.Postcards.Select(card => card.Value.Make(card.Key, _gallery)))
        .Select(static p => p with { Maker = Makers.OfPictures });

    /// <summary>What is wrong with drawings that go into packs.</summary>
    public IEnumerable<string> Faults()
    {
        var used = _contents.Values.SelectMany(static c => c.Values).Concat(_packs.Pictures.Values)
            .Concat(_packs.Covers.Values.SelectMany(static c => c.Drawings))
            .Concat(_packs.Postcards.Values.SelectMany(static c => c.Drawings)).Distinct();
        var faults = used.AsParallel().AsOrdered().Select(path => FaultOf(() => _gallery[path])).OfType<string>().ToList();
        return faults.Count > 0 ? faults : _contents.Keys.Select(pack => FaultOf(() => AtlasOf(pack))).OfType<string>();
    }

    /// <summary>Tells the game how many copies of each clip of a pack to make ready, and in which form.</summary>
    public byte[] PoolsOf(string pack) => JsonSerializer.SerializeToUtf8Bytes(
        _clips[pack].ToDictionary(static clip => clip.Name, static clip => new
        {
            type = clip.Source.Open || clip.Animations.All(static a => a.Layers.Count == 1) ? "fast" : "mesh",
            animations = clip.Animations.Select(static a => a.Name),
            count = clip.Source.Ready,
            fCount = clip.Source.ReadyFirst ?? clip.Source.Ready,
            isEffect = clip.Source.Effect,
            armature = clip.Name,
        }),
        JsonFile.Plain);

    static string? FaultOf(Func<object> make)
    {
        try
        {
            make();
            return null;
        }
        catch (ContentException e)
        {
            return e.Message;
        }
    }

    Atlas AtlasOf(string pack) => Atlas.Pack(pack, _contents[pack].Select(c => KeyValuePair.Create(c.Key, _gallery[c.Value])));

    Product Pack(KeyValuePair<string, GraphicsPack> pack)
    {
        var contents = _contents[pack.Key];
        var sources = contents.Values.Select(_gallery.FileOf).Concat(FoldersOf(pack.Value).SelectMany(_book.Sources));
        var place = _places.GetValueOrDefault(pack.Key);
        return Product.Zip(pack.Key, sources.Concat(place?.Sources ?? []), () => [
            .. pack.Value.Make(AtlasOf(pack.Key), _clips[pack.Key]), .. place?.Make() ?? [],
        ]) with
        {
            Recipe = $"{pack.Value.Skeleton} {string.Join(' ', contents)} {place?.Recipe}",
        };
    }

    IPlace? PlaceOf(GraphicsPack pack, string root, LevelBook levels)
    {
        var art = Path.Combine(root, "art");
        return pack switch
        {
            { Location: > 0 and var location } => new MapLayout(location, art, _gallery, levels),
            { Locations: { Count: > 0 } locations } => new MapRow(locations, art, _gallery, levels),
            { Room: { } file } => new Room(Path.Combine(root, file), _gallery),
            _ => null,
        };
    }

    Product Picture(KeyValuePair<string, string> picture)
    {
        var (name, path) = picture;
        if (!_gallery.Has(path))
            throw new ContentException(name, $"there is no drawing {path}.svg");
        if (name.EndsWith(".ico"))
            return Product.Plain(name, [_gallery.FileOf(path)], () => IconFile.Of(_gallery[path]));
        var isPhoto = name.EndsWith(".jpg");
        return Path.HasExtension(name)
            ? Product.File(name, [_gallery.FileOf(path)], () => Paint(_gallery[path], isPhoto))
            : Product.Plain(name + ".png", [_gallery.FileOf(path)], () => Paint(_gallery[path], isPhoto));
    }

    static byte[] Paint(Drawing drawing, bool isPhoto) => isPhoto
        ? Raster.Jpeg((int)drawing.Width, (int)drawing.Height, canvas =>
        {
            canvas.Clear(_behindPhoto);
            drawing.Paint(canvas);
        })
        : Raster.Png((int)drawing.Width, (int)drawing.Height, canvas => drawing.Paint(canvas));

    IReadOnlyList<Clip> ReadClips(GraphicsPack pack) => [.. FoldersOf(pack).SelectMany(_book.Read)];

    static string[] FoldersOf(GraphicsPack pack) => pack.ClipFolder?.Split(' ') ?? [];
}
