using System.Collections.Generic;
using System.Linq;
using corvant;
using injection;
using pellatrove.game;
using pellatrove.game.core.controllers.activation;
using pellatrove.game.core.controllers.conveyor;
using pellatrove.game.core.controllers.platform;
using pellatrove.game.data;
using quorlin.display;
using quorlin.particles;

namespace pellatrove.graphics.layers;

/// <summary>
/// Shows a player who hesitates what buttons and levers will move: sparks stream around those platforms and belts, in the colour of
/// the stones that are wanted for it.
/// </summary>
public class PlatformGlowLayer : BaseLayer
{
    /// <summary>Seconds before the sparks, and until they go out.</summary>
    public const float DELAY_SHOW = 5, DELAY_STOP = 4;

    static readonly Dictionary<StoneType, ColorArgb> COLORS = new()
    {
        [StoneType.RED] = new(1, 0, 0, 1),
        [StoneType.BLUE] = new(0, 0.41f, 0.78f, 1),
        [StoneType.GREEN] = new(0.5f, 1, 0.28f, 1),
        [StoneType.YELLOW] = new(1, 1, 0, 1),
        [StoneType.ORANGE] = new(1, 0.47f, 0.28f, 1),
        [StoneType.PURPLE] = new(1, 0, 1, 1),
        [StoneType.PINK] = new(1, 0.17f, 0.48f, 1),
        [StoneType.RANDOM] = new(1, 1, 1, 0.81f),
    };

    [Injected] protected PlatformController _platformController;
    [Injected] protected ConveyorController _conveyorController;
    [Injected] protected PlatformTrigerStonesController _trigerController;
    [Injected] protected GameField _field;

    /// <summary>By the kinds of stones that are wanted.</summary>
    protected readonly Dictionary<StoneType, EdgeSparks> _systems = [];

    public PlatformGlowLayer() : base(LayersSortOrder.LAYER_PLATFORM_GLOW) => touchable = false;

    public virtual void startTimer()
    {
        Delayed.killCallsTo(show);
        if (glowing().Any()) Delayed.call0(DELAY_SHOW, show);
    }

    public virtual void stopTimer()
    {
        Delayed.killCallsTo(show);
        stop();
    }

    public virtual void show()
    {
        stop();
        Delayed.call0(DELAY_STOP, stop);
        foreach (var mover in glowing())
            if (inActiveField(mover.union[0]) && getSystem(mover) is { } sparks)
                foreach (var cell in mover.union)
                    sparks.outline(cell.posX, cell.posY, (x, y) => mover.union.Exists(other => (other.posX, other.posY) == (x, y)));
        foreach (var sparks in _systems.Values) sparks.start();
    }

    public virtual void stop()
    {
        Delayed.killCallsTo(stop);
        foreach (var sparks in _systems.Values) sparks.clear();
    }

    /// <summary>The first cell of each is its own.</summary>
    IEnumerable<IActivated> glowing() =>
    [
        .. _platformController.platforms.Where(static platform => platform.data.glowed),
        .. _conveyorController.getConveyors().Where(static belt => belt.data.glowed),
    ];

    /// <summary>None while the pictures are not loaded.</summary>
    EdgeSparks? getSystem(IActivated mover)
    {
        var wanted = mover.typeActivation == PlatformTypeActivation.TRIGER ? wantedFor(mover.id) : StoneType.RANDOM;
        if (!_systems.TryGetValue(wanted, out var sparks) && (sparks = EdgeSparks.create(this, COLORS[wanted])) != null)
            _systems[wanted] = sparks;
        return sparks;
    }

    StoneType wantedFor(int id) =>
        _trigerController.stones.Find(stone => stone.platformTrigger is { activeType: not null } triger && triger.id == id
            && _field.checkStoneInActiveField(stone.posX, stone.posY, SelectType.ACTIVE_FIELD))
            ?.platformTrigger!.activeType!.stoneType is { } wanted && COLORS.ContainsKey(wanted) ? wanted : StoneType.RANDOM;

    bool inActiveField(GameCell cell) => _field.checkStoneInActiveField(cell.posX, cell.posY, SelectType.ACTIVE_FIELD);

    public override void dispose()
    {
        if (mDisposed) return;

        foreach (var sparks in _systems.Values) sparks.dispose();
        _systems.Clear();
        base.dispose();
    }
}
