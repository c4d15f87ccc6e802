using System.Globalization;
using pellatrove.dataSourcesObjs;
using pellatrove.game.requirements;
using pellatrove.game.stoneGenerators;
using pellatrove.graphics;
using Xunit;

namespace pellatrove.game.pathFinders;

public class StepStonePathFinderTests
{
    [Theory]
    [InlineData("""
        RGBY
        X.XO
        .#..
        ....
        """, """
        ....
        X.X.
        .#.B
        RGYO
        """)]
    // A hole that keeps a movable stone feeds nothing below it.
    [InlineData("""
        R?
        G.
        X.
        1,0 isNull 1
        """, """
        .#
        R.
        XG
        """)]
    // Neither does one that lets nothing in.
    [InlineData("""
        .R
        .X
        0,0 isNull 1, blockEmptyFall true, dropArrow "regular"
        """, """
        #.
        RX
        """)]
    // Without a way across the hole the stone slides.
    [InlineData("""
        R.
        #.
        ..
        0,0 blockEmptyFall true
        """, """
        ..
        #.
        .R
        """)]
    [InlineData("""
        R.X
        XXX
        ...
        X..
        0,0 teleportIn 1
        2,2 teleportOut 1
        """, """
        ..X
        XXX
        ...
        X.R
        """)]
    // Upwards, with a clinch that closes the right side.
    [InlineData("""
        ...
        .X.
        .R.
        1,2 direction "top", clinchId 4
        1,1 direction "top"
        0,1 direction "top"
        2,1 direction "top"
        0,0 direction "top"
        """, """
        R..
        .X.
        ...
        """)]
    // A ring of holes leads nowhere.
    [InlineData("""
        R##
        .##
        0,0 direction "right"
        1,0 direction "right"
        2,0 direction "bottom"
        2,1 direction "left"
        1,1 direction "top"
        """, """
        R##
        .##
        """)]
    public void Stones_fall_and_slide_to_rest(string board, string expected)
    {
        var level = new TestLevel(board);
        fall(level);
        Assert.Equal(expected, level.picture);
    }

    [Fact]
    public void Ways_lead_through_slides_holes_and_teleports()
    {
        var level = new TestLevel("""
            RGB
            X.X
            .#.
            ..#
            2,0 teleportIn 1
            2,2 teleportOut 1
            """);
        var stones = level.table.getRow(0).Select(cell => cell!.stone!).ToList();
        Assert.Equal(stones.ToHashSet(), fall(level).ToHashSet());
        Assert.Equal(["1,1 0,2 0,3", "1,1 1,2! 1,3", "2,1~ 2,2"], stones.Select(way));
    }

    [Fact]
    public void New_stones_wait_before_their_cell_until_there_is_room()
    {
        var level = new TestLevel("""
            .
            .
            .
            0,0 dropArrow 1
            """, new Reds());
        var moved = fall(level);
        Assert.Equal("R\nR\nR", level.picture);
        Assert.Equal(["0,-1! 0,-1! 0,-1! 0,0", "0,-1! 0,-1! 0,0 0,1", "0,-1! 0,0 0,1 0,2"], moved.Select(way));
        Assert.All(moved, stone => Assert.True(stone.isNew));

        foreach (var stone in moved) stone.movePath.Clear();
        Assert.Empty(fall(level));
        Assert.All(moved, stone => Assert.False(stone.isNew));
    }

    [Fact]
    public void Stones_slide_below_a_blocker_that_has_just_come_in()
    {
        var plates = Drops.source(new ParsedStoneDataSource { type = StoneType.PLATE });
        var level = new TestLevel(".R\n.X\n0,0 dropArrow 1", plates);
        fall(level);
        Assert.Equal("X.\nRX", level.picture);
    }

    [Theory]
    [InlineData(1, "red 0.3, blue 0.3, green 0.4", ".\n.\n.\n.", "R\nR\nB\nB")]
    // Without moves left the first five stones come in the colour below them.
    [InlineData(0, "red 0.5, blue 0.5", ".\n.\n.\n.\n.\n.\nB", "R\nB\nB\nB\nB\nB\nB")]
    public void Board_fills_by_the_rules_of_the_level(int moves, string rules, string board, string expected)
    {
        var source = new FieldBuilderDO { requirements = [new() { type = RequirementTypes.SCORES, count = 1 }] };
        source.balanceData.stones.weighted = true;
        source.balanceData.stones.random = 25;
        foreach (var rule in rules.Split(", "))
            source.balanceData.stones.children.Add(new()
            {
                type = StoneType.getStoneType(rule.Split(' ')[0]),
                percent = double.Parse(rule.Split(' ')[1], CultureInfo.InvariantCulture),
            });
        var level = new TestLevel(board + "\n0,0 dropArrow 1", source);
        level.get<LevelCounter>().setCounterValue(LevelCounter.HAS_MOVES, moves);
        fall(level);
        Assert.Equal(expected, level.picture);
    }

    static List<GameStone> fall(TestLevel level)
    {
        List<GameStone>? moved = null;
        var finder = level.get<AbstractStonePathfinder>();
        finder.addEventListener(GameEvent.PATH_FOUND, found => moved = (List<GameStone>)((GameEvent)found).data!);
        finder.findStonesPaths();
        return moved!;
    }

    /// <summary>The stations of a stone: hidden ones with "!", teleports with "~".</summary>
    static string way(GameStone stone) => string.Join(' ', stone.movePath.Select(item =>
        $"{item.posX},{item.posY}{(item.visible ? "" : "!")}{(item.teleport ? "~" : "")}"));

    class Reds : StoneGenerator
    {
        public override GameStone nextFallStone(int posX, int posY, bool ignoreAllRestrictions, bool updatePeriod) =>
            new(StoneType.RED, 0, 0);
    }
}
