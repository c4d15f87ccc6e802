using pellatrove.state;
using pellatrove.state.loadViews;
using pollywink.state.loadViews;

namespace pollywink.state;

/// <summary>Covers the screen with this game's picture while the next one loads.</summary>
public class PollywinkStateManager : StateManager
{
    public override ILoadView createLoadingViewInternal(GameState? oldState, GameState newState) =>
        oldState == null ? new FirstLoadView() : new PollywinkStateLoadView();
}
