using Platform;

namespace vantex.events;

/// <summary>The game bus, and the base of every service that sends events of its own.</summary>
public class EventDispatcher : IEventDispatcher
{
    protected static readonly ListenerSorter SORTER = new();

    /// <summary>Lists are replaced, never changed, so that a dispatch under way can walk the old one.</summary>
    protected Dictionary<string, List<Listener>>? _eventMap;

    protected IEventDispatcher _target;
    protected bool _needPrioritySorting;

    public EventDispatcher(IEventDispatcher? target = null)
    {
        _target = target ?? this;
    }

    public virtual void addEventListener(string type, Action<Event> listener, bool useCapture = false, int priority = 0,
        bool useWeakReference = false)
    {
        _eventMap ??= [];
        var old = _eventMap.GetValueOrDefault(type) ?? [];
        if (indexOf(old, listener, useCapture) >= 0)
            return;

        List<Listener> list = [.. old, new Listener(listener, useCapture, priority)];
        _needPrioritySorting |= priority != 0;
        if (_needPrioritySorting)
            list.Sort(SORTER.compare);
        _eventMap[type] = list;
    }

    public virtual void removeEventListener(string type, Action<Event> listener, bool useCapture = false)
    {
        if (_eventMap == null || !_eventMap.TryGetValue(type, out var old))
            return;
        var index = indexOf(old, listener, useCapture);
        if (index < 0)
            return;

        old[index].mListner = null;
        List<Listener> list = [.. old];
        list.RemoveAt(index);
        _eventMap[type] = list;
    }

    public virtual bool dispatchEvent(Event @event)
    {
        if (_eventMap == null)
            return false;
        @event.target ??= _target;
        @event.currentTarget ??= _target;
        var capturing = @event.eventPhase == EventPhase.CAPTURING_PHASE;
        if (!_eventMap.TryGetValue(@event.type, out var list))
            return false;

        foreach (var listener in list)
        {
            if (listener.mListner == null || listener.mUseCapture != capturing)
                continue;
            var place = FrameTimes.Enter(listener.mListner);
            listener.dispatchEvent(@event);
            FrameTimes.Leave(place);
            if (@event.nmeGetIsCancelledNow())
                break;
        }
        return true;
    }

    public virtual bool hasEventListener(string type) =>
        _eventMap != null && _eventMap.TryGetValue(type, out var list) && list.Count > 0;

    public virtual bool willTrigger(string type) => _eventMap != null && _eventMap.ContainsKey(type);

    public virtual void DispatchCompleteEvent() => dispatchEvent(new Event(Event.COMPLETE));

    public virtual void DispatchErrorEvent(string? text) =>
        dispatchEvent(new ErrorEvent(ErrorEvent.ERROR, false, false, text));

    public virtual void DispatchIOErrorEvent() => dispatchEvent(new IOErrorEvent(IOErrorEvent.IO_ERROR));

    public virtual string toString() => $"[object {GetType().FullName}]";

    public override string ToString() => toString();

    static int indexOf(List<Listener> list, Action<Event> listener, bool useCapture)
    {
        for (var i = 0; i < list.Count; i++)
        {
            if (list[i].Is(listener, useCapture))
                return i;
        }
        return -1;
    }
}
