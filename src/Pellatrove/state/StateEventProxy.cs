using vantex.events;

namespace pellatrove.state;

/// <summary>Passes on the requests of all screens for other screens.</summary>
[NotBuiltYet]
public class StateEventProxy : EventDispatcher;
