using Platform;

namespace quorlin.platform;

/// <summary>Looks for other programs on this computer.</summary>
public static class CheckInstalledAppHelper
{
    /// <param name="urlScheme">What the links that the program opens begin with, without "://".</param>
    public static bool IsAppInstalled(string urlScheme) => Host.Device.HasAppFor(urlScheme);
}
