using quorlin.events;

namespace pellatrove.misc;

/// <summary>The callbacks that wait for one type of event from one dispatcher.</summary>
public class EventData(string pType, Action<Event> onEvent)
{
    List<Action> _callbacks = [];

    public string pType { get; } = pType;

    /// <summary>The listener that was added to the dispatcher.</summary>
    public Action<Event> onEvent { get; } = onEvent;

    public int callbackCount => _callbacks.Count;

    public void addCallback(Action callback) => _callbacks.Add(callback);

    public void removeCallback(Action callback) => _callbacks.Remove(callback);

    public void callAll()
    {
        var callbacks = _callbacks;
        var count = callbacks.Count;
        for (var i = 0; i < count; i++)
            callbacks[i]();
    }

    public void removeAll() => _callbacks = [];
}
