using injection;
using pellatrove.booster;
using pellatrove.configurations;
using pellatrove.domain;
using pellatrove.domain.top;
using pellatrove.game;
using pellatrove.graphics;
using pellatrove.loader;
using pellatrove.location;
using pellatrove.ui.constructor;
using pellatrove.ui.field.interfaces;
using pellatrove.windows.dialogManager;
using quorlin.display;
using vantex.events;
using vantex.geom;

namespace pellatrove.state;

/// <summary>The screen on which a level is played.</summary>
/// <remarks>The board, its panels and their context are there from <see cref="initialize"/> to <see cref="stop"/>.</remarks>
public partial class LevelState : GameState
{
    public const string STATE_NAME = LEVEL_STATE;

    /// <summary>Below this level the next one opens without the map between.</summary>
    public const int OPEN_NEXT_MAX_LEVEL = 7;

    static Rectangle? _previousStateBounds;

    [Injected] protected IContext context;
    [Injected] protected IGameConstants constants;
    [Injected] protected CoreLoader _coreLoader;
    [Injected] protected LevelsManager _levelsManager;
    [Injected] protected StateManager _stateManager;
    [Injected] protected LevelTopHelper _levelTopHelper;

    protected readonly Repository _repository = Repository.getInstance();
    protected IGameFieldUI? _ui;
    protected FieldWrapper? _gameField;
    protected LevelCounter _counter;
    protected int _level;
    protected DataSources _dataSources = new();

    /// <summary>The level whose files this screen keeps loaded.</summary>
    protected DataSources? _dataSourcesToUnlock;

    protected BoosterController? _boosterController;
    protected GameContextConfig? _gameConfig;
    protected FieldBuilderDO? _builderDO;
    protected FieldBuilder _fieldBuilder;

    /// <summary>The time of the server, in milliseconds.</summary>
    protected double _startTime;

    protected IEventDispatcher _ed;

    public override string stateName => STATE_NAME;
    public override DisplayObjectContainer container => ApplicationLayers.getInstance().fieldLayer;
    public override DisplayObjectContainer? uiContainer => _ui as DisplayObjectContainer;
    public override UIOrientation? ui => _ui as UIOrientation;

    public override Rectangle stateBounds =>
        _gameField == null ? _previousStateBounds ?? new Rectangle(0, 0, 1, 1) : _previousStateBounds = _gameField.backBounds;

    /// <summary>Serves what belongs to the level; none while there is no board.</summary>
    public virtual IInjector? injector => _gameConfig?.injector;

    public virtual DataSources dataSources => _dataSources;

    /// <summary>What the player has reached in the level; none when he has not been here.</summary>
    public virtual UserLevel? currentUserLevel => _repository.user.findLevel(_level);

    /// <summary>A creature opens the level.</summary>
    protected virtual bool isEvilHand => constants.isEvilHandAllowed && _dataSources.isEvilHandEnabled;

    /// <summary>The number of the level.</summary>
    public virtual int getLevel() => _level;

    public virtual LevelCounter getCounter() => _counter;
    public virtual FieldWrapper? getGameField() => _gameField;
    public virtual IGameFieldUI? getUI() => _ui;

    public virtual int secondsFromStart() => (int)((_repository.timeUtil.serverTimeMs - _startTime) / 1000);

    public override void resize() { }

    // Dialogs

    public virtual string getStartDialogName() =>
        dialogName(DialogList.GAME_START_BOSS, DialogList.GAME_START_HARD, DialogList.GAME_START);

    public virtual string getWinDialogName() =>
        dialogName(DialogList.GAME_WIN_BOSS, DialogList.GAME_WIN_HARD, DialogList.GAME_WIN);

    /// <summary>The dialog after a lost level.</summary>
    public virtual string getLifeLoseDialogName() =>
        dialogName(DialogList.RETRY_DIALOG_BOSS, DialogList.RETRY_DIALOG_HARD, DialogList.RETRY_DIALOG);

    string dialogName(string boss, string hard, string plain) =>
        _builderDO is { gameModeBossFight: true } ? boss : _builderDO is { gameModeHard: true } ? hard : plain;
}
