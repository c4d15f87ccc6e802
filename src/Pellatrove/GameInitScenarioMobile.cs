using com.morvane.pellatrove.analytics;
using pellatrove.domain;
using pellatrove.localProgress;
using pellatrove.localProgress.user;
using pellatrove.misc;
using pellatrove.net;
using pellatrove.net.methods;
using pellatrove.social;
using pellatrove.windows;

namespace pellatrove;

/// <summary>Also says who the player is, and brings the server what he has done offline.</summary>
public class GameInitScenarioMobile : GameInitScenario
{
    /// <summary>Something hadn't reached the server when the game was started.</summary>
    protected bool _needSync;

    /// <summary>The launch parameters of the player whom another one is to follow.</summary>
    ValueMap? _lastPlayer;

    public override void initApi()
    {
        LocalDataProcessor.enabled = true;
        _needSync = LocalUserDataProcessor.getInstance().sync.needSync;
        call(new MethodMobileLogin(), onMobileLogin);
    }

    /// <summary>The time, the versions of the files and what was done offline belong to the device and not to the player.</summary>
    public override void reload()
    {
        _lastPlayer = ApplicationConfig.getInstance().config;
        // What the last player has done must not come to this one.
        LocalUserDataProcessor.getInstance().sync.isOtherAwaited = true;
        call(new MethodMobileLogin(), onReloadMobileLogin);
    }

    public virtual void onReloadMobileLogin(ValueMap data)
    {
        if (ApiConnector.getInstance().online) parseLoginResponse(data);
        base.loadUser();
    }

    public virtual void onMobileLogin(ValueMap data)
    {
        parseLoginResponse(data);
        SocialApi.getInstance().checkAutoLogin();
        if (ApplicationConfig.getInstance().hasSave) LocalUserDataProcessor.getInstance().sync.onMovedIn();
        if (_needSync)
            MethodUserSync.bring(call, onSyncComplete);
        else
            base.initApi();
    }

    public virtual void onSyncComplete(ValueMap data) => base.initApi();

    /// <summary>The server's player must not take the place of one who has done more. If he can't be brought now, the game goes on with him.</summary>
    public override void loadUser()
    {
        if (!LocalUserDataProcessor.getInstance().sync.needSync)
        {
            base.loadUser();
            return;
        }
        ApiConnector.getInstance().lockModeChange(ApiConnector.BAD_CONNECTION_LOCK_TIME);
        MethodUserSync.bring(call, _ => base.loadUser());
    }

    /// <summary>The server's parameters take the place of those with which the game was started.</summary>
    public virtual void parseLoginResponse(ValueMap data)
    {
        if (data["response"] is not ValueMap parameters) return;

        SocialApi.getInstance().requestInstallParams();
        var config = ApplicationConfig.getInstance();
        config.init(parameters);
        Trackers.AMPLITUDE.updateUserIdFrovServerVars(parameters);
        Trackers.setUserProperty("Group", config.testAB);
        Trackers.setUserProperty("SocialId", config.socialId ?? "");
        ApiConnector.getInstance().configure(config.token, config.apiHost, supportTurbo: true);
    }

    public override void onUserDataReceived(ValueMap data)
    {
        var hasStayed = _lastPlayer != null && !ApiConnector.getInstance().online;
        if (hasStayed)
        {
            // The other one hasn't come.
            ApplicationConfig.getInstance().init(_lastPlayer!);
            ApiConnector.getInstance().updateToken(ApplicationConfig.getInstance().token);
        }
        _lastPlayer = null;
        base.onUserDataReceived(data);
        if (hasStayed) ConnectDialog.showIfOffline();
        checkOldLog();
        NotificationsManager.getInstance().registerForRemoteNotifications(onNotificationsRegistered);
    }

    public override void initSession() => SessionManager.startSession();

    /// <summary>The run before ended in an error that nobody could be told of.</summary>
    public virtual void checkOldLog()
    {
        if (NativeAppHelper.hasOldLog()) ApiConnector.getInstance().call(new MethodSendDeviceLog("old"));
    }

    public virtual void onNotificationsRegistered(string? token)
    {
        if (token != null) ApiConnector.getInstance().call(new MethodSetNotifToken(token));
    }
}
