using pellatrove.game.controllers;
using Xunit;

namespace pellatrove.game.core.controllers.column;

public class ColumnControllerTests
{
    /// <summary>A column over two cells falls when both have been hit, and stones fall where it stood.</summary>
    [Fact]
    public void It_falls_with_the_last_cell()
    {
        var level = open("GR?B\nBR?G\nRGBG", "2,0", "2,1");
        Assert.Equal("GR~B\nBR~G\nRGBG", level.picture);

        Assert.True(new HeadlessPlay(level).move(level.stone(0, 2), Direction.RIGHT));
        Assert.Equal(1, level.get<LevelCounter>().getValue(LevelCounter.COLUMN_DESTROY));
        Assert.Equal("....\nG.BG\nGBBG", level.picture);
    }

    /// <summary>A blast from (0, 1) over a whole board reaches one cell of the column, and what has none before it.</summary>
    [Theory]
    [InlineData("GG?GG/RG?GG/GG?GG", "2,0 2,1 2,2", "effect_horizontal", "xxx../.x.../xx...")]
    [InlineData("GG?GG/RG?GG/GG?GG", "2,0 2,1 2,2", "effect_super", "xxxxx/.x.xx/xx.xx")]
    public void It_stops_blasts(string board, string cells, string effect, string expected)
    {
        var level = open(board.Replace('/', '\n'), cells.Split(' '));
        var source = level.stone(0, 1);
        source.effect = StoneEffect.getEffect(effect);
        var reached = level.all().FindAll(stone => stone != source);
        level.get<ColumnController>().filterExplodeStones([source], reached, null);

        var rows = Enumerable.Range(0, 3).Select(y => string.Concat(Enumerable.Range(0, 5).Select(x => reached.Contains(level.stone(x, y)) ? 'x' : '.')));
        Assert.Equal(expected, string.Join('/', rows));
    }

    [Fact]
    public void Water_leaves_it_dry()
    {
        var level = open("W?R\n0,0 water 1", "1,0");
        level.get<WaterController>().internalExecuteCycleEndMechanic();
        Assert.Equal(StoneType.EMPTY_COLUMN, level.stone(1, 0).stoneType);
    }

    static TestLevel open(string board, params string[] cells)
    {
        var area = string.Join(',', cells.Skip(1).Select(static cell => $"{{\"x\":{cell[0]},\"y\":{cell[2]}}}"));
        var level = new TestLevel($"{board}\n{cells[0]} columnData {{\"color\":0,\"area\":[{area}]}}");
        level.get<ColumnController>().setupSource();
        return level;
    }
}
