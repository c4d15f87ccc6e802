using System.IO;
using System.Text.Json;
using ContentBuild.Art;
using ContentBuild.Levels;
using ContentBuild.Packs;

namespace ContentBuild.Maps;

/// <summary>Makes the picture and the layout of a location's map, in which the game finds everything by its name.</summary>
sealed class MapLayout(int location, string art, Gallery gallery, LevelBook levels) : IPlace
{
    readonly int _firstLevel = levels.RangeOf(location).First;

    public MapSource Map { get; } = JsonFile.Read<MapSource>(FileOf(location, art));

    public Drawing Drawing => gallery[Picture];

    public IEnumerable<string> Sources => [FileOf(location, art), gallery.FileOf(Picture)];

    public string Recipe => $"{_firstLevel} {levels.In(location).Count()}";

    public IEnumerable<Output> Make()
    {
        if (levels.In(location).Skip(Map.Points.Count()).ToList() is [var homeless, ..])
            throw new ContentException(FileOf(location, art), $"\"points\" has no place for level {homeless}");
        yield return new("back.jpg", Raster.Jpeg(Map.Width, Map.Height, canvas => Drawing.Paint(canvas)));
        yield return new("ui.json", JsonSerializer.SerializeToUtf8Bytes(
            new { width = Map.Width, height = Map.Height, layers = Layers().ToArray() }, JsonFile.Plain));
    }

    string Picture => Map.Drawing ?? $"places/map-{location}";

    IEnumerable<object> Layers() =>
    [
        Image("back", Map.Width, Map.Height), .. Road(Map),
        Sprite($"anim_cat_{location}", Map.Cat),
        CatArea(Map.Cat),
    ];

    static string FileOf(int location, string art) => Path.Combine(art, "places", $"map-{location}.json");

    /// <summary>What lies on the picture, with the levels. The lowest comes first.</summary>
    public IEnumerable<object> Road(MapSource map)
    {
        // What follows the underscores tells things with the same clip apart.
        foreach (var (thing, i) in map.Things.Select(static (thing, i) => (thing, i)))
            yield return Clip($"{Path.GetFileName(thing.Picture)}__{i}", thing.X, thing.Y);

        foreach (var (point, i) in map.Points.Select(static (point, i) => (point, i)))
            yield return Sprite($"lvl{_firstLevel + i}", point with { Scale = map.PointScale });

        foreach (var chest in map.Chests)
        {
            var name = $"reward_{_firstLevel + chest.Level - 1}";
            yield return Sprite(name + "_old", chest, Clip("chest-closed"));
            yield return Sprite(name, chest, Clip("chest-open"));
        }
    }

    /// <summary>Where a tap meets the cat, who stands on the middle of its lower edge.</summary>
    object CatArea(MapSource.Place cat)
    {
        var figure = gallery[$"cats/figure-{location}"];
        var (width, height) = (figure.Width * cat.Scale, figure.Height * cat.Scale);
        return Sprite("catClick", new() { X = cat.X - width / 2, Y = cat.Y - height }, new { type = "sprite", width, height });
    }

    public static object Image(string name, int width, int height, int x = 0, int y = 0) =>
        new { type = "image", instanceName = name, textureName = name, x, y, width, height };

    public static object Sprite(string name, MapSource.Place place, params object[] layers) => new
    {
        type = "sprite",
        instanceName = name,
        x = place.X,
        y = place.Y,
        scaleX = place.Scale,
        scaleY = place.Scale,
        layers,
    };

    public static object Clip(string name, float x = 0, float y = 0) => new { type = "animation", instanceName = "animation_" + name, x, y };
}
