/*
 * Walks a fixed list of mechanics and turns the first result it gets into an event. There is no
 * loop over passes here: the caller has to call processCycleEndMechanics again after a true, and
 * each call starts from the head of the list. What a mechanic has done in this move is kept in the
 * mechanic itself, and is cleared for the whole list in the pass that finds no result.
 */
using injection;
using pellatrove.game.core.controllers.bossFight;
using pellatrove.game.core.controllers.conveyor;
using pellatrove.game.core.controllers.platform;
using pellatrove.game.core.controllers.swapblock;
using pellatrove.graphics;
using vantex.events;

namespace pellatrove.game.controllers;

/// <summary>
/// Lets the rules of the board act when a move has come to rest: one in each pass. Whoever shows what it did brings the
/// board to rest again, and the next pass begins. The move is over when none of them has anything left to do.
/// </summary>
public class CycleEndController
{
    /// <summary>The events by type of result. Those of the second table carry nothing.</summary>
    static readonly Dictionary<string, string> EVENTS = new()
    {
        [CycleEndMechanicResult.EXPLOSION] = GameEvent.EXPLODE_COMBINATIONS,
        [CycleEndMechanicResult.SHUFFLE] = GameEvent.SHUFFLE,
        [CycleEndMechanicResult.BOSS_SPAWN_BLOCKER] = GameEvent.BOSS_SPAWN_BLOCKER,
        [CycleEndMechanicResult.INKWELL_SPAWN_INK] = GameEvent.INKWELL_SPAWN_INK,
        [CycleEndMechanicResult.MOTION_MOVE] = GameEvent.MOTION_MOVE,
        [CycleEndMechanicResult.CLIMB_MOVE] = GameEvent.CLIMB_MOVE,
        [CycleEndMechanicResult.CLIMB_SPAWN] = GameEvent.CLIMB_SPAWN,
        [CycleEndMechanicResult.PLATFORMS_MOVE] = GameEvent.PLATFORMS_MOVE,
        [CycleEndMechanicResult.CONVEYOR_MOVE] = GameEvent.CONVEYOR_MOVE,
        [CycleEndMechanicResult.SWAPBLOCK_MOVE] = GameEvent.SWAPBLOCK_MOVE,
        [CycleEndMechanicResult.INK_ELEMENT_CREATE] = GameEvent.INK_ELEMENT_CREATE,
    };

    static readonly Dictionary<string, string> BARE_EVENTS = new()
    {
        [CycleEndMechanicResult.CAMERA] = GameEvent.CAMERA_MOVED,
        [CycleEndMechanicResult.BOSS_AI_MOVE] = GameEvent.BOSS_AI_MOVE,
        [CycleEndMechanicResult.GHOST] = GameEvent.GHOST_MOVE,
    };

    [Injected] protected IEventDispatcher _ed;
    [Injected] protected StartBoostersController _startBoostersController;
    [Injected] protected MotionController _motionController;
    [Injected] protected PosterController _posterController;
    [Injected] protected BossFightController _bossFightController;
    [Injected] protected CameraController _cameraController;
    [Injected] protected GhostController _ghostController;
    [Injected] protected SandController _sandController;
    [Injected] protected WaterController _waterController;
    [Injected] protected BossFightSpawnBlockers _bossSpawnController;
    [Injected] protected HornController _hornController;
    [Injected] protected ClimbController _climbController;
    [Injected] protected PlatformTrigerStonesController _trigerStonesController;
    [Injected] protected InkController _inkController;
    [Injected] protected InkwellController _inkwellController;
    [Injected] protected PlatformController _platformController;
    [Injected] protected ConveyorController _conveyorController;
    [Injected] protected SwapblockController _swapblockController;
    [Injected] protected ShuffleController _shuffleController;
    [Injected] protected BossAIBonusController _bossAIBonusController;
    [Injected] protected BossAIController _bossAIController;

    /// <summary>
    /// Empty until initialize has run after injection; a pass before that would find nothing to ask
    /// and return false.
    /// </summary>
    protected List<CycleEndMechanicBase> _mechanics = [];

    /// <summary>The order in which the rules are asked.</summary>
    [AfterInjection]
    public virtual void initialize() => _mechanics =
    [
        _startBoostersController,
        _motionController,
        _posterController,
        _bossFightController,
        _cameraController,
        _ghostController,
        _sandController,
        _waterController,
        _bossSpawnController,
        _hornController,
        _climbController,
        _trigerStonesController,
        _inkController,
        _inkwellController,
        _platformController,
        _conveyorController,
        _swapblockController,
        _shuffleController,
        _bossAIBonusController,
        _bossAIController,
    ];

    /// <summary>One pass. False when the move may end.</summary>
    public virtual bool processCycleEndMechanics(int levelStatus)
    {
        foreach (var mechanic in _mechanics)
        {
            // A mechanic that hasn't marked itself executed is asked again in the next pass,
            // before those behind it. Climbing may thus take three passes, for stones that leave,
            // climb and learn, before the platforms get their turn.
            if (!mechanic.permitExecute(levelStatus)) continue;
            // Without a result nothing will bring the board to rest again, so the same pass goes
            // on to the next mechanic.
            if (mechanic.executeCycleEndMechanic() is not { } result) continue;
            announce(result);
            return true;
        }
        // Reached only when the whole list had nothing to show. Resetting earlier would let
        // mechanics that are done act again in the same move.
        foreach (var mechanic in _mechanics) mechanic.reset();
        return false;
    }

    /// <summary>No rule acts any more before the next move.</summary>
    public virtual void makeAllExecuted()
    {
        // The base permitExecute refuses from now on, until a pass without results resets the
        // marks.
        foreach (var mechanic in _mechanics) mechanic.markExecuted();
    }

    public virtual void cameraIsChanging()
    {
        foreach (var mechanic in _mechanics) mechanic.cameraIsChanging();
    }

    /// <summary>
    /// In the base class this marks the mechanic as executed, so one that doesn't override it sits
    /// out the rest of the move.
    /// </summary>
    public virtual void cameraWasChanged()
    {
        foreach (var mechanic in _mechanics) mechanic.cameraWasChanged();
    }

    void announce(CycleEndMechanicResult result)
    {
        // The first table passes on the result's param, such as the combinations of an EXPLOSION.
        // A type in neither table sends no event, though the pass still returns true.
        if (EVENTS.TryGetValue(result.type, out var type)) _ed.dispatchEvent(new GameEvent(type, result.param));
        else if (BARE_EVENTS.TryGetValue(result.type, out type)) _ed.dispatchEvent(new GameEvent(type));
    }
}
