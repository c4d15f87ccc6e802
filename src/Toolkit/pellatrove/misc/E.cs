using quorlin.events;

namespace pellatrove.misc;

/// <summary>Runs callbacks once, at the next event of a type from a display object.</summary>
public static class E
{
    static readonly Dictionary<IEventDispatcher, Dictionary<string, EventData>> _dispatchers =
        new(ReferenceEqualityComparer.Instance);

    public static void once(IEventDispatcher pDispatcher, string pType, Action pCallback)
    {
        if (!_dispatchers.TryGetValue(pDispatcher, out var waiting))
            _dispatchers[pDispatcher] = waiting = [];
        if (!waiting.TryGetValue(pType, out var data))
        {
            waiting[pType] = data = new EventData(pType, onEvent);
            pDispatcher.addEventListener(pType, data.onEvent);
        }
        data.addCallback(pCallback);
    }

    /// <summary>What waits for this event; null when nothing does.</summary>
    public static EventData? getData(IEventDispatcher pDispatcher, string pType) =>
        _dispatchers.GetValueOrDefault(pDispatcher)?.GetValueOrDefault(pType);

    public static void onEvent(Event pEvent)
    {
        if (pEvent.currentTarget is not { } dispatcher || getData(dispatcher, pEvent.type) is not { } data)
            return;
        // Forgotten first: a callback that registers again waits for the next event.
        unTriggerEvent(dispatcher, pEvent.type, null);
        data.callAll();
    }

    /// <summary>Forgets one callback, or all of this type when none is named; false when nothing waited.</summary>
    public static bool unTriggerEvent(IEventDispatcher pDispatcher, string pType, Action? pCallback)
    {
        if (getData(pDispatcher, pType) is not { } data)
            return false;
        if (pCallback != null)
            data.removeCallback(pCallback);
        if (pCallback != null && data.callbackCount > 0)
            return true;

        pDispatcher.removeEventListener(pType, data.onEvent);
        var waiting = _dispatchers[pDispatcher];
        waiting.Remove(pType);
        if (waiting.Count == 0)
            _dispatchers.Remove(pDispatcher);
        return true;
    }

    /// <summary>Forgets everything that waits for this dispatcher.</summary>
    public static void unTrigger(IEventDispatcher pDispatcher)
    {
        if (!_dispatchers.Remove(pDispatcher, out var waiting))
            return;
        foreach (var data in waiting.Values)
        {
            pDispatcher.removeEventListener(data.pType, data.onEvent);
            data.removeAll();
        }
    }
}
