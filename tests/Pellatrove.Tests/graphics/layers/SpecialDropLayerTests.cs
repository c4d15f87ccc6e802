using pellatrove.game;
using pellatrove.game.stonesComponents;
using pellatrove.graphics.specialDrop;
using Xunit;

namespace pellatrove.graphics.layers;

public class SpecialDropLayerTests
{
    /// <summary>Three entrances lie around a cell, from which their stones fall away.</summary>
    /// <param name="shared">The game has views for several entrances.</param>
    /// <param name="views">Single ones, shared ones, and the stones that the first entrance shows.</param>
    [Theory]
    [InlineData(false, "3 0 red blue")]
    [InlineData(true, "0 1 red blue glass")]
    public void Entrances_show_what_comes(bool shared, string views)
    {
        var factory = new Factory(shared);
        var level = new TestLevel("RGB\nGRB\nBRG", factory);
        open(level, 0, 1, Direction.LEFT, StoneType.RED, StoneType.BLUE);
        open(level, 2, 1, Direction.RIGHT, StoneType.BLUE);
        open(level, 1, 2, Direction.BOTTOM, StoneType.GLASS);

        var layer = level.get<SpecialDropLayer>();
        for (var round = 0; round < 2; round++)
            for (var x = 0; x < 3; x++)
                for (var y = 0; y < 3; y++) layer.updateCellGraphics(level.table.getCell(x, y)!);
        Assert.Equal(views,
            $"{layer.layerForSmallViews.numChildren} {layer.layerForBigViews.numChildren} {factory.shown[layer.getView(0, 1)!]}");
        Assert.Equal(shared, layer.getView(0, 1) == layer.getView(1, 2));

        // Its stones have run out.
        level.table.getCell(0, 1)!.dropData!.update(CellDropArrowType.SPECIAL, null);
        layer.updateCellGraphics(level.table.getCell(0, 1)!);
        Assert.Equal(shared, layer.getView(0, 1) != null);
    }

    static void open(TestLevel level, int x, int y, Direction direction, params StoneType[] kinds)
    {
        var cell = level.table.getCell(x, y)!;
        cell.setDirection(direction);
        cell.dropData = new DropData(CellDropArrowType.SPECIAL, [.. kinds.Select(static kind => new GameStone(kind, 0, 0))]);
    }

    sealed class Factory(bool isSharing) : SpecialDropArrowFactory
    {
        public readonly Dictionary<object, string> shown = [];

        public override bool isSupportingPolyArrows => isSharing;

        public override SpecialDropArrowView internalCreateSpecialDropArrowView(
            GameCell cell, List<GameStone> gameStones, List<Direction>? polyDirections)
        {
            var view = base.internalCreateSpecialDropArrowView(cell, gameStones, polyDirections);
            shown[view] = string.Join(' ', gameStones.Select(static stone => stone.stoneType.name));
            return view;
        }
    }
}
