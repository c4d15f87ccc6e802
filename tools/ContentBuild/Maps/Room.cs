using System.Text.Json;
using ContentBuild.Art;
using ContentBuild.Packs;

namespace ContentBuild.Maps;

/// <summary>A room in which scenes are played.</summary>
sealed class Room(string file, Gallery gallery) : IPlace
{
    readonly Source _source = JsonFile.Read<Source>(file);

    public IEnumerable<string> Sources => [file, gallery.FileOf(_source.Drawing)];

    public string Recipe => "";

    public IEnumerable<Output> Make()
    {
        var drawing = gallery[_source.Drawing];
        var (width, height) = ((int)drawing.Width, (int)drawing.Height);
        yield return new("back.jpg", Raster.Jpeg(width, height, canvas => drawing.Paint(canvas)));
        var layers = _source.Clips.Select(static clip => MapLayout.Clip(clip.Key, clip.Value[0], clip.Value[1]))
            .Prepend(MapLayout.Sprite("back1", new() { X = 0, Y = 0 }, MapLayout.Image("Container_back1", width, height)));
        yield return new("ui.json", JsonSerializer.SerializeToUtf8Bytes(new { width, height, layers }, JsonFile.Plain));
    }

    /// <param name="Clips">Those that are played there, with their places, the lowest first.</param>
    sealed record Source(string Drawing, IReadOnlyDictionary<string, float[]> Clips);
}
