using injection;
using pellatrove.game.controllers;
using pellatrove.game.core.controllers.activation;
using pellatrove.game.data;
using pellatrove.game.pathFinders;
using pellatrove.game.selector.cells;
using pellatrove.game.stonesComponents;
using pellatrove.misc;
using pellatrove.misc.sort;
using BasePlatformActivationChecker = pellatrove.game.core.controllers.activation.ActivationChecker<pellatrove.game.core.controllers.platform.Platform>;

namespace pellatrove.game.core.controllers.platform;

/// <summary>Moves the platforms of the board, with their cells and all that lies on them.</summary>
/// <remarks>This part plans the moves; the cells are moved by the other one.</remarks>
public partial class PlatformController : CycleEndMechanicBase
{
    /// <summary>So often a platform lets others go first before it gives up.</summary>
    const int MOST_COLLISIONS = 50;

    [Injected] protected IInjector _injector;
    [Injected] protected FieldTable _fieldTable;
    [Injected] protected AbstractStonePathfinder _stoneFallController;
    [Injected] protected MotionController _motionController;
    [Injected] protected MirrorController _mirrorController;
    [Injected] protected ClimbController _climbController;

    protected readonly List<Platform> _platforms = [];
    protected ActivationRules<Platform> _rules;

    /// <summary>In the order of their numbers.</summary>
    public virtual List<Platform> platforms => _platforms;

    // Setting up

    public virtual void setupSource()
    {
        var cells = _fieldTable.selectCells(CellSelector.PLATFORM_CELLS, SelectType.ALL_FIELD);
        if (cells.Count == 0) return;

        _rules = new ActivationRules<Platform>(_injector,
            new PeriodicalActivationChecker<Platform>(
                LevelCounter.PLATFORM_PERIOD, LevelCounter.PLATFORM_MOVED, LevelCounter.PLATFORM_MOVED_BACK),
            new TrigerActivationChecker<Platform>(), new ActivityActivationChecker<Platform>());
        foreach (var cell in cells) buildPlatform(cell, cell.platformData!);
        ArrayUtils.sortArray(_platforms, new PlatformsSorter());
    }

    public virtual void buildPlatform(GameCell cell, PlatformData data)
    {
        var platform = new Platform(cell, data);
        foreach (var place in data.union)
        {
            var joined = _fieldTable.getCell(place.x, place.y)!;
            joined.platformUnion = true;
            joined.isNull = false;
            platform.addUnion(joined);
        }
        _platforms.Add(platform);
        getChecker(platform).add(platform);
    }

    protected virtual BasePlatformActivationChecker getChecker(Platform platform) => _rules.getChecker(platform);

    /// <summary>Tells the platforms that wait for explosions.</summary>
    public virtual void update(List<Explosion> explosions)
    {
        if (_platforms.Count > 0 && !executed) _rules.updateExplosions(explosions);
    }

    // The end of a move

    public override bool permitExecute(int levelState) =>
        _platforms.Count > 0 && levelState != GameField.LEVEL_STATUS_FIRST_DROP && base.permitExecute(levelState);

    /// <summary>In the new window the platforms may move at once, but their waiting times begin anew.</summary>
    public override void cameraWasChanged()
    {
        reset();
        foreach (var platform in _platforms) getChecker(platform).moved(platform);
    }

    public override CycleEndMechanicResult? internalExecuteCycleEndMechanic()
    {
        foreach (var platform in _platforms) plan(platform);
        compareMoveCandiadates();
        keepApart();
        var moved = moveCells();
        _rules.clearCheckers();
        markExecuted();
        if (moved.Count == 0) return null;

        _motionController.stonesCarried();
        _mirrorController.setupSource();
        _climbController.setupSource();
        _stoneFallController.buildTeleportsDirections();
        _stoneFallController.findSpawnPoint();
        return new CycleEndMechanicResult(CycleEndMechanicResult.PLATFORMS_MOVE, moved);
    }

    // Where a platform wants to go

    void plan(Platform platform)
    {
        platform.reset();
        if (outActiveArea(platform))
        {
            getChecker(platform).moved(platform);
            return;
        }
        if (!availableMove(platform)) return;

        // The speed of a turning platform is part of each turn.
        var steps = stepsMove(platform) * (platform.isTurning ? 1 : platform.data.speed);
        while (platform.moveCandidates.Count < steps && getMoveCandidates(platform) is { } candidate)
            platform.addMoveCandidates(candidate);
    }

    public virtual bool availableMove(Platform platform) => getChecker(platform).check(platform);

    public virtual int stepsMove(Platform platform) => getChecker(platform).steps(platform);

    public virtual bool outActiveArea(Platform platform) =>
        !platform.union.Exists(cell => _field.checkStoneInActiveField(cell.posX, cell.posY, SelectType.ACTIVE_FIELD));

    /// <summary>Where the cells are after one more step; none when the way ends or is barred.</summary>
    public virtual List<Position>? getMoveCandidates(Platform platform)
    {
        var places = placesAfter(platform);
        if (platform.isTurning) places = getRoteteCadidates(platform, places);
        else
        {
            var index = platform.currentIndex + platform.moveCandidates.Count;
            var (current, next) = (getNextPosition(platform, index), getNextPosition(platform, index + 1));
            if (current == null || next == null || current.equalsTo(next)) return null;

            var step = next.subtract(current);
            places = places.ConvertAll(place => new Position(place.x + step.x, place.y + step.y));
        }
        return places.TrueForAll(platform.isTurning ? isFree : availabeleNextCell) ? places : null;
    }

    /// <summary>The place of the own cell after so many steps; none when the path ends before.</summary>
    public virtual Position? getNextPosition(Platform platform, int index)
    {
        // Whoever doesn't say how it travels goes to the end of its path and stays there.
        var typeMove = platform.data.typeMove is TypeMove.FORWARD_BACKWARD or TypeMove.ROUND ? platform.data.typeMove : TypeMove.FORWARD;
        var place = TypeMove.getNexIndex(index, platform.path.Count, typeMove);
        return place < 0 ? null : platform.path[place];
    }

    /// <summary>The places after one turn around the own cell.</summary>
    public virtual List<Position> getRoteteCadidates(Platform platform, List<Position> places)
    {
        var pivot = platform.path[0];
        return places.ConvertAll(place =>
        {
            var (x, y) = (place.x - pivot.x, place.y - pivot.y);
            for (var i = platform.quarters & 3; i > 0; i--) (x, y) = (-y, x);
            return new Position(pivot.x + x, pivot.y + y);
        });
    }

    /// <summary>Platforms travel as far as the window shows them. Those that turn may reach over its edge.</summary>
    public virtual bool availabeleNextCell(Position place) =>
        isFree(place) && _field.checkStoneInActiveField(place.x, place.y, SelectType.ACTIVE_FIELD);

    /// <summary>Over holes, and over each other's cells.</summary>
    bool isFree(Position place) => _field.getCell(place.x, place.y) is { } cell && (cell.isNull || cell.platformOrUnion());

    static List<Position> placesOf(Platform platform) => platform.union.ConvertAll(cell => new Position(cell.posX, cell.posY));

    static List<Position> placesAfter(Platform platform) => platform.moveCandidates.LastOrDefault() ?? placesOf(platform);

    // Platforms in each other's way

    /// <summary>
    /// Lets those that look out for others go step by step, in turns: a step onto a taken cell waits until that is free. Who waits
    /// too long stays where it was.
    /// </summary>
    public virtual void compareMoveCandiadates()
    {
        var compared = getComparedPlatforms();
        if (compared.Count == 0) return;

        HashSet<GameCell> filled = [.. _platforms.SelectMany(static platform => platform.union)];
        foreach (var platform in compared) platform.movedCount = -1;
        for (var index = 0; compared.Count > 0;)
        {
            if (index >= compared.Count) index = 0;
            var platform = compared[index];
            var cells = getCells(platform, platform.movedCount) ?? platform.union;
            var next = getCells(platform, platform.movedCount + 1);
            if (next == null)
            {
                compared.RemoveAt(index);
                continue;
            }
            if (!next.Except(cells).Any(filled.Contains))
            {
                platform.movedCount++;
                filled.ExceptWith(cells);
                filled.UnionWith(next);
            }
            else if (++platform.collision > MOST_COLLISIONS)
            {
                filled.ExceptWith(cells);
                filled.UnionWith(platform.union);
                platform.reset();
                compared.RemoveAt(index);
                continue;
            }
            index++;
        }
    }

    /// <summary>Those that look out for others and want to move. The last numbers go first.</summary>
    public virtual List<Platform> getComparedPlatforms()
    {
        var compared = _platforms.FindAll(static platform => platform.data.collision && platform.moveCandidates.Count > 0);
        compared.Reverse();
        return compared;
    }

    /// <summary>The cells that a platform covers after a step of its plan; none when there is no such step.</summary>
    public virtual List<GameCell>? getCells(Platform platform, int step) =>
        step >= 0 && step < platform.moveCandidates.Count
            ? platform.moveCandidates[step].ConvertAll(place => _field.getCell(place.x, place.y)!)
            : null;

    /// <summary>
    /// Also those that don't look out for others never end on one that stays, which would lose its cells. Of two that want the same
    /// place, the first one goes.
    /// </summary>
    void keepApart()
    {
        while ((_platforms.Find(isBarred) ?? _platforms.Find(comesSecond)) is { } platform) platform.reset();
    }

    bool isBarred(Platform platform) => meets(platform, static (other, place) => isOn(placesOf(other), place));

    bool comesSecond(Platform platform)
    {
        var index = _platforms.IndexOf(platform);
        return meets(platform, (other, _) => _platforms.IndexOf(other) < index);
    }

    /// <summary>Whether it would end on a cell of another platform of which a condition holds.</summary>
    bool meets(Platform platform, Func<Platform, Position, bool> condition) =>
        platform.moveCandidates.Count > 0 && placesAfter(platform).Exists(place => _platforms.Exists(other =>
            other != platform && isOn(placesAfter(other), place) && condition(other, place)));

    static bool isOn(List<Position> places, Position place) => places.Exists(place.equalsTo);
}
