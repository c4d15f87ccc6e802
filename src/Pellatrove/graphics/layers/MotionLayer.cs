using injection;
using pellatrove.game;
using pellatrove.game.selector.cells;
using pellatrove.game.stonesComponents;
using pellatrove.graphics.layers.motion;
using pellatrove.matrix;
using quorlin.display;
using vantex.geom;
using Event = vantex.events.Event;
using IEventDispatcher = vantex.events.IEventDispatcher;

namespace pellatrove.graphics.layers;

/// <summary>
/// The portals and finishes of the stones that travel. Not a layer itself but the owner of two: while the window moves, they lie
/// below the edge of the board.
/// </summary>
public class MotionLayer
{
    [Injected] protected GameField _field;
    [Injected] protected CellsLayer _cellsLayer;
    [Injected] protected StoneViewClassMap _viewClassMap;
    [Injected] protected IInjector _injector;
    [Injected] protected IEventDispatcher _ed;

    protected readonly Dictionary<GameCell, MotionView> _viewMap = [];

    public virtual MotionCellLayer top { get; } = new(LayersSortOrder.LAYER_FIELD_MOTION_TOP);
    public virtual MotionCellLayer bottom { get; } = new(LayersSortOrder.LAYER_FIELD_MOTION_BOTTOM);

    [AfterInjection]
    public virtual void postConstruct()
    {
        _injector.injectInto(bottom);
        _injector.injectInto(top);
        draw();
        _ed.addEventListener(GameEvent.CAMERA_MOVE_ANIMATION_START, onCameraMoveStart);
        _ed.addEventListener(GameEvent.CAMERA_MOVE_ANIMATION_COMPLETE, onCameraMoveEnd);
    }

    public virtual void draw()
    {
        foreach (var cell in _field.selectCells(CellSelector.MOTION_CELLS, SelectType.ALL_FIELD))
        {
            var data = cell.motionData!;
            if (!_viewClassMap.classMotionMap.TryGetValue(data.motionType, out var type)) continue;

            var view = (MotionView)Activator.CreateInstance(type)!;
            var place = _cellsLayer.getPoint(cell.posX, cell.posY);
            (view.x, view.y) = (place.x, place.y);
            view.setLevel(data.keyCount);
            view.setPivot(data.portalPivot);
            view.initialise();
            _viewMap[cell] = view;
        }
        showInWindow();
    }

    // The window

    public virtual void onCameraMoveStart(Event @event)
    {
        foreach (var (cell, view) in _viewMap)
        {
            updateLayer(bottom, cell);
            view.visible = true;
        }
    }

    public virtual void onCameraMoveEnd(Event @event) => showInWindow();

    /// <summary>Above the edge of the board nothing else hides what lies outside.</summary>
    void showInWindow()
    {
        foreach (var (cell, view) in _viewMap)
        {
            updateLayer(top, cell);
            view.visible = _field.activeArea.contains(cell.posX, cell.posY);
        }
    }

    public virtual void updateLayer(MotionCellLayer layer, GameCell cell)
    {
        var view = _viewMap[cell];
        if (view.parent is MotionCellLayer other && other != layer) other.removeView(cell);
        layer.addView(cell, view);
    }

    // What happens

    /// <summary>A stone goes into a portal, or comes out.</summary>
    /// <returns>How long that is seen, in seconds.</returns>
    public virtual float portalEffect(GameCell cell, GameStone stone) => passing(cell, stone)?.portalEffect() ?? 0;

    /// <summary>A stone comes to its finish.</summary>
    /// <inheritdoc cref="portalEffect"/>
    public virtual float finishEffect(GameCell cell, GameStone stone, Direction direction) =>
        passing(cell, stone)?.finishEffect(direction) ?? 0;

    MotionView? passing(GameCell cell, GameStone stone)
    {
        var view = _viewMap.GetValueOrDefault(cell);
        view?.updateEffect(stone.effect.name);
        return view;
    }

    /// <summary>Shows that a portal has been hit.</summary>
    public virtual void explode(GameCell cell)
    {
        if (!_viewMap.TryGetValue(cell, out var view)) return;

        if (cell.motionData is { motionType: MotionData.TYPE_PORTAL_IN } portal) view.setLevel(portal.keyCount);
        view.explode();
    }

    public virtual Point? getCenterView(GameCell cell) =>
        _viewMap.TryGetValue(cell, out var view) ? new Point(view.x, view.y) : null;
}

/// <summary>One of the two layers in which portals and finishes lie.</summary>
public class MotionCellLayer : BaseCellLayer
{
    protected readonly Dictionary<GameCell, MotionView> _cells = [];
    protected Table<MotionView> _items = new(0, 0);

    public MotionCellLayer(string layerName) : base(layerName) => touchable = false;

    [AfterInjection]
    public virtual void initialize() => _items = new Table<MotionView>(_table.width, _table.height);

    public virtual void addView(GameCell cell, MotionView view)
    {
        if (_items.getItem(cell.posX, cell.posY) == view) return;

        put(cell, view);
        _cells[cell] = view;
        addChild(view);
    }

    public virtual void removeView(GameCell cell)
    {
        if (!_cells.Remove(cell, out var view)) return;

        forget(view);
        removeChild(view);
    }

    /// <summary>The cell may have travelled.</summary>
    public override void updateCellGraphics(GameCell cell)
    {
        if (!_cells.TryGetValue(cell, out var view) || (view.posX, view.posY) == (cell.posX, cell.posY)) return;

        forget(view);
        put(cell, view);
    }

    void put(GameCell cell, MotionView view)
    {
        (view.posX, view.posY) = (cell.posX, cell.posY);
        _items.putItem(cell.posX, cell.posY, view);
    }

    void forget(MotionView view)
    {
        if (_items.getItem(view.posX, view.posY) == view) _items.putItem(view.posX, view.posY, null);
    }

    public override DisplayObject? getView(int posX, int posY) => _items.getItem(posX, posY);

    public override bool getRevert() => false;
}
