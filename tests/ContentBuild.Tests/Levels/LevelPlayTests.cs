using System.IO;
using LevelPlay;
using Xunit;

namespace ContentBuild.Levels;

public class LevelPlayTests
{
    const int Games = 30;

    /// <summary>How many of 100 games of each level whoever follows the hints should win.</summary>
    static readonly int[] _wanted =
    [
        90, 90, 85, 80, 85, 85, 85, 80, 80, 70,
        80, 70, 65, 85, 60, 70, 80, 60, 75, 55,
        85, 75, 65, 80, 60, 75, 85, 55, 70, 55,
        85, 75, 85, 65, 80, 60, 90, 75, 75, 55,
        85, 75, 75, 90, 75, 75, 85, 65, 75, 60,
        85, 75, 70, 80, 80, 70, 65, 60, 70, 60,
        85, 80, 70, 85, 75, 80, 60, 65, 75, 50,
    ];

    public static TheoryData<string> Shipped => [.. Files];

    public static IEnumerable<string> Files =>
        Directory.GetFiles(Folder, "*.json", SearchOption.AllDirectories).Where(static f => !f.EndsWith("legend.json"))
            .Select(static f => Path.GetRelativePath(Folder, f));

    public static string Folder => Path.Combine(AppContext.BaseDirectory, "levels");

    [Theory]
    [MemberData(nameof(Shipped))]
    public void LevelsAreAsHardAsTheyShouldBe(string file)
    {
        const int tolerance = 25;
        var number = int.Parse(Path.GetFileNameWithoutExtension(file));
        Assert.True(number <= _wanted.Length, $"{nameof(_wanted)} lacks level {number}: how many of 100 games should be won?");
        var level = LevelReader.Read(Path.Combine(Folder, file));
        var won = Enumerable.Range(1, Games).Select(seed => Game.Play(level, seed)).Where(static game => game.IsWon).ToList();

        var wanted = _wanted[number - 1];
        Assert.InRange(100 * won.Count / Games, wanted - tolerance, wanted + tolerance);
        Assert.All(won, game => Assert.True(game.Score >= level.starsData.bronze, $"{game.Score} points win, but bring no star"));
    }

    [Fact]
    public void TheSameSeedGivesTheSameGame()
    {
        var level = LevelReader.Read(Path.Combine(Folder, "location_1", "3.json"));
        var games = Enumerable.Range(1, 3).Select(seed => Game.Play(level, seed)).ToList();
        Assert.Equal(games, Enumerable.Range(1, 3).Select(seed => Game.Play(level, seed)));
        Assert.Equal(3, games.Distinct().Count());
    }

    [Theory]
    [InlineData("", "moves", null)]
    [InlineData("02ad62fcd1c23f2573b94353ac23c64e", "moves", null)]
    [InlineData("", "scores", "it has no goal \"moves\", which says how many there are")]
    public void ReadsWhatTheGameReads(string digest, string goal, string? fault)
    {
        var file = Path.GetTempFileName();
        File.WriteAllText(file, $"""
            {digest}<l><schema/><balance/><requirements><requirement type="{goal}" count="5"/></requirements></l>
            """);
        Assert.Equal(fault == null ? null : $"{file}: {fault}", Record.Exception(() => LevelReader.Read(file))?.Message);
        File.Delete(file);
    }
}
