using dorrel.console;
using pellatrove.domain;
using pellatrove.domain.answers;
using pellatrove.domain.top;
using pellatrove.localProgress;
using pellatrove.localProgress.user;
using pellatrove.misc;
using pellatrove.net;
using pellatrove.net.methods;
using pellatrove.preloader;
using pellatrove.windows;
using pellatrove.windows.dialogManager;
using pellatrove.windows.dialogManager.dialogWindowParams;
using vantex.events;

namespace pellatrove.social.fb;

/// <summary>Ties the player's account in the social network to the one in the game.</summary>
/// <remarks>
/// When a login is complete, the server hears of it once. Either it takes the link, and both sides bring their progress together;
/// or it knows another game of this account, and the player chooses one of them.
/// </remarks>
public class FacebookConnectManager : EventDispatcher
{
    const string CHANNEL = "FacebookConnectManager";

    /// <summary>Milliseconds between two touches of the button.</summary>
    const double PAUSE = 1000;

    protected readonly DialogManager _dialogManager = Repository.getInstance().dialogManager;
    protected readonly ISocialApi _socialApi = SocialApi.getInstance();
    protected double _lastLogInOutCallTimestamp;
    protected Action? _fbConnectDialogCloseCallback;

    /// <summary>Opens the account's other game on the server.</summary>
    protected string? _newToken;

    protected bool _isDestroyed;

    public FacebookConnectManager() => _socialApi.addEventListener(SocialEvent.LOGIN_CHANGED, socialApi_changedHandler);

    static string status { get => Repository.getInstance().fbStatus; set => Repository.getInstance().fbStatus = value; }

    public virtual void destroy()
    {
        _isDestroyed = true;
        _socialApi.removeEventListener(SocialEvent.LOGIN_CHANGED, socialApi_changedHandler);
    }

    /// <summary>Opens the dialog that shows how the login goes. Without a wish the player is logged in, or out if he is in.</summary>
    /// <param name="onCloseCallback">Runs when it closes.</param>
    public virtual void logInOutAndShowDialog(bool doLogin, bool doLogout, Action? onCloseCallback)
    {
        var now = TimeUtil.localTime;
        if (!doLogin && !doLogout && now - _lastLogInOutCallTimestamp < PAUSE)
        {
            Cc.errorch(CHANNEL, "logInOutAndShowDialog :: don't tap too fast!");
            return;
        }
        (_fbConnectDialogCloseCallback, _lastLogInOutCallTimestamp) = (onCloseCallback, now);
        FBConnectDialog.showDialog(onFBConnectDialogClosed);
        if (!doLogin && (doLogout || _socialApi.isLoginedIn)) _socialApi.logout();
        else if (!ConnectDialog.showIfOffline()) _socialApi.login();
    }

    public virtual void onFBConnectDialogClosed()
    {
        var callback = _fbConnectDialogCloseCallback;
        _fbConnectDialogCloseCallback = null;
        callback?.Invoke();
    }

    public virtual void socialApi_changedHandler(Event @event) => updateStatus();

    /// <summary>Tells how the login stands, and ties the accounts as soon as it is complete.</summary>
    public virtual void updateStatus()
    {
        dispatchEvent(new SocialEvent(SocialEvent.LOGIN_CHANGED));
        if (_socialApi.isLoginedIn && status == SocialNetworkStatus.CONNECTED) startSyncing();
    }

    // The accounts

    public virtual void startSyncing()
    {
        Cc.logch(CHANNEL, "startSyncing");
        call(new MethodUserSetSocialId(_socialApi.currentUserId!, _socialApi.accessToken), onSetUserIdComplete, onSetUserIdError);
    }

    public virtual void onSetUserIdError(ValueMap answer) => giveUp("user.setSocialId was not completed");

    public virtual void onSetUserIdComplete(ValueMap answer)
    {
        var response = answer.response();
        var result = response?.text("result");
        Cc.logch(CHANNEL, "onSetUserIdComplete, result =", result);
        status = SocialNetworkStatus.SYNCING;
        Repository.getInstance().user.updateData(response);
        switch (result)
        {
            case "ok":
                call(new MethodUserSync(forceSync: true), onUserSyncCompeted, onUserSyncError);
                changeAppConfingSocialId(_socialApi.currentUserId);
                updateStatus();
                break;
            case "relogin":
                _newToken = response!.text("token");
                askForAccount(response!.integer("level"));
                updateStatus();
                break;
            default:
                status = SocialNetworkStatus.FAILED;
                giveUp("The server doesn't take this account");
                break;
        }
    }

    public virtual void onUserSyncError(ValueMap answer) => giveUp("user.sync was not completed");

    public virtual void onUserSyncCompeted(ValueMap answer)
    {
        if (answer.ContainsKey("error"))
        {
            onUserSyncError(answer);
            return;
        }
        LeaderboardTopHelper.getInstance().resetCache();
        GameTopHelper.getInstance().resetCache();
        status = SocialNetworkStatus.SYNC_COMPLETE;
        var found = MethodUserSync.applyAnswer(answer);
        updateStatus();
        if ((found & (LocalSyncProcessor.LOCATIONS | LocalSyncProcessor.LEVELS)) != 0) Repository.getInstance().stateManager.restartMapState();
        _socialApi.dispatchEvent(new SocialEvent(SocialEvent.UPDATE_AVATARS));
    }

    /// <summary>The next start of the game logs this account in without a question.</summary>
    public virtual void changeAppConfingSocialId(string? newSocId)
    {
        if (string.IsNullOrEmpty(newSocId)) return;

        ApplicationConfig.getInstance().socialId = newSocId;
        if (LocalDataProcessor.getSavedResponse(MethodMobileLogin.SAVED) is not { } saved
            || saved.response() is not { } parameters) return;

        parameters["socialId"] = newSocId;
        LocalDataProcessor.updateSavedResponse(MethodMobileLogin.SAVED, saved);
    }

    /// <summary>The player goes on with the game that the account had already.</summary>
    public virtual void onChangeAccountOk()
    {
        Cc.logch(CHANNEL, "onChangeAccountOk");
        _fbConnectDialogCloseCallback = null;
        _dialogManager.closeAll();
        _dialogManager.showEnabled = false;
        ApiConnector.getInstance().updateToken(_newToken);
        ApiConnector.getInstance().clear();
        (BasePreloader.getInstance()?.application as AppBase)?.reloadUser();
    }

    public virtual void onChangeAccountCancel() => giveUp("The player stays with this game");

    void askForAccount(int level)
    {
        var user = Repository.getInstance().socialUser!.clone();
        user.level = level;
        _dialogManager.createWindow(DialogList.ACCOUNT_SYNC_DIALOG, new AccountSyncDialogParams
        {
            user = user,
            isWarning = ApplicationConfig.getInstance().socialId == null,
            onOk = onChangeAccountOk,
            onCancel = onChangeAccountCancel,
        }, top: true);
    }

    /// <summary>An answer means nothing any more when the player has logged out meanwhile, or come as somebody else.</summary>
    void call(Method method, Action<ValueMap> onComplete, Action<ValueMap> onError)
    {
        var account = _socialApi.currentUserId;
        ApiConnector.getInstance().callEditor(method, unlessLate(onComplete), unlessLate(onError));

        Action<ValueMap> unlessLate(Action<ValueMap> callback) => answer =>
        {
            if (!_isDestroyed && _socialApi.currentUserId == account) callback(answer);
        };
    }

    void giveUp(string reason)
    {
        Cc.logch(CHANNEL, reason, "-> logout");
        _socialApi.logout();
    }
}
