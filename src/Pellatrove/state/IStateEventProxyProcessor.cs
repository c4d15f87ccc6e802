namespace pellatrove.state;

/// <summary>Sees every request for a screen before it is granted, and may take it over.</summary>
public interface IStateEventProxyProcessor
{
    /// <returns>Whether the request is dealt with. The processor may send another one on the proxy.</returns>
    bool processStateEvent(StateEvent stateEvent, StateEventProxy proxy);
}
