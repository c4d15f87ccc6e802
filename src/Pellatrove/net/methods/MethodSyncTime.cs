/*
 * Sends the device's time as sync.time and, offline, makes up the answer itself.
 */
using pellatrove.misc;

namespace pellatrove.net.methods;

/// <summary>Asks for the server's time.</summary>
public class MethodSyncTime : Method
{
    /// <param name="time">The device's, in milliseconds.</param>
    public MethodSyncTime(double time) : base("sync.time")
    {
        _maxTries = MULTI_TRIES;
        setParams(new MethodParams { time = time });
    }

    public override bool updateLocalData => false;

    public override void addParamsIntoDictionary(ValueMap map) => map["time"] = _params!.time;

    public override void addVersionParamsIntoDictionary(ValueMap map) { }

    /// <summary>
    /// Offline both times are the device's own, so 5000 gives clientTime 5000 and serverTime 5000,
    /// a difference of 0; the local key marks such an answer.
    /// </summary>
    public override ValueMap? emulateServerResponse() => isOnline()
        ? null
        : makeResponse(new ValueMap { ["clientTime"] = _params!.time, ["serverTime"] = _params.time, ["local"] = true });
}
