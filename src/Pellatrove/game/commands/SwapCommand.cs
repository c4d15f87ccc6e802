using com.morvane.pellatrove.analytics;
using com.morvane.pellatrove.analytics.commands;
using injection;
using pellatrove.game.replay;
using pellatrove.game.unitTest.behaviorPatterns;
using pellatrove.graphics;
using pellatrove.sound;
using vantex.events;

namespace pellatrove.game.commands;

/// <summary>
/// The player swaps a stone with its neighbour: a move when that makes something explode; otherwise the stones return. The
/// sender has made sure that the stone may be moved.
/// </summary>
public class SwapCommand : ICommand
{
    /// <summary>A best move of this kind was drawn by lot, and is no advice.</summary>
    const int RANDOM_CHECKER = 4;

    [Injected] protected FieldFlow flow;
    [Injected] protected GameField field;
    [Injected] protected ISwapAnimator swapAnimator;
    [Injected] protected SwapEvent @event;
    [Injected] protected HintsManager hintsManager;
    [Injected] protected LevelCounter counter;
    [Injected] protected BonusCollector bonusCollector;
    [Injected] protected CombinationFinder combinationFinder;
    [Injected] protected IEventDispatcher ed;
    [Injected] protected SoundManager soundManager;

    protected List<Combination> _combinations = [];
    protected GameStone _stone1;
    protected GameStone _stone2;

    /// <summary>Where the player took hold of the stone.</summary>
    protected int _stoneX;
    protected int _stoneY;

    public virtual void execute()
    {
        hintsManager.stopAnalyzeCombinations();
        _stone1 = @event.stone;
        (_stoneX, _stoneY) = (_stone1.posX, _stone1.posY);
        if (isBlocked()) swapAnimator.blockedSwap(_stone1, @event.direction);
        else if (findPartner() is { } partner && moveTo(partner)) return;

        // Nothing moves, so nobody else starts the search for hints again.
        hintsManager.startAnalyzeCombinations();
    }

    /// <summary>False when the partner is in the way.</summary>
    bool moveTo(GameStone partner)
    {
        _stone2 = partner;
        if (isIceCream(_stone1) && iceCreamNoSwap(_stone1, _stone2))
        {
            noteChoice();
            swapIceCream();
        }
        else if (_stone2.isMovable())
        {
            noteChoice();
            checkSwap();
        }
        else if (_stone2.info.relativeStoneType() == StoneType.EMPTY && !_stone2.underMotion)
        {
            moveToEmptyCell();
        }
        else
        {
            return false;
        }
        return true;
    }

    bool isBlocked()
    {
        var direction = @event.direction;
        if (field.getCell(_stoneX, _stoneY)!.swapBlocked(direction)) return true;
        var neighbour = field.getCellNear(_stoneX, _stoneY, direction, SelectType.ACTIVE_FIELD);
        return neighbour?.swapBlocked(Direction.invert(direction)!) == true;
    }

    /// <summary>The neighbour; an ice cream rolls on over what can't be destroyed.</summary>
    GameStone? findPartner()
    {
        var neighbour = field.getStoneNear(_stoneX, _stoneY, @event.direction, SelectType.ACTIVE_FIELD);
        return isIceCream(_stone1) && neighbour?.isIndestructible() != false
            ? combinationFinder.getIceCreamMergeStoneByDirection(_stone1, @event.direction)
            : neighbour;
    }

    void noteChoice()
    {
        CategoryLevels.setAvailableBonusCombinations(hintsManager.getCombinations(), bonusCollector);
        checkHint();
    }

    /// <summary>Notes the move that would have been the best.</summary>
    public virtual void checkHint()
    {
        if (hintsManager.getBestCombination() is { checkerType: not RANDOM_CHECKER } best)
            CategoryLevels.hintManagerCombination = best;
    }

    /// <summary>Swaps the stones on the board, and back when nothing comes of it.</summary>
    public virtual void checkSwap()
    {
        field.swap(_stone1, _stone2);
        flow.updateStone(_stone2);
        flow.updateStone(_stone1);
        var combinations = field.findCombinations([_stone1, _stone2]);
        playSound(Sounds.SWAP);
        record(combinations.Count > 0);
        if (combinations.Count > 0)
        {
            swap(combinations);
            return;
        }
        field.swap(_stone1, _stone2);
        dummySwap();
    }

    /// <summary>An ice cream meets a stone that stays where it is: only the places that the stones know change.</summary>
    public virtual void swapIceCream()
    {
        field.stoneSetPosition(_stone1, _stone2.posX, _stone2.posY);
        field.stoneSetPosition(_stone2, _stoneX, _stoneY);
        flow.updateStone(_stone1);
        var combinations = field.findCombinations([_stone1, _stone2]);
        playSound(Sounds.SWAP);
        record(success: true);
        swap(combinations);
    }

    void moveToEmptyCell()
    {
        record(success: false);
        swapAnimator.oneDummySwap(_stone1, _stone2);
        completeSwap();
    }

    // A move

    public virtual void swap(List<Combination> combinations)
    {
        flow.moveBegin();
        counter.addCounterValue(LevelCounter.MOVE_COUNT, 1);
        counter.setCounterValue(LevelCounter.MOVES_MADE, counter.getValue(LevelCounter.MOVE_COUNT));
        ed.dispatchEvent(new GameEvent(GameEvent.UPDATE_MOVES_COUNT));

        _combinations = combinations;
        userMarchSet(combinations);
        if (getCenteredCombination(combinations) is { } centered)
        {
            setMergeStone(centered);
            swapAnimator.merge(centered.stone, centered.mergeStone!, startExplosions);
        }
        else if (getRolledCombination(combinations) is { } rolled)
        {
            setMergeStone(rolled);
            roll();
        }
        else
        {
            swapAnimator.swap(_stone1, _stone2, startExplosions);
        }
    }

    void setMergeStone(Combination combination) =>
        combination.mergeStone = combination.stone == _stone1 ? _stone2 : _stone1;

    /// <summary>An ice cream rolls from its own place, unless it meets another one.</summary>
    void roll()
    {
        if (_stone2.effect == StoneEffect.ICE_CREAM && _stone2.getBlockersLevel() == 0)
        {
            swapAnimator.swap(_stone1, _stone2, startExplosions);
            return;
        }
        if (_stone1.effect == StoneEffect.ICE_CREAM && iceCreamNoSwap(_stone1, _stone2)) field.swapPositions(_stone1, _stone2);
        else field.swap(_stone1, _stone2);
        startExplosions();
    }

    public virtual void startExplosions()
    {
        CategoryLevels.addAvailableMovesList(hintsManager.getCombinations());
        ed.dispatchEvent(new AnalyticsEvent(AnalyticsEvent.COMBINATIONS_TO_ANALITICS, _combinations));
        hintsManager.analyze(_combinations.Count > 0 ? _combinations[0] : null);
        flow.explode(_combinations);
    }

    // No move

    public virtual void dummySwap()
    {
        ed.dispatchEvent(new GameEvent(GameEvent.DEACTIVATE_INTERACTION, false));
        swapAnimator.dummySwap(_stone1, _stone2, swapBack, completeSwap);
    }

    public virtual void swapBack()
    {
        flow.updateStone(_stone1);
        flow.updateStone(_stone2);
        playSound(Sounds.SWAP_BACK);
    }

    public virtual void completeSwap() => ed.dispatchEvent(new GameEvent(GameEvent.ACTIVATE_INTERACTION));

    // Rules that others who swap stones share

    /// <summary>The first combination for which both stones meet in the middle.</summary>
    public static Combination? getCenteredCombination(List<Combination> combinations) =>
        combinations.Find(static combination => ExplosionEffect.CENTERED.Contains(combination.effect));

    /// <summary>The first combination in which an ice cream rolls.</summary>
    public static Combination? getRolledCombination(List<Combination> combinations) =>
        combinations.Find(static combination => ExplosionEffect.ROLLED.Contains(combination.effect));

    /// <summary>Marks the matches as the player's own.</summary>
    public static void userMarchSet(List<Combination> combinations)
    {
        foreach (var combination in combinations)
            if (!combination.isSuper) combination.userMarch = true;
    }

    /// <summary>Whether an ice cream sets its partner off without changing places with it.</summary>
    public static bool iceCreamNoSwap(GameStone stone1, GameStone stone2) =>
        stone2.allowedMove && (stone1.duplicate || stone2.duplicate || !stone2.isMovable());

    static bool isIceCream(GameStone stone) => stone.info.relativeStoneType() == StoneType.ICE_CREAM;

    void playSound(string id) => soundManager.playSound(id);

    void record(bool success) => ReplayRecorder.getInstance().swap(_stoneX, _stoneY, @event.direction, success);
}
