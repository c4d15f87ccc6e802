/*
 * Sends the player's choice about messages as user.setPushNotifSettings.
 */
using pellatrove.misc;

namespace pellatrove.net.methods;

/// <summary>Tells whether the player wants messages.</summary>
public class MethodUserSetPushNotifSettings : Method
{
    public MethodUserSetPushNotifSettings(bool enabled) : base("user.setPushNotifSettings")
    {
        // Marks the call as delayed, as the sound settings do, unlike the storyline settings.
        _delayed = true;
        setParams(new MethodParams { enable = enabled });
    }

    public override void addParamsIntoDictionary(ValueMap map) => map["enable"] = _params!.enable;
}
