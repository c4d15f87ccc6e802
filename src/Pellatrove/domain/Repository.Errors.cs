using com.morvane.pellatrove.analytics;
using dorrel.console;
using pellatrove.game;
using pellatrove.loader;
using pellatrove.locale;
using pellatrove.localProgress.user;
using pellatrove.location;
using pellatrove.misc;
using pellatrove.net;
using pellatrove.preloader;
using pellatrove.state;
using pellatrove.windows;
using pellatrove.windows.dialogManager;
using pellatrove.windows.dialogManager.dialogWindowParams;
using pellatrove.windows.popupGameUpdate;
using Platform;
using quorlin;
using vantex.errors;
using vantex.events;

namespace pellatrove.domain;

// What happens when the game can't go on.
public partial class Repository
{
    const string CHANNEL = "App";
    const string ERROR_TEXTS = "error";
    const int REPORTED_STACK = 1000, REPORTED_REASON = 160;
    const float SECONDS_TO_RESTART = 0.1f;

    /// <summary>The game has stopped. What fails from now on is its consequence.</summary>
    protected bool _errorSent;

    /// <summary>Tells the player, for whom only a new start is left; after a failed call to the server he may try again.</summary>
    /// <param name="error">Whatever is known: an exception, an event or a text.</param>
    /// <param name="place">Where it happened.</param>
    /// <param name="apiNode">The failed call, if somebody can do something about it.</param>
    public virtual void errorGame(object? error, string? place, MethodQueueNode? apiNode = null)
    {
        if (_errorSent) return;
        if (apiNode?.method.method == "social.log")
        {
            apiNode.method.clearOnNetworkErrorHandlers();
            return;
        }
        var report = describe(error, place);
        if (NativeAppHelper.isSkipError(error))
        {
            Cc.error("Skipping error: " + report);
            return;
        }
        if (apiNode == null)
        {
            _errorSent = true;
            NativeAppHelper.attempt(saveProgress);
        }
        send(report, place);
        Cc.log("User id: ", TextForm.of(socialUser?.userId));
        if (apiNode == null)
        {
            Quorlin.current?.juggler.disable();
            Quorlin.current?.juggler.purge();
            NativeAppHelper.attempt(static () => JSCallbackManagerNative.sendLog("err", immediately: true));
        }
        if (PlatformInfo.getSocialPlatform() == "EDITOR") return;

        if (apiNode != null)
            offerRetry(apiNode);
        else
            showError(error, place, report);
    }

    /// <summary>Writes what the player has won or bought to the disk, as if there were no later.</summary>
    public virtual void saveProgress()
    {
        if (gameStarted) ApiConnector.getInstance().saveUnsent();
        LocalUserDataProcessor.getInstance().flush();
    }

    /// <summary>Starts the game again.</summary>
    public virtual void reloadPage()
    {
        Cc.logch(CHANNEL, "restart");
        SessionManager.endSession(false);
        if (BasePreloader.getInstance()?.application is AppBase application)
            Delayed.call0(SECONDS_TO_RESTART, application.restart);
        else
            Cc.warnch(CHANNEL, "Can't restart, app not inited");
    }

    /// <summary>A player in a level isn't disturbed.</summary>
    public virtual bool isSoftUpdateWindowAllowedToShowNow() =>
        stateManager?.currentState is not { initialized: true, stateName: GameState.LEVEL_STATE or GameState.TUTORIAL_LEVEL };

    /// <param name="updateType">One of the types of <see cref="PopupGameUpdate"/>.</param>
    /// <returns>Whether the player is told.</returns>
    public virtual bool openSoftUpdate(string updateType)
    {
        if (dialogManager == null || (updateType == PopupGameUpdate.TYPE_STATIC_RELOAD && !isWaitingForLocations())) return false;

        dialogManager.closeAll();
        dialogManager.setWaitScreenVisible(false);
        dialogManager.forceCreateWindow(DialogList.POPUP_GAME_UPDATE, new GameUpdateParams
        {
            title = T.domainText(PopupGameUpdate.TRANSLATION_DOMAIN, "title_" + updateType),
            message = T.domainText(PopupGameUpdate.TRANSLATION_DOMAIN, "message_" + updateType),
            updateBtnText = T.domainText(PopupGameUpdate.TRANSLATION_DOMAIN, "update"),
            type = updateType,
            forceUpdate = updateType == PopupGameUpdate.TYPE_FLASH_RELOAD,
        });
        return true;
    }

    /// <summary>Whether the player has come so far that new locations matter to him.</summary>
    bool isWaitingForLocations() =>
        LocationManager.getLastExistingLocation()?.location == user.findLastOpenedLocation(false) + 1;

    static string describe(object? error, string? place)
    {
        switch (error)
        {
            case null:
                return "UnknownError:" + TextForm.of(place);
            case Error thrown:
                var stack = thrown.getStackTrace();
                return "stackTrace:" + stack[..Math.Min(REPORTED_STACK, stack.Length)];
            case ErrorEvent failure:
                return failure.text;
            case NetStatusEvent status:
                Cc.explode(status.info);
                var info = status.info as ValueMap;
                return $"NetStatus:{TextForm.of(info?["level"])} {TextForm.of(info?["code"])}";
            default:
                Cc.explode(error);
                return TextForm.of(error);
        }
    }

    void send(string report, string? place)
    {
        NativeAppHelper.attempt(() =>
        {
            Analytics.trackError(report, "critical", getAboutData());
            Analytics.trackDesign("Error:" + TextForm.of(place), 1);
        });
        NativeAppHelper.attempt(() =>
        {
            var parts = new AmplitudeErrorParams(report);
            SessionManager.sendErrorForSessionEnd(parts.message, parts.details, parts.type, parts.level);
        });
    }

    static void offerRetry(MethodQueueNode apiNode)
    {
        var reject = apiNode.method.getOnRejectAction();
        if (reject == null || apiNode.method.getOnRetryAction() != null)
            ConnectDialog.showOnWebError(apiNode);
        else
            reject(apiNode);
    }

    void showError(object? error, string? place, string report)
    {
        if (CoreLoader.getInstance() is { commonCoreReady: true } && dialogManager?.hasWindow(DialogList.ERROR) == true)
        {
            // A lesson may keep dialogs from opening, and would for ever. What is broken may be a dialog.
            dialogManager.unlockAddDialogs();
            NativeAppHelper.attempt(dialogManager.closeAll);
            NativeAppHelper.attempt(() => dialogManager.setWaitScreenVisible(false));
            if (NativeAppHelper.attempt(() => openErrorDialog(error, place))) return;
        }
        Host.Log.Write(LogKind.Error, $"{TextForm.of(place)}: {report}");
        BasePreloader.getInstance()?.showNativeError(reasonIn(report));
    }

    /// <summary>A message box of the system may show it in one line, and players send pictures of it.</summary>
    static string reasonIn(string report)
    {
        var line = Secrets.mask(report.Split('\n')[0]);
        return line.Length > REPORTED_REASON ? line[..REPORTED_REASON] + "…" : line;
    }

    void openErrorDialog(object? error, string? place) => dialogManager.forceCreateWindow(DialogList.ERROR, new ErrorDialogWindowParams(
        reloadPage, T.domainText(ERROR_TEXTS, "title"),
        T.domainText(ERROR_TEXTS, ApplicationConfig.getInstance().isMobile ? "message_mob" : "message"), error, place));
}
