using pellatrove.dataSourcesObjs;
using pellatrove.game.headless;
using pellatrove.game.selector;
using pellatrove.graphics;
using pellatrove.misc;
using vantex.events;
using Xunit;

namespace pellatrove.game.controllers;

public class ClimbControllerTests
{
    /// <summary>A column from the top. Small letters climb, in one move past one other stone, over holes and chests.</summary>
    [Theory]
    [InlineData("GRrr", "GrrR")]
    [InlineData("G#rB", "r#GB")]
    [InlineData("GCrB", "rCGB")]
    [InlineData("XrrB", "XrrB")]
    [InlineData("G#rB", "G#rB", true)]
    public void Stones_climb_past_what_can_sink(string column, string after, bool onlyNeighbours = false)
    {
        var board = string.Join('\n', column.ToCharArray()) + "\nr effect_climb";
        var level = new TestLevel(board, new FieldBuilderDO { climbNeighbourOnly = onlyNeighbours });
        var climbing = level.get<ClimbController>();
        climbing.setupSource();
        Assert.Null(climbing.internalExecuteCycleEndMechanic());

        level.get<IEventDispatcher>().dispatchEvent(new GameEvent(GameEvent.UPDATE_MOVES_COUNT));
        climbing.internalExecuteCycleEndMechanic();
        Assert.Equal(after, level.picture.Replace("\n", ""));
    }

    /// <summary>
    /// Three moves are left. The first of two stones that leave takes two of them, the second the last, and no way stays open.
    /// Whoever buys moves gets one way back, and a stone on it that goes on climbing.
    /// </summary>
    [Fact]
    public void Stones_that_leave_take_moves()
    {
        using var level = new PlayedLevel("""
            rBGYb
            GYBGR
            BGYRY
            YBYBG
            r effect_climb
            b effect_climb
            0,0 climbData {"type":2,"visible":true}
            4,0 climbData {"type":2,"visible":true}
            0,2 climbData {"type":1}
            4,2 climbData {"type":1}
            """, "10", static source =>
        {
            source.climbPenalty = 2;
            source.requirements.Add(new(new ValueMap { ["type"] = "bonus", ["subType"] = "climb", ["count"] = 9.0 }));
            source.balanceData.stones.children.Add(new ParsedStoneDataSource
            {
                type = StoneType.RANDOM, rndColors = "red;blue;green;yellow", effect = StoneEffect.CLIMB, onField = 1,
            });
        });
        level.level.counter.setCounterValue(LevelCounter.MOVE_COUNT, 6);
        level.swap("1,1", Direction.RIGHT);
        Assert.Equal("7 7", level.counts("has_moves move_count"));
        Assert.Equal(GameField.LEVEL_STATUS_LOST, level.level.end);
        Assert.Equal(0, open());

        var bus = level.level.get<IEventDispatcher>();
        level.level.counter.addCounterValue(LevelCounter.HAS_MOVES, 5);
        bus.dispatchEvent(new Event(GameEvent.CYCLE_END));
        bus.dispatchEvent(new GameEvent(GameEvent.CREATE_CLIMB_CELLS));
        Assert.Equal(1, open());
        Assert.Single(level.field.selectStones(StoneSelector.CLIMB_OUT_VISISIBLE, SelectType.ALL_FIELD));
        level.level.findHint();
        Assert.Single(level.field.selectStones(StoneSelector.CLIMB_STONE, SelectType.ALL_FIELD));

        int open() => level.field.selectStones(StoneSelector.CLIMB_SPAWN_CELLS, SelectType.ALL_FIELD).Count;
    }
}
