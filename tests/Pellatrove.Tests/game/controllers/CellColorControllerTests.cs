using Xunit;

namespace pellatrove.game.controllers;

public class CellColorControllerTests
{
    /// <summary>The first three stones explode together. L and D are light and dark cells afterwards.</summary>
    [Theory]
    [InlineData("RRRB", "", "----")]
    [InlineData("RRRB", "3,0 L", "---L")]
    [InlineData("RRRB", "0,0 L", "LLL-")]
    [InlineData("RRRB", "0,0 L + 2,0 D", "LLL-")]
    [InlineData("RRRB", "0,0 L + 2,0 D", "DDD-", false)]
    // What lies on a cell keeps it as it is, and its paint to itself.
    [InlineData("RRRB", "0,0 L + 1,0 ice 2", "L-L-")]
    [InlineData("RRRB", "0,0 L, ice 2", "L---")]
    [InlineData("RRRB", "0,0 L, netLevel 1", "LLL-")]
    // A blast carries the match's paint on, and brings none back.
    [InlineData("RrRB/GGGG", "1,0 effect_vertical + 0,0 L", "LLL-/-L--")]
    [InlineData("RrRB/GGGG", "1,0 effect_vertical + 1,1 L", "----/-L--")]
    public void Matches_spread_paint(string board, string legend, string expected, bool player = true)
    {
        var lines = legend.Replace(" L", " cellColor \"colorCell1\"").Replace(" D", " cellColor \"colorCell2\"").Split(" + ");
        var level = new TestLevel(string.Join('\n', [.. board.Split('/'), .. lines]));
        level.field.player = player;
        var counter = level.get<LevelCounter>();
        level.get<Exploder>().explodeCombinations([new(level.stone(0, 0), null, [level.stone(1, 0), level.stone(2, 0)]) { userMarch = true }]);

        var colors = string.Join('/', Enumerable.Range(0, level.table.height).Select(y =>
            string.Concat(Enumerable.Range(0, level.table.width).Select(x => sign(level.table.getCell(x, y)!)))));
        Assert.Equal(expected, colors);
        Assert.Equal(
            (expected.Count('L'.Equals), expected.Count('D'.Equals)), (counter.getValue("colorCell1"), counter.getValue("colorCell2")));
    }

    static char sign(GameCell cell) => cell.cellColor == CellColor.LIGHT ? 'L' : cell.cellColor == CellColor.DARKNESS ? 'D' : '-';
}
