using System.IO;
using System.IO.Compression;
using System.Text.Json.Nodes;
using System.Text.RegularExpressions;
using pellatrove.game;
using pellatrove.game.core.controllers.platform;
using pellatrove.game.requirements;
using Xunit;

namespace Pollywink.Tests;

/// <summary>What the rules know is played: in a level of the game or, with a reason in the README of the levels, in one of the tests.</summary>
public partial class KindsTests
{
    /// <summary>The length of the digest that stands before the text of a level.</summary>
    const int DIGEST = 32;

    /// <summary>What the game writes itself while a level is played.</summary>
    static readonly string[] _helpers = ["isNull", "conveyorEmpty", "platformEmpty", "withoutStone", "flower"];

    [Fact]
    public void EveryKindOfStoneCellAndGoalIsMetInALevel()
    {
        IEnumerable<string> known =
        [
            .. FieldTable.configParsers.Keys, .. RequirementTypes.ALL.Select(static goal => "goal " + goal),
            .. Enumerable.Range(TypeMove.FORWARD, TypeMove.ANTICLOCKWISE).Select(static way => "platform " + way),
        ];
        var met = shipped().Concat(MechanicLevels.names.Select(MechanicLevels.text)).SelectMany(wordsOf);
        var missing = string.Join(' ', known.Except(met).Except(_helpers));
        Assert.True(missing == "", missing);
    }

    static IEnumerable<string> wordsOf(string level) =>
    [
        .. word.Matches(level).Select(static found => found.Groups[1].Value),
        .. way.Matches(level).Select(static found => "platform " + found.Groups[1].Value),
        .. JsonNode.Parse(level)!["requirements"]!.AsArray()
            .SelectMany(static goal => new[] { goal!["type"], goal["stone"], goal["subType"] }).Select(static word => $"goal {word}"),
    ];

    static IEnumerable<string> shipped()
    {
        foreach (var file in Directory.GetFiles(Path.Combine(AppContext.BaseDirectory, "Assets", "Embed", "locations_zip"), "*.zip"))
        {
            using var archive = ZipFile.OpenRead(file);
            foreach (var entry in archive.Entries.Where(static entry => entry.Name.StartsWith("level_")))
            {
                using var reader = new StreamReader(entry.Open());
                yield return reader.ReadToEnd()[DIGEST..];
            }
        }
    }

    [GeneratedRegex("\"(\\w+)\"")]
    private static partial Regex word { get; }

    [GeneratedRegex("\"platformData\":{[^}]*?\"typeMove\":(\\d)")]
    private static partial Regex way { get; }
}
