namespace quorlin.events;

/// <summary>What happened to a display object.</summary>
[NotBuiltYet]
public class Event(string type, bool bubbles = false, object? data = null)
{
    public string type { get; } = type;
    public bool bubbles { get; } = bubbles;
    public object? data { get; } = data;

    /// <summary>The dispatcher whose listeners are being called.</summary>
    public IEventDispatcher? currentTarget { get; private set; }

    public void setCurrentTarget(IEventDispatcher? value) => currentTarget = value;
}
