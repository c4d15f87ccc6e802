using System.IO;
using System.Text.Json;

namespace ContentBuild.Clips;

/// <summary>Reads the clips of a folder, with the colours and entrances that all share.</summary>
sealed class ClipBook(string root)
{
    const string Rest = "rest";

    readonly Palette _palette = new(JsonFile.Read<Dictionary<string, string>>(Path.Combine(root, "palette.json")));
    readonly Dictionary<string, Entrance> _entrances =
        JsonFile.Read<Dictionary<string, Entrance>>(Path.Combine(root, "entrances.json"));

    public IEnumerable<Clip> Read(string folder) =>
        from file in Directory.GetFiles(Path.Combine(root, folder), "*.json").Order(StringComparer.Ordinal)
        let entries = JsonFile.Read<Dictionary<string, JsonElement>>(file)
        from entry in Expand(entries)
        select Read(file, entry.Key, entry.Value, entries);

    /// <summary>The files that decide about the clips of a folder.</summary>
    public IEnumerable<string> Sources(string folder) =>
        Directory.GetFiles(root, "*.json").Concat(Directory.GetFiles(Path.Combine(root, folder), "*.json"));

    Clip Read(string file, string name, string json, IReadOnlyDictionary<string, JsonElement> others)
    {
        try
        {
            var source = JsonSerializer.Deserialize<ClipSource>(json, JsonFile.Strict)!;
            if (source.Like is { } like)
                source = others[like].Deserialize<ClipSource>(JsonFile.Strict)! with { Turned = source.Turned };
            var movements = Expand(source.Movements).Select(static m =>
                (Name: m.Key, Movement: JsonSerializer.Deserialize<Movement>(m.Value, JsonFile.Strict)!));
            if (source.Parts.Count > 0)
                movements = movements.Prepend((name, source));
            return new(name, source, [.. movements.SelectMany(
                (m, place) => Make(m.Name, m.Movement, place == 0 ? source.Entrance : null))]);
        }
        catch (Exception e) when (e is JsonException or FormatException)
        {
            throw new ContentException($"{file}, {name}", e.Message);
        }
    }

    Animation[] Make(string name, Movement movement, string? entranceName)
    {
        if (entranceName == null)
            return [Animation.Of(name, movement, _palette)];
        var entrance = _entrances.GetValueOrDefault(entranceName)
            ?? throw new FormatException($"there is no entrance {entranceName}");
        return [Animation.Of(name, entrance, Rest, movement, _palette), Animation.Of(Rest, movement, _palette)];
    }

    static IEnumerable<KeyValuePair<string, string>> Expand(IReadOnlyDictionary<string, JsonElement> entries) =>
        entries.SelectMany(static e => Names.Expand(e.Key, e.Value.GetRawText()));
}
