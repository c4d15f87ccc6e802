using injection;
using pellatrove.graphics;
using pellatrove.graphics.layers;

namespace pellatrove.game.commands;

/// <summary>A booster exchanges any two stones. It counts no move, and makes nothing of two bonus stones.</summary>
public class BoosterSwapCommand : ICommand
{
    /// <summary>The mark on the pictures of the chosen stones.</summary>
    public const string BOOSTER_MARK_NAME = "boosterMark";

    [Injected] protected IStoneLayer stoneLayer;
    [Injected] protected FieldFlow flow;
    [Injected] protected GameField field;
    [Injected] protected ISwapAnimator swapAnimator;
    [Injected] protected BoosterSwapEvent @event;

    protected GameStone _stone1;
    protected GameStone _stone2;

    public virtual void execute()
    {
        if (@event is not { stone1: { } stone1, stone2: { } stone2 }) return;
        (_stone1, _stone2) = (stone1, stone2);
        swap();
    }

    public virtual void swap()
    {
        field.swap(_stone1, _stone2);
        flow.moveBegin();
        makeAnimation(startExplosions);
    }

    public virtual void makeAnimation(Action callback) => swapAnimator.swap(_stone1, _stone2, callback);

    public virtual void startExplosions()
    {
        flow.updateStone(_stone1);
        flow.updateStone(_stone2);
        unmark(_stone1, stoneLayer);
        unmark(_stone2, stoneLayer);
        var combinations = field.findCombinations([_stone1, _stone2], findSuper: false);
        userMarchSet(combinations);
        flow.explode(combinations);
    }

    public virtual void userMarchSet(List<Combination> combinations) => SwapCommand.userMarchSet(combinations);

    /// <summary>The stone isn't chosen any more.</summary>
    public static void unmark(GameStone? stone, IStoneLayer stones)
    {
        if (stones.getStoneWrapper(stone) is not { } wrapper) return;
        if (wrapper.getChildByName(BOOSTER_MARK_NAME) is not { } mark) return;
        mark.removeFromParent(true);
        stones.wrapperToDefault(wrapper);
    }
}
