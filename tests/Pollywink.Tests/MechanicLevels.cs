/*
 * Reads the hand-written levels of the test folder, lists their names and turns them into the
 * game's own format, either as text or parsed.
 */
using System.IO;
using System.Text.Json;
using ContentBuild;
using ContentBuild.Levels;
using pellatrove;

namespace Pollywink.Tests;

/// <summary>The levels in the folder beside the tests, written as those of the game are.</summary>
static class MechanicLevels
{
    static readonly string _folder = Path.Combine(AppContext.BaseDirectory, "levels");

    /// <summary>
    /// The legend lies in the same folder but is no level. Ordinal order is the same under any
    /// culture.
    /// </summary>
    public static IEnumerable<string> names =>
        Directory.GetFiles(_folder, "*.json").Select(static file => Path.GetFileNameWithoutExtension(file)!)
            .Where(static name => name != "legend").Order(StringComparer.Ordinal);

    public static DataSources read(string name)
    {
        var data = new DataSources();
        data.parseData(text(name));
        return data;
    }

    /// <summary>As the game gets it.</summary>
    public static string text(string name)
    {
        var legend = JsonFile.Read<Dictionary<string, IReadOnlyDictionary<string, JsonElement>>>(Path.Combine(_folder, "legend.json"));
        var level = Level.Read(Path.Combine(_folder, name + ".json"), legend);
        // Stops at the first fault and names the level, before a faulty one is converted.
        if (level.Faults().FirstOrDefault() is { } fault) throw new InvalidDataException($"{name}: {fault}");
        return level.ToJson();
    }
}
