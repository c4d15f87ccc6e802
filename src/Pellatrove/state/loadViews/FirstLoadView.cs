using injection;
using pellatrove.game;
using pellatrove.preloader;

namespace pellatrove.state.loadViews;

/// <summary>Lets the preloader's bar show how the first screen loads.</summary>
public class FirstLoadView : StateLoadView
{
    /// <summary>Percent. Below, the bar fills by itself while the server answers.</summary>
    const int TAKE_OVER = 51;

    [Injected] protected GameInitScenario _initScenario;

    protected StateManager _stateManager;
    protected GameState _state;
    protected BasePreloader? _preloader;

    public override StateManager manager { set => _stateManager = value; }

    public override void initialize() => _preloader = BasePreloader.getInstance();

    public override void setStates(GameState? oldState, GameState newState) => _state = newState;

    public override void updateProgress(int value)
    {
        if (value < TAKE_OVER) return;

        Delayed.killTweensOf(_initScenario);
        _preloader?.updateProgress(Math.Max(value, _preloader.currentProgress));
    }

    public override void endView(Action? onComplete)
    {
        _preloader?.hideProgress();
        onComplete?.Invoke();
    }
}
