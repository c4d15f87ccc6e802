using injection;
using pellatrove.game.commands;
using pellatrove.game.unitTest.behaviorPatterns;
using pellatrove.graphics;
using vantex.events;

namespace pellatrove.game.unitTest;

/// <summary>
/// A level without animations, on a bus of its own: its commands change the board and answer in the same dispatch. It knows
/// the main road only; <see cref="headless.HeadlessLevel"/> plays whole levels.
/// </summary>
public class GameContextConfigUnitTest(IContext pAppContext) : GameContextConfig(pAppContext)
{
    public override void mapComponents() => injector.MapOne<IEventDispatcher, EventDispatcher>();

    public override void initFieldCommands()
    {
        map<StonesExplodedCommand>(Exploder.STONES_EXPLODED);
        map<SwapCommandUnitTest>(SwapEvent.SWAP);
        map<FallStonesOnStartCommand>(GameEvent.FALL_STONES_ON_START);
        map<ExplodeCombinationsCommand>(GameEvent.EXPLODE_COMBINATIONS);
        map<SwipeExplodeCommand>(GameEvent.SWIPE_EXPLODE);
        map<BossAIMoveCommandUnitTest>(GameEvent.BOSS_AI_MOVE);
        map<MotionMoveCommandUnitTest>(GameEvent.MOTION_MOVE);
        map<GhostMoveCommandUnitTest>(GameEvent.GHOST_MOVE);
        map<BlockersFillCommand>(GameEvent.BLOCKERS_FILL);
        map<InteractionCommandUnitTest>(GameEvent.ACTIVATE_INTERACTION, nameof(InteractionCommandUnitTest.activate));
        map<InteractionCommandUnitTest>(GameEvent.DEACTIVATE_INTERACTION, nameof(InteractionCommandUnitTest.deactivate));
        map<InkwellSpawnInkCommandUnitTest>(GameEvent.INKWELL_SPAWN_INK);
        map<PlatformsMoveCommandUnitTest>(GameEvent.PLATFORMS_MOVE);
        map<ConveyorsMoveCommandUnitTest>(GameEvent.CONVEYOR_MOVE);
        map<SwapblockMoveCommandUnitTest>(GameEvent.SWAPBLOCK_MOVE);
    }

    /// <summary>Nobody wants to hear of these levels.</summary>
    public override void initOurAnalyticsCommands()
    {
    }
}
