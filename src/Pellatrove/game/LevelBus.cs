using injection;
using vantex.events;

namespace pellatrove.game;

/// <summary>
/// The application's bus as a level knows it. Listeners that were added here end with the level, and what its objects still
/// say then is heard by nobody.
/// </summary>
public sealed class LevelBus(IInjector level) : IEventDispatcher
{
    readonly IEventDispatcher _application = level.Parent!.Get<IEventDispatcher>();
    readonly HashSet<(string type, Action<Event> listener, bool useCapture)> _added = [];
    bool _ended;

    public void addEventListener(string type, Action<Event> listener, bool useCapture = false, int priority = 0,
        bool useWeakReference = false)
    {
        if (_ended) return;

        _added.Add((type, listener, useCapture));
        _application.addEventListener(type, listener, useCapture, priority, useWeakReference);
    }

    public void removeEventListener(string type, Action<Event> listener, bool useCapture = false)
    {
        _added.Remove((type, listener, useCapture));
        _application.removeEventListener(type, listener, useCapture);
    }

    public bool dispatchEvent(Event @event) => !_ended && _application.dispatchEvent(@event);

    public bool hasEventListener(string type) => _application.hasEventListener(type);

    public bool willTrigger(string type) => _application.willTrigger(type);

    /// <summary>The level is over.</summary>
    [BeforeTeardown]
    public void end()
    {
        _ended = true;
        foreach (var (type, listener, useCapture) in _added)
            _application.removeEventListener(type, listener, useCapture);
        _added.Clear();
    }
}
