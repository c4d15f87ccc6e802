using com.morvane.pellatrove.analytics;
using corvant;
using corvant.data;
using corvant.easing;
using dorrel.console;
using injection;
using pellatrove.domain;
using pellatrove.domain.mails;
using pellatrove.loader;
using pellatrove.localProgress;
using pellatrove.localProgress.user;
using pellatrove.misc;
using pellatrove.net;
using pellatrove.net.methods;
using pellatrove.preloader;
using pellatrove.social;
using vantex.events;

namespace pellatrove;

/// <summary>Asks the server for everything that the game needs to begin, and then sends "complete".</summary>
/// <remarks>Every call is answered: offline from what is kept on the device, else the connector leads the player out of it.</remarks>
public partial class GameInitScenario : EventDispatcher
{
    const string CHANNEL = "GameInitScenario";

    /// <summary>How far the preloader's bar creeps meanwhile, in percent and seconds.</summary>
    const int SHARE = 60, SECONDS = 40;

    [Injected] protected CoreLoader _coreLoader;

    protected bool _completed;
    protected BasePreloader? _preloader = BasePreloader.getInstance();

    public GameInitScenario()
    {
        if (_preloader == null) return;

        progressUpdate = 0;
        TweenLite.to(this, SECONDS, new TweenLiteVars().prop(nameof(progressUpdate), SHARE).ease(Cubic.easeOut));
    }

    /// <summary>Moves the preloader's bar, in percent.</summary>
    public virtual double progressUpdate
    {
        get => _preloader?.getPreloaderLoadedPrecents() ?? 0;
        set => _preloader?.updateProgress(value);
    }

    /// <summary>The player is known.</summary>
    public virtual bool completed => _completed;

    /// <summary>Begins again for another player.</summary>
    public virtual void reload() => initApi();

    public virtual void initApi() => call(Methods.makeSyncTime(TimeUtil.localTime), onSyncTime);

    public virtual void onSyncTime(ValueMap data)
    {
        Cc.logch(CHANNEL, "time synced");
        if (data["response"] is ValueMap times) Repository.getInstance().syncTimeUtil(times);
        _coreLoader.loader.addEventListener(CoreResourceLoader.COMPLETE, completeLoadVersions);
        _coreLoader.loadVersions();
    }

    public virtual void completeLoadVersions(Event @event)
    {
        Cc.logch(CHANNEL, "completeLoadVersions");
        _coreLoader.loader.removeEventListener(CoreResourceLoader.COMPLETE, completeLoadVersions);
        loadUser();
    }

    /// <summary>The answers come in the order of the calls.</summary>
    public virtual void loadUser()
    {
        call(Methods.makeGameConfig().disableVersionCheck(), onGameConfig);
        MailManager.getInstance().addEventListener(MailManager.MAIL_LOAD_COMPLETE, onMailLoaded);
        MailManager.getInstance().checkMail(delayed: true, isDisableVersionCheck: true);
        call(Methods.makeUserSocialParams().disableVersionCheck(), userSocialParams);
        // The server takes a level that was left with the program for a lost one, unless it hears better before.
        if (LocalWin.report() is { } win) call(win, static _ => { });
        call(Methods.makeUserGet().disableVersionCheck(), onUserDataReceived);
    }

    public virtual void onGameConfig(ValueMap data)
    {
        Cc.logch(CHANNEL, "config updated");
        if (data["response"] is ValueMap config) takeSettings(data, config);
        fixUnsupportedLang();
    }

    /// <summary>When the server's settings can't be read, those with which the game has begun before serve.</summary>
    static void takeSettings(ValueMap data, ValueMap config)
    {
        try
        {
            Repository.getInstance().setGameConfig(config);
        }
        catch (Exception e) when (LocalDataProcessor.getSavedResponse(MethodConfigGame.SAVED)?["response"] is ValueMap saved)
        {
            Cc.errorch(CHANNEL, $"The server's settings can't be read: {e}");
            data["response"] = saved;
            Repository.getInstance().setGameConfig(saved);
        }
    }

    public virtual void fixUnsupportedLang()
    {
        var config = ApplicationConfig.getInstance();
        if (Repository.getInstance().gameConfig?.languagesList?.ContainsKey(config.serverLang) != false) return;

        Cc.log($"Fix unsuported lang from {config.serverLang} to en");
        config.serverLang = "en";
    }

    public virtual void onMailLoaded(Event @event)
    {
        Cc.logch(CHANNEL, "onMailLoaded");
        MailManager.getInstance().removeEventListener(MailManager.MAIL_LOAD_COMPLETE, onMailLoaded);
    }

    public virtual void userSocialParams(ValueMap data)
    {
        Analytics.track(Analytics.ACT_INIT, Analytics.ACT_INIT_SOCIAL);
        SocialApi.getInstance().parseSocialParams(data["response"] as ValueMap);
        checkPermissions();
    }

    public virtual void onUserDataReceived(ValueMap data)
    {
        Cc.logch(CHANNEL, "user data received");
        if (data["response"] is ValueMap user) Repository.getInstance().setUser(user);
        Repository.getInstance().levelResult.recall(Repository.getInstance().user);
        Ticker.getInstance().addListenerSec1(LivesRestorer.onTimerTick);
        _completed = true;
        SocialApi.getInstance().initBilling();
        initSession();
        dispatchCompleted();
    }

    public virtual void initSession() => SessionManager.initSessionEndParams();

    public virtual void dispatchCompleted() => dispatchEvent(new Event(Event.COMPLETE));

    public virtual void onBillingReady() { }

    protected static void call(Method method, System.Action<ValueMap> callback) => ApiConnector.getInstance().call(method, callback);
}
