using quorlin.display;

namespace quorlin.events;

/// <summary>Touches that changed. Without any it tells a receiver that its touch is over.</summary>
public class TouchEvent : Event
{
    public const string TOUCH = "touch";

    static readonly List<Touch> sTouches = [];

    Touch[] _touches = [];

    public TouchEvent(string type, Touch[]? touches = null, bool shiftKey = false, bool ctrlKey = false, bool bubbles = true)
        : base(type, bubbles)
    {
        (this.shiftKey, this.ctrlKey) = (shiftKey, ctrlKey);
        setTouches(touches ?? []);
    }

    public bool shiftKey { get; }
    public bool ctrlKey { get; }

    /// <summary>The latest of its touches', or -1 without any.</summary>
    public double timestamp { get; private set; }

    /// <summary>Reading gives a copy.</summary>
    public Touch[] touches
    {
        get => [.. _touches];
        set => setTouches(value);
    }

    /// <summary>Makes the event ready for being sent again. Else it would keep its first target for good.</summary>
    public void clear()
    {
        resetStops();
        setTarget(null);
    }

    /// <summary>Adds to the result all touches on the target or on something in it.</summary>
    /// <param name="phase">None for any.</param>
    public List<Touch> getTouches(DisplayObject target, string? phase = null, List<Touch>? result = null)
    {
        result ??= [];
        foreach (var touch in _touches)
        {
            if (touch.isTouching(target) && (phase == null || touch.phase == phase))
                result.Add(touch);
        }
        return result;
    }

    /// <param name="phase">None for any.</param>
    /// <param name="id">Below 0 for the first.</param>
    public Touch? getTouch(DisplayObject target, string? phase = null, int id = -1)
    {
        Touch? found = null;
        foreach (var touch in getTouches(target, phase, sTouches))
        {
            if (id >= 0 && touch.id != id)
                continue;
            found = touch;
            break;
        }
        sTouches.Clear();
        return found;
    }

    void setTouches(Touch[] value)
    {
        _touches = value;
        setData(value);
        timestamp = -1;
        foreach (var touch in value)
            timestamp = Math.Max(timestamp, touch.timestamp);
    }
}
