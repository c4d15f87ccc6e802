using pellatrove.graphics;
using vantex.events;
using Xunit;

namespace pellatrove.game.controllers;

/// <summary>Sand, water, ink, inkwells and horns at the end of moves.</summary>
public class SpreadingMechanicsTests
{
    /// <summary>Sand has one way to go and water none, and a stone stands on ink. A wand after each move changes nothing.</summary>
    [Fact]
    public void What_is_left_alone_grows()
    {
        var level = new TestLevel("GRXWWWXR\nG sandLevel 2\nX plate 3\n3,0 water 2\n7,0 ink 1");
        var ink = "";
        for (var move = 1; move <= 7; move++)
        {
            endMove(level);
            Assert.Equal("22", string.Concat(level.all()[..2].Select(static stone => stone.sandLevel)));
            Assert.Equal("222", string.Concat(level.all()[3..6].Select(static stone => stone.level)));
            ink += level.stone(7, 0).inkElementLevel;
            useBooster(level, "wand");
            endMove(level);
        }
        Assert.Equal("0011122", ink);
        Assert.Equal((2, 3, 1), (counted(level, "destroySand"), counted(level, "water"), counted(level, "ink_element")));
    }

    /// <summary>Something happens, then three moves end. The right stone is shown after each: sanded, flooded or neither.</summary>
    [Theory]
    [InlineData("GR\nG sandLevel 2", "hit", "011")]
    [InlineData("GR\nG sandLevel 2, netLevel 1", "hit", "222")]
    [InlineData("GR\nG sandLevel 2, netLevel 3", "hit", "000")]
    [InlineData("GR\nG sandLevel 1", "wand", "011")]
    [InlineData("GR\nG sandLevel 1", "bonusMoves", "111")]
    [InlineData("GR\nG sandLevel 1", "order", "011")]
    [InlineData("WR\nW water 1", "order", "0WW")]
    [InlineData("WR\nW water 2", "hit", "0WW")]
    [InlineData("WR\nW water 1", "wand", "0WW")]
    [InlineData("WR\nR ink 1", "bonusMoves", "WWW")]
    [InlineData("WR\nR mark true", "bonusMoves", "000")]
    [InlineData("WU\nU glass 1", "bonusMoves", "000")]
    public void Hits_and_boosters_hold_it_back_for_a_move(string board, string before, string found)
    {
        var level = new TestLevel(board);
        if (before == "hit") level.explode(0, 0);
        else if (before != "order") useBooster(level, before);
        else
        {
            level.get<SandController>().setSandDestroyed(true);
            level.get<WaterController>().setWaterDestroyed(true);
        }

        Assert.Equal(found, string.Concat(Enumerable.Range(0, 3).Select(_ => neighbour())));
        Assert.Equal(0, counted(level, "ink_element"));

        string neighbour()
        {
            endMove(level);
            return level.stone(1, 0) is var stone && stone.stoneType == StoneType.WATER ? "W" : $"{stone.sandLevel}";
        }
    }

    /// <summary>Every second move, onto marked stones first, then onto colours, then onto locks. Water and inkwells take none.</summary>
    [Theory]
    [InlineData(1, "1")]
    [InlineData(3, "123")]
    [InlineData(9, "1234")]
    public void Inkwells_spill_where_it_hurts_most(int cells, string inked)
    {
        var level = new TestLevel("IRGBLWI\n1,0 mark true\n6,0 amberLevel 1");
        level.get<FieldBuilderDO>().inkwellData = new(2, cells);
        endMove(level);
        Assert.Equal("", places());
        endMove(level);
        Assert.Equal(inked, places());

        level.explode(0, 0);
        Assert.Equal("0" + inked, places());

        string places() => string.Concat(
            level.table.selectCells(null, SelectType.ALL_FIELD).Where(static cell => cell.hasInk()).Select(static cell => cell.posX));
    }

    /// <summary>A bomb, a square, a cross and a line under a net lie about for two moves. The square is the most precious.</summary>
    [Theory]
    [InlineData(1, "H.g.rH")]
    [InlineData(2, "H...rH")]
    public void Horns_blow_bonus_stones_away_after_a_warning_but_nothing_else(int takes, string left)
    {
        var level = new TestLevel("HbgyrH\nb effect_bomb\ng effect_square\ny effect_diagonal_cross\nr netLevel 1");
        level.get<FieldBuilderDO>().hornData = new(2, takes);
        List<Combination> blasts = [];
        level.get<IEventDispatcher>().addEventListener(
            GameEvent.EXPLODE_COMBINATIONS, @event => blasts.AddRange((List<Combination>)((GameEvent)@event).data!));
        var horns = level.get<HornController>();
        Assert.Empty(horns.nextBlows());
        endMove(level);
        Assert.Empty(blasts);
        var warning = horns.nextBlows();
        endMove(level);
        Assert.Equal(warning.SelectMany(static blow => blow.victims), blasts.SelectMany(static blast => blast.horizontal!));
        level.explode(blasts);
        Assert.Equal((left, 2), (level.picture, blasts.Count));
    }

    static void endMove(TestLevel level)
    {
        while (level.get<CycleEndController>().processCycleEndMechanics(GameField.LEVEL_STATUS_PLAY))
        {
        }
    }

    static void useBooster(TestLevel level, string name) =>
        level.get<IEventDispatcher>().dispatchEvent(new GameEvent(GameEvent.APPLY_BOOSTER, name));

    static int counted(TestLevel level, string what) => level.get<LevelCounter>().getValue(what);
}
