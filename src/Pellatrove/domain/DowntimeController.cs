using pellatrove.state;
using quorlin;
using quorlin.events;

namespace pellatrove.domain;

/// <summary>Knows whether the player is still there: the voices of the board keep silent for an empty chair.</summary>
public class DowntimeController : IAnimatable
{
    /// <summary>Seconds without a touch after which nobody seems to play.</summary>
    public const int TIME_GAME = 15;

    public static DowntimeController? instance;

    protected StateManager _stateManager;
    protected float _timeGame;
    protected bool _gameActive = true;

    public DowntimeController() => instance = this;

    public virtual void initialise(StateManager stateManager)
    {
        _stateManager = stateManager;
        Repository.getInstance().stage?.addEventListener(TouchEvent.TOUCH, activityHandler);
        Quorlin.current?.juggler.add(this);
    }

    /// <summary>Only time on a screen that can be used counts.</summary>
    public virtual void advanceTime(float time)
    {
        if (_stateManager.currentState is not { active: true }) return;
        _timeGame += time;
        if (_timeGame >= TIME_GAME) timerGameHandler();
    }

    public virtual void timerGameHandler()
    {
        _timeGame = 0;
        _gameActive = false;
    }

    public virtual void activityHandler(Event @event)
    {
        _timeGame = 0;
        _gameActive = true;
    }

    public virtual bool isGameActive() => _gameActive;
}
