/*
 * Sends the notification token as user.setNotifToken.
 */
using pellatrove.misc;

namespace pellatrove.net.methods;

/// <summary>Says where messages for this device go.</summary>
public class MethodSetNotifToken(string? token) : OnlineOnlyMethod("user.setNotifToken")
{
    protected string? _notificationToken = token;

    /// <summary>
    /// The token is masked when the call is only turned into text.
    /// </summary>
    public override void addParamsIntoDictionary(ValueMap map) => map["data"] = __isExecutionToString ? "(...)" : _notificationToken;
}
