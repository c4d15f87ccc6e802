using System;
using vantex.display;
using vantex.events;

namespace pellatrove.state;

/// <summary>Leads from one screen of the game to the next.</summary>
[NotBuiltYet]
public class StateManager : EventDispatcher
{
    public virtual void start(StateEventProxy eventProxy, Sprite loaderContainer) { }

    /// <summary>The screen that is shown.</summary>
    public virtual object? currentState => null;

    public virtual void addState(Type stateClass) { }

    public virtual void manualStateRequest(string name, object? data = null) { }
}
