/*
 * Gathers screen requests from each registered dispatcher and offers them to an optional
 * processor, then dispatches those it doesn't take. StateManager listens here for the results,
 * registers each screen as it starts loading and removes it when it ends. It also supplies the
 * screen to go back to, which must be set before a request for the last screen arrives.
 */
using dorrel.console;
using vantex.errors;
using vantex.events;

namespace pellatrove.state;

/// <summary>Passes on the requests of all screens for other screens.</summary>
public class StateEventProxy : EventDispatcher
{
    const string CHANNEL = "StateEventProxy";

    protected IStateEventProxyProcessor? _processor;
    protected StateDO? _lastStateDO;

    /// <summary>The screen to which <see cref="StateEvent.REQUEST_LAST_STATE"/> leads.</summary>
    public virtual StateDO? lastStateDO { set => _lastStateDO = value; }

    /// <summary>
    /// StateManager registers itself here too, so its manualStateRequest takes the same path as a
    /// screen's request.
    /// </summary>
    public virtual void addEvents(IEventDispatcher dispatcher)
    {
        dispatcher.addEventListener(StateEvent.REQUEST_STATE, onRequestState);
        dispatcher.addEventListener(StateEvent.REQUEST_LAST_STATE, onRequestLastState);
        dispatcher.addEventListener(StateEvent.REQUEST_RELOAD_STATE, onRequestReloadState);
    }

    /// <summary>
    /// Must mirror addEvents, or a screen that has been left could still request others.
    /// </summary>
    public virtual void removeEvents(IEventDispatcher dispatcher)
    {
        dispatcher.removeEventListener(StateEvent.REQUEST_STATE, onRequestState);
        dispatcher.removeEventListener(StateEvent.REQUEST_LAST_STATE, onRequestLastState);
        dispatcher.removeEventListener(StateEvent.REQUEST_RELOAD_STATE, onRequestReloadState);
    }

    /// <summary>There is one at a time.</summary>
    public virtual void addProcessor(IStateEventProxyProcessor processor) => _processor = processor;

    public virtual void removeProcessor() => _processor = null;

    public virtual void onRequestState(Event @event)
    {
        var request = (StateEvent)@event;
        Cc.debugch(CHANNEL, "Proxying request state to", request.stateId);
        passOn(request);
    }

    public virtual void onRequestLastState(Event @event)
    {
        if (_lastStateDO == null) throw new IllegalOperationError("There is no last state to return to");

        Cc.debugch(CHANNEL, "Proxying request state to", _lastStateDO.stateId);
        // Sent as an ordinary REQUEST_STATE, so StateManager records the screen being left as the
        // new last one. After going from A to B, one request leads back to A and the next to B
        // again.
        passOn(new StateEvent(StateEvent.REQUEST_STATE, _lastStateDO.stateId, _lastStateDO.stateData));
    }

    public virtual void onRequestReloadState(Event @event)
    {
        var request = (StateEvent)@event;
        Cc.debugch(CHANNEL, "proxying reload state to", request.stateId);
        passOn(request);
    }

    void passOn(StateEvent request)
    {
        // Only a processor that returns true keeps the request from the listeners; with false, or
        // with no processor, it is dispatched.
        if (_processor?.processStateEvent(request, this) != true) dispatchEvent(request);
    }
}
