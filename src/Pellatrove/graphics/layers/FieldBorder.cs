using injection;
using pellatrove.game;
using pellatrove.graphics.cell;
using pellatrove.graphics.layers.border;
using quorlin;
using quorlin.display;
using vantex.events;

namespace pellatrove.graphics.layers;

/// <summary>
/// The frame around every group of cells. Here it is decided which piece goes where; <see cref="BorderRenderer"/> draws them.
/// </summary>
public abstract partial class FieldBorder : IAnimatable
{
    /// <summary>A corner that turns inwards.</summary>
    public const string IN = "++";

    /// <summary>A corner that turns outwards.</summary>
    public const string OUT = "--";

    public const string LINE = "l";

    /// <summary>The same for cells with the other frame.</summary>
    public const string OUT_SECOND = "--s";
    public const string LINE_SECOND = "ls";

    /// <summary>Pieces are drawn for the top, and for the upper left corner; elsewhere they are turned.</summary>
    public static readonly IReadOnlyDictionary<Direction, float> ROTATIONS = new Dictionary<Direction, float>
    {
        [Direction.TOP] = 0,
        [Direction.RIGHT] = MathF.PI / 2,
        [Direction.BOTTOM] = MathF.PI,
        [Direction.LEFT] = MathF.PI * 1.5f,
        [Direction.TOP_LEFT] = 0,
        [Direction.TOP_RIGHT] = MathF.PI / 2,
        [Direction.BOTTOM_RIGHT] = MathF.PI,
        [Direction.BOTTOM_LEFT] = MathF.PI * 1.5f,
    };

    [Injected] protected FieldTable _table;
    [Injected] protected CellsLayer _cells;
    [Injected] protected IEventDispatcher _ed;

    public readonly BaseLayer layerBack = new(LayersSortOrder.LAYER_FIELD_BORDER_BACK) { touchable = false };
    public readonly BaseLayer layerFront = new(LayersSortOrder.LAYER_FIELD_BORDER_FRONT) { touchable = false };

    /// <summary>All pieces in their places, corners first.</summary>
    public List<DrawBorderElementData> drawConfig { get; private set; } = [];

    protected readonly QuadBatch _borderBatch = new();
    protected readonly QuadBatch _borderBatchBack = new();
    protected readonly Dictionary<string, BorderElementConfig> _elementsConfigs = [];
    protected readonly List<Direction> _borderAvaliableDirections = [];
    protected readonly BorderRenderer _renderer;
    protected bool _drawAllInnerAtBack;
    protected bool _cameraIsMoving;

    protected FieldBorder()
    {
        layerBack.addChild(_borderBatchBack);
        layerFront.addChild(_borderBatch);
        _renderer = new BorderRenderer(this);
        _renderer.setBatches(_borderBatch, _borderBatchBack);
    }

    public CellsLayer cells => _cells;
    public Area activeArea => _table.activeArea;

    // What a variant of the game decides

    /// <summary>Registers the pieces. What has no piece isn't drawn.</summary>
    public abstract void initElementsConfigs();

    public virtual bool isDrawTopOutlineBorder() => true;
    public virtual bool isDrawBottomOutlineBorder() => true;
    public virtual bool isDrawLeftOutlineBorder() => true;
    public virtual bool isDrawRightOutlineBorder() => true;
    public virtual bool isDrawTopBorder() => true;
    public virtual bool isDrawBottomBorder() => true;
    public virtual bool isDrawLeftBorder() => true;
    public virtual bool isDrawRightBorder() => true;

    /// <summary>Whether corners shorten the lines that meet them.</summary>
    public virtual bool curLineForCorners => true;

    public virtual BorderElementConfig? getImage(string key) => _elementsConfigs.GetValueOrDefault(key);

    // Life

    public virtual void init()
    {
        initElementsConfigs();
        initDrawFlags();
        Quorlin.current?.juggler.add(this);
        _ed.addEventListener(GameEvent.CAMERA_MOVE_ANIMATION_START, onCameraMoveStart);
        _ed.addEventListener(GameEvent.CAMERA_MOVE_ANIMATION_COMPLETE, onCameraMoveEnd);
    }

    public virtual void initDrawFlags()
    {
        _renderer.drawOutlineTop = isDrawTopOutlineBorder();
        _renderer.drawOutlineBottom = isDrawBottomOutlineBorder();
        _renderer.drawOutlineLeft = isDrawLeftOutlineBorder();
        _renderer.drawOutlineRight = isDrawRightOutlineBorder();
        if (isDrawTopBorder()) _borderAvaliableDirections.Add(Direction.TOP);
        if (isDrawBottomBorder()) _borderAvaliableDirections.Add(Direction.BOTTOM);
        if (isDrawLeftBorder()) _borderAvaliableDirections.Add(Direction.LEFT);
        if (isDrawRightBorder()) _borderAvaliableDirections.Add(Direction.RIGHT);
    }

    /// <summary>Builds the frame anew.</summary>
    public virtual void populate() => analizeField();

    /// <summary>The frame must lie under what moves on a platform.</summary>
    public virtual void drawAllInnerAtBack(bool drawAtBack, bool updateNow)
    {
        _drawAllInnerAtBack = drawAtBack;
        if (updateNow) populate();
    }

    public virtual void onCameraMoveStart(Event @event) => _cameraIsMoving = true;

    public virtual void onCameraMoveEnd(Event @event)
    {
        _cameraIsMoving = false;
        populate();
    }

    /// <summary>The pieces move with the board; those in the window change.</summary>
    public virtual void advanceTime(float time)
    {
        if (_cameraIsMoving) _renderer.render();
    }

    [BeforeTeardown]
    public virtual void dispose()
    {
        Quorlin.current?.juggler.remove(this);
        foreach (var piece in _elementsConfigs.Values)
        {
            piece.image.dispose();
            piece.imageClipped?.dispose();
        }
        _elementsConfigs.Clear();
    }

    // Cells

    /// <summary>Whether there is no cell that the frame would go around.</summary>
    public virtual bool getNeedCheckNeighbour(Cell? view) => view is not { visible: true, platform: false };

    public virtual bool getNeedCheck(int x, int y) => getNeedCheckNeighbour(_cells.getCell(x, y));

    /// <summary>Whether the frame turns there. It only stops at a platform that rests.</summary>
    public virtual bool endsBefore(int x, int y) => getNeedCheck(x, y) && !hasPlatform(x, y);

    /// <summary>Whether a corner can turn around this place.</summary>
    public virtual bool getNeedCheckCorner(int x, int y) =>
        _cells.getCell(x, y) is not { visible: true } || _table.getCell(x, y) is not { } cell || cell.isNull
        || cell.platformOrUnion() && !hasPlatform(x, y);

    /// <summary>While platforms move, the frame is whole: they pass over it.</summary>
    bool hasPlatform(int x, int y) => !_drawAllInnerAtBack
        && (_cells.getCell(x, y) is { platform: true } || _table.getCell(x, y)?.platformOrUnion() == true);
}
