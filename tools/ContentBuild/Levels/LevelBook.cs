using System.IO;
using System.Security.Cryptography;
using System.Text;
using System.Text.Json;
using ContentBuild.Packs;

namespace ContentBuild.Levels;

/// <summary>All levels by their location. The game refuses a level text whose header does not match.</summary>
sealed class LevelBook
{
    /// <summary>How many levels a location will have of which none exists yet.</summary>
    const int PlannedLevels = 10;

    readonly Dictionary<string, Level[]> _locations;
    readonly string[] _common;
    readonly string _key;

    public LevelBook(string root)
    {
        var folder = Path.Combine(root, "levels");
        var legendFile = Path.Combine(folder, "legend.json");
        var keyFile = Path.Combine(root, "integrityKey.txt");
        var legend = JsonFile.Read<Dictionary<string, IReadOnlyDictionary<string, JsonElement>>>(legendFile);
        (_common, _key) = ([legendFile, keyFile], ReadKey(keyFile));
        _locations = Directory.GetDirectories(folder).Order(StringComparer.Ordinal).ToDictionary(
            static location => Path.GetFileName(location),
            location => Directory.GetFiles(location, "*.json")
                .Select(file => Level.Read(file, legend)).OrderBy(static l => l.Number).ToArray());
    }

    public IEnumerable<Level> Levels => _locations.Values.SelectMany(static l => l);

    /// <summary>The numbers of a location's levels; none when it doesn't exist yet.</summary>
    public IEnumerable<int> In(int location) => _locations.GetValueOrDefault($"location_{location}", []).Select(static l => l.Number);

    /// <summary>The first and the last number of a location's levels, or those that they will have.</summary>
    public (int First, int Last) RangeOf(int location)
    {
        if (In(location).Any())
            return (In(location).Min(), In(location).Max());
        var first = location > 1 ? RangeOf(location - 1).Last + 1 : 1;
        return (first, first + PlannedLevels - 1);
    }

    /// <summary>The player goes from number to number, and from location to location.</summary>
    public IEnumerable<string> Faults() =>
        Enumerable.Range(1, _locations.Count).SelectMany(location => _locations.GetValueOrDefault($"location_{location}", [])).Index()
            .Where(static place => place.Item.Number != place.Index + 1).Take(1)
            .Select(static place => $"{place.Item.File}: the next level has to be called {place.Index + 1}.json");

    public IEnumerable<Product> Products() => _locations.Select(location => Product.Zip(
        $"locations_zip/{location.Key}.zip",
        location.Value.Select(static l => l.File).Concat(_common),
        () => location.Value.Select(level => new Output($"level_{level.Number}_ab0.xml", Sign(level)))
            .Append(new("location_details.json", "{}"u8.ToArray()))));

    /// <summary>What the game and we know, and a damaged file does not.</summary>
    public static string ReadKey(string file) => File.ReadAllText(file).TrimEnd();

    byte[] Sign(Level level)
    {
        var text = level.ToJson();
        var header = Convert.ToHexStringLower(MD5.HashData(Encoding.UTF8.GetBytes(level.Number + text + _key)));
        return Encoding.UTF8.GetBytes(header + text);
    }
}
