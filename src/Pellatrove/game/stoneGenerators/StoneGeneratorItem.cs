using com.morvane.pellatrove.analytics;
using injection;
using pellatrove.dataSourcesObjs;
using pellatrove.game.pathFinders;
using pellatrove.game.selector;

namespace pellatrove.game.stoneGenerators;

/// <summary>A drop rule in play: whether it may drop a stone now, and the stone.</summary>
public class StoneGeneratorItem
{
    /// <summary>Keeps apart the periods of rules that drop the same stones.</summary>
    const int PERIOD_KEYS = 999999;

    [Injected] protected LevelCounter _levelCounter;
    [Injected] protected StoneCounter _stoneCounter;
    [Injected] protected GameField _field;
    [Injected] protected AbstractStonePathfinder _stonePathfinder;

    protected readonly StoneGeneratorItemConfig _config;

    /// <summary>The counter of the stones that may still come in this level.</summary>
    protected readonly string _availableKey;

    /// <summary>The counter that holds the move from which the period runs.</summary>
    protected readonly string _periodCountdownKey;

    /// <summary>Each stone of the rule in the window passes one of them.</summary>
    protected readonly List<IStoneSelector> _conditions;

    public StoneGeneratorItem(StoneGeneratorItemConfig generatorConfig)
    {
        _config = generatorConfig;
        _availableKey = generatorConfig.getLevelCountAvailableKey();
        _periodCountdownKey = "period_" + _availableKey
            + (generatorConfig.isGlobalPeriod ? "" : Random.Shared.Next(PERIOD_KEYS).ToString());
        _conditions = getConditions().ToList();
    }

    public virtual StoneGeneratorItemConfig config => _config;

    [AfterInjection]
    public virtual void initialise()
    {
        resetLevelSessionAvailable();
        resetLastStoneCollectedMove();
    }

    // Counters

    /// <summary>Lets as many stones of the rule come as the level still lacks.</summary>
    public virtual void resetLevelSessionAvailable()
    {
        if (_config.count >= 1)
            _levelCounter.setCounterValue(_availableKey, Math.Max(0, _config.count - getOnFieldCount()));
    }

    public virtual void resetLastStoneCollectedMove()
    {
        if (_config.isPeriod) _levelCounter.setCounterValue(_periodCountdownKey, 0);
    }

    public virtual void decreaseAvailableCounter() => _levelCounter.decrementCounterValue(_availableKey, 1);

    public virtual void increaseAvailableCounter() => _levelCounter.addCounterValue(_availableKey, 1);

    /// <summary>Starts a new period.</summary>
    public virtual void updatePeriodCounter()
    {
        if (_config is { isPeriod: true, period: > 0 }) _levelCounter.setCounterValue(_periodCountdownKey, getUserMovesCount());
    }

    public int getUserMovesCount() =>
        _levelCounter.getValue(LevelCounter.MOVE_COUNT) + _levelCounter.getValue(LevelCounter.AI_MOVE_COUNT);

    public int getLevelSessionAvailable() => _levelCounter.getValue(_availableKey);

    // Stones on the board

    public virtual int getOnFieldCount()
    {
        var number = 0;
        foreach (var (kind, effects) in _config.getAllPossibleCombinationsOfTypeEffectPair())
            foreach (var effect in effects) number += _stoneCounter.stoneNumById(kind, effect, _config.level, _config.isMark);
        return number;
    }

    public virtual int getOnCurrentCameraCount()
    {
        var number = addWait();
        foreach (var condition in _conditions) number += _stoneCounter.stoneNumInWindow(condition);
        return number;
    }

    /// <summary>The stones of the rule that are drawn and wait to come in.</summary>
    public virtual int addWait()
    {
        var number = 0;
        foreach (var stone in _stonePathfinder.getSpawnTempCells().Values)
        {
            var cell = new GameCell(stone.posX, stone.posY);
            cell.putStone(stone);
            if (_conditions.Exists(condition => condition.check(cell))) number++;
        }
        return number;
    }

    /// <summary>The limits that the rule has for the window, if the place lies in it.</summary>
    public virtual ParsedMinMaxOnCameraDataSource? getCurrentCameraConfig(int posX, int posY)
    {
        if (_config.minMaxOnCameras == null || !_field.activeArea.contains(posX, posY)) return null;
        return _config.minMaxOnCameras.Find(limits =>
            limits.cameraPosX == _field.currentCamera.posX && limits.cameraPosY == _field.currentCamera.posY);
    }

    /// <summary>Whether the board has room for one more.</summary>
    public virtual bool checkCountOnField(bool checkCamera, int posX, int posY)
    {
        if (_config.globalOnFieldMaxKey is { } key) return _levelCounter.getValue(key) < _config.globalOnFieldMax;
        if (checkCamera && getCurrentCameraConfig(posX, posY) is { } limits)
            return limits.onField == 0 || getOnCurrentCameraCount() < limits.onField;
        if (checkCamera && !_config.minMaxAllField)
            return _config.onFieldMax == 0 || getOnCurrentCameraCount() < _config.onFieldMax;
        return _config.onFieldMax < 1 || getOnFieldCount() < _config.onFieldMax;
    }

    /// <summary>Whether the board has fewer than it should.</summary>
    public virtual bool isMinimumUnresolved(int posX, int posY, bool checkCamera)
    {
        if (checkCamera && getCurrentCameraConfig(posX, posY) is { } limits)
            return limits.minimum >= 1 && getOnCurrentCameraCount() < limits.minimum;
        return _config.minimum >= 1 && (checkCamera ? getOnCurrentCameraCount() : getOnFieldCount()) < _config.minimum;
    }

    // Whether the rule may drop

    public virtual bool isAvailableForStart(bool onlyRegulars, StoneEffect? currentEffect, int posX, int posY)
    {
        if (onlyRegulars && !_config.stoneType.regular) return false;
        if (currentEffect != null && currentEffect != StoneEffect.NONE
            && _config.effect != null && _config.effect != currentEffect) return false;
        return _config is { onStart: true, isPeriod: false } && isLeftInLevel()
            && checkCountOnField(checkCamera: true, posX, posY);
    }

    public virtual bool isAvailableForFall(bool allowRunes, int posX, int posY) =>
        (allowRunes || !_config.stoneType.rune) && checkFallStart() && isLeftInLevel()
        && checkCountOnField(checkCamera: true, posX, posY);

    /// <summary>Applies the asked tests only.</summary>
    public virtual bool isItemMatchesFilter(bool filterFieldMax, bool filterLevelCount, bool filterStartFall,
        bool checkCamera, int posX, int posY) =>
        (!filterFieldMax || checkCountOnField(checkCamera, posX, posY))
        && (!filterLevelCount || isLeftInLevel())
        && (!filterStartFall || checkFallStart());

    /// <summary>Whether the rule drops by its period and, if asked, whether that has passed.</summary>
    public virtual bool isPeriodical(bool onlyDropReady)
    {
        if (!_config.isPeriod) return false;
        return !onlyDropReady || _config.period == 0
            || getUserMovesCount() - _levelCounter.getValue(_periodCountdownKey) >= _config.period;
    }

    /// <summary>Whether no period holds the rule back.</summary>
    public bool isReady => !isPeriodical(onlyDropReady: false) || isPeriodical(onlyDropReady: true);

    public bool isPlainColour =>
        _config is { isMark: false, bonusOnly: false } && _config.stoneType.regular && (_config.effect ?? StoneEffect.NONE) == StoneEffect.NONE;

    public bool checkFallStart() => _config.startFall < 2 || getUserMovesCount() >= _config.startFall;

    bool isLeftInLevel() => _config.count < 1 || getLevelSessionAvailable() > addWait();

    // New stones

    /// <param name="isFake">The stone is only shown, and not counted.</param>
    public virtual GameStone createStone(bool updatePeriod, bool isFake = false)
    {
        var stone = create(_config.getStoneTypeForDrop(), _config.getStoneEffectForDrop());
        if (isFake) return stone;

        if (updatePeriod) updatePeriodCounter();
        if (_config.getStoneEffectForDrop() == StoneEffect.SWIPE) CategoryLevels.createdSwipesCount++;
        if (_config.globalOnFieldMaxKey is { } key) _levelCounter.addCounterValue(key, 1);
        return stone;
    }

    /// <summary>The random colours that are shown beside a drop arrow, as stones; none when the rule has none.</summary>
    public virtual List<GameStone>? createRandomColoredGameStonesForThumbs() =>
        _config.getDisplayableThumbStoneTypes()?.ConvertAll(kind => create(kind, _config.effect));

    GameStone create(StoneType kind, StoneEffect? effect)
    {
        var stone = new GameStone(kind, 0, 0, effect) { mark = _config.isMark };
        stone.setLevel(_config.level);
        return stone;
    }

    // Stones that come and go. Each answers whether the stone belongs to the rule and was counted.

    public virtual bool increaseAvailableIfFit(GameStone stone)
    {
        if (_config.count < 1 || !checkStoneFit(stone)) return false;
        increaseAvailableCounter();
        return true;
    }

    public virtual bool decreaseAvailableIfFit(GameStone stone)
    {
        if (_config.count < 1 || !checkStoneFit(stone)) return false;
        decreaseAvailableCounter();
        return true;
    }

    public virtual bool updateCollectPeriodIfFit(GameStone stone)
    {
        if (_config is not { isPeriod: true, isCollectPeriod: true, period: > 0 } || !checkStoneFit(stone)) return false;
        updatePeriodCounter();
        return true;
    }

    public virtual bool checkStoneFit(GameStone stone) =>
        stone.mark == _config.isMark && stone.getLevel() == _config.level
        && isKindFit(stone.stoneType) && isEffectFit(stone.effect);

    bool isKindFit(StoneType kind) =>
        kind == _config.stoneType || (_config.isRandomStoneTypes && _config.randomStoneTypes.Contains(kind));

    bool isEffectFit(StoneEffect effect) =>
        effect == (_config.effect ?? StoneEffect.NONE)
        || (_config.isRandomStoneEffect && _config.randomStoneEffects.Contains(effect));

    // What belongs to the rule

    protected IEnumerable<IStoneSelector> getConditions()
    {
        var effects = getEffects();
        return getTypes().Distinct().Select<StoneType, IStoneSelector>(kind => effects == null
            ? new BY_STONE_TYPE(kind, _config.isMark, _config.level)
            : new BY_STONE_TYPE_EFFECTS(kind, effects, _config.isMark));
    }

    protected List<StoneType> getTypes() => _config.isRandomStoneTypes ? _config.randomStoneTypes : [_config.stoneType];

    /// <summary>Only rules with random colours or effects look at effects, and these not at levels.</summary>
    protected HashSet<StoneEffect>? getEffects() => _config.isRandomStoneEffect ? [.. _config.randomStoneEffects]
        : _config is { isRandomStoneTypes: true, effect: not null } ? [_config.effect]
        : null;
}
