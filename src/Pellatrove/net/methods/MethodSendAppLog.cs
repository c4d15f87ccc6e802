/*
 * Fills a user.log call with the ids of player and device, the whole log and its type.
 */
using dorrel.console;
using pellatrove.misc;
using pellatrove.social;

namespace pellatrove.net.methods;

/// <summary>Brings the log as text.</summary>
public class MethodSendAppLog(string type) : Method("user.log")
{
    public override void addParamsIntoDictionary(ValueMap map)
    {
        map["socialId"] = SocialApi.getInstance().currentUserId ?? "";
        map["deviceId"] = NativeAppHelper.getDeviceId();
        // While the call is only being turned into text, a short mark replaces the log.
        map["log"] = __isExecutionToString ? "(...)" : Cc.getAllLog();
        map["type"] = type;
    }

    public override void addVersionParamsIntoDictionary(ValueMap map) { }
}
