using corvant;
using corvant.data;
using injection;
using pellatrove.game;
using pellatrove.game.core.controllers.conveyor;
using pellatrove.game.data;
using pellatrove.matrix;
using quorlin.display;
using Delayed = pellatrove.game.Delayed;
using Event = vantex.events.Event;
using IEventDispatcher = vantex.events.IEventDispatcher;

namespace pellatrove.graphics.layers;

/// <summary>The belts, which run in their places under what they carry.</summary>
public class ConveyorLayer : BaseCellLayer
{
    const string PORTAL = "portal_", STRAIGHT = "conveyor_", CLOCKWISE = "conveyor_CLOCKWISE_", ANTICLOCKWISE = "conveyor_ANTICLOCKWISE_";

    /// <summary>How far the next place of a belt may be away.</summary>
    const int MOST_DISTANCE = 8;

    /// <summary>How long before the end of a step the next one begins, in seconds.</summary>
    const float OVERLAP = 0.05f;

    /// <summary>How portals come back after the window has moved.</summary>
    const float APPEAR_TIME = 0.3f, APPEAR_SCALE = 0.65f;

    /// <summary>By where the belt comes from and where it goes.</summary>
    static readonly Dictionary<(Direction from, Direction to), string> CONVEYOR_CORNER = new()
    {
        [(Direction.LEFT, Direction.TOP)] = ANTICLOCKWISE + "TOP_LEFT",
        [(Direction.LEFT, Direction.BOTTOM)] = CLOCKWISE + "BOTTOM_LEFT",
        [(Direction.TOP, Direction.LEFT)] = CLOCKWISE + "TOP_LEFT",
        [(Direction.TOP, Direction.RIGHT)] = ANTICLOCKWISE + "TOP_RIGHT",
        [(Direction.RIGHT, Direction.TOP)] = CLOCKWISE + "TOP_RIGHT",
        [(Direction.RIGHT, Direction.BOTTOM)] = ANTICLOCKWISE + "BOTTOM_RIGHT",
        [(Direction.BOTTOM, Direction.LEFT)] = ANTICLOCKWISE + "BOTTOM_LEFT",
        [(Direction.BOTTOM, Direction.RIGHT)] = CLOCKWISE + "BOTTOM_RIGHT",
    };

    [Injected] protected IInjector _injector;
    [Injected] protected IEventDispatcher _ed;
    [Injected] protected ConveyorController _conveyorController;

    protected readonly ConveyorPortalLayer _portals = new();
    protected Table<ConveyorTile> _items = new(0, 0);

    public ConveyorLayer() : base(LayersSortOrder.LAYER_FIELD_CONVEYOR) => touchable = false;

    /// <summary>They lie above the stones.</summary>
    public virtual ConveyorPortalLayer portals => _portals;

    [AfterInjection]
    public virtual void initialise()
    {
        _injector.injectInto(_portals);
        var conveyors = _conveyorController.getConveyors();
        if (conveyors.Count == 0) return;

        _items = new Table<ConveyorTile>(_table.width, _table.height);
        conveyors.ForEach(build);
        _ed.addEventListener(GameEvent.CAMERA_MOVE_ANIMATION_START, hidePortalLayer);
        _ed.addEventListener(GameEvent.CAMERA_MOVE_ANIMATION_COMPLETE, showPortalLayer);
    }

    void build(Conveyor conveyor)
    {
        var count = conveyor.path.Count;
        for (var i = 0; i < count; i++)
        {
            var cell = conveyor.union[i];
            var (previous, next) = count > 2 ? ((i + count - 1) % count, (i + 1) % count) : (i - 1, i + 1);
            if (getEffectName(conveyor.path[i], next, previous, conveyor.path) is { } effectName) createCellGraphic(cell, effectName);
            if (conveyor.getPortalInDirection(cell) is { } exit) _portals.createPortalGraphic(cell, PORTAL + exit.name);
            if (conveyor.getPortalOutDirection(cell) is { } entrance) _portals.createPortalGraphic(cell, PORTAL + entrance.name);
        }
    }

    /// <summary>
    /// Which piece of belt lies at a place. The nearer neighbour decides, and only two equally near ones make a corner. None
    /// without neighbours; indices outside the path stand for none.
    /// </summary>
    public virtual string? getEffectName(Position place, int nextIndex, int previousIndex, List<Position> path)
    {
        var (next, previous) = (path.ElementAtOrDefault(nextIndex), path.ElementAtOrDefault(previousIndex));
        for (var distance = 1; distance <= MOST_DISTANCE; distance++)
        {
            var (to, from) = (directionTo(next, distance), directionTo(previous, distance));
            if (to != null) return from != null && CONVEYOR_CORNER.TryGetValue((from, to), out var corner) ? corner : STRAIGHT + to.name;
            if (from != null) return STRAIGHT + Direction.invert(from)!.name;
        }
        return null;

        Direction? directionTo(Position? other, int distance) =>
            other != null && Position.distance(place, other) == distance ? Direction.getDirectionByPosition(place, other) : null;
    }

    /// <summary>Corners lie above straight pieces.</summary>
    public virtual void createCellGraphic(GameCell cell, string effectName)
    {
        var isCorner = isLayerTop(effectName);
        var tile = createConveyorTile(effectName, isCorner);
        (tile.x, tile.y) = CellsLayer.center(cell.posX, cell.posY);
        addChildAt(tile, isCorner ? -1 : 0);
        _items.putItem(cell.posX, cell.posY, tile);
    }

    public virtual ConveyorTile createConveyorTile(string effectName, bool layerTop) => new(effectName, layerTop);

    public virtual bool isLayerTop(string effectName) => CONVEYOR_CORNER.ContainsValue(effectName);

    // Running

    /// <param name="count">By how many cells the belt moves.</param>
    public virtual void play(List<GameCell> cells, int count)
    {
        if (count < 1) return;

        var time = animate(cells, lamps: true);
        for (var i = 1; i < count; i++) Delayed.call1(i * (time - OVERLAP), animateNext, cells);
    }

    public virtual void animateNext(List<GameCell> cells) => animate(cells, lamps: false);

    /// <summary>Gives the seconds that it takes.</summary>
    public virtual float animate(List<GameCell> cells, bool lamps)
    {
        var time = 0f;
        foreach (var cell in cells)
        {
            _portals.play(cell);
            if (_items.getItem(cell.posX, cell.posY) is not { } tile) continue;

            tile.play(lamps);
            time = tile.totalTime;
        }
        return time;
    }

    // Portals lie above the masks, so they can't move with the window.

    public virtual void hidePortalLayer(Event e) => _portals.visible = false;

    public virtual void showPortalLayer(Event e)
    {
        if (_portals.visible) return;

        _portals.visible = true;
        foreach (var portal in _portals.children)
        {
            portal.alpha = 0;
            portal.scaleX = portal.scaleY = APPEAR_SCALE;
            TweenLite.to(portal, APPEAR_TIME, new TweenLiteVars().prop("alpha", 1).prop("scaleX", 1).prop("scaleY", 1));
        }
    }

    public override DisplayObject? getView(int posX, int posY) => _items.getItem(posX, posY);
}
