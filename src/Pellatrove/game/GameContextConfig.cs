/*
 * Builds the object context of one level as a child of the application's context and ties event
 * names to command classes. The constructor does the whole setup: it links the contexts, maps the
 * level's own event bus, obtains the command map, registers the field and analytics commands, and
 * then lets the application's configuration add mappings to the level's injector. Registrations
 * pass through the map overloads to one call on the command map, and a variant changes them by
 * overriding the virtual steps or by calling changeMap. At the end of the level, dispose ends the
 * bus, destroys the context and maps the same bus again.
 */
using com.morvane.pellatrove.analytics.commands;
using injection;
using pellatrove.configurations;
using pellatrove.game.commands;
using pellatrove.graphics;
using pellatrove.tutorial;
using vantex.events;

namespace pellatrove.game;

/// <summary>
/// The context of one level: holds all that lives and dies with it, and binds the events of the board to commands. What is
/// not mapped here comes from the application's context.
/// </summary>
public class GameContextConfig
{
    /// <summary>The name under which the application maps the class to build for a level.</summary>
    public const string CONFIG_CLASS = "configClass";

    protected readonly IContext _context = new Context();
    /// <summary>
    /// Null until the constructor has run mapComponents, so neither map nor changeMap can be called
    /// from an override of that method.
    /// </summary>
    protected readonly IEventCommandMap _commandMap;

    /// <summary>
    /// The order matters, and the virtual steps run before the constructor body of a derived class.
    /// Their overrides can use fields with initialisers, but not fields that the derived
    /// constructor assigns.
    /// </summary>
    public GameContextConfig(IContext pAppContext)
    {
        pAppContext.AddChild(_context);
        // From here on, a request for IEventDispatcher through this injector gets the level's bus
        // and not the application's.
        injector.MapOne<IEventDispatcher, LevelBus>();
        _context.Install(new EventCommandMapExtension());
        mapComponents();
        _commandMap = injector.Get<IEventCommandMap>();
        initFieldCommands();
        initOurAnalyticsCommands();
        _context.Initialise();
        // The configuration is looked up in the application's injector but receives the level's.
        // It runs last, so mapComponents and the command registrations can't rely on what it maps.
        pAppContext.injector.Get<IGameConfiguration>().configureMatch3LogicClasses(injector);
    }

    public IInjector injector => _context.injector;

    /// <summary>For what a variant adds to every level. The context has mapped its own injector already.</summary>
    public virtual void mapComponents()
    {
    }

    public virtual void initFieldCommands()
    {
        map<StonesExplodedCommand>(Exploder.STONES_EXPLODED);
        map<SwapCommand>(SwapEvent.SWAP);
        // One command class serves the three phases of a swipe, each through its own method.
        // Taking the names with nameof makes a renamed or removed method a compile error instead
        // of a stale string.
        map<SwipeCommand>(SwipeEvent.START, nameof(SwipeCommand.swipeStart));
        map<SwipeCommand>(SwipeEvent.NEXT, nameof(SwipeCommand.swipeNext));
        map<SwipeCommand>(SwipeEvent.END, nameof(SwipeCommand.swipeEnd));
        map<InteractionCommand>(GameEvent.ACTIVATE_INTERACTION, nameof(InteractionCommand.activate));
        map<InteractionCommand>(GameEvent.DEACTIVATE_INTERACTION, nameof(InteractionCommand.deactivate));
        map<InteractionCommand>(GameEvent.START_HINTS, nameof(InteractionCommand.activateHints));
        map<InteractionCommand>(GameEvent.STOP_HINTS, nameof(InteractionCommand.deactivateHints));
        map<InteractionCommand>(GameEvent.LOCK_HINTS, nameof(InteractionCommand.lockHints));
        map<InteractionCommand>(GameEvent.UNLOCK_HINTS, nameof(InteractionCommand.unlockHints));
        map<StonesVisibleCommand>(GameEvent.SHOW_STONES_RECTANGLE, nameof(StonesVisibleCommand.show));
        map<StonesVisibleCommand>(GameEvent.HIDE_STONES_RECTANGLE, nameof(StonesVisibleCommand.hide));
        map<MoveEndCommand>(GameEvent.MOVE_END);
        map<GameLoseCommand>(GameEvent.LOSE);
        map<UpdateChestCommand>(GameEvent.UPDATE_CHEST);
        map<FallStonesOnStartCommand>(GameEvent.FALL_STONES_ON_START);
        map<StonesUpdateCommand>(GameEvent.UPDATE_STONES);
        map<PlayOnceAnimationCommand>(GameEvent.PLAY_ONCE_ANIMATION);
        map<SwipeUpdateViewCommand>(GameEvent.SWIPE_UPDATE_VIEW);
        map<ExplodeCombinationsCommand>(GameEvent.EXPLODE_COMBINATIONS);
        map<SwipeExplodeCommand>(GameEvent.SWIPE_EXPLODE);
        map<BossAIMoveCommand>(GameEvent.BOSS_AI_MOVE);
        map<FieldGlowCommand>(GameEvent.SHOW_GLOW, nameof(FieldGlowCommand.show));
        map<FieldGlowCommand>(GameEvent.HIDE_GLOW, nameof(FieldGlowCommand.hide));
        map<MotionMoveCommand>(GameEvent.MOTION_MOVE);
        map<GhostMoveCommand>(GameEvent.GHOST_MOVE);
        map<ClimbMoveCommand>(GameEvent.CLIMB_MOVE);
        map<ClimbSpawnCommand>(GameEvent.CLIMB_SPAWN);
        map<PlatformsMoveCommand>(GameEvent.PLATFORMS_MOVE);
        map<ConveyorsMoveCommand>(GameEvent.CONVEYOR_MOVE);
        map<SwapblockMoveCommand>(GameEvent.SWAPBLOCK_MOVE);
        map<CreateColorCellsCommand>(GameEvent.CREATE_COLOR_CELLS);
        map<CreateClimbCellsCommand>(GameEvent.CREATE_CLIMB_CELLS);
        map<ChangeHeroesCommand>(GameEvent.CHANGE_HEROES);
        map<AvailableMoveStonesCommand>(TutorialEvent.AVAILABLE_MOVE_STONES);
        map<InkwellSpawnInkCommand>(GameEvent.INKWELL_SPAWN_INK);
        map<InkElementCreateCommand>(GameEvent.INK_ELEMENT_CREATE);
        map<CellsUpdateCommand>(GameEvent.UPDATE_CELLS);
        map<BlockersFillCommand>(GameEvent.BLOCKERS_FILL);
        map<MaskUpdateCommand>(GameEvent.UPDATE_MASK);
        map<HighlightSpawnTargetCellCommand>(GameEvent.HIGHLIGHT_SPAWN_TARGET_CELL);
        map<PosterFlyToPanelCommand>(GameEvent.POSTER_FLY_TO_PANEL);
        map<PosterFlyCommand>(GameEvent.POSTER_FLY);
        map<FlyFromFieldYoComboPointCommand>(GameEvent.FLY_FROM_FIELD_TO_COMBO_POINT);
        map<ShowFlyToPanelCommand>(GameEvent.SHOW_FLY_TO_PANEL);
        map<UpdateMovesCountCommand>(GameEvent.UPDATE_MOVES_COUNT);
        map<CreateFlowersViewCommand>(GameEvent.CREATE_FLOWERS_VIEW);
        map<StartBoostersDropCommand>(GameEvent.START_BOOSTERS_DROP);
    }

    public virtual void initOurAnalyticsCommands()
    {
        // The level's completion is bound here and not among the field commands, so an override
        // that leaves out this method also drops the reaction to GameEvent.COMPLETE.
        map<AnalyticsLevelCompleteCommand>(GameEvent.COMPLETE);
        map<AnalyticsLevelFailCommand>(AnalyticsEvent.FAIL_LEVEL);
        map<AnalyticsLevelCloseCommand>(AnalyticsEvent.CLOSE_LEVEL);
        map<AnalyticsLevelStartCommand>(AnalyticsEvent.START_LEVEL);
        map<AnalyticsBoosterUseCommand>(AnalyticsEvent.BOOSTER_USE);
        map<AnaliticsCombinationsCommand>(AnalyticsEvent.COMBINATIONS_TO_ANALITICS);
        map<AnaliticsSquaresActivatedCommand>(AnalyticsEvent.SQUARES_TO_ANALITICS);
    }

    /// <summary>Binds an event to a command, of which another method than execute may run.</summary>
    public virtual void map(string pEvent, Type pCommand, string? pExecuteMethod = null) =>
        _commandMap.Bind(pEvent, pCommand, pExecuteMethod ?? nameof(ICommand.execute));

    /// <summary>
    /// Forwards to the virtual overload, so overriding that one catches these registrations too.
    /// </summary>
    public void map<TCommand>(string pEvent, string? pExecuteMethod = null) => map(pEvent, typeof(TCommand), pExecuteMethod);

    /// <summary>Binds an event to another command than before.</summary>
    public virtual void changeMap(string pEvent, Type pOldCommand, Type pNewCommand, string? pExecuteMethod = null)
    {
        // The method name of the old binding isn't carried over. Replacing SwipeCommand for
        // SwipeEvent.START without a method name binds the new command's execute, not swipeStart.
        _commandMap.Unbind(pEvent, pOldCommand);
        map(pEvent, pNewCommand, pExecuteMethod);
    }

    /// <summary>Ends the level with all that its objects have begun: listeners, delayed calls and tweens.</summary>
    public virtual void dispose()
    {
        // Fetched before the context is destroyed, because the same instance is ended first and
        // mapped again afterwards.
        var bus = injector.Get<IEventDispatcher>();
        (bus as LevelBus)?.end();
        _context.Destroy();
        // Else a callback that comes late would be given the application's.
        injector.MapValue(bus);
    }
}
