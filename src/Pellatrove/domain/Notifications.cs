using dorrel.console;
using Platform;

namespace pellatrove.domain;

/// <summary>The device's notices, and the way on which the server's messages reach it.</summary>
public static class Notifications
{
    internal const string CHANNEL = "Notifications";

    const string GOOGLE_PLAY = "GP";
    const string AMAZON = "AM";

    static FirebaseNotificationRegistration? _firebaseRegistator;
    static ADMNotificationRegistration? _admRegistator;

    /// <summary>Other stores have no service for that.</summary>
    /// <param name="callback">Gets the name of this device, once or never.</param>
    public static void registerForNotifications(Action<string> callback)
    {
        switch (PlatformInfo.getSocialPlatform())
        {
            case GOOGLE_PLAY:
                _firebaseRegistator = register<FirebaseNotificationRegistration>("Firebase", service => service.registerToken(callback));
                break;
            case AMAZON:
                _admRegistator = register<ADMNotificationRegistration>("ADM", service => service.RegisterToken(callback));
                break;
        }
    }

    public static void removeCallback()
    {
        _firebaseRegistator?.removeCallback();
        _admRegistator?.removeCallback();
    }

    /// <param name="delay">Seconds; what follows the point is cut off.</param>
    public static void setNotification(int id, double delay, string title, string message) =>
        Host.Notifier.Schedule(id, (int)delay, title, message);

    public static void cancelNotification(int id) => Host.Notifier.Cancel(id);

    /// <summary>No device has a number on the game's icon.</summary>
    public static void clearNotificationBadge() { }

    static T? register<T>(string name, Action<T> ask) where T : Script, new()
    {
        var node = new Node(name);
        try
        {
            var service = node.Add<T>();
            ask(service);
            return service;
        }
        catch (Exception e)
        {
            node.Remove();
            Cc.errorch(CHANNEL, $"{name} initialize error: {e.Message}");
            Cc.errorch(CHANNEL, " " + e.StackTrace);
            return null;
        }
    }
}
