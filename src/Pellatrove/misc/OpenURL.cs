using Platform;
using quorlin.platform;

namespace pellatrove.misc;

/// <summary>Leads to pages and programs outside the game.</summary>
public static class OpenURL
{
    /// <summary>An empty address opens nothing.</summary>
    public static void open(string? url)
    {
        if (!string.IsNullOrEmpty(url)) Host.Device.OpenLink(url);
    }

    public static bool isAppInstalled(string urlScheme) => CheckInstalledAppHelper.IsAppInstalled(urlScheme);
}
