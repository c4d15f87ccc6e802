using injection;
using pellatrove.game.commands;
using pellatrove.game.unitTest.behaviorPatterns;
using pellatrove.graphics;
using vantex.events;

namespace pellatrove.game.unitTest;

/// <summary>Makes the opponent's move at once.</summary>
public class BossAIMoveCommandUnitTest : ICommand
{
    [Injected] protected BossAIHintManager hintsManager;
    [Injected] protected GameField field;
    [Injected] protected FieldFlow flow;
    [Injected] protected IEventDispatcher ed;

    public virtual void execute()
    {
        hintsManager.startAnalyzeCombinations();
        hintsManager.unitTestAnalyzeCombinations();
        if (hintsManager.getBestCombination() is not { } combination)
        {
            ed.dispatchEvent(new GameEvent(GameEvent.EXPLOSIONS_COMPLETE));
            return;
        }
        if (!combination.isSuper) combination.userMarch = true;
        startMove(combination, combination.stone);
    }

    public virtual void startMove(Combination combination, GameStone stone)
    {
        if (combination.swipe)
        {
            stone.destructibleSwipe = true;
            flow.explode([combination]);
        }
        else if (field.getStoneNear(stone.posX, stone.posY, combination.direction!, SelectType.ACTIVE_FIELD) is { } partner)
        {
            swap(stone, partner, field.findCombinations([stone, partner]));
        }
    }

    public virtual void swap(GameStone stone, GameStone partner, List<Combination> combinations)
    {
        field.swap(stone, partner);
        flow.moveBegin();
        SwapCommand.userMarchSet(combinations);
        flow.explode(combinations);
    }
}
