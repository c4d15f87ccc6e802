using dorrel.console;
using injection;
using pellatrove.domain;
using pellatrove.domain.tutorial;
using pellatrove.graphics;
using pellatrove.location;
using pellatrove.state;
using pellatrove.tutorial.steps;
using pellatrove.ui;
using vantex.events;
using Delayed = pellatrove.game.Delayed;

namespace pellatrove.tutorial;

/// <summary>Leads new players through the lessons of the script: whoever asks for a level with a lesson gets it with the lesson.</summary>
public class TutorialConstructor : ITutorialManager, IStateEventProxyProcessor
{
    const string CHANNEL = "Tutorial";

    /// <summary>Seconds until everything on the screen has its new place.</summary>
    const float AFTER_RESIZE = 0.05f;

    [Injected] protected IInjector _injector;
    [Injected] protected IEventDispatcher _ed;
    [Injected] protected TutorialStepsFactory _stepsFactory;

    protected readonly Repository _repository = Repository.getInstance();

    /// <summary>In the order of the script.</summary>
    protected readonly List<TutorialStepBase> _steps = [];

    protected ITutorialView _tutorialView;

    public virtual TutorialStepBase? currentStep { get; private set; }
    public virtual StateManager stateManager { get; private set; }

    public virtual void initialize(StateManager stateManager)
    {
        this.stateManager = stateManager;
        _injector.MapValue(_tutorialView = _injector.instantiateUnmapped<TutorialView>());
        _ed.addEventListener(GameEvent.FIELD_RESIZE_COMPLETE, _ => resize());
        _repository.resizer.addEventListener(GameResizer.GAME_RESIZE_EVENT, resizeStateHandler);
        stateManager.eventProxy.addProcessor(this);
    }

    public virtual void start()
    {
        stop();
        _steps.Clear();
        foreach (var data in script)
        {
            if (_stepsFactory.createStep(data) is not { } step)
            {
                Cc.errorch(CHANNEL, "Tutorial factory not found:", data.stepData.tutorialType ?? "none");
                continue;
            }
            _injector.injectInto(step);
            step.addEventListener(TutorialEvent.COMPLETE_STEP, onCurrentComplete);
            step.subscribe();
            _steps.Add(step);
        }
    }

    public virtual void stop()
    {
        foreach (var step in _steps.FindAll(static step => step.active))
        {
            step.clean();
            step.subscribe();
        }
    }

    List<TutorialData> script => _repository.gameConfig!.tutorialConfig.listData.FindAll(static data => data.enable > 0);

    // Requests for screens

    /// <returns>Whether the player gets a lesson in place of what he asked for.</returns>
    public virtual bool processStateEvent(StateEvent stateEvent, StateEventProxy proxy)
    {
        // Moves that were recorded would fight with a lesson.
        if (stateEvent.stateData is { replaySeed: not GameStateData.NO_SEED }) return false;
        if (findRequested(stateEvent) is not { } step) return false;

        startTutorial(step, stateEvent);
        return true;
    }

    /// <param name="request">What the player asked for.</param>
    public virtual void startTutorial(TutorialStepBase step, StateEvent request)
    {
        _repository.location = LocationManager.getLocationFromLevel(step.level);
        _repository.selectedLevel = LevelName.of(step.level);
        Cc.logch(CHANNEL, $"start in {_repository.selectedLevel}");
        step.prepare();
        currentStep = step;
        stateManager.eventProxy.dispatchEvent(new StateEvent(request.type, GameState.TUTORIAL_LEVEL, request.stateData));
    }

    public virtual TutorialStepBase? findStep(int level) => _steps.Find(step => step.level == level);

    TutorialStepBase? findRequested(StateEvent request)
    {
        if (getImmediately() is { } level && findStep(level) is { } next) return next;
        if (request.stateId is not (GameState.LEVEL_STATE or GameState.TUTORIAL_LEVEL)) return null;

        return LevelName.numberOf(_repository.selectedLevel) is > 0 and var chosen ? findStep(chosen) : null;
    }

    /// <summary>Some lessons follow the level before them at once, whatever screen is asked for.</summary>
    /// <returns>The level of such a lesson, if the player has just opened it by a win.</returns>
    int? getImmediately()
    {
        if (_repository.levelResult is not { result: LevelResultDO.WIN_RESULT, openedLevel: { } opened } || !availableImmediately(opened)) return null;

        return script.Exists(data => data.level == opened.level && data.stepData.startImmediately) ? opened.level : null;
    }

    /// <summary>Whether the player can go on to a level that he has never played, right from the one before it.</summary>
    public virtual bool availableImmediately(UserLevel opened) =>
        opened is { completed: false, attempts: 0 } && _repository.user.lives.lives > 0
        && stateManager.currentState is LevelState state && state.getLevel() + 1 == opened.level;

    // While a lesson is given

    void onCurrentComplete(Event @event) => ((TutorialStepBase)@event.target!).clean();

    void resizeStateHandler(Event @event) => Delayed.call0(AFTER_RESIZE, resize);

    void resize()
    {
        foreach (var step in _steps)
            if (step.active) step.resize();
        _tutorialView.resize();
    }
}
