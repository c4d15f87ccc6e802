namespace vantex.events;

/// <summary>
/// A bus: events go, at once, to the listeners registered for their type on this very dispatcher.
/// Pass methods as listeners, not capturing lambdas: removal finds a listener by its object and method.
/// </summary>
public interface IEventDispatcher
{
    /// <summary>Higher priorities are called first, equal ones as added; adding a listener again changes nothing.</summary>
    void addEventListener(string type, Action<Event> listener, bool useCapture = false, int priority = 0,
        bool useWeakReference = false);

    /// <summary>False when nothing was ever registered for the event's type.</summary>
    bool dispatchEvent(Event @event);

    bool hasEventListener(string type);

    void removeEventListener(string type, Action<Event> listener, bool useCapture = false);

    /// <summary>True once anything was registered for the type, even when it has been removed since.</summary>
    bool willTrigger(string type);
}
