using injection;
using pellatrove.dataSourcesObjs;
using pellatrove.game.camera;
using pellatrove.game.core.controllers.bossFight;
using pellatrove.game.generators;
using pellatrove.game.requirements;
using pellatrove.game.selector;
using pellatrove.game.selector.cells;
using pellatrove.graphics;
using pellatrove.misc;
using vantex.events;

namespace pellatrove.game.controllers;

/// <summary>
/// Ghosts that haunt marked cells. After some moves they vanish and appear elsewhere, where they disturb most; they come back
/// when none is left, and follow the window of a large board.
/// </summary>
public class GhostController : CycleEndMechanicBase
{
    /// <summary>Counts the ghosts that have been destroyed.</summary>
    public const string COUNTER_KEY_LEVEL_COUNT = "ghosts_level_count";

    /// <summary>Keeps after how many moves they have changed their places last.</summary>
    public const string COUNTER_KEY_PERIOD = "ghosts_period";

    /// <summary>A board that has lost its last ghost gets others before the next change of places.</summary>
    public const bool DO_FORCE_CREATE_GHOSTS_ON_EMPTY_FIELD = true;

    /// <summary>Ghosts that are collected are seen to die, too.</summary>
    public const bool USE_DEATH_ANIMATION_FOR_REQUIRED_GHOST = false;

    // How much a cell draws ghosts to it.
    public const int PRIOR_SAME_PLACE = 1;
    public const int PRIOR_SIMPLE_PLACE = 100;
    public const int PRIOR_TARGET_PLACE = 10000;

    /// <summary>From this level on, ghosts stay where they are.</summary>
    const int CHAINED_LEVEL = 2;

    static readonly GHOST GHOSTS = new(0);

    /// <summary>Whether destroyed ghosts are seen to die. Those that are collected fly away instead.</summary>
    public static bool IS_DEATH_ANIMATION_ENABLED { get; private set; } = true;

    [Injected] protected CameraController _cameraController;
    [Injected] protected LevelCounter _levelCounter;
    [Injected] protected MotionController _motionController;
    [Injected] protected FieldBuilderDO _pBuilderDO;
    [Injected] protected BossFightController _bossFight;
    [Injected] protected RandomGenerator _random;

    /// <summary>What every ghost is made from.</summary>
    protected readonly GameStone _fakeGhostStone = new(StoneType.GHOST, 0, 0);

    protected readonly GameStone _nullStone = new(StoneType.EMPTY, 0, 0);

    /// <summary>There is no place for another ghost before the next move.</summary>
    protected bool _forceExecuted;

    protected bool _needUpdateAfterCameraMove;

    /// <summary>The cells of the window that can be haunted.</summary>
    protected int _spawCellsCount;

    /// <summary>How many ghosts are kept on the board; 0 when only their places change.</summary>
    protected int _settingOnFieldCount;

    /// <summary>How many come in the whole level; 0 for any number.</summary>
    protected int _settingLevelCount;

    /// <summary>The moves from one change of places to the next; 0 when they stay.</summary>
    protected int _settingPeriod;

    /// <summary>Ghosts that wait where the window will go later.</summary>
    protected int _ghostsOnNextCamerasCount;

    protected int _previousBossAiMovesCount;

    // The change of places that is under way.
    protected List<GameStone> _teleportingOutGhosts = [];
    protected List<GameCell> _newGhostsAllowedCells = [];
    protected int _mostNewGhosts;

    [AfterInjection]
    public virtual void initialise()
    {
        updateDeathAnimation(_pBuilderDO.requirements);
        _ed.addEventListener(GameEvent.CHEST_SPAWNING_GHOST, chestController_ghostSpawningHandler);
        _ed.addEventListener(GameEvent.BOSS_FIGHT_UPDATE, bossFight_changedHandler);
    }

    /// <summary>The boss has other wishes now.</summary>
    public virtual void bossFight_changedHandler(Event @event)
    {
        if (_bossFight.isBossLevel) updateDeathAnimation(_bossFight.active.Keys);
    }

    static void updateDeathAnimation(IEnumerable<LevelRequirement> goals) => IS_DEATH_ANIMATION_ENABLED =
        USE_DEATH_ANIMATION_FOR_REQUIRED_GHOST || goals.All(static goal => goal.getStone() != StoneType.GHOST.name);

    /// <summary>The first ghost out of a chest stays for a whole period.</summary>
    public virtual void chestController_ghostSpawningHandler(Event @event)
    {
        if (isNoGhostsOnField()) periodCounterReset();
    }

    // The beginning of a level

    /// <summary>
    /// Brings as many ghosts as the level wants, or takes away those that its board has too many. When it doesn't say how many,
    /// those of its board stay.
    /// </summary>
    public virtual void startLevelPlaceGhosts()
    {
        _settingLevelCount = settings.levelCount;
        getSettingsFromCurrentCamera();
        if (_settingOnFieldCount < 1) return;

        var (ghosts, wanted) = (ghostsOnField(), _settingOnFieldCount);
        if (ghosts.Count < wanted)
        {
            var cells = filterAllowedCells(spawnCells(), excludeCellsWithGhosts: true, doShuffle: true);
            foreach (var cell in cells.Take(wanted - ghosts.Count)) spawnGhostAt(cell.posX, cell.posY);
            return;
        }

        var strong = ghosts.FindAll(static ghost => ghost.level != 1);
        var weak = ghosts.FindAll(static ghost => ghost.level == 1);
        for (var left = ghosts.Count; left > wanted; left--) release(weak.Count > 0 ? weak : strong);
    }

    void release(List<GameStone> ghosts)
    {
        var index = _random.nextInt(ghosts.Count);
        become(ghosts[index].posX, ghosts[index].posY, new GameStone(StoneType.RANDOM, 0, 0));
        ghosts.RemoveAt(index);
    }

    GhostDataSource settings => _pBuilderDO.ghosts;

    /// <summary>A place of the window may have ghosts of its own.</summary>
    public virtual void getSettingsFromCurrentCamera()
    {
        var camera = _cameraController.getCurrentCamera();
        _settingOnFieldCount = camera.ghostOnFieldCount > 0 ? camera.ghostOnFieldCount : settings.onFieldCount;
        _settingPeriod = camera.ghostPeriod > 0 ? camera.ghostPeriod : settings.period;
        _spawCellsCount = spawnCells().Count;
        _ghostsOnNextCamerasCount = getFutureCamerasGhostsCount();
    }

    // What the board has

    List<GameStone> ghostsOnField() => _field.selectStones(GHOSTS, SelectType.ACTIVE_FIELD);

    List<GameCell> spawnCells() => _field.selectCells(CellSelector.GHOST_SPAWNS, SelectType.ACTIVE_FIELD);

    public virtual bool isNoGhostsOnField() => ghostsOnField().Count == 0;

    /// <summary>Ghosts that are seen from a place of the window, but not from where it stands.</summary>
    List<GameStone> ghostsSeenOnlyFrom(CameraItem camera) =>
        _field.selectStones(GHOSTS, SelectType.ALL_FIELD, _cameraController.createCameraArea(camera.posX, camera.posY))
            .FindAll(ghost => !_field.activeArea.contains(ghost.posX, ghost.posY));

    public virtual int getFutureCamerasGhostsCount() =>
        (_cameraController.getNextCameras() ?? []).SelectMany(ghostsSeenOnlyFrom).Distinct().Count();

    /// <summary>Those that the window has just left behind.</summary>
    public virtual List<GameStone> getOutsidersGhosts() =>
        _cameraController.getPreviousCamera() is { } previous ? ghostsSeenOnlyFrom(previous) : [];

    /// <summary>How many ghosts may still come, besides those on the board.</summary>
    int budget => _settingLevelCount == 0
        ? int.MaxValue
        : _settingLevelCount - _ghostsOnNextCamerasCount - _levelCounter.getValue(COUNTER_KEY_LEVEL_COUNT);

    /// <summary>Whether the level has another ghost for a board that has so many.</summary>
    public virtual bool isNewGhostAllowed(int onFieldCount) => budget > onFieldCount;

    // Moves

    /// <summary>Those of the player and of the opponent.</summary>
    int moves => _levelCounter.getValue(LevelCounter.MOVE_COUNT) + _levelCounter.getValue(LevelCounter.AI_MOVE_COUNT);

    public virtual bool isPeriodCompleted() => _settingPeriod > 0 && moves - _levelCounter.getValue(COUNTER_KEY_PERIOD) >= _settingPeriod;

    public virtual void periodCounterReset() => _levelCounter.setCounterValue(COUNTER_KEY_PERIOD, moves);

    public virtual bool isNeedCheckAfterBossAIMove() =>
        _levelCounter.getValue(LevelCounter.AI_MOVE_COUNT) > _previousBossAiMovesCount;

    // The end of a move

    /// <summary>A board without ghosts gets new ones even when they have acted already.</summary>
    public override bool permitExecute(int levelState) =>
        _needUpdateAfterCameraMove || isNeedCheckAfterBossAIMove()
        || base.permitExecute(levelState) && levelState is GameField.LEVEL_STATUS_PLAY or GameField.LEVEL_STATUS_LOST
        || isDeserted();

    bool isDeserted() => DO_FORCE_CREATE_GHOSTS_ON_EMPTY_FIELD && !_forceExecuted
        && _spawCellsCount > 0 && _settingOnFieldCount > 0 && isNewGhostAllowed(0) && isNoGhostsOnField();

    public override CycleEndMechanicResult? internalExecuteCycleEndMechanic()
    {
        if (_needUpdateAfterCameraMove)
        {
            _needUpdateAfterCameraMove = false;
            relocateGhostsAfterCameraMoved();
        }
        else if (_spawCellsCount > 0 && isPeriodCompleted() || isDeserted())
        {
            relocateGhostsHideOld();
        }
        else
        {
            markExecuted();
            return null;
        }
        periodCounterReset();
        return new CycleEndMechanicResult(CycleEndMechanicResult.GHOST);
    }

    public override void markExecuted()
    {
        _previousBossAiMovesCount = _levelCounter.getValue(LevelCounter.AI_MOVE_COUNT);
        base.markExecuted();
    }

    public override void reset()
    {
        base.reset();
        _forceExecuted = false;
    }

    /// <summary>Ghosts follow the window in the same cycle.</summary>
    public override void cameraWasChanged()
    {
        _needUpdateAfterCameraMove = true;
        getSettingsFromCurrentCamera();
    }

    // The change of places

    /// <summary>The ghosts that have to vanish before <see cref="relocate"/>.</summary>
    public virtual IReadOnlyList<GameStone> leaving => _teleportingOutGhosts;

    /// <summary>All leave but the chained ones.</summary>
    public virtual void relocateGhostsHideOld()
    {
        _teleportingOutGhosts = ghostsOnField().FindAll(static ghost => ghost.level < CHAINED_LEVEL);
        _mostNewGhosts = _settingOnFieldCount > 0 ? _settingOnFieldCount : _teleportingOutGhosts.Count;
        prepareCells(excludeCellsWithGhosts: false);
    }

    /// <summary>As many as were left behind appear in the window.</summary>
    public virtual void relocateGhostsAfterCameraMoved()
    {
        _teleportingOutGhosts = getOutsidersGhosts();
        _mostNewGhosts = _teleportingOutGhosts.Count;
        prepareCells(excludeCellsWithGhosts: true);
    }

    void prepareCells(bool excludeCellsWithGhosts)
    {
        _newGhostsAllowedCells = filterAllowedCells(spawnCells(), excludeCellsWithGhosts, doShuffle: false);
        sortGhostCellsWithPriorities(_newGhostsAllowedCells);
    }

    /// <summary>Takes the ghosts that leave off the board, and answers those that have come instead.</summary>
    public virtual List<GameStone> relocate()
    {
        relocateGhostsKillOld();
        var arrived = relocateGhostsShowNew();
        relocateCompleted();
        return arrived;
    }

    protected virtual void relocateGhostsKillOld()
    {
        foreach (var ghost in _teleportingOutGhosts) _field.manualStoneUpdate(ghost.posX, ghost.posY, _nullStone);
    }

    protected virtual List<GameStone> relocateGhostsShowNew()
    {
        var arrived = _newGhostsAllowedCells.Take(newGhostsCount()).Select(cell => spawnGhostAt(cell.posX, cell.posY)).ToList();
        if (arrived.Count == 0 && _mostNewGhosts > 0 && executed) _forceExecuted = true;
        return arrived;
    }

    protected virtual void relocateCompleted()
    {
        _teleportingOutGhosts = [];
        _newGhostsAllowedCells = [];
        markExecuted();
    }

    int newGhostsCount()
    {
        var present = ghostsOnField().Count;
        var room = _settingOnFieldCount > 0 ? _settingOnFieldCount - present : int.MaxValue;
        return Math.Min(_mostNewGhosts, Math.Min(room, budget - present));
    }

    /// <summary>Turns the stone of a cell into a ghost.</summary>
    public virtual GameStone spawnGhostAt(int posX, int posY) => become(posX, posY, _fakeGhostStone);

    GameStone become(int posX, int posY, GameStone template)
    {
        var stone = _field.manualStoneUpdate(posX, posY, template, forceUpdateLevel: true);
        (stone.mark, stone.effect) = (false, StoneEffect.NONE);
        return stone;
    }

    // Cells

    /// <summary>The cells in which a ghost can appear: in the place of a stone, and of a ghost that leaves.</summary>
    public virtual List<GameCell> filterAllowedCells(List<GameCell> cells, bool excludeCellsWithGhosts, bool doShuffle)
    {
        var allowed = cells.FindAll(cell => cell.getStone() is { } stone && cell.isAvailableForGhost()
            && (stone.stoneType != StoneType.GHOST || !excludeCellsWithGhosts && stone.level < CHAINED_LEVEL));
        if (doShuffle) ArrayUtils.shuffleArray(allowed, _random);
        return allowed;
    }

    /// <summary>Cells that the level's ghosts look for tend to come first, the rarer the more.</summary>
    public virtual void sortGhostCellsWithPriorities(List<GameCell> cells)
    {
        ArrayUtils.shuffleArray(cells, _random);
        var road = settings.targets.Exists(static target => target.isMuseRoad()) ? _motionController.getForwardCells() : [];
        var wanted = cells.ConvertAll(cell => cell.getStone()!.stoneType == StoneType.GHOST ? null
            : settings.targets.Find(target => target.matchCellAndStone(cell, cell.getStone()) && (!target.isMuseRoad() || road.Contains(cell))));
        var matches = wanted.OfType<GhostTargetConfig>().ToList();
        var priorities = cells.Select((cell, i) => wanted[i] is { } target ? weight(matches.Count(target.Equals), matches.Count)
            : cell.getStone()!.stoneType == StoneType.GHOST ? PRIOR_SAME_PLACE
            : PRIOR_SIMPLE_PLACE);
        ArrayUtils.sortRandomlyWithPriority(cells, [.. priorities], _random);
    }

    static int weight(int cellsOfTarget, int cellsOfAll) =>
        (int)MathF.Floor(1 / ((float)cellsOfTarget / cellsOfAll) * PRIOR_TARGET_PLACE + 0.5f);
}
