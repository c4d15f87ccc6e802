using pellatrove.game;
using pellatrove.game.core.controllers.conveyor;
using pellatrove.game.pathFinders;
using pellatrove.graphics.cell;
using pellatrove.graphics.layers;
using quorlin.display;

namespace pellatrove.graphics.wrapperAnimators;

/// <summary>
/// Carries the stone of one cell of a belt, with all that is seen around it. At a portal, doubles leave the one cell while the
/// pictures come into the other.
/// </summary>
public class ConveyorAnimator : CellsPathAnimator
{
    /// <summary>By the stretch that begins there.</summary>
    protected readonly Dictionary<int, PathItem> _portals = [];

    protected readonly StoneWrapper? _wrapper;
    protected PathItem? _teleporting;

    // By what holds the pictures otherwise, so that nothing changes its order.
    protected readonly Dictionary<DisplayObjectContainer, TeleportCellInContainer> _containersIn = [];
    protected readonly Dictionary<DisplayObjectContainer, TeleportCellOutContainer> _containersOut = [];

    /// <param name="cell">Where the stone is now; it knows the way that it has come.</param>
    public ConveyorAnimator(
        Conveyor conveyor, GameCell cell, StoneLayer stoneLayer, CellsLayer cellsLayer, List<BaseCellLayer> layers) : base(cellsLayer)
    {
        var way = cell.stone!.conveurMove!;
        var start = way[0];
        _wrapper = stoneLayer.getStoneWrapper(cell.stone);
        if (_wrapper != null)
        {
            _views[_wrapper] = new ViewPoint(_wrapper.x, _wrapper.y, inRevert: false);
            foreach (var blocker in _wrapper.getBlockers().Values)
                _views[blocker] = viewPointFactory(blocker, (BaseCellLayer)stoneLayer.getDefaultLayer(blocker.layer)!, start);
        }
        foreach (var layer in layers)
        {
            if (isCarried(layer, conveyor) && layer.getView(start.posX, start.posY) is { } view && isWorthIt(view))
                _views[view] = viewPointFactory(view, layer, start);
            if (layer.getListView(cell) is not { } views) continue;

            foreach (var (effect, travels) in new Dictionary<DisplayObject, bool>(views))
                if (travels) layer.removeChild(effect);
        }
        addWay(way);
    }

    static bool isCarried(BaseCellLayer layer, Conveyor conveyor) =>
        conveyor.data.moveDrop
        || layer.name is not (LayersSortOrder.LAYER_FIELD_SPECIAL_DROP_BIG or LayersSortOrder.LAYER_FIELD_CELLS_ARROWS);

    /// <summary>Of the ground itself, only paint and mirrors travel.</summary>
    static bool isWorthIt(DisplayObject view) => view is not Cell cell || cell.cellColor != null || cell.getMirror() != null;

    public virtual ViewPoint viewPointFactory(DisplayObject view, BaseCellLayer layer, PathItem start) =>
        new(view.x, view.y, layer.getRevert())
        {
            dX = (int)view.x - CellsLayer.CELL_SIZE * start.posX,
            dY = (int)view.y - CellsLayer.CELL_SIZE * start.posY,
            layer = layer,
            parent = view.parent,
            childIndex = view.parent?.getChildIndex(view) ?? 0,
        };

    /// <summary>Through a portal leads one stretch: from behind the exit into it.</summary>
    void addWay(List<PathItem> way)
    {
        addStretch(way[0].posX, way[0].posY, way[0].posX, way[0].posY);
        for (var i = 1; i < way.Count; i++)
        {
            if (way[i].teleport) _portals[_points.Count] = way[i];
            else addStretch(way[i - 1].posX, way[i - 1].posY, way[i].posX, way[i].posY);
        }
    }

    public override void updateProgress(double progress)
    {
        var (stretch, part) = stretchAt(progress);
        progressTeleporting(_portals.GetValueOrDefault(stretch), part);
        base.updateProgress(progress);
    }

    // Portals

    public virtual void progressTeleporting(PathItem? step, float localProgress)
    {
        if (_teleporting != step)
        {
            removeTeleporting();
            if (step != null) beginTeleporting(step);
        }
        if (_teleporting == null) return;

        _wrapper?.teleportEffect = localProgress;
        foreach (var container in containers) container.teleportEffect = localProgress;
    }

    void beginTeleporting(PathItem step)
    {
        _teleporting = step;
        (step.x, step.y) = CellsLayer.center(step.posX, step.posY);
        _wrapper?.createFakeTeleportView(step, clipped: true);
        createFakeCellTeleportView(step);
    }

    /// <summary>Pictures that can't be doubled jump.</summary>
    public virtual void createFakeCellTeleportView(PathItem step)
    {
        foreach (var (view, start) in _views)
        {
            if (start is not { layer: { } layer, parent: { } parent } || layer.getClone(view) is not { } copy) continue;

            if (!_containersIn.ContainsKey(parent))
            {
                parent.addChild(_containersIn[parent] = new TeleportCellInContainer(step));
                parent.addChild(_containersOut[parent] = new TeleportCellOutContainer(step, _views));
            }
            (copy.x, copy.y) = (start.dX + CellsLayer.CELL_SIZE * step.inX, start.dY + CellsLayer.CELL_SIZE * step.inY);
            _containersIn[parent].addChild(copy);
            _containersOut[parent].addChild(view);
        }
        foreach (var container in containers) container.start();
    }

    public virtual void removeTeleporting()
    {
        if (_teleporting == null) return;

        _teleporting = null;
        _wrapper?.completeTeleportEffect();
        foreach (var container in containers) container.completeTeleportEffect();
        _containersIn.Clear();
        _containersOut.Clear();
    }

    IEnumerable<TeleportCellContainerBase> containers => [.. _containersIn.Values, .. _containersOut.Values];

    public override void onComplete()
    {
        removeTeleporting();
        base.onComplete();
    }
}
