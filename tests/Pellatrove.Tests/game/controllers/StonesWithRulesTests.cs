using Xunit;

namespace pellatrove.game.controllers;

/// <summary>Runes, craft stones and glass: stones that end otherwise than by a blast.</summary>
public class StonesWithRulesTests
{
    /// <summary>The first rune stands free on its exit, the second under a net, the third beside any exit.</summary>
    [Fact]
    public void Free_runes_leave_the_board_through_their_exits()
    {
        var level = new TestLevel("2.2.2\n0,0 runeEscape 1\n2,0 runeEscape 1, netLevel 1");
        var counter = level.get<LevelCounter>();
        counter.setCounterValue(LevelCounter.MOVE_COUNT, 7);
        counter.setCounterValue(LevelCounter.RUNE_COUNT_ON_FIELD, 3);

        var found = level.get<RuneController>().haveCompletedRunes();
        Assert.Equal([level.stone(0, 0)], found.Select(static rune => rune.stone));
        Assert.Equal((7, 2), (counter.getValue(LevelCounter.RUNE_ESCAPE_MOVE), counter.getValue(LevelCounter.RUNE_COUNT_ON_FIELD)));

        level.explode(found);
        Assert.Equal("..2.2", level.picture);
    }

    [Theory]
    [InlineData(3, "..T\n2,0 craft 2")]
    [InlineData(2, "..T")]
    [InlineData(1, "...")]
    public void Matched_craft_stones_merge_until_the_last_level(int craftLevel, string board)
    {
        var level = new TestLevel($"TTT\nT craft {craftLevel}");
        level.explodeMatches();
        Assert.Equal(board, BoardText.print(level.table));
    }

    [Fact]
    public void Glass_leaves_a_puddle_with_its_last_hit()
    {
        var level = new TestLevel("U\nU glass 2");
        level.explode(0, 0);
        Assert.Equal((1, -1), (level.stone(0, 0).level, level.table.getCell(0, 0)!.puddleLevel));
        level.explode(0, 0);
        Assert.Equal((StoneType.EMPTY, 1), (level.stone(0, 0).stoneType, level.table.getCell(0, 0)!.puddleLevel));
    }
}
