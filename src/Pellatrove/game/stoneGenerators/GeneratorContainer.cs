using injection;
using pellatrove.dataSourcesObjs;
using pellatrove.domain;
using pellatrove.game.data;
using pellatrove.graphics;
using pellatrove.misc;
using vantex.events;

namespace pellatrove.game.stoneGenerators;

/// <summary>The one place from which a level takes new stones, and to which it reports stones that come and go.</summary>
public class GeneratorContainer
{
    [Injected] protected GameField _field;
    [Injected] protected FieldBuilderDO _builderDo;
    [Injected] protected StoneGenerator _stoneGenerator;
    [Injected] protected BonusGenerator _bonusGenerator;
    [Injected] protected StoneListGenerator _stoneListGenerator;
    [Injected] protected IEventDispatcher _ed;

    protected BalanceDataSource _balanceData;
    protected int _loseStreak;
    protected bool _allowSimplification;

    /// <summary>The chance of a unique stone, in percent.</summary>
    public virtual int uniqueStonePercent { get; private set; }

    /// <summary>Stones that fall in may be unique, too.</summary>
    public virtual bool fallingUniqueStones { get; private set; }

    [AfterInjection]
    public virtual void initialise()
    {
        _balanceData = _builderDo.balanceData;
        _loseStreak = _builderDo.loseStreak;
        _allowSimplification = _builderDo.allowSimplification;
        uniqueStonePercent = _builderDo.uniqueStonePercent;
        fallingUniqueStones = _builderDo.fallingUniqueStones;

        _bonusGenerator.initialize(_balanceData.stones.children);
        if (_allowSimplification)
            Repository.getInstance().addEventListener(GameEvent.BOOSTER_SIMPLIFICATION, applyBoosterHandler);
    }

    public virtual void dispose() => stopListening();

    // New stones

    /// <summary>What enters at a cell: its listed stones, then those of the run that ends the moves, then drawn ones.</summary>
    public virtual GameStone nextFallStone(int posX, int posY)
    {
        var cell = _field.getCell(posX, posY);
        if (CellDropArrowType.isSpecialDropArrow(cell?.dropData))
            _ed.dispatchEvent(new GameEvent(GameEvent.NEXT_FALL_STONE, new Position(posX, posY)));
        return getListStone(cell) ?? getBonusStone(posX, posY) ?? getStone(posX, posY, updatePeriod: true);
    }

    public virtual GameStone? getListStone(GameCell? cell) => cell != null && _stoneListGenerator.hasList(cell)
        ? _stoneListGenerator.next(cell, _stoneGenerator.getCurrentRegularsDropList(cell))
        : null;

    public virtual GameStone? getBonusStone(int posX, int posY) => _bonusGenerator.next(posX, posY);

    public virtual GameStone getStone(int posX, int posY, bool updatePeriod) =>
        _stoneGenerator.nextFallStone(posX, posY, ignoreAllRestrictions: false, updatePeriod);

    public virtual GameStone nextStartStone(int posX, int posY, StoneEffect? currentEffect) =>
        _stoneGenerator.nextStoneStart(posX, posY, currentEffect);

    public virtual GameStone getShuffleStone(int posX, int posY) => _stoneGenerator.nextShuffleStone(posX, posY);

    /// <summary>The placeholder that a removed stone leaves in its cell.</summary>
    public virtual GameStone createEmpty(int posX, int posY) => new(StoneType.EMPTY, posX, posY) { afterRemove = true };

    /// <summary>A kind that makes a possible combination real; none when no kind may be used.</summary>
    public virtual StoneType? getStoneTypeForCombination(Combination combination, bool force) =>
        _stoneGenerator.getStoneTypeForCombination(combination, force);

    // Unique stones

    public virtual bool needCreateUnique(bool falling) =>
        uniqueStonePercent != 0 && (!falling || fallingUniqueStones) && _stoneGenerator.needCreateUnique();

    public virtual GameStone? nextUniqueStone(int posX, int posY, GameStone stoneDestination) =>
        _stoneGenerator.nextUniqueStone(posX, posY, stoneDestination);

    // Runes and climbing stones

    public virtual GameStone? getRune(bool firstRune, bool chest) =>
        _stoneGenerator.forceGetRune(firstRune, chest, onlyCheckExist: false) as GameStone;

    public virtual bool availableDropRune(bool chest) =>
        _stoneGenerator.forceGetRune(firstRune: false, chest, onlyCheckExist: true) is true;

    public virtual bool checkRuneIsPending(int posX, int posY) => _stoneGenerator.checkRuneIsPending(posX, posY);

    public virtual GameStone? getClimb(int posX, int posY) => _stoneGenerator.getClimb(posX, posY);

    public virtual void climbUpdatePeriodCounter(int posX, int posY) => _stoneGenerator.climbUpdatePeriodCounter(posX, posY);

    // What the level brings

    /// <summary>The colour bound to a pattern number for this level.</summary>
    public virtual StoneType? getPatternStoneType(int pattern) => _stoneGenerator.getPatternStoneType(pattern);

    public virtual List<StoneType> getCommonStoneTypes(int posX, int posY) => _stoneGenerator.getCommonStoneTypes(posX, posY);

    public virtual List<GameStone>? getSpecialArrowThumbnailStones(int posX, int posY) =>
        _stoneGenerator.getSpecialArrowThumbnailStones(posX, posY);

    // Stones that come and go

    public virtual void increaseAvailableCounters(GameStone stone) => _stoneGenerator.increaseAvailableCounters(stone);

    public virtual void decreaseAvailableCounters(GameStone stone) => _stoneGenerator.decreaseAvailableCounters(stone);

    public virtual void updateCollectPeriod(GameStone stone) => _stoneGenerator.updateCollectPeriod(stone);

    /// <summary>Lets the level's counters change, or not.</summary>
    public virtual void toggleLevelCounter(bool isAllowed) => _field.getCounter().enabled = isAllowed;

    // Difficulty

    public virtual EaseData? ease => _stoneGenerator.ease;

    public virtual int getIndexByBooster(List<EaseData>? array) => _stoneGenerator.getIndexByBooster(array);

    public virtual void startBonusState() => _stoneGenerator.startBonusState();

    /// <summary>The first booster of an attempt makes the rest of it easier; the others count for the next attempt.</summary>
    public virtual void applyBoosterHandler(Event @event)
    {
        var index = ValueForm.toInt(((GameEvent)@event).data);
        _stoneGenerator.makeEasier(_balanceData.eases, _loseStreak, _allowSimplification, index);
        stopListening();
    }

    void stopListening() =>
        Repository.getInstance().removeEventListener(GameEvent.BOOSTER_SIMPLIFICATION, applyBoosterHandler);
}
