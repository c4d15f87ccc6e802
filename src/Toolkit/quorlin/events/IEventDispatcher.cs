namespace quorlin.events;

/// <summary>Sends display events to the listeners registered for their type.</summary>
public interface IEventDispatcher
{
    void addEventListener(string type, Action<Event> listener);

    void removeEventListener(string type, Action<Event> listener);

    void dispatchEvent(Event @event);

    bool hasEventListener(string type);

    void dispatchEventWith(string type, bool bubbles = false, object? data = null);
}
