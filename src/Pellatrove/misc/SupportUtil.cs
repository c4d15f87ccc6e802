using dorrel.console;
using pellatrove.domain.answers;
using pellatrove.locale;
using pellatrove.net;
using pellatrove.net.methods;
using pellatrove.social;
using pellatrove.windows;

namespace pellatrove.misc;

/// <summary>Writes to the support: the log goes to the server, and a letter with its address opens for the player.</summary>
public static class SupportUtil
{
    public const string LANGUAGE_DOMAIN = "support";

    const string GAME_NAME = "%game_name%";
    const string NO_INTERNET = "no_internet";

    static Action? _onCompleted;

    /// <summary>Without an address there is nobody who could help, and no button for it.</summary>
    public static bool hasAddress => !string.IsNullOrEmpty(ApplicationConfig.getInstance().supportEmail);

    /// <param name="onCompleted">Called when the log has been sent, or could not be.</param>
    public static void sendLetter(Action? onCompleted = null)
    {
        _onCompleted = onCompleted;
        var connector = ApiConnector.getInstance();
        Cc.log($"SupportUtil :: sendLetter :: apiConcect.waiting = {TextForm.of(connector.isWaiting)}, "
            + $"currentNode = {connector.currentNode?.method.toString() ?? "NULL"}");
        connector.call(new MethodSendDeviceLog("support"), onAppLogSent);
    }

    public static void onAppLogSent(ValueMap? answer)
    {
        _onCompleted?.Invoke();
        if ((answer?["error"] as ValueMap)?["message"] is NO_INTERNET)
            ConnectDialog.show();
        else if (answer?["response"] is not ValueMap response)
            Cc.error("Couldn't send log - server error ?!");
        else if (response.flag("complete"))
            writeLetter(response.text("log") ?? FileLogExtension.instance.fullLogPath);
    }

    /// <param name="log">Where the server keeps it. The game's own doesn't, but the player can add it to the letter.</param>
    static void writeLetter(string log)
    {
        var subject = T.domainText(LANGUAGE_DOMAIN, "subject").Replace(GAME_NAME, T.text("common_game_name"), StringComparison.OrdinalIgnoreCase);
        var body = $"\n\n\n\n\nLog:      {log}\nSocialID: {SocialApi.getInstance().currentUserId}\nDeviceID: {NativeAppHelper.getDeviceId()}\n\n\n";
        EMailClient.open(ApplicationConfig.getInstance().supportEmail ?? "", subject, body);
    }
}
