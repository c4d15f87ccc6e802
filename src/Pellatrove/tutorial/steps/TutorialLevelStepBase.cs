using injection;
using pellatrove.domain.tutorial;
using pellatrove.game;
using pellatrove.game.data;
using pellatrove.graphics;
using pellatrove.graphics.layers;
using pellatrove.state;
using vantex.events;
using Delayed = pellatrove.game.Delayed;

namespace pellatrove.tutorial.steps;

/// <summary>A lesson within a level. It follows the player's moves, and says which stones he can move meanwhile.</summary>
public abstract class TutorialLevelStepBase(TutorialData tutorialData) : TutorialActionStepBase(tutorialData)
{
    /// <summary>Seconds between a move and what comes next.</summary>
    const float AFTER_MOVE = 0.05f;

    /// <summary>None while the lesson isn't given.</summary>
    protected TutorialLevelState? _levelState;

    /// <summary>How many more moves follow the next one before the lesson goes on.</summary>
    public virtual int moves { get; set; }

    public override int level => tutorialData.stepData.level;

    protected override IInjector injector => _levelState!.injector!;

    (string type, Action<Event> listener)[] levelListeners =>
    [
        (TutorialEvent.TUTORIAL_LEVEL_STARTED, levelStarted), (TutorialEvent.TUTORIAL_LEVEL_FINISHED, levelFinished),
        (TutorialEvent.TUTORIAL_LEVEL_STOP, levelClose), (StateEvent.REQUEST_STATE, levelClose), (StateEvent.REQUEST_LAST_STATE, levelClose),
    ];

    (string type, Action<Event> listener)[] boardListeners =>
    [
        (GameEvent.CAMERA_MOVED, onCameraMoved), (GameEvent.MOVE_BEGIN, onMoveBegin), (GameEvent.FIND_COMBINATIONS, onExplosionFinish),
        (GameEvent.MOVE_END, onMoveEnd),
    ];

    // The level

    /// <summary>Whoever tries the level again leaves the old lesson at once.</summary>
    public override void prepare()
    {
        if (_levelState != null) clean();
        base.prepare();
        _ed.addEventListener(StateEvent.STATE_STARTED, stateStartedHandler);
    }

    /// <summary>The level may not have come: then the player is somewhere else.</summary>
    public virtual void stateStartedHandler(Event @event)
    {
        _ed.removeEventListener(StateEvent.STATE_STARTED, stateStartedHandler);
        if (_tutorialManager.stateManager.currentState is not TutorialLevelState state || state.getLevel() != level) return;

        _levelState = state;
        foreach (var (type, listener) in levelListeners) state.addEventListener(type, listener);
    }

    /// <summary>While the first stones fall, or those of a player who was quicker, there is nothing to learn.</summary>
    public virtual void levelStarted(Event @event)
    {
        if (injector.Get<GameField>().isMoving) _ed.addEventListener(GameEvent.MOVE_END, onFirstFallEnd);
        else startTutorial();
    }

    public virtual void startTutorial()
    {
        _tutorialView.isTutorial = true;
        if (!execute()) finish();
    }

    public virtual void levelFinished(Event @event) => dispatchEvent(new TutorialEvent(TutorialEvent.COMPLETE_STEP));

    /// <summary>The player leaves the level.</summary>
    public virtual void levelClose(Event @event) => clean();

    void onFirstFallEnd(Event @event)
    {
        _ed.removeEventListener(GameEvent.MOVE_END, onFirstFallEnd);
        startTutorial();
    }

    // One thing after another

    public override bool execute()
    {
        setAvailableMoveStones(true);
        moves = 0;
        return base.execute();
    }

    public override void applyActionCallback()
    {
        foreach (var (type, listener) in boardListeners) _ed.addEventListener(type, listener);
        _ed.dispatchEvent(new GameEvent(GameEvent.ACTIVATE_INTERACTION));
    }

    /// <summary>The player has understood, or does what he was asked for.</summary>
    /// <param name="nextStep">Goes on at once. Otherwise it does so when the player's move is over.</param>
    public virtual void closeMessageCallback(bool nextStep = true)
    {
        setAvailableMoveStones(!nextStep);
        if (moves <= 0) _tutorialView.hideDialog();
        _tutorialView.hideBlocker(nextStep ? next : null);
    }

    public override void next()
    {
        _tutorialView.hideArrow();
        if (!execute()) finish();
    }

    /// <summary>The player goes on alone.</summary>
    public virtual void finish()
    {
        clean();
        _ed.dispatchEvent(new GameEvent(GameEvent.UNLOCK_HINTS));
    }

    public override void clean()
    {
        base.clean();
        _tutorialView.isTutorial = false;
        _ed.removeEventListener(GameEvent.MOVE_END, onFirstFallEnd);
        foreach (var (type, listener) in boardListeners) _ed.removeEventListener(type, listener);
        if (_levelState == null) return;

        setAvailableMoveStones(true);
        foreach (var (type, listener) in levelListeners) _levelState.removeEventListener(type, listener);
        _levelState = null;
        _ed.dispatchEvent(new TutorialEvent(TutorialEvent.CLEAN));
    }

    // The player's moves

    /// <param name="skip">Cells whose stones stay as they are.</param>
    public virtual void setAvailableMoveStones(bool allow, IEnumerable<TutorialCellData>? skip = null)
    {
        var places = skip?.Select(static cell => new Position(cell.x, cell.y)).ToList();
        var order = new AvailableMoveStonesCommandData(allow, places, showCombination: false);
        _ed.dispatchEvent(new TutorialEvent(TutorialEvent.AVAILABLE_MOVE_STONES, new TutorialEventData { moveStones = order }));
    }

    /// <summary>Stones that can't be moved can't fall either.</summary>
    void onMoveBegin(Event @event) => closeMessageCallback(nextStep: false);

    /// <summary>A level that is won or lost has nothing more to teach. Hints come again when the player buys moves.</summary>
    void onMoveEnd(Event @event)
    {
        setAvailableMoveStones(true);
        _tutorialView.hideArrow();
        if (((GameEvent)@event).data is not GameField.LEVEL_STATUS_PLAY)
        {
            if (moves <= 0) analyticsSendDoneStep();
            finish();
            _ed.dispatchEvent(new GameEvent(GameEvent.DEACTIVATE_INTERACTION));
            return;
        }
        if (moves-- > 0) return;

        _ed.removeEventListener(GameEvent.MOVE_END, onMoveEnd);
        _ed.dispatchEvent(new GameEvent(GameEvent.DEACTIVATE_INTERACTION));
        injector.Get<EffectsLayer>().afterFlights(() => Delayed.call0(AFTER_MOVE, goOn));
    }

    /// <summary>What flies to a goal would have hidden what is said next. Whoever has skipped the lesson meanwhile gets the board back, too.</summary>
    void goOn()
    {
        _ed.dispatchEvent(new GameEvent(GameEvent.ACTIVATE_INTERACTION));
        if (active) next();
    }

    void onCameraMoved(Event @event)
    {
        _ed.removeEventListener(GameEvent.CAMERA_MOVED, onCameraMoved);
        setAvailableMoveStones(true);
        _tutorialView.hideArrow();
        _tutorialView.hideDialog();
    }

    void onExplosionFinish(Event @event)
    {
        _ed.removeEventListener(GameEvent.FIND_COMBINATIONS, onExplosionFinish);
        setAvailableMoveStones(true);
    }
}
