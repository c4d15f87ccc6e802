using System.IO;
using System.Security.Cryptography;
using System.Text;
using System.Text.Json.Nodes;
using ContentBuild.Levels;

namespace ContentBuild.Packs;

/// <summary>What the game answers itself with while there is no server. It trusts only texts with the right header.</summary>
sealed class Answers(string root, LevelBook levels)
{
    static readonly string[] _names = ["config.flashVars", "config.game", "user.template", "gifts"];

    readonly string _keyFile = Path.Combine(root, "integrityKey.txt");

    public IEnumerable<Product> Products() => _names.Where(name => File.Exists(FileOf(name))).Select(name => Product.Plain(
        $"Dynamic/commands/{name}.json", [FileOf(name), _keyFile, .. levels.Levels.Select(static l => l.File)], () => Sign(Read(name))));

    /// <summary>What the settings name must be there: maps, texts of the story, and exactly the languages that have texts.</summary>
    public IEnumerable<string> Faults(Graphics graphics, IReadOnlyDictionary<string, string> english)
    {
        if (!File.Exists(FileOf("config.game")))
            yield break;
        var settings = JsonFile.Read<JsonNode>(FileOf("config.game"))["response"];
        foreach (var location in Entries("locations").Select(static place => (int)place["location"]!))
        {
            if (levels.In(location).Any() && !graphics.HasMapOf(location))
                yield return $"packs.json: location {location} has levels, but no map";
        }
        foreach (var text in Entries("storyTexts").Select(static story => (string)story["translationId"]!).Except(english.Keys))
            yield return $"{FileOf("config.game")}: there is no text {text}";
        var offered = settings?["languages"] as JsonObject ?? [];
        var translated = Directory.GetFiles(Path.Combine(root, "texts"), "*.json").Select(Path.GetFileNameWithoutExtension).ToHashSet();
        translated.SymmetricExceptWith(offered.Select(static language => language.Key));
        foreach (var language in translated)
            yield return $"{FileOf("config.game")}: \"languages\" and the folder texts differ in {language}";

        IEnumerable<JsonObject> Entries(string list) => (settings?[list] as JsonArray ?? []).OfType<JsonObject>();
    }

    string FileOf(string name) => Path.Combine(root, "answers", name + ".json");

    JsonNode Read(string name)
    {
        var answer = JsonFile.Read<JsonNode>(FileOf(name));
        if (name != "config.game")
            return answer;
        CountLevels(answer["response"]?["locations"] as JsonArray);
        answer["response"]?["tutorialConfig"] = new JsonArray([.. levels.Levels.Select(static level => level.Lesson?.ToGame()).OfType<JsonObject>()]);
        return answer;
    }

    /// <summary>Locations of the game's configuration have the levels that lie in their folders.</summary>
    void CountLevels(JsonArray? locations)
    {
        foreach (var location in locations?.OfType<JsonObject>().Where(static l => !l.ContainsKey("levelBegin")) ?? [])
        {
            var number = (int)location["location"]!;
            (location["levelBegin"], location["levelEnd"]) = levels.RangeOf(number);
            location["exist"] = levels.In(number).Any();
        }
    }

    byte[] Sign(JsonNode answer)
    {
        var text = answer.ToJsonString(JsonFile.Plain);
        var header = Convert.ToHexStringLower(MD5.HashData(Encoding.UTF8.GetBytes(LevelBook.ReadKey(_keyFile) + text)));
        return Encoding.UTF8.GetBytes(header + text);
    }
}
