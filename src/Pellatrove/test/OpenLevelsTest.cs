using dorrel.console;
using injection;
using pellatrove.domain;
using pellatrove.game;
using pellatrove.game.selector;
using pellatrove.graphics;
using pellatrove.graphics.events;
using pellatrove.graphics.layers;
using pellatrove.location;
using pellatrove.misc;
using pellatrove.net;
using pellatrove.net.methods;
using pellatrove.state;
using pellatrove.ui.field.interfaces;
using vantex.events;
using DisplayEvent = quorlin.events.Event;
using DisplayObject = quorlin.display.DisplayObject;

namespace pellatrove.test;

/// <summary>Opens one level after the other and makes a move in each, to see that all can be played.</summary>
/// <remarks>It plays as the player does: it costs lives and counts attempts.</remarks>
public class OpenLevelsTest
{
    const string CHANNEL = "OpenLevelsTest";
    const float DELAY = 0.2f;

    /// <summary>Seconds in which a level must let the player move.</summary>
    const float PATIENCE = 60;

    static readonly string[] ENDS_OF_MOVE = [GameEvent.ACTIVATE_INTERACTION, GameEvent.FAIL, GameEvent.COMPLETE];

    [Injected] protected IEventDispatcher _ed;
    [Injected] protected StateManager _stateManager;

    protected StoneLayer _stones;
    protected GameField _gameField;
    protected IGameFieldUI _gameFieldUI;
    protected List<int> _levels = [];
    protected int _currentLevel;

    /// <summary>A move was made in the level.</summary>
    bool _isPlayed;

    readonly List<int> _failed = [];

    int level => _levels[_currentLevel];

    /// <param name="params">A number, or the first and the last one with a "-" between them.</param>
    /// <param name="isLocations">They are locations, whose levels are opened.</param>
    public virtual void test(string @params, bool isLocations)
    {
        var ends = @params.Split('-');
        var (first, last) = (ValueForm.leadingInteger(ends[0]), ValueForm.leadingInteger(ends[^1]));
        var numbers = Enumerable.Range(first, int.Max(0, last - first + 1));
        _levels = [.. isLocations ? numbers.SelectMany(levelsOf) : numbers];
        if (_levels.Count == 0)
        {
            Cc.errorch(CHANNEL, "invalid params");
            return;
        }
        Repository.getInstance().testMode = true;
        _ed.addEventListener(StateEvent.STATE_STARTED, onReturnedToMap);
        _currentLevel = -1;
        Cc.logch(CHANNEL, $"start testing levels [{string.Join(',', _levels)}]");
        testNext();
    }

    public virtual void onReturnedToMap(Event @event)
    {
        if (((StateEvent)@event).stateId != GameState.MAP_STATE) return;

        if (!_isPlayed) fail("can't be opened");
        Delayed.killCallsTo(giveUp);
        Delayed.call0(DELAY, testNext);
    }

    public virtual void testNext()
    {
        if (++_currentLevel >= _levels.Count)
        {
            finish();
            return;
        }
        Cc.logch(CHANNEL, $"load level {level}");
        _isPlayed = false;
        Repository.getInstance().selectedLevel = LevelName.of(level);
        _ed.addEventListener(GameEvent.ACTIVATE_INTERACTION, onActivate);
        Delayed.call0(PATIENCE, giveUp);
        _stateManager.manualStateRequest(GameState.LEVEL_STATE, new GameStateData { addLevel = true });
    }

    public virtual void finish()
    {
        Repository.getInstance().testMode = false;
        _ed.removeEventListener(StateEvent.STATE_STARTED, onReturnedToMap);
        stopListening();
        Delayed.killCallsTo(closeLevel);
        Delayed.killCallsTo(testNext);
        // Nothing was shown there that would have unlocked it.
        (_stateManager.currentState as MapState)?.unlockCliks();
        if (_failed.Count > 0) Cc.errorch(CHANNEL, $"failed levels [{string.Join(',', _failed)}]");
        Cc.logch(CHANNEL, "finished.");
    }

    // The level lets the player move

    public virtual void onActivate(Event @event)
    {
        if (_stateManager.currentState is not LevelState { injector: { } injector }) return;

        _ed.removeEventListener(GameEvent.ACTIVATE_INTERACTION, onActivate);
        _ed.addEventListener(GameEvent.DEACTIVATE_INTERACTION, onDeactivate);
        (_gameField, _gameFieldUI, _stones) = (injector.Get<GameField>(), injector.Get<IGameFieldUI>(), injector.Get<StoneLayer>());
        Delayed.call0(DELAY, makeSuper);
    }

    public virtual void onDeactivate(Event @event)
    {
        Delayed.killCallsTo(makeSuper);
        _ed.addEventListener(GameEvent.ACTIVATE_INTERACTION, onActivate);
        _ed.removeEventListener(GameEvent.DEACTIVATE_INTERACTION, onDeactivate);
    }

    /// <summary>Swaps two stones that it has made super stones, which no board refuses.</summary>
    public virtual void makeSuper()
    {
        if (!_gameField.active)
        {
            Delayed.call0(DELAY, makeSuper);
            return;
        }
        (_gameFieldUI.tutorialSkip as DisplayObject)?.dispatchEventWith(DisplayEvent.TRIGGERED);
        _ed.removeEventListener(GameEvent.DEACTIVATE_INTERACTION, onDeactivate);
        if (findPair() is not var (stone, neighbour, direction))
        {
            Cc.logch(CHANNEL, $"can not find free stones for super+super {level}");
            _isPlayed = true;
            Delayed.call0(DELAY, closeLevel);
            return;
        }
        neighbour.effect = stone.effect = StoneEffect.SUPER;
        neighbour.stoneType = stone.stoneType = StoneType.SUPER;
        _stones.updateStone(neighbour);
        _stones.updateStone(stone);
        foreach (var end in ENDS_OF_MOVE) _ed.addEventListener(end, onMoveComplete);
        _ed.dispatchEvent(new DragEvent(stone, neighbour, direction));
    }

    (GameStone stone, GameStone neighbour, Direction direction)? findPair()
    {
        foreach (var stone in _gameField.selectStones(StoneSelector.DESTRUCTIBLE, SelectType.ACTIVE_FIELD).Where(isFitForSuper))
            foreach (var direction in (Direction[])[Direction.RIGHT, Direction.BOTTOM])
                if (_gameField.getStoneNear(stone.posX, stone.posY, direction, SelectType.ACTIVE_FIELD) is { } neighbour
                    && isFitForSuper(neighbour) && checkNotBlocked(stone, neighbour, direction))
                    return (stone, neighbour, direction);
        return null;
    }

    public virtual bool checkNotBlocked(GameStone stone1, GameStone stone2, Direction direction) =>
        !_gameField.getCell(stone1.posX, stone1.posY)!.swapBlocked(direction)
        && !_gameField.getCell(stone2.posX, stone2.posY)!.swapBlocked(Direction.invert(direction)!);

    public virtual bool isFitForSuper(GameStone stone) =>
        stone.isMovable() && stone.stoneType != StoneType.EMPTY && !stone.isBarrier();

    public virtual void onMoveComplete(Event @event)
    {
        _isPlayed = true;
        foreach (var end in ENDS_OF_MOVE) _ed.removeEventListener(end, onMoveComplete);
        Delayed.call0(DELAY, closeLevel);
    }

    // Back to the map

    public virtual void closeLevel()
    {
        Cc.logch(CHANNEL, $"level loaded {level}");
        _ed.removeEventListener(GameEvent.DEACTIVATE_INTERACTION, onDeactivate);
        ApiConnector.getInstance().call(Methods.makeLevelClose(level), levelCloseCallback);
    }

    public virtual void levelCloseCallback(ValueMap data)
    {
        if (data.ContainsKey("error"))
        {
            Cc.errorch(CHANNEL, $"end level data error {level}");
            return;
        }
        Repository.getInstance().user.updateData(data.response());
        leave();
    }

    void leave()
    {
        (_stateManager.currentState as LevelState)?.disableGameLoose();
        var result = Repository.getInstance().levelResult;
        (result.result, result.endedLevel, result.openedLevel) = (LevelResultDO.QUIT_RESULT, null, null);
        // A level may lead beginners on to the next one; the test wants the map.
        _stateManager.manualStateRequest(
            GameState.MAP_STATE, new GameStateData { location = LocationManager.getLocationFromLevel(level) });
    }

    void giveUp()
    {
        if (!_isPlayed) fail("doesn't let the player move");
        _isPlayed = true;
        stopListening();
        leave();
    }

    void fail(string how)
    {
        _failed.Add(level);
        Cc.errorch(CHANNEL, $"level {level} {how}");
    }

    void stopListening()
    {
        _ed.removeEventListener(GameEvent.ACTIVATE_INTERACTION, onActivate);
        _ed.removeEventListener(GameEvent.DEACTIVATE_INTERACTION, onDeactivate);
        foreach (var end in ENDS_OF_MOVE) _ed.removeEventListener(end, onMoveComplete);
        Delayed.killCallsTo(makeSuper);
    }

    static IEnumerable<int> levelsOf(int number)
    {
        var location = LocationManager.getLocationById(number);
        var parts = location.numBonusLocation == 0 ? [location] : new[] { location, LocationManager.getLocationById(location.numBonusLocation) };
        return parts.Where(static part => part is { levelBegin: > 0, levelEnd: > 0 })
            .SelectMany(static part => Enumerable.Range(part.levelBegin, part.levelEnd - part.levelBegin + 1));
    }
}
