using SkiaSharp;

namespace ContentBuild.Clips;

/// <summary>The colours that pictures are tinted with, by name.</summary>
sealed class Palette(IReadOnlyDictionary<string, string> colours)
{
    public SKColor this[string name] => colours.TryGetValue(name, out var colour) && SKColor.TryParse(colour, out var parsed)
        ? parsed
        : throw new FormatException($"there is no colour {name}");
}
