using pellatrove.domain;
using pellatrove.game.replay;
using pellatrove.net;
using pellatrove.net.methods;

namespace pellatrove.misc;

/// <summary>What in a browser the page around the game would do. Here it sends logs and clears settings; the rest does nothing.</summary>
public static class JSCallbackManagerNative
{
    /// <param name="type">Why it is sent, such as "err" after a crash.</param>
    /// <param name="immediately">Past all other calls; crashes always are.</param>
    public static void sendLog(string? type = null, bool immediately = false)
    {
        ReplayRecorder.getInstance().logIfLevelState();
        var log = new MethodSendDeviceLog(type ?? "help");
        if (immediately || type == "err")
            ApiConnector.getInstance().callImmediately(log);
        else
            ApiConnector.getInstance().call(log);
    }

    /// <summary>Deletes all settings on this device.</summary>
    public static void sendDeleteCookies() => LocalData.getInstance().clear();

    public static bool supportBrowser() => true;

    /// <summary>Seconds.</summary>
    public static double getLoadTime() => 1;

    public static void sendFBPixelLevelBegin(int level) { }
    public static void sendFBPixelPurchase(string itemName, double price, string currency) { }
    public static void initCallbacks() { }
    public static void gotoSupport() { }
    public static void hideBanners() { }
    public static void callFbStoryNewVersion(string storyType, object? @params, Action<object?>? callback) { }
    public static void callOfferWall() { }
    public static void setSessionEndParams(object? @params) { }
}
