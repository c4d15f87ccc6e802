using injection;
using pellatrove.game.commands;
using pellatrove.graphics;

namespace pellatrove.game.unitTest.behaviorPatterns;

/// <summary>Makes the player's swap at once. It is a move even if nothing matches, and the stones explode in their old places.</summary>
public class SwapCommandUnitTest : ICommand
{
    [Injected] protected FieldFlow flow;
    [Injected] protected GameField field;
    [Injected] protected SwapEvent @event;
    [Injected] protected LevelCounter counter;
    [Injected] protected CombinationFinder combinationFinder;

    public virtual void execute()
    {
        var stone = @event.stone;
        var isIceCream = stone.info.relativeStoneType() == StoneType.ICE_CREAM;
        var partner = isIceCream
            ? combinationFinder.getIceCreamMergeStoneByDirection(stone, @event.direction)
            : field.getStoneNear(stone.posX, stone.posY, @event.direction, SelectType.ACTIVE_FIELD);
        if (partner == null) return;

        var isReal = !isIceCream || !SwapCommand.iceCreamNoSwap(stone, partner);
        swap(stone, partner, isReal);
        var combinations = field.findCombinations([stone, partner]);
        if (SwapCommand.getCenteredCombination(combinations) is { } centered)
            centered.mergeStone = centered.stone == stone ? partner : stone;
        swap(stone, partner, isReal);
        explode(combinations);
    }

    /// <param name="isReal">The stones change places; otherwise they only believe so.</param>
    public virtual void swap(GameStone one, GameStone two, bool isReal)
    {
        if (isReal) field.swap(one, two);
        else field.swapPositions(one, two);
    }

    public virtual void explode(List<Combination> combinations)
    {
        counter.addCounterValue(LevelCounter.MOVE_COUNT, 1);
        counter.setCounterValue(LevelCounter.MOVES_MADE, counter.getValue(LevelCounter.MOVE_COUNT));
        flow.moveBegin();
        flow.explode(combinations);
    }
}
