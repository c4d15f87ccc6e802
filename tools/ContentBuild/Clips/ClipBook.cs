using System;
using System.Collections.Generic;
using System.IO;
using System.Linq;
using System.Text.Json;

namespace ContentBuild.Clips;

/// <summary>Reads the clips of a folder.</summary>
static class ClipBook
{
    public static IEnumerable<Clip> Read(string folder, Palette palette) =>
        from file in Directory.GetFiles(folder, "*.json").Order(StringComparer.Ordinal)
        from entry in Expand(JsonFile.Read<Dictionary<string, JsonElement>>(file))
        select Read(file, entry.Key, entry.Value, palette);

    static Clip Read(string file, string name, string json, Palette palette)
    {
        try
        {
            var source = JsonSerializer.Deserialize<ClipSource>(json, JsonFile.Strict)!;
            var movements = Expand(source.Movements).Select(static m => KeyValuePair.Create(
                m.Key, JsonSerializer.Deserialize<Movement>(m.Value, JsonFile.Strict)!));
            if (source.Parts.Count > 0)
                movements = movements.Prepend(KeyValuePair.Create<string, Movement>(name, source));
            return new(name, source, [.. movements.Select(m => Animation.Of(m.Key, m.Value, palette))]);
        }
        catch (Exception e) when (e is JsonException or FormatException)
        {
            throw new ContentException($"{file}, {name}", e.Message);
        }
    }

    static IEnumerable<KeyValuePair<string, string>> Expand(IReadOnlyDictionary<string, JsonElement> entries) =>
        entries.SelectMany(static e => Names.Expand(e.Key, e.Value.GetRawText()));
}
