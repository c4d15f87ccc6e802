using injection;
using pellatrove.game;
using pellatrove.graphics.gfx;
using pellatrove.misc;
using pellatrove.misc.sort;
using quorlin.display;
using vantex.geom;
using EventDispatcher = vantex.events.EventDispatcher;
using IEventDispatcher = vantex.events.IEventDispatcher;

namespace pellatrove.graphics.layers;

/// <summary>
/// The stones of the board on the screen. Not a layer itself but the owner of several, among which it moves the stones; the
/// board's picture puts them into its order.
/// </summary>
public partial class StoneLayer : EventDispatcher, IStoneLayer, IAlphaClipLayer
{
    /// <summary>Kinds that fade at the edge of the window.</summary>
    public static readonly HashSet<StoneType> CLIPPING_TYPES =
    [
        StoneType.PLATFORM_BTN, StoneType.PLATFORM_LEVER, StoneType.CHEST,
        StoneType.RUNE_BALL, StoneType.RUNE_EYE, StoneType.RUNE_CLAW, StoneType.RUNE_PAW,
    ];

    [Injected] protected CellsLayer _grid;
    [Injected] protected IEventDispatcher _ed;
    [Injected] protected StoneAssets _stoneAssets;
    [Injected] protected FieldTable _fieldTable;

    protected readonly Sprite _mainLayer = new();
    protected readonly BaseLayer _bottomLayer = new(LayersSortOrder.LAYER_FIELD_STONE_BOTTOM);
    protected readonly BaseLayer _middleLayer = new(LayersSortOrder.LAYER_FIELD_STONE_MIDDLE);
    protected readonly BaseLayer _flowerLayer = new(LayersSortOrder.LAYER_FIELD_STONE_FLOWER);
    protected readonly BaseLayer _topLayer = new(LayersSortOrder.LAYER_FIELD_STONE_TOP);
    protected readonly BaseLayer _motionLayer = new(LayersSortOrder.LAYER_FIELD_STONE_MOTION);
    protected readonly BaseLayer _ghostLayer = new(LayersSortOrder.LAYER_FIELD_STONE_GHOST);
    protected readonly BaseLayer _shuffleLayer = new(LayersSortOrder.LAYER_FIELD_STONE_SHUFFLE);
    protected readonly StoneBlockerLayer _sandLayer = new(LayersSortOrder.LAYER_FIELD_STONE_BLOCKER_SAND);
    protected readonly StoneBlockerLayer _netLayer = new(LayersSortOrder.LAYER_FIELD_STONE_BLOCKER_NET);
    protected readonly StoneBlockerLayer _inkElementLayer = new(LayersSortOrder.LAYER_FIELD_STONE_BLOCKER_INK);
    protected readonly StoneBlockerLayer _amberLayer = new(LayersSortOrder.LAYER_FIELD_STONE_BLOCKER_AMBER);

    /// <summary>Those that a stone or a covering can ask for by name.</summary>
    protected readonly Dictionary<string, BaseLayer> _layers = [];

    /// <summary>The only place that knows which picture belongs to which stone.</summary>
    protected readonly Dictionary<GameStone, StoneWrapper> _stones = [];

    protected bool _disposed;

    public StoneLayer()
    {
        BaseLayer[] stacked =
            [_bottomLayer, _middleLayer, _flowerLayer, _sandLayer, _netLayer, _inkElementLayer, _amberLayer];
        foreach (var layer in stacked) _mainLayer.addChild(layer);
        foreach (var layer in (BaseLayer[])[.. stacked, _topLayer, _motionLayer, _ghostLayer]) _layers[layer.name] = layer;
    }

    /// <summary>Holds the layers that lie directly above each other.</summary>
    public virtual Sprite mainLayer => _mainLayer;

    public virtual BaseLayer topLayer => _topLayer;
    public virtual BaseLayer motionLayer => _motionLayer;
    public virtual BaseLayer ghostLayer => _ghostLayer;
    public virtual BaseLayer shuffleLayer => _shuffleLayer;
    public virtual StoneBlockerLayer sandLayer => _sandLayer;
    public virtual StoneBlockerLayer netLayer => _netLayer;
    public virtual StoneBlockerLayer inkElementLayer => _inkElementLayer;
    public virtual StoneBlockerLayer amberLayer => _amberLayer;

    [AfterInjection]
    public virtual void initialise()
    {
        foreach (var layer in _layers.Values) (layer as StoneBlockerLayer)?.setup(_fieldTable.width, _fieldTable.height);
    }

    // The pictures

    /// <summary>Shows a stone. None for a cell that is simply empty.</summary>
    public virtual StoneWrapper? addStone(GameStone stone)
    {
        if (stone.stoneType == StoneType.EMPTY && stone.getBlockersLevel() == 0) return null;
        if (getStoneWrapper(stone) is { } shown)
        {
            shown.update();
            return shown;
        }
        var point = _grid.getPoint(stone.posX, stone.posY);
        var wrapper = new StoneWrapper(stone, this, _ed, _stoneAssets, point.x, point.y);
        getDefaultLayer(wrapper.defaultLayer)!.addChild(wrapper);
        _stones[stone] = wrapper;
        return wrapper;
    }

    public virtual StoneWrapper? findOrCreate(GameStone stone) => getStoneWrapper(stone) ?? addStone(stone);

    public virtual StoneWrapper? getStoneWrapper(GameStone? stone) =>
        stone == null ? null : _stones.GetValueOrDefault(stone);

    /// <summary>Looks at all stones, also at those that have left the board's table.</summary>
    public virtual StoneWrapper? getWrapper(int posX, int posY)
    {
        foreach (var (stone, wrapper) in _stones)
            if (stone.posX == posX && stone.posY == posY) return wrapper;
        return null;
    }

    /// <summary>That of the stone in a cell of the board.</summary>
    public virtual StoneWrapper? getWrapperFast(int posX, int posY) =>
        _fieldTable.getCell(posX, posY) is { isNull: false } cell ? getStoneWrapper(cell.stone) : null;

    public virtual void updateStone(GameStone stone) => getStoneWrapper(stone)?.update();

    /// <summary>Where the stone is seen, which need not be its cell.</summary>
    public virtual Point getPoint(GameStone stone) =>
        getStoneWrapper(stone) is { } wrapper ? new Point(wrapper.x, wrapper.y) : _grid.getPoint(stone.posX, stone.posY);

    /// <param name="destroyWrapper">Otherwise the picture remains on the screen, and somebody else must end it.</param>
    public virtual void removeWrapper(GameStone stone, bool destroyWrapper)
    {
        if (_stones.Remove(stone, out var wrapper) && destroyWrapper) wrapper.removeFromParent(dispose: true);
    }

    /// <summary>A stone that was given up may live on as another one. False when it has got a new picture meanwhile.</summary>
    public virtual bool keepWrapper(StoneWrapper wrapper) =>
        _stones.TryAdd(wrapper.stone!, wrapper) || _stones[wrapper.stone!] == wrapper;

    /// <returns>The seconds that the picture takes for it.</returns>
    public virtual float explodeStone(GameStone stone, bool onTopLayer, bool byStep)
    {
        if (getStoneWrapper(stone) is not { } wrapper) return 0;
        if (onTopLayer) wrapperToTop(wrapper);
        return wrapper.explode(byStep);
    }

    /// <summary>Whether nothing is seen to cover the stone.</summary>
    public virtual bool withoutBlockers(GameStone stone) => (getStoneWrapper(stone)?.blockersLevel() ?? 0) == 0;

    public virtual void blockersRemoved(GameStone stone) => getStoneWrapper(stone)?.blockersRemoved();

    /// <summary>Where the player last touched the board; none when it can't be touched.</summary>
    public virtual Point? getLocalPoint() => null;

    // Layers

    public virtual void wrapperToTop(StoneWrapper wrapper) => move(wrapper, _topLayer);

    public virtual void wrapperToMiddle(StoneWrapper wrapper) => move(wrapper, _middleLayer);

    public virtual void wrapperToDefault(StoneWrapper wrapper) => move(wrapper, getDefaultLayer(wrapper.defaultLayer)!);

    static void move(StoneWrapper wrapper, BaseLayer layer)
    {
        if (wrapper.parent != null) layer.addChild(wrapper);
    }

    public virtual BaseLayer? getDefaultLayer(string name) => _layers.GetValueOrDefault(name);

    public virtual void addToLayer(string layer, DisplayObject content) => _layers[layer].addChild(content);

    public virtual void addBlocker(GameStone stone, string layer, StoneBlockerGfx content) =>
        ((StoneBlockerLayer)_layers[layer]).addBlocker(stone, content);

    public virtual void removeBlocker(GameStone stone, string layer) => ((StoneBlockerLayer)_layers[layer]).removeBlocker(stone);

    /// <summary>Cells with covered stones have moved.</summary>
    public virtual void synkBlockers()
    {
        foreach (var layer in (StoneBlockerLayer[])[_inkElementLayer, _sandLayer, _netLayer, _amberLayer]) layer.synkTable();
    }

    /// <summary>Lets lower stones lie over higher ones, and right ones over left ones. All others stay above these.</summary>
    public virtual void zSortStones(List<GameStone> stones)
    {
        List<GameStone> sorted = [.. stones];
        ArrayUtils.sortArray(sorted, new GameStoneZSorter());
        foreach (var stone in sorted)
            if (getStoneWrapper(stone) is { parent: { } layer } wrapper) layer.setChildIndex(wrapper, 0);
    }

    // The edge of the window

    public virtual void updateAlphaClipping(int posX, int posY, bool visible, float alpha)
    {
        if (getWrapperFast(posX, posY) is not { stone: { } stone } wrapper) return;

        wrapper.setVisibleEx(visible);
        if (CLIPPING_TYPES.Contains(stone.stoneType)) wrapper.alpha = visible ? alpha : 1;
    }

    public virtual bool hasAnyClipAlphaItem() => true;

    /// <summary>Ends all that moves, and takes all stones off the screen.</summary>
    [BeforeTeardown]
    public virtual void dispose()
    {
        if (_disposed) return;

        _disposed = true;
        stopMoving();
        foreach (var wrapper in _stones.Values) wrapper.removeFromParent(dispose: true);
        _stones.Clear();
        foreach (var layer in (DisplayObject[])[_mainLayer, _topLayer, _motionLayer, _ghostLayer, _shuffleLayer])
            layer.removeFromParent(dispose: true);
    }
}
