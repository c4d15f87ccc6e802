using pellatrove.dataSourcesObjs;
using pellatrove.game.headless;
using pellatrove.game.selector;
using Xunit;

namespace pellatrove.game.controllers;

/// <summary>Ghosts in the upper rows of a board, while a match is made in the lowest.</summary>
public class GhostControllerTests
{
    const string BOARD = """
        BGYPG
        GYPBY
        YPBGP
        BGYPG
        RRBRY

        """;

    const string EMPTY = "0,0 ghostSpawn 1\n1,0 ghostSpawn 1\n3,0 ghostSpawn 1\n4,0 ghostSpawn 1";
    const string FULL = "0,0 ghost 1, ghostSpawn 1\n1,0 ghost 2, ghostSpawn 1\n3,0 ghost 1, ghostSpawn 1\n4,0 ghostSpawn 1";

    /// <param name="ghosts">The moves from change to change, how many there are at a time, and in the whole level.</param>
    /// <param name="start">The columns of ghosts before the move. A number alone says how many there are.</param>
    [Theory]
    [InlineData(EMPTY, "0 2 0", "#2", "same")]
    [InlineData(EMPTY, "1 1 0", "#1", "other")]
    [InlineData(EMPTY, "2 1 0", "#1", "same")]
    [InlineData(EMPTY, "1 9 0", "#4", "same")]
    [InlineData(FULL, "0 1 0", "1", "same")]
    [InlineData(FULL, "0 0 0", "013", "same")]
    [InlineData(FULL, "1 0 0", "013", "#3")]
    // Nobody may come in the place of the two that leave.
    [InlineData(FULL, "1 0 1", "013", "1")]
    [InlineData("0,0 ghost 1", "1 1 0", "0", "same")]
    public void They_change_their_places_in_time(string legend, string ghosts, string start, string end)
    {
        using var level = open(legend, ghosts);
        var before = places(level);
        Assert.Equal(start, start[0] == '#' ? $"#{before.Length}" : before);

        level.swap("3,4", Direction.LEFT);
        var after = places(level);
        Assert.Equal(
            end switch { "same" => before, "other" => after == before ? "another place" : after, ['#', ..] => end, _ => end },
            end[0] == '#' ? $"#{after.Length}" : after);
        Assert.Single(level.events, "moveEnd 0");
        if (legend.Contains("ghost 2")) Assert.Equal(2, level.field.getStone(1, 0)!.level);
    }

    /// <summary>A board that has lost its last ghost gets the next one at once, as long as there are any.</summary>
    [Theory]
    [InlineData("0 1 0", 1)]
    [InlineData("0 1 2", 1)]
    [InlineData("0 1 1", 0)]
    public void They_come_back(string ghosts, int expected)
    {
        using var level = open("2,3 ghost 1\n" + EMPTY.Replace("ghostSpawn", "dropArrow 1, ghostSpawn"), ghosts);
        level.swap("3,4", Direction.LEFT);
        Assert.Equal((1, expected), (level.level.counter.getValue(GhostController.COUNTER_KEY_LEVEL_COUNT), places(level).Length));
        Assert.Single(level.events, "moveEnd 0");
    }

    /// <summary>Those that look for something find it far more often than not, and the rare before the common.</summary>
    [Fact]
    public void They_go_for_what_they_seek()
    {
        var cells = string.Join('\n', Enumerable.Range(0, 20).Select(i => $"{i % 5},{i / 5} ghostSpawn 1"));
        var found = Enumerable.Range(0, 40).Count(seed =>
        {
            using var level = open($"2,2 ice 1\n{cells}", "1 1 0", "20", seed);
            level.swap("3,4", Direction.LEFT);
            return level.field.getStone(2, 2)!.stoneType == StoneType.GHOST;
        });
        Assert.InRange(found, 25, 40);
    }

    /// <summary>Of two chained ghosts one stays. The stone that takes the other's place bursts with its first match.</summary>
    [Fact]
    public void Those_that_are_too_many_leave_plain_stones()
    {
        using var level = open("0,0 ghost 2\n1,0 ghost 2", "0 1 0");
        Assert.Equal([1, 2], new[] { 0, 1 }.Select(x => level.field.getStone(x, 0)!.level).Order());
    }

    static string places(PlayedLevel level) => string.Concat(
        level.field.selectStones(new GHOST(0), SelectType.ALL_FIELD).Select(static ghost => ghost.posX));

    static PlayedLevel open(string legend, string ghosts, string? targets = null, int seed = 917) => new(BOARD + legend, "9, red 50", source =>
    {
        var counts = ghosts.Split(' ').Select(int.Parse).ToList();
        source.ghosts = new GhostDataSource(counts[0], counts[1], counts[2], targets);
        source.replaySeed = seed;
    });
}
