using System.Collections.Generic;
using System.IO;
using System.Linq;
using System.Text.Json;
using ContentBuild.Art;
using ContentBuild.Levels;
using ContentBuild.Packs;

namespace ContentBuild.Maps;

/// <summary>Makes the picture and the layout of a location's map, in which the game finds everything by its name.</summary>
sealed class MapLayout(int location, string art, Gallery gallery, LevelBook levels)
{
    readonly string _file = Path.Combine(art, "places", $"map-{location}.json");
    readonly string _picture = $"places/map-{location}";

    readonly int _firstLevel = levels.RangeOf(location).First;

    public IEnumerable<string> Sources => [_file, gallery.FileOf(_picture)];

    /// <summary>What decides about it besides the sources.</summary>
    public string Recipe => $"{_firstLevel}";

    public IEnumerable<Output> Make()
    {
        var map = JsonFile.Read<MapSource>(_file);
        var drawing = gallery[_picture];
        yield return new("back.jpg", Raster.Jpeg(map.Width, map.Height, canvas => drawing.Paint(canvas)));
        yield return new("ui.json", JsonSerializer.SerializeToUtf8Bytes(
            new { width = map.Width, height = map.Height, layers = Layers(map).ToArray() }, JsonFile.Plain));
    }

    /// <summary>The lowest first.</summary>
    IEnumerable<object> Layers(MapSource map)
    {
        yield return new { type = "image", instanceName = "back", textureName = "back", width = map.Width, height = map.Height };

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

        yield return Sprite($"anim_cat_{location}", map.Cat);
        yield return CatArea(map.Cat);
    }

    /// <summary>Where a tap meets the cat, who stands on the middle of its lower edge.</summary>
    object CatArea(MapSource.Place cat)
    {
        var figure = gallery[$"cats/figure-{location}"];
        var (width, height) = (figure.Width * cat.Scale, figure.Height * cat.Scale);
        return Sprite("catClick", new() { X = cat.X - width / 2, Y = cat.Y - height }, new { type = "sprite", width, height });
    }

    static object Sprite(string name, MapSource.Place place, params object[] layers) => new
    {
        type = "sprite",
        instanceName = name,
        x = place.X,
        y = place.Y,
        scaleX = place.Scale,
        scaleY = place.Scale,
        layers,
    };

    static object Clip(string name, float x = 0, float y = 0) => new { type = "animation", instanceName = "animation_" + name, x, y };
}
