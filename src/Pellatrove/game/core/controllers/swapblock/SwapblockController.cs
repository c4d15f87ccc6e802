/*
 * Builds the fences from the data of their cells and moves those that are due at the end of a
 * cycle. `internalExecuteCycleEndMechanic` first plans all fences, then moves those whose way has
 * more than one cell. The plan already advances a fence's `movedCount` and stores its `path`,
 * which `move` then follows. `currentCell` and the fence's data in that cell's container must
 * change together.
 */
using injection;
using pellatrove.game.controllers;
using pellatrove.game.core.controllers.platform;
using pellatrove.game.core.controllers.swapblock.activation;
using pellatrove.game.pathFinders;
using pellatrove.game.selector.cells;
using pellatrove.game.stonesComponents;
using SwapblockBaseActivationChecker = pellatrove.game.core.controllers.activation.ActivationChecker<pellatrove.game.core.controllers.swapblock.Swapblock>;

namespace pellatrove.game.core.controllers.swapblock;

/// <summary>Fences between cells, some of which wander over the board.</summary>
public class SwapblockController : CycleEndMechanicBase
{
    [Injected] protected IInjector _injector;

    protected readonly SwapblockPeriodicalActivationChecker _checker = new();
    protected readonly List<Swapblock> _swapblocks = [];

    /// <summary>
    /// The checker is made with `new`, so it has to be handed to the injector here.
    /// </summary>
    [AfterInjection]
    public virtual void initialise() => _injector.injectInto(_checker);

    public virtual List<Swapblock> getSwapblocks() => _swapblocks;

    /// <summary>
    /// Appends to the list without emptying it, so it must run only once for a board.
    /// </summary>
    public virtual void setupSource()
    {
        foreach (var cell in _field.selectCells(CellSelector.SWAPBLOCK_CELLS, SelectType.ALL_FIELD)) build(cell);
    }

    public virtual void build(GameCell cell)
    {
        foreach (var data in cell.swapblocks!.swapblocks)
        {
            // The number counts through the whole list, so two fences of one cell still get
            // different keys.
            var block = new Swapblock(cell, data, _swapblocks.Count);
            // A place outside the board stays in the list as null, so that step counts still match
            // the places; `getMovePath` ends there.
            foreach (var place in data.path) block.addPathCell(_field.getCell(place.x, place.y));
            _swapblocks.Add(block);
        }
    }

    protected virtual SwapblockBaseActivationChecker getChecker(Swapblock block) => _checker;

    public override bool permitExecute(int levelState) =>
        _swapblocks.Count > 0 && levelState != GameField.LEVEL_STATUS_FIRST_DROP && base.permitExecute(levelState);

    /// <summary>In the new window the fences may move at once, but their waiting times begin anew.</summary>
    public override void cameraWasChanged()
    {
        reset();
        foreach (var block in _swapblocks) getChecker(block).moved(block);
    }

    public override CycleEndMechanicResult? internalExecuteCycleEndMechanic()
    {
        // `plan` is more than a test: it changes the fences it is asked about, so it must run once
        // for each in a cycle.
        var moved = _swapblocks.FindAll(plan);
        moved.ForEach(move);
        markExecuted();
        return moved.Count > 0 ? new CycleEndMechanicResult(CycleEndMechanicResult.SWAPBLOCK_MOVE, moved) : null;
    }

    /// <summary>False when the fence stays.</summary>
    bool plan(Swapblock block)
    {
        if (outActiveArea(block))
        {
            // Reported as moved although it stays, so that its waiting time begins anew while it
            // is out of the window.
            getChecker(block).moved(block);
            return false;
        }
        if (!block.data.movable || !availableMove(block)) return false;

        block.path = getMovePath(block);
        return block.path.Count > 1;
    }

    public virtual bool availableMove(Swapblock block) => getChecker(block).check(block);

    public virtual bool outActiveArea(Swapblock block) =>
        !_field.checkStoneInActiveField(block.currentCell.posX, block.currentCell.posY, SelectType.ACTIVE_FIELD);

    /// <summary>Leads the fence on, and gives its way: one cell, or none, when it ends here.</summary>
    public virtual List<PathItem> getMovePath(Swapblock block)
    {
        List<PathItem> path = [];
        // Round 0 gives the starting cell, so a distance of 2 yields up to three cells, and 0 lets
        // the fence stay.
        for (var i = 0; i <= block.data.distance; i++)
        {
            // Raised before the place is known, so a failed step counts too. On a forward path of
            // 3 places, a fence at count 2 goes to 3, finds no place and returns one cell; from
            // then on round 0 fails and the way is empty.
            if (i > 0) block.addMoveCount(1);
            var index = TypeMove.getNexIndex(block.movedCount, block.pathCells.Count, block.data.typeMove);
            if (index < 0 || block.pathCells[index] is not { } cell) break;

            // A platform may have carried the fence elsewhere.
            if (i == 0) cell = block.currentCell;
            path.Add(new PathItem(cell.posX, cell.posY, visible: true));
        }
        return path;
    }

    void move(Swapblock block)
    {
        // Must come before `currentCell` changes, or the data would stay behind in the old cell.
        block.currentCell.swapblocks!.remove(block.data);
        block.currentCell = _field.getCell(block.path[^1].posX, block.path[^1].posY)!;
        (block.currentCell.swapblocks ??= new SwapblockDataContainer()).add(block.data);
        getChecker(block).moved(block);
    }
}
