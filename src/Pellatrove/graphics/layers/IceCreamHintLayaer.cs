using injection;
using pellatrove.game;
using pellatrove.game.selector;

namespace pellatrove.graphics.layers;

/// <summary>Shows at every ice cream with which neighbours it could merge.</summary>
public class IceCreamHintLayaer() : RepeatedTipLayer(LayersSortOrder.LAYER_FIELD_ICE_CREAM_HINT)
{
    [Injected] protected GameField _field;
    [Injected] protected CombinationFinder _combinationFinder;

    public override void createHintAnimations()
    {
        var stones = _field.selectStones(StoneSelector.ICE_CREAM_MOVABLE, SelectType.ACTIVE_FIELD);
        if (stones.Count == 0) return;

        var tip = add(StoneAssets.ICE_CREAM_TIP);
        foreach (var stone in stones)
            foreach (var direction in Direction.NORMAL)
                if (canMerge(stone, direction)) show(tip, _field.getCell(stone.posX, stone.posY)!, direction);
    }

    bool canMerge(GameStone stone, Direction direction)
    {
        var (x, y) = (stone.posX + direction.x, stone.posY + direction.y);
        var neighbour = _field.activeArea.contains(x, y) ? _field.getCell(x, y) : null;
        return !_field.getCell(stone.posX, stone.posY)!.swapBlocked(direction)
            && neighbour?.swapBlocked(Direction.invert(direction)!) != true
            && _combinationFinder.getIceCreamMergeStoneByDirection(stone, direction) != null;
    }
}
