using com.morvane.pellatrove.analytics;
using injection;
using pellatrove.game.controllers;
using pellatrove.game.selector;
using pellatrove.game.states;
using pellatrove.game.timeline;
using pellatrove.game.timeline.actions;
using pellatrove.graphics;
using pellatrove.graphics.layers;
using vantex.events;

namespace pellatrove.game;

/// <summary>
/// Carries a level from move to move: begins moves, keeps the state that decides what follows them, and ends the level. The
/// same with and without a picture of the board.
/// </summary>
public class FieldFlow
{
    /// <summary>Seconds between the last move and the news that the level is over.</summary>
    const float DELAY_BEFORE_END = 0.3f;

    [Injected] protected IInjector _injector;
    [Injected] protected IEventDispatcher _ed;
    [Injected] protected GameField _field;
    [Injected] protected LevelCounter _levelCounter;
    [Injected] protected GameTimeline _gameTimeline;
    [Injected] protected IFieldView _view;
    [Injected] protected IStoneLayer _stones;
    [Injected] protected IBossView _boss;
    [Injected] protected SandController _sandController;
    [Injected] protected WaterController _waterController;
    [Injected] protected InkController _inkController;
    [Injected] protected InkwellController _inkwellController;
    [Injected] protected HornController _hornController;

    readonly Dictionary<string, IFieldWrapperState> _states = [];
    IFieldWrapperState? _currentState;

    public string? currentState => _currentState?.name;

    [AfterInjection]
    public virtual void initialize()
    {
        CategoryLevels.clear();
        _ed.addEventListener(GameEvent.CAMERA_MOVED, onCameraMoved);
        _ed.addEventListener(GameEvent.SHUFFLE, onShuffleStones);
        _ed.addEventListener(GameEvent.BOSS_SPAWN_BLOCKER, onBossSpawnBlocker);
    }

    // States

    /// <summary>Ends what the board is doing and starts something else, by the name of its state.</summary>
    public virtual void setState(string stateId)
    {
        _currentState?.stop();
        if (!_states.TryGetValue(stateId, out var state)) _states[stateId] = state = createState(stateId);
        _currentState = state;
        state.start();
    }

    protected virtual IFieldWrapperState createState(string stateId) => stateId switch
    {
        PlayState.NAME => create<PlayState>(),
        BonusState.NAME => create<BonusState>(),
        _ => throw new ArgumentException($"A board knows no state \"{stateId}\".", nameof(stateId)),
    };

    /// <summary>A variant may have mapped a state to a class of its own.</summary>
    IFieldWrapperState create<T>() where T : IFieldWrapperState =>
        (IFieldWrapperState)_injector.instantiateUnmapped(_injector.getMappingType(typeof(T)) ?? typeof(T));

    // Moves

    /// <summary>Begins a move of the player or of the opponent. No touch reaches the game before it is over.</summary>
    public virtual void moveBegin()
    {
        CategoryLevels.superComboUserMove = true;
        _ed.dispatchEvent(new GameEvent(GameEvent.DEACTIVATE_INTERACTION, false));
        _field.startMove();
        _ed.dispatchEvent(new GameEvent(GameEvent.MOVE_BEGIN, _field.getCounter()));
    }

    /// <summary>Redraws a stone, of which a mirror may show a copy.</summary>
    public virtual void updateStone(GameStone stone)
    {
        _field.mirrorUpdateStone(stone);
        _stones.updateStone(stone);
    }

    /// <summary>Explodes the matches that lie ready. False when there are none.</summary>
    public virtual bool checkField()
    {
        var stones = _field.selectStones(StoneSelector.MOVABLE, SelectType.ACTIVE_FIELD);
        var combinations = _field.findCombinations(stones, findSuper: false);
        if (combinations.Count == 0) return false;

        explode(combinations);
        return true;
    }

    /// <summary>Begins a step of explosions.</summary>
    public virtual void explode(List<Combination> combinations) =>
        _gameTimeline.addAction(new ExplodeCombinationsAction(combinations));

    // End of the level

    /// <summary>Tells everybody, a moment later, how the level has ended.</summary>
    public virtual void endGame() => Delayed.call0(DELAY_BEFORE_END, dispatchEndLevelEvent);

    /// <summary>The player may have been given moves in the meantime; then the level goes on.</summary>
    public virtual void dispatchEndLevelEvent()
    {
        var status = _field.isLevelEnd();
        if (status > 0) _ed.dispatchEvent(new GameEvent(GameEvent.COMPLETE, _levelCounter));
        else if (status < 0) _ed.dispatchEvent(new GameEvent(GameEvent.FAIL, status));
    }

    // What rules do between moves, and the board shows

    void onCameraMoved(Event @event) => _view.moveToCamera(settle);

    void onShuffleStones(Event @event) => _view.shuffleStones(settle);

    void settle()
    {
        if (!checkField()) rest();
    }

    void rest() => _ed.dispatchEvent(new GameEvent(GameEvent.EXPLOSIONS_COMPLETE));

    void onBossSpawnBlocker(Event @event) =>
        _boss.throwAt((@event as GameEvent)?.data as List<GameStone> ?? [], updateSpawn, spawnBlockers);

    /// <summary>Draws an obstacle that has just come onto the board.</summary>
    public virtual void updateSpawn(GameStone stone)
    {
        updateStone(stone);
        if (_field.getCell(stone.posX, stone.posY) is { } cell) _view.updateCell(cell);
        if (stone.stoneType == StoneType.FLOWER) _ed.dispatchEvent(new GameEvent(GameEvent.CREATE_FLOWERS_VIEW, stone));
    }

    /// <summary>Counts obstacles that have just come onto the board; sand and water among them wait for the next move.</summary>
    public virtual void spawnBlockers()
    {
        _sandController.updateSandCount(force: true);
        _waterController.updateWaterCount(force: true);
        _inkController.updateInkElementsCount(force: true);
        _inkwellController.updateInkwellCount(force: true);
        _hornController.updateHornCount(force: true);
        _sandController.markExecuted();
        _waterController.markExecuted();
        rest();
    }
}
