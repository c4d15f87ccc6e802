using injection;
using pellatrove.game.controllers;
using pellatrove.game.core.controllers.activation;
using pellatrove.game.core.controllers.conveyor.activation;
using pellatrove.game.data;
using pellatrove.game.pathFinders;
using pellatrove.game.selector.cells;
using pellatrove.game.stonesComponents;
using pellatrove.misc;
using pellatrove.misc.sort;
using ConveyorBaseActivationChecker = pellatrove.game.core.controllers.activation.ActivationChecker<pellatrove.game.core.controllers.conveyor.Conveyor>;

namespace pellatrove.game.core.controllers.conveyor;

/// <summary>Moves the belts of the board, with the stones on them and what lies under these.</summary>
public partial class ConveyorController : CycleEndMechanicBase
{
    [Injected] protected IInjector _injector;
    [Injected] protected FieldTable _fieldTable;
    [Injected] protected AbstractStonePathfinder _stoneFallController;
    [Injected] protected MotionController _motionController;
    [Injected] protected ClimbController _climbController;
    [Injected] protected MirrorController _mirrorController;
    [Injected] protected PosterController _posterController;

    protected readonly List<Conveyor> _conveyors = [];
    protected ActivationRules<Conveyor> _rules;

    /// <summary>In the order of their numbers.</summary>
    public virtual List<Conveyor> getConveyors() => _conveyors;

    // Setting up

    public virtual void setupSource()
    {
        var cells = _fieldTable.selectCells(CellSelector.CONVEYOR_CELLS, SelectType.ALL_FIELD);
        if (cells.Count == 0) return;

        _rules = new ActivationRules<Conveyor>(_injector, new ConveyorPeriodicalActivationChecker(),
            new ConveyorTrigerActivationChecker(), new ConveyorActivityActivationChecker());
        foreach (var cell in cells) buildConveyor(cell, cell.conveyorData!);
        ArrayUtils.sortArray(_conveyors, new ConveyorSorter());
    }

    /// <summary>Along the belt, portals take turns: from the first one stones come, into the next one they go.</summary>
    public virtual void buildConveyor(GameCell cell, ConveyorData data)
    {
        var conveyor = new Conveyor(cell, data);
        var portals = 0;
        foreach (var place in conveyor.path)
        {
            var joined = _fieldTable.getCell(place.x, place.y)!;
            joined.isNull = false;
            conveyor.addUnion(joined);
            if (data.portals.Find(place.equalsTo) is not { } portal) continue;

            var direction = Direction.invert(getPortalDirrection(conveyor.path, portal))!;
            if (++portals % 2 == 1) conveyor.addPortalOut(joined, direction);
            else conveyor.addPortalIn(joined, direction);
        }
        _conveyors.Add(conveyor);
        getChecker(conveyor).add(conveyor);
    }

    /// <summary>Where the belt lies, seen from a portal; at the left when it touches no other cell of it.</summary>
    public static Direction getPortalDirrection(List<Position> path, Position portal)
    {
        var index = path.FindLastIndex(portal.equalsTo);
        if (path.Count < 2 || index < 0) return Direction.LEFT;

        var neighbour = index == 0 ? path[1]
            : index == path.Count - 1 || Position.distance(portal, path[index - 1]) == 1 ? path[index - 1]
            : Position.distance(portal, path[index + 1]) == 1 ? path[index + 1]
            : portal;
        return Direction.getDirectionByPosition(portal, neighbour) ?? Direction.LEFT;
    }

    protected virtual ConveyorBaseActivationChecker getChecker(Conveyor conveyor) => _rules.getChecker(conveyor);

    /// <summary>Tells the belts that wait for explosions.</summary>
    public virtual void update(List<Explosion> explosions)
    {
        if (_conveyors.Count > 0) _rules.updateExplosions(explosions);
    }

    // The end of a move

    public override bool permitExecute(int levelState) =>
        _conveyors.Count > 0 && levelState != GameField.LEVEL_STATUS_FIRST_DROP && base.permitExecute(levelState);

    /// <summary>In the new window the belts may move at once, but their waiting times begin anew.</summary>
    public override void cameraWasChanged()
    {
        reset();
        foreach (var conveyor in _conveyors) getChecker(conveyor).moved(conveyor);
    }

    public override CycleEndMechanicResult? internalExecuteCycleEndMechanic()
    {
        var moved = _conveyors.FindAll(isDue);
        foreach (var conveyor in moved)
        {
            conveyor.steps = conveyor.data.speed * stepsMove(conveyor);
            moveStones(conveyor);
            getChecker(conveyor).moved(conveyor);
        }
        _rules.clearCheckers();
        markExecuted();
        if (moved.Count == 0) return null;

        _motionController.stonesCarried();
        _posterController.setPostersToField();
        _climbController.setupSource();
        _mirrorController.setupSource();
        _mirrorController.updateAllStones();
        _stoneFallController.findSpawnPoint();
        return new CycleEndMechanicResult(CycleEndMechanicResult.CONVEYOR_MOVE, moved);
    }

    bool isDue(Conveyor conveyor)
    {
        if (!outActiveArea(conveyor)) return availableMove(conveyor) && freePath(conveyor);

        getChecker(conveyor).moved(conveyor);
        return false;
    }

    public virtual bool availableMove(Conveyor conveyor) => getChecker(conveyor).check(conveyor);

    public virtual int stepsMove(Conveyor conveyor) => getChecker(conveyor).steps(conveyor);

    /// <summary>Whether any of it lies outside the window.</summary>
    public virtual bool outActiveArea(Conveyor conveyor) =>
        conveyor.union.Exists(cell => !_field.checkStoneInActiveField(cell.posX, cell.posY, SelectType.ACTIVE_FIELD));

    /// <summary>A locked stone holds the whole belt.</summary>
    public virtual bool freePath(Conveyor conveyor) => !conveyor.union.Exists(static cell => cell.stone!.getStoneType() == StoneType.LOCK);
}
