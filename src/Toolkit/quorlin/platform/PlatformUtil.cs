using Platform;

namespace quorlin.platform;

/// <summary>What the game asks about the computer it runs on.</summary>
public static class PlatformUtil
{
    /// <summary>The folder in which older versions kept their saves.</summary>
    public static string enginePersistentDataPath => Host.Folders.OldSaves;

    /// <summary>The folder for saves and downloads.</summary>
    public static string internalPersistentDataPath => Host.Folders.Saves;

    public static string platform => "UNKNOWN";

    public static string version => Environment.OSVersion.VersionString;

    /// <summary>Computers have none.</summary>
    public static string advertisingIdentifier => "";
}
