using Platform;
using quorlin.display;

namespace quorlin.events;

/// <summary>Keeps listeners by event type. Events of display objects may climb to their parents.</summary>
public class EventDispatcher : IEventDispatcher
{
    static readonly Queue<List<EventDispatcher>> sBubbleChains = new();

    Dictionary<string, List<Action<Event>>>? _listeners;

    /// <summary>A listener that is registered already isn't added again.</summary>
    public virtual void addEventListener(string type, Action<Event> listener)
    {
        _listeners ??= [];
        if (!_listeners.TryGetValue(type, out var list))
            _listeners[type] = new(4) { listener };
        else if (!list.Contains(listener))
            list.Add(listener);
    }

    public virtual void removeEventListener(string type, Action<Event> listener)
    {
        if (_listeners == null || !_listeners.TryGetValue(type, out var list))
            return;
        var index = list.IndexOf(listener);
        if (index < 0)
            return;

        // A dispatch under way goes on with the old list.
        List<Action<Event>> rest = [.. list];
        rest.RemoveAt(index);
        _listeners[type] = rest;
    }

    /// <param name="type">None for all listeners of all types.</param>
    public void removeEventListeners(string? type = null)
    {
        if (type == null)
            _listeners = null;
        else
            _listeners?.Remove(type);
    }

    public virtual void dispatchEvent(Event @event)
    {
        if (!@event.bubbles && !hasList(@event.type))
            return;

        // An event may be sent on from inside a listener, and must end with its first target again.
        var outerTarget = @event.target;
        @event.setTarget(this);
        if (@event.bubbles && this is DisplayObject)
            bubble(@event);
        else
            invoke(@event);
        if (outerTarget != null)
            @event.setTarget(outerTarget);
    }

    public virtual bool hasEventListener(string type) =>
        _listeners != null && _listeners.TryGetValue(type, out var list) && list.Count > 0;

    /// <summary>Sends an event that exists only while its listeners run.</summary>
    public virtual void dispatchEventWith(string type, bool bubbles = false, object? data = null)
    {
        if (!bubbles && !hasEventListener(type))
            return;
        var @event = Event.fromPool(type, bubbles, data);
        dispatchEvent(@event);
        Event.toPool(@event);
    }

    public virtual string toString() => GetType().Name;

    public override string ToString() => toString();

    bool hasList(string type) => _listeners != null && _listeners.ContainsKey(type);

    /// <summary>Whether a listener has stopped the event.</summary>
    bool invoke(Event @event)
    {
        if (_listeners == null || !_listeners.TryGetValue(@event.type, out var list) || list.Count == 0)
            return false;

        @event.setCurrentTarget(this);
        var count = list.Count;
        for (var i = 0; i < count; i++)
        {
            var place = FrameTimes.Enter(list[i]);
            list[i](@event);
            FrameTimes.Leave(place);
            if (@event.stopsImmediatePropagation)
                return true;
        }
        return @event.stopsPropagation;
    }

    /// <summary>The way up is fixed before the first listener can change the tree.</summary>
    void bubble(Event @event)
    {
        if (!sBubbleChains.TryDequeue(out var chain))
            chain = new(4);
        for (var link = this as DisplayObject; link != null; link = link.parent)
            chain.Add(link);
        foreach (var link in chain)
        {
            if (link.invoke(@event))
                break;
        }
        chain.Clear();
        sBubbleChains.Enqueue(chain);
    }
}
