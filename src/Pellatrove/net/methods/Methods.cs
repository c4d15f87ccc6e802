using injection;

namespace pellatrove.net.methods;

/// <summary>Makes calls to the game server.</summary>
[NotBuiltYet]
public class Methods
{
    /// <summary>The application's, for calls that need services.</summary>
    public static IInjector? injector;

    /// <param name="time">The device's, in milliseconds.</param>
    public static Method makeSyncTime(double time) => new("sync.time");

    public static Method makeGameConfig() => new("config.game");
    public static Method makeUserSocialParams() => new("user.getSocialInfo");
    public static Method makeUserGet() => new("user.get");
    public static Method makeLevelEnd(int lv, int scores, int star, bool completed, int testAB) => new("level.end");
    public static Method makeMailCheck(bool delayed) => new("mail.check");
}
