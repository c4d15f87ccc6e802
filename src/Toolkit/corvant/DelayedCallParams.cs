using Platform;

namespace corvant;

/// <summary>One pending delayed call.</summary>
public sealed class DelayedCallParams
{
    /// <summary>Null once the call has run or was cancelled.</summary>
    public Tween? tween;

    public Action callback;
    public CallKey hash;

    public void Invoke()
    {
        TweenLite.removeExecutedCall(this);
        tween = null;
        var place = FrameTimes.Enter(hash.Method);
        callback();
        FrameTimes.Leave(place);
    }
}
