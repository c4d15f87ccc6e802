namespace vantex.events;

/// <summary>A message on the game bus; subclasses add what they carry.</summary>
public class Event
{
    public const string ACTIVATE = "activate";
    public const string ADDED = "added";
    public const string ADDED_TO_STAGE = "addedToStage";
    public const string CANCEL = "cancel";
    public const string CHANGE = "change";
    public const string CLOSE = "close";
    public const string COMPLETE = "complete";
    public const string CONNECT = "connect";
    public const string CONTEXT3D_CREATE = "context3DCreate";
    public const string CONTEXT3D_LOST = "context3DLost";
    public const string DEACTIVATE = "deactivate";
    public const string ENTER_FRAME = "enterFrame";
    public const string ID3 = "id3";
    public const string INIT = "init";
    public const string MOUSE_LEAVE = "mouseLeave";
    public const string OPEN = "open";
    public const string REMOVED = "removed";
    public const string REMOVED_FROM_STAGE = "removedFromStage";
    public const string RENDER = "render";
    public const string RESIZE = "resize";
    public const string SCROLL = "scroll";
    public const string SELECT = "select";
    public const string SOUND_COMPLETE = "soundComplete";
    public const string TAB_CHILDREN_CHANGE = "tabChildrenChange";
    public const string TAB_ENABLED_CHANGE = "tabEnabledChange";
    public const string TAB_INDEX_CHANGE = "tabIndexChange";
    public const string UNLOAD = "unload";
    public const string VIDEO_FRAME = "videoFrame";

    protected bool _bubbles;
    protected bool _cancelable;
    protected object? _currentTarget;
    protected int _eventPhase = EventPhase.AT_TARGET;
    protected object? _target;
    protected string _type;
    protected bool nmeIsCancelled;
    protected bool nmeIsCancelledNow;

    public Event(string type, bool bubbles = false, bool cancelable = false)
    {
        _type = type;
        _bubbles = bubbles;
        _cancelable = cancelable;
    }

    public string type => _type;
    public virtual bool bubbles => _bubbles;
    public virtual bool cancelable => _cancelable;
    public virtual int eventPhase => _eventPhase;

    /// <summary>The first dispatcher that sent the event; a relayed event keeps it.</summary>
    public virtual object? target { get => _target; set => _target = value; }

    public virtual object? currentTarget { get => _currentTarget; set => _currentTarget = value; }

    public virtual Event clone() => new(type, bubbles, cancelable);

    /// <summary>Only marks the event: the bus has no bubbling that could stop.</summary>
    public virtual void stopPropagation() => nmeIsCancelled = true;

    /// <summary>No further listener is called; the mark stays when the same event is sent again.</summary>
    public virtual void stopImmediatePropagation()
    {
        nmeIsCancelled = true;
        nmeIsCancelledNow = true;
    }

    public virtual bool nmeGetIsCancelled() => nmeIsCancelled;

    public virtual bool nmeGetIsCancelledNow() => nmeIsCancelledNow;

    public virtual void nmeSetPhase(int inPhase) => _eventPhase = inPhase;

    public virtual string toString() => $"[Event {describe()}]";

    public override string ToString() => toString();

    protected string describe() => $"type={type} bubbles={yesNo(bubbles)} cancelable={yesNo(cancelable)}";

    protected static string yesNo(bool flag) => flag ? "true" : "false";
}
