/*
 * Builds one playable level from its data, with the board and a text instead of the usual panels,
 * and tracks how it ends. createApplication makes the context that levels share, the constructor
 * wires a level into its own configuration on top of it, and start sets it going. From then on
 * events of the level's dispatcher refresh the words and set the result, until dispose takes the
 * level down.
 */
using injection;
using pellatrove;
using pellatrove.configurations;
using pellatrove.domain;
using pellatrove.game;
using pellatrove.game.commands;
using pellatrove.game.requirements;
using pellatrove.game.states;
using pellatrove.graphics;
using pellatrove.state;
using pellatrove.ui.constructor.fonts;
using pellatrove.ui.field.interfaces;
using pollywink.configurations;
using pollywink.graphics;
using quorlin.display;
using vantex.events;

namespace Pollywink.Tests;

/// <summary>A level without anything around it.</summary>
public sealed class LevelScreen : Sprite
{
    readonly GameContextConfig _config;
    readonly IEventDispatcher _ed;
    readonly FieldWrapper _board;
    readonly LevelWords _words;

    /// <param name="application">As <see cref="createApplication"/> makes it. Its levels follow each other.</param>
    public LevelScreen(IContext application, DataSources level, FieldBuilderDO source)
    {
        // This level's mappings go into its own configuration, which dispose gives up again.
        _config = new GameContextConfig(application);
        _config.map<BoosterSwapCommand>(BoosterSwapEvent.BOOSTER_SWAP);
        injector.MapOne<IGameFieldUI, LevelWords>();
        injector.MapOne<RequirementCheckers>();
        injector.MapValue(level);

        // The mappings above must be there first, as the builder is handed the injector.
        field = new FieldViewBuilder().create(source, injector);
        // The cast holds because LevelWords was mapped for this interface above.
        _words = (LevelWords)injector.Get<IGameFieldUI>();
        // The words need their goals before they are first shown; apply gives them for this field.
        _words.updateAllCounters(LevelGoals.apply(source.requirements, field));
        _ed = injector.Get<IEventDispatcher>();
        _ed.addEventListener(GameEvent.SCORES_CHANGE, onChange);
        _ed.addEventListener(GameEvent.COMPLETE, onEnd);
        _ed.addEventListener(GameEvent.FAIL, onEnd);

        _board = injector.Get<FieldWrapper>();
        _board.initialize();
        _board.initBack();
        addChild(_board);
        // Added after the board, so the words are drawn over it.
        addChild(_words.view);
    }

    public IInjector injector => _config.injector;
    public GameField field { get; }

    /// <summary>How the level has ended, as <see cref="GameField.isLevelEnd"/> gives it; 0 while it goes on.</summary>
    public int end { get; private set; }

    /// <summary>What all levels share. The pictures are loaded by then.</summary>
    public static IContext createApplication()
    {
        var application = new Context();
        // Mapped before the configuration is instantiated through the same injector.
        application.injector.MapValue<IEventDispatcher>(new EventDispatcher());
        var configuration = application.injector.instantiateUnmapped<PollywinkConfiguration>();
        configuration.configureCoreClasses();
        configuration.configureLogicClasses();
        configuration.configureUIClasses();
        application.injector.MapValue<IGameConfiguration>(configuration);
        application.injector.MapValue(StoneAssets.getInstance()!);
        application.injector.MapValue(BitmapFontsManager.getInstance()!);
        StoneViewFactory.initialize(new PollywinkStoneViewClassMap());
        return application;
    }

    public void start()
    {
        // The board runs and the play state is set before the events let the player in and the
        // stones fall, so their listeners find a level that is ready.
        _board.start();
        _board.updateClipArea(forceVisible: false);
        injector.Get<FieldFlow>().setState(PlayState.NAME);
        _ed.dispatchEvent(new GameEvent(GameEvent.ACTIVATE_INTERACTION));
        _ed.dispatchEvent(new GameEvent(GameEvent.FALL_STONES_ON_START));
        _words.update();
    }

    /// <summary>Fits the design into a window, in its pixels.</summary>
    public void resize(int width, int height)
    {
        // Stored as well as passed on, because LevelWords lays itself out from the stored size
        // when it gets a resize event.
        var screen = Repository.getInstance();
        (screen.stageWidth, screen.stageHeight) = (width, height);
        _words.resize(width, height);
    }

    public override void dispose()
    {
        // A second call does nothing, so the board isn't stopped twice.
        if (mDisposed) return;

        // The board stops while its display objects still exist; the configuration goes last.
        _board.stop();
        base.dispose();
        _config.dispose();
    }

    void onChange(Event @event) => _words.update();

    void onEnd(Event @event)
    {
        // The event may carry the status as a number; without one the level counts as won. Above 0
        // is a win.
        end = ((GameEvent)@event).data as int? ?? GameField.LEVEL_STATUS_WON;
        _words.news = end > 0 ? "Won! Click for the next level." : "Lost. Click to try again.";
    }
}
