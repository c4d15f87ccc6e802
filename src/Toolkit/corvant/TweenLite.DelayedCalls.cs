using Platform;

namespace corvant;

// A delayed call is a tween that moves nothing and runs the callback when it completes.
public partial class TweenLite
{
    public static readonly DelayCall OBJ_TO_TWEEN = new();

    /// <summary>One for all calls, so that none of them follows a later change of the global speed.</summary>
    public static readonly TweenSettings DELAY_CALL_PARAMS = new();

    protected static readonly Dictionary<CallKey, List<DelayedCallParams>> _delayedCalls = [];

    // Without this the fields above might be made only after the first change of speed.
    static TweenLite()
    {
    }

    /// <summary>Calls back once after some seconds, with 0 in the next frame.</summary>
    /// <param name="callback">
    /// A method rather than a capturing lambda: <see cref="killDelayedCallsTo"/> finds a call by its object and method.
    /// </param>
    public static TweenLite delayedCall0(float delay, Action callback) =>
        delayerCallInternal(delay, CallKey.Of(callback), callback);

    public static TweenLite delayedCall1<T>(float delay, Action<T> callback, T param) =>
        delayerCallInternal(delay, CallKey.Of(callback), () => callback(param));

    public static TweenLite delayedCall2<T1, T2>(float delay, Action<T1, T2> callback, T1 param1, T2 param2) =>
        delayerCallInternal(delay, CallKey.Of(callback), () => callback(param1, param2));

    public static TweenLite delayedCall3<T1, T2, T3>(float delay, Action<T1, T2, T3> callback, T1 param1, T2 param2,
        T3 param3) =>
        delayerCallInternal(delay, CallKey.Of(callback), () => callback(param1, param2, param3));

    public static TweenLite delayedCall(float delay, Action callback) => delayedCall0(delay, callback);

    /// <summary>Cancels every pending call of this method of this object, whatever its arguments.</summary>
    public static void killDelayedCallsTo(Delegate callback) => killCalls(CallKey.Of(callback));

    /// <summary>Cancels the pending calls to these objects, and stops their tweens.</summary>
    public static void killAllOf(Func<object, bool> isOwner)
    {
        foreach (var call in _delayedCalls.Keys)
        {
            if (call.Target is { } owner && isOwner(owner)) killCalls(call);
        }
        foreach (var target in TweenEngine.Targets.Where(isOwner).ToList())
            TweenEngine.KillTarget(target);
    }

    public static TweenLite delayerCallInternal(float delay, CallKey hash, Action callback)
    {
        var call = new DelayedCallParams { callback = callback, hash = hash };
        DELAY_CALL_PARAMS.OnComplete = call.Invoke;
        DELAY_CALL_PARAMS.OnKill = () => removeExecutedCall(call);
        call.tween = TweenEngine.To(OBJ_TO_TWEEN, delay, DELAY_CALL_PARAMS, allowEmpty: true);

        if (!_delayedCalls.TryGetValue(hash, out var calls))
            _delayedCalls[hash] = calls = [];
        calls.Add(call);
        return new TweenLite { tween = call.tween };
    }

    public static void killCalls(CallKey hashCode)
    {
        if (!_delayedCalls.Remove(hashCode, out var calls))
            return;
        foreach (var call in calls)
        {
            call.tween?.Kill();
            call.tween = null;
        }
    }

    public static void removeExecutedCall(DelayedCallParams call)
    {
        if (_delayedCalls.TryGetValue(call.hash, out var calls) && calls.Remove(call) && calls.Count == 0)
            _delayedCalls.Remove(call.hash);
    }
}
