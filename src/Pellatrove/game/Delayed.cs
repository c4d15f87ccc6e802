using corvant;

namespace pellatrove.game;

/// <summary>
/// Calls methods later, in seconds; 0 means the next frame. Pass methods, not capturing lambdas: the calls are cancelled by
/// naming the same method of the same object again.
/// </summary>
public static class Delayed
{
    public static void call0(float delay, Action callback) => TweenLite.delayedCall0(delay, callback);

    public static void call1<T>(float delay, Action<T> callback, T param1) =>
        TweenLite.delayedCall1(delay, callback, param1);

    public static void call2<T1, T2>(float delay, Action<T1, T2> callback, T1 param1, T2 param2) =>
        TweenLite.delayedCall2(delay, callback, param1, param2);

    public static void call3<T1, T2, T3>(float delay, Action<T1, T2, T3> callback, T1 param1, T2 param2, T3 param3) =>
        TweenLite.delayedCall3(delay, callback, param1, param2, param3);

    /// <summary>Cancels every pending call of this method, whatever its arguments; the others do the same.</summary>
    public static void killCallsTo(Delegate callback) => TweenLite.killDelayedCallsTo(callback);

    public static void killCallsTo1(Delegate callback) => TweenLite.killDelayedCallsTo(callback);

    public static void killCallsTo2(Delegate callback) => TweenLite.killDelayedCallsTo(callback);

    public static void killCallsTo3(Delegate callback) => TweenLite.killDelayedCallsTo(callback);

    public static void killTweensOf(object? target) => TweenLite.killTweensOf(target);
}
