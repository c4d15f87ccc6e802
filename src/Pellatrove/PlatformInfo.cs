using Platform;
using quorlin.platform;

namespace pellatrove;

/// <summary>Says which game this is, and on what it runs.</summary>
public static class PlatformInfo
{
    const string PLAYER = "SDL3";

    static string? _socialPlatform;

    /// <summary>The code of the running game; its application sets it.</summary>
    public static string game = "UNKNOWN";

    /// <summary>"ANDROID", "IOS" or "UNKNOWN".</summary>
    public static string getRuntimePlatform() => PlatformUtil.platform;

    public static string getOs() => getRuntimePlatform();

    public static string getVersion() => PlatformUtil.version;

    public static string getDeviceModel() => Host.Device.Fact(DeviceFact.Model);

    public static string getPlayerType() => PLAYER;

    /// <summary>The store or network through which the game came, such as "GP"; none before the start.</summary>
    public static string? getSocialPlatform() => _socialPlatform;

    public static void setSocialPlatform(string? network) => _socialPlatform = network;

    public static string getAdvertisingIdentifier() => PlatformUtil.advertisingIdentifier;
}
