namespace corvant;

/// <summary><see cref="TweenLite"/> under a second name.</summary>
public class TweenMax : TweenLite
{
    public static void killDelayedCallsTo1(Delegate callback) => killDelayedCallsTo(callback);

    public static void killDelayedCallsTo2(Delegate callback) => killDelayedCallsTo(callback);

    public static void killDelayedCallsTo3(Delegate callback) => killDelayedCallsTo(callback);
}
