using injection;
using pellatrove.booster;
using pellatrove.configurations;
using pellatrove.game.controllers;
using pellatrove.game.unitTest.behaviorPatterns;
using pellatrove.graphics;
using pellatrove.graphics.layers;
using pellatrove.ui.field.interfaces;
using vantex.events;

namespace pellatrove.game.replay;

/// <summary>Plays a record in a running level, by the same events that the player's hand causes.</summary>
/// <remarks>It waits for the board after every action, as the player had to.</remarks>
public partial class ReplayPlayer
{
    const float SHORTEST_START = 0.1f;
    const float FAST = 0.01f;
    const int NONE = -1;

    [Injected] protected HintsManager _hintsManager;
    [Injected] protected FieldWrapper _filedWrapper;
    [Injected] protected GameField _gameField;
    [Injected] protected IEventDispatcher _ed;
    [Injected] protected SwipeController _swipeController;
    [Injected] protected CellsLayer _cells;
    [Injected] protected LevelCounter _levelCounter;
    [Injected] protected IGameFieldUI _gameFieldUi;
    [Injected] protected IGameConstants _constants;
    [Injected] protected FieldFlow _flow;
    [Injected] protected BoosterController _boosterController;

    protected List<string> _stringSteps = [];
    protected int _currentStep;

    /// <summary>Seconds between actions; during a fast run, the usual ones are kept aside.</summary>
    protected float _delay, _saveDelay;

    protected int _configBonusMoves, _configBonusAskedMoves;
    protected Action _hideWindowCallback;
    protected Action<int> _updateStepFunc;
    protected bool _pause, _waitResume, _playOneStep, _levelFailed;
    protected int _speedUpToStep = NONE;

    public virtual float delay { get => _delay; set => _delay = value; }

    /// <param name="hideWindowCallback">Closes the dialogs that are open.</param>
    /// <param name="updateStepFunc">Hears which action comes.</param>
    public virtual void initialize(int bonusMoves, int bonusAskedMoves, Action hideWindowCallback, Action<int> updateStepFunc)
    {
        (_configBonusMoves, _configBonusAskedMoves) = (bonusMoves, bonusAskedMoves);
        (_hideWindowCallback, _updateStepFunc) = (hideWindowCallback, updateStepFunc);
    }

    /// <param name="speedUpToStep">Up to this action everything goes fast, and then stops.</param>
    public virtual void play(List<string> strings, float delay, int speedUpToStep = NONE)
    {
        (_stringSteps, _currentStep, _delay) = (strings, 0, delay);
        if (speedUpToStep > 1) (_speedUpToStep, _saveDelay, _delay) = (speedUpToStep, delay, FAST);
        _ed.addEventListener(GameEvent.FAIL, listenFail);
        Delayed.call0(MathF.Max(_delay, SHORTEST_START), checkNext);
    }

    public virtual void pause() => _pause = true;

    public virtual void resume()
    {
        _pause = false;
        goOn();
    }

    /// <summary>One action goes through a pause.</summary>
    public virtual void playOneStep()
    {
        _playOneStep = true;
        goOn();
    }

    public virtual void stop()
    {
        stopWaiting();
        _ed.removeEventListener(GameEvent.FAIL, listenFail);
        foreach (var call in new Delegate[] { checkNext, playNext, endSwipe, nextSwipe }) Delayed.killCallsTo(call);
    }

    public virtual void listenFail(Event @event) => _levelFailed = true;

    /// <summary>Plays the next action as soon as the board is ready for it.</summary>
    public virtual void checkNext()
    {
        if (!hasMore) finish();
        else if (!_gameField.active && !isFailAndAddMovesNext()) waitForBoard();
        else if (_boosterController.isHandler()) Delayed.call0(_delay, checkNext);
        else playNext();
    }

    /// <summary>The level was lost, and then saved by more moves.</summary>
    public virtual bool isFailAndAddMovesNext() =>
        hasMore && _levelFailed && _stringSteps[_currentStep].Split(',') is [ReplayRecorder.RECORD_BOOSTER_START, var id, ..]
        && BoosterController.isBonusMoves(getBoosterName(id));

    public virtual void finish() => _updateStepFunc(_currentStep);

    public virtual void onActivateNext(Event @event)
    {
        stopWaiting();
        Delayed.call0(_delay, checkNext);
    }

    public virtual void playNext()
    {
        if (_currentStep == _speedUpToStep) (_speedUpToStep, _delay, _pause) = (NONE, _saveDelay, true);
        if (_pause && !_playOneStep)
        {
            _waitResume = true;
            return;
        }
        _playOneStep = false;
        _updateStepFunc(_currentStep);
        act(_stringSteps[_currentStep].Split(','));
    }

    bool hasMore => _currentStep < _stringSteps.Count;

    void goOn()
    {
        if (!_waitResume) return;

        _waitResume = false;
        playNext();
    }

    void waitForBoard()
    {
        _ed.addEventListener(GameEvent.ACTIVATE_INTERACTION, onActivateNext);
        _ed.addEventListener(GameEvent.FAIL, onActivateNext);
    }

    void stopWaiting()
    {
        _ed.removeEventListener(GameEvent.ACTIVATE_INTERACTION, onActivateNext);
        _ed.removeEventListener(GameEvent.FAIL, onActivateNext);
    }
}
