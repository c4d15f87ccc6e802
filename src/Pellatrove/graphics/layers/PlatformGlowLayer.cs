using injection;
using pellatrove.game;
using pellatrove.game.core.controllers.activation;
using pellatrove.game.core.controllers.conveyor;
using pellatrove.game.core.controllers.platform;
using pellatrove.game.stonesComponents;
using quorlin.display;

namespace pellatrove.graphics.layers;

/// <summary>
/// Shows a player who hesitates what buttons and levers will move: sparks stream around those platforms and belts, in the colour of
/// the stones that are wanted for it.
/// </summary>
public class PlatformGlowLayer : BaseLayer
{
    /// <summary>Seconds before the sparks, and until they go out.</summary>
    public const float DELAY_SHOW = 5, DELAY_STOP = 4;

    [Injected] protected PlatformController _platformController;
    [Injected] protected ConveyorController _conveyorController;
    [Injected] protected PlatformTrigerStonesController _trigerController;
    [Injected] protected GameField _field;

    /// <summary>By the kinds of stones that are wanted.</summary>
    protected readonly Dictionary<StoneType, ParticleSystems> _systems = [];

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
            if (inActiveField(mover.union[0])) glow(mover);
    }

    public virtual void stop()
    {
        Delayed.killCallsTo(stop);
        foreach (var system in _systems.Values) system.stop();
    }

    public virtual void showGlowPlatform(PlatformData data)
    {
        if (_platformController.platforms.Find(platform => platform.data == data) is { } platform) glow(platform);
    }

    /// <summary>The sparks in the colour of what is wanted. None while the pictures are not loaded.</summary>
    public virtual ParticleSystems? getSystem(int id, int typeActivation)
    {
        var wanted = typeActivation == PlatformTypeActivation.TRIGER ? wantedFor(id) : StoneType.RANDOM;
        if (!_systems.TryGetValue(wanted, out var system) && (system = ParticleSystems.create(this, wanted)) != null)
            _systems[wanted] = system;
        return system;
    }

    /// <summary>Outlines the cells as a whole.</summary>
    public virtual void showParticles(List<GameCell> cells, ParticleSystems system)
    {
        foreach (var cell in cells)
            system.outline(cell.posX, cell.posY, (x, y) => cells.Exists(other => (other.posX, other.posY) == (x, y)));
    }

    public virtual bool inActiveField(GameCell cell) =>
        _field.checkStoneInActiveField(cell.posX, cell.posY, SelectType.ACTIVE_FIELD);

    /// <summary>The first cell of each is its own.</summary>
    IEnumerable<IActivated> glowing() =>
    [
        .. _platformController.platforms.Where(static platform => platform.data.glowed),
        .. _conveyorController.getConveyors().Where(static belt => belt.data.glowed),
    ];

    void glow(IActivated mover)
    {
        if (getSystem(mover.id, mover.typeActivation) is not { } system) return;

        showParticles(mover.union, system);
        system.start();
    }

    StoneType wantedFor(int id) =>
        _trigerController.stones.Find(stone => stone.platformTrigger is { activeType: not null } triger && triger.id == id
            && _field.checkStoneInActiveField(stone.posX, stone.posY, SelectType.ACTIVE_FIELD))
            ?.platformTrigger!.activeType!.stoneType is { } wanted && ParticleSystems.START_COLORS.ContainsKey(wanted)
            ? wanted
            : StoneType.RANDOM;

    public override void dispose()
    {
        if (mDisposed) return;

        foreach (var system in _systems.Values) system.destroy();
        _systems.Clear();
        base.dispose();
    }
}
