namespace vantex.events;

/// <summary>One registration on a dispatcher.</summary>
public class Listener
{
    public static int sIDs = 1;

    public readonly int mID = sIDs++;

    /// <summary>Null once the registration was removed, so that a dispatch under way skips it.</summary>
    public Action<Event>? mListner;

    public readonly int mPriority;
    public readonly bool mUseCapture;

    public Listener(Action<Event>? inListener, bool inUseCapture, int inPriority)
    {
        mListner = inListener;
        mUseCapture = inUseCapture;
        mPriority = inPriority;
    }

    public virtual void dispatchEvent(Event @event) => mListner?.Invoke(@event);

    public virtual bool Is(Action<Event>? inListener, bool inCapture) =>
        mListner != null && mListner == inListener && mUseCapture == inCapture;
}
