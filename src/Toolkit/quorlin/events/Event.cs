/*
 * Carries one happening from its sender to the listeners: a type to find them by, a payload and
 * the state of the dispatch. EventDispatcher writes target and currentTarget as it goes and reads
 * the two stop flags after listeners return. Short-lived events go round a shared pool: fromPool,
 * dispatch, toPool. Dispatching doesn't clear the stop flags, so an event that is sent again keeps
 * them until a reset.
 */
namespace quorlin.events;

/// <summary>What happened to a display object or another dispatcher of the display list.</summary>
public class Event(string type, bool bubbles = false, object? data = null)
{
    /// <summary>
    /// Dispatchers use these texts as dictionary keys, so a listener's type must match exactly,
    /// case included.
    /// </summary>
    public const string ADDED = "added";
    public const string ADDED_TO_STAGE = "addedToStage";
    public const string ENTER_FRAME = "enterFrame";
    public const string REMOVED = "removed";
    public const string REMOVED_FROM_STAGE = "removedFromStage";
    public const string TRIGGERED = "triggered";
    public const string FLATTEN = "flatten";
    public const string RESIZE = "resize";
    public const string COMPLETE = "complete";
    public const string CONTEXT3D_CREATE = "context3DCreate";
    public const string RENDER = "render";
    public const string ROOT_CREATED = "rootCreated";
    public const string TEXTURES_RESTORED = "texturesRestored";
    public const string IO_ERROR = "ioError";
    public const string SECURITY_ERROR = "securityError";
    public const string PARSE_ERROR = "parseError";
    public const string FATAL_ERROR = "fatalError";
    public const string CHANGE = "change";
    public const string CANCEL = "cancel";
    public const string SCROLL = "scroll";
    public const string OPEN = "open";
    public const string CLOSE = "close";
    public const string SELECT = "select";
    public const string READY = "ready";
    public const string REMOVE_FROM_JUGGLER = "removeFromJuggler";

    /// <summary>
    /// Grows to the most events out at once: a listener that sends another takes a second one,
    /// since the first isn't back yet.
    /// </summary>
    static readonly Queue<Event> sEventPool = new();

    public string type { get; private set; } = type;
    public bool bubbles { get; private set; } = bubbles;
    public object? data { get; private set; } = data;

    /// <summary>The dispatcher that the event was sent from.</summary>
    public IEventDispatcher? target { get; private set; }

    /// <summary>The dispatcher whose listeners are being called.</summary>
    public IEventDispatcher? currentTarget { get; private set; }

    public bool stopsPropagation { get; private set; }
    public bool stopsImmediatePropagation { get; private set; }

    /// <summary>A spare event. Hand it back with <see cref="toPool"/>; listeners must not keep it.</summary>
    public static Event fromPool(string type, bool bubbles = false, object? data = null) =>
        sEventPool.TryDequeue(out var spare) ? spare.reset(type, bubbles, data) : new Event(type, bubbles, data);

    public static void toPool(Event @event)
    {
        // Lets go of dispatchers and data, which the waiting event would otherwise keep alive. The
        // stop flags stay until fromPool resets them.
        @event.target = @event.currentTarget = null;
        @event.data = null;
        // Duplicates aren't checked: an event handed back twice would serve two senders at once.
        sEventPool.Enqueue(@event);
    }

    /// <summary>The other listeners of this dispatcher still hear of it, its parents don't.</summary>
    public void stopPropagation() => stopsPropagation = true;

    /// <summary>
    /// Sets both flags, because the dispatcher's loop checks one and the climb to the parents must
    /// end too.
    /// </summary>
    public void stopImmediatePropagation() => stopsPropagation = stopsImmediatePropagation = true;

    public void setTarget(IEventDispatcher? value) => target = value;

    public void setCurrentTarget(IEventDispatcher? value) => currentTarget = value;

    public void setData(object? value) => data = value;

    public Event reset(string type, bool bubbles = false, object? data = null)
    {
        (this.type, this.bubbles, this.data) = (type, bubbles, data);
        // A target left over would look to dispatchEvent like an outer dispatch, and be put back
        // afterwards.
        target = currentTarget = null;
        resetStops();
        return this;
    }

    protected void resetStops() => stopsPropagation = stopsImmediatePropagation = false;

    public string toString() => "EVent !";

    public override string ToString() => toString();
}
