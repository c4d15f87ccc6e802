using injection;
using pellatrove.game.core.controllers.bossFight;
using pellatrove.game.unitTest.behaviorPatterns;
using pellatrove.graphics;
using pellatrove.sound;
using vantex.events;

namespace pellatrove.game.commands;

/// <summary>
/// The opponent's move: he thinks, points at a stone and swaps it as the player would. It counts as no move of the player.
/// </summary>
public class BossAIMoveCommand : ICommand
{
    // In seconds: from the first thought to the move, and from there to the paw and to the swap.
    public const float START = 1, PAW = 0.8f, SWAP = 2;
    const float HURRY = 0.06f, HURRIED_SWAP = 0.3f;

    [Injected] protected IBossView _view;
    [Injected] protected FieldFlow flow;
    [Injected] protected GameField field;
    [Injected] protected LevelCounter _levelCounter;
    [Injected] protected BossAIController _bossAIController;
    [Injected] protected BossAIHintManager bossAIHintManager;
    [Injected] protected CombinationFinder combinationFinder;
    [Injected] protected ISwapAnimator swapAnimator;
    [Injected] protected SoundManager _soundManager;
    [Injected] protected IEventDispatcher _ed;

    protected List<Combination> combinations = [];

    public virtual void execute() => _view.think(bossAIHintManager, onCombinationFound);

    /// <summary>Without any move, he passes.</summary>
    public virtual void onCombinationFound()
    {
        if (bossAIHintManager.getBestCombination() is not { } best)
        {
            _ed.dispatchEvent(new GameEvent(GameEvent.EXPLOSIONS_COMPLETE));
            return;
        }
        SwapCommand.userMarchSet([best]);
        Delayed.call1(Math.Max(getDelayStart(), 0), startMove, best);
    }

    public virtual void startMove(Combination combination)
    {
        _levelCounter.addCounterValue(LevelCounter.AI_MOVE_COUNT, 1);
        var (stone, direction) = (combination.stone, combination.direction!);
        if (combination.swipe)
        {
            stone.destructibleSwipe = true;
            combinations = [combination];
            _view.drawChain(combination, _bossAIController.speedUp, startExplosions);
            return;
        }
        var other = field.getStoneNear(stone.posX, stone.posY, direction, SelectType.ACTIVE_FIELD);
        if (stone.stoneType == StoneType.ICE_CREAM)
        {
            if (other?.isIndestructible() != false) other = combinationFinder.getIceCreamMergeStoneByDirection(stone, direction);
            if (SwapCommand.iceCreamNoSwap(stone, other!))
            {
                iceSwap(stone, other!);
                return;
            }
        }
        Delayed.call2(startMoveStateDelay(), _view.showPaw, stone, direction);
        Delayed.call2(swapDelay(), swap, stone, other!);
    }

    /// <summary>An ice cream sets the other stone off from its own place.</summary>
    public virtual void iceSwap(GameStone stone, GameStone other)
    {
        field.swapPositions(stone, other);
        combinations = field.findCombinations([stone, other]);
        field.swapPositions(stone, other);
        startExplosions();
    }

    public virtual void swap(GameStone stone, GameStone other)
    {
        field.swap(stone, other);
        flow.updateStone(stone);
        flow.updateStone(other);
        combinations = field.findCombinations([stone, other]);
        _soundManager.playSound(Sounds.SWAP);
        if (SwapCommand.getCenteredCombination(combinations) is { } centred)
        {
            centred.mergeStone = centred.stone == stone ? other : stone;
            swapAnimator.merge(centred.stone, centred.mergeStone, startExplosions);
        }
        else if (SwapCommand.getRolledCombination(combinations) is { } rolled && other.effect != StoneEffect.ICE_CREAM)
        {
            rolled.mergeStone = rolled.stone == stone ? other : stone;
            if (stone.effect == StoneEffect.ICE_CREAM && SwapCommand.iceCreamNoSwap(stone, other)) field.swapPositions(stone, other);
            else field.swap(stone, other);
            startExplosions();
        }
        else
        {
            swapAnimator.swap(stone, other, startExplosions);
        }
    }

    public virtual void startExplosions()
    {
        flow.moveBegin();
        SwapCommand.userMarchSet(combinations);
        flow.explode(combinations);
        _view.takePawAway();
    }

    public virtual float getDelayStart() => _bossAIController.speedUp ? HURRY : START - bossAIHintManager.getAnalizeTime();
    public virtual float startMoveStateDelay() => _bossAIController.speedUp ? HURRY : PAW;
    public virtual float swapDelay() => _bossAIController.speedUp ? HURRIED_SWAP : SWAP;
}
