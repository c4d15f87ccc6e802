using System;
using dorrel.console;
using Platform;

namespace pellatrove.domain;

/// <summary>The device's notices, and the way on which the server's messages reach it.</summary>
public static class Notifications
{
    const string GOOGLE_PLAY = "GP";
    const string AMAZON = "AM";

    /// <summary>Other stores have no service for that.</summary>
    /// <param name="callback">Gets the name of this device, once or never.</param>
    public static void registerForNotifications(Action<string> callback)
    {
        if (PlatformInfo.getSocialPlatform() is not (GOOGLE_PLAY or AMAZON)) return;
        try
        {
            Host.Push.AskToken(callback);
        }
        catch (Exception e)
        {
            Cc.errorch("Notifications", $"initialize error: {e.Message} {e.StackTrace}");
        }
    }

    public static void removeCallback() => Host.Push.Forget();

    /// <param name="delay">Seconds; what follows the point is cut off.</param>
    public static void setNotification(int id, double delay, string title, string message) =>
        Host.Notifier.Schedule(id, (int)delay, title, message);

    public static void cancelNotification(int id) => Host.Notifier.Cancel(id);
}
