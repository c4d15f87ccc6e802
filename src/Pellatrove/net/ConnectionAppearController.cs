using com.morvane.pellatrove.analytics;
using dorrel.console;
using pellatrove.domain;
using pellatrove.game;
using pellatrove.localProgress.user;
using pellatrove.misc;
using pellatrove.net.methods;
using pellatrove.social;

namespace pellatrove.net;

/// <summary>Brings the server, when it can be reached again, what was done without it, and takes over what it knows better.</summary>
public class ConnectionAppearController(ApiConnector apiConnector)
{
    /// <summary>Seconds until the next look whether the game has started.</summary>
    public const float SYNC_DELAY = 2;

    const string NAME = "ConnectionAppearController :: ";

    protected readonly ApiConnector _apiConnector = apiConnector;

    bool _isRepeated;

    public virtual void onConnectionAppear()
    {
        if (!SocialApi.getInstance().isBillingReady()) SocialApi.getInstance().initBilling();
        syncUser();
        checkOldLog();
    }

    /// <summary>Before the game has started there is no player to bring; without a login nobody would know whose he is.</summary>
    public virtual void syncUser()
    {
        Delayed.killCallsTo(syncUser);
        if (!_apiConnector.hasToken())
            _apiConnector.addUrgentCommand(new MethodMobileLogin(), onMobileLogin);
        else if (!Repository.getInstance().gameStarted)
            Delayed.call0(SYNC_DELAY, syncUser);
        else
            MethodUserSync.bring(_apiConnector.addUrgentCommand, onUserSyncCompeted);
    }

    public virtual void onMobileLogin(ValueMap answer)
    {
        if (answer.response() is not { } parameters) return;

        var config = ApplicationConfig.getInstance();
        config.init(parameters);
        _apiConnector.updateToken(config.token);
        Trackers.AMPLITUDE.updateUserIdFrovServerVars(parameters);
        if (_apiConnector.hasToken()) syncUser();
    }

    public virtual void onUserSyncCompeted(ValueMap answer)
    {
        Cc.log(NAME + "onUserSyncCompeted");
        if (MethodUserSync.applyAnswer(answer) == 0) return;

        // The player has gone on meanwhile, or the server has lost something. A server that never takes it is asked once.
        _isRepeated = !_isRepeated && LocalUserDataProcessor.getInstance().sync.needSync;
        if (_isRepeated) syncUser();
    }

    /// <summary>The run before ended in an error that nobody could be told of.</summary>
    public virtual void checkOldLog()
    {
        if (NativeAppHelper.hasOldLog()) _apiConnector.call(new MethodSendDeviceLog("old"));
    }

    public void destroy() => Delayed.killCallsTo(syncUser);
}
