namespace pellatrove.state.loadViews;

/// <summary>Covers the screen while the next one loads. Whoever passes a callback gets it when the step has ended.</summary>
public interface ILoadView
{
    StateManager manager { set; }
    bool progressVisible { set; }

    void initialize();

    /// <param name="oldState">None for the first screen.</param>
    /// <param name="newState">The one that loads.</param>
    void setStates(GameState? oldState, GameState newState);

    /// <param name="value">Percent.</param>
    void updateProgress(int value);

    /// <summary>Whether the view explains something of the level that comes.</summary>
    bool checkNeedHelp(GameState state);

    void resize();
    void startView(Action? onComplete);

    /// <summary>Everything is loaded. The screens change when the view calls back.</summary>
    void preStateView(Action? onComplete);

    void endView(Action? onComplete);

    /// <summary>Takes the view away at once.</summary>
    void killView();
}
