using com.morvane.pellatrove.analytics;
using dorrel.console;
using pellatrove.domain;
using pellatrove.domain.answers;
using pellatrove.domain.top;
using pellatrove.loader;
using pellatrove.misc;
using pellatrove.net;
using pellatrove.net.methods;
using pellatrove.preloader;
using pellatrove.windows.friendsInviteDialog;
using Platform;
using vantex.display;
using vantex.events;

namespace pellatrove.social.fb;

/// <summary>The network whose players know each other by name.</summary>
/// <remarks>A login goes step by step: the player says who he is, then come his profile, the friends who play, and the others.</remarks>
public partial class FbMobileApi : SocialApiBase
{
    public const string NETWORK_NAME_OFFLINE = "mobile";
    public const string NETWORK_NAME_ONLINE = "FB";

    /// <summary>The permission to post in the player's name.</summary>
    public const string PUBLISH_ACTIONS = FacebookMobile.PUBLISH_ACTIONS;
    public const string USER_FRIENDS = "user_friends";

    /// <summary>What every login asks for, and what the game may ask for later.</summary>
    public static readonly List<string> REQUIRED_PERMISSION = [USER_FRIENDS], ADDITIONAL_PERMISSION = [PUBLISH_ACTIONS];

    const string CHANNEL = "FbMobileApi";
    const int YEAR_LENGTH = 4;

    protected readonly FacebookMobile _facebookMobile = new();

    /// <summary>Gets all news. Without one the game has begun anew, and late answers mean nothing.</summary>
    protected IEventDispatcher? _dispatcher;

    protected bool _isLoggedIn, _isLoginingIn;
    protected string? _currentUserId, _userAccessToken;
    protected string _network = NETWORK_NAME_OFFLINE;

    /// <summary>The player has changed his mind while he was being logged in.</summary>
    protected bool _isCancelLogin;

    /// <summary>An error has led to a new login once already.</summary>
    protected bool _reloginedOnError;

    /// <summary>Nobody has asked the player: he was still logged in.</summary>
    protected bool _isAutoLogin;

    /// <summary>The network has said who is logged in, and for long enough.</summary>
    protected bool _isInitCompleted;

    protected bool _isReadyToCheckAutoLogin;

    public override string? network => _facebookMobile.isThere ? _network : null;
    public override string? currentUserId => _currentUserId;
    public override string? accessToken => _userAccessToken;
    public override bool isLoginingIn => _isLoginingIn;
    public override bool isLoginedIn => _isLoggedIn && _facebookMobile.isLoggedIn();

    public override void configure(ValueMap? parameters, Sprite container, IEventDispatcher? dispatcher = null)
    {
        _dispatcher = dispatcher;
        _isInitCompleted = _isReadyToCheckAutoLogin = false;
        _facebookMobile.init(onInitCompleted);
    }

    public virtual void onInitCompleted()
    {
        _isInitCompleted = true;
        _isLoggedIn = _facebookMobile.isLoggedIn();
        if (_isReadyToCheckAutoLogin) checkAutoLogin();
    }

    public override void destroy() => _dispatcher = null;

    public override void onAcivateApp() => _facebookMobile.onAcivateApp();

    public override void logPurchase(float priceAmount, string currency, ValueMap parameters) =>
        _facebookMobile.logPurchase(priceAmount, currency, parameters);

    /// <summary>Whoever plays for the first time has no opinion yet.</summary>
    public override bool isAllowedAppRate() => SessionsCounter.value > 1;

    // Login

    /// <summary>Without the server the player counts as a stranger, though the network remembers him.</summary>
    public override bool checkAutoLogin()
    {
        _isReadyToCheckAutoLogin = true;
        if (!_isInitCompleted || !_facebookMobile.isLoggedIn()) return false;

        if (ApiConnector.getInstance().online)
        {
            _isAutoLogin = true;
            onLoginCompleted();
        }
        else
        {
            _isLoggedIn = false;
        }
        return true;
    }

    public override void login()
    {
        if (_isLoginingIn)
        {
            Cc.errorch(CHANNEL, "login : already logining in!");
            return;
        }
        status = SocialNetworkStatus.CONNECTING;
        _isAutoLogin = _isCancelLogin = false;
        _isLoginingIn = true;
        _facebookMobile.login(REQUIRED_PERMISSION, onLoginCompleted);
        tell(SocialEvent.LOGIN_CHANGED);
    }

    public virtual void onLoginCompleted()
    {
        if (!isActual()) return;

        _isLoginingIn = false;
        (_currentUserId, _userAccessToken) = (_facebookMobile.getUserID(), _facebookMobile.getAccessToken());
        _isLoggedIn = _facebookMobile.isLoggedIn();
        // Whoever else is logged in on this device doesn't take the player's place without a question.
        var isStranger = _isAutoLogin && _currentUserId != ApplicationConfig.getInstance().socialId;
        _isAutoLogin = false;
        if (isStranger || _isCancelLogin)
        {
            Cc.logch(CHANNEL, isStranger ? "This account is not the player's" : "login was cancelled, ignore result and logout");
            logout();
            return;
        }
        tell(SocialEvent.LOGIN_CHANGED);
        if (_currentUserId == null || _userAccessToken == null)
        {
            status = SocialNetworkStatus.FAILED;
            allDataGotten();
        }
        else
        {
            _network = NETWORK_NAME_ONLINE;
            requestMe();
        }
    }

    public virtual void requestMe() => _facebookMobile.requestMe(onMeCompleted);

    /// <param name="jsonResult">An empty answer leaves the player without a profile.</param>
    public virtual void onMeCompleted(string? jsonResult)
    {
        if (!isActual()) return;

        if (!string.IsNullOrEmpty(jsonResult))
        {
            if (JsonExtension.jsonToDictionary(jsonResult) is not { } profile || profile.ContainsKey("error"))
            {
                loginAgain(isAnswer: JsonExtension.isValidJSON(jsonResult));
                return;
            }
            Repository.getInstance().setSocialUser(parseProfile(profile));
        }
        tell(SocialEvent.ME_RECEIVED);
        requestFriends();
    }

    public virtual void allDataGotten()
    {
        if (!isActual()) return;
        if (isLoginedIn) status = SocialNetworkStatus.CONNECTED;
        tell(SocialEvent.LOGIN_CHANGED);
    }

    public override void logout()
    {
        Cc.logch(CHANNEL, "logout");
        _network = NETWORK_NAME_OFFLINE;
        (_currentUserId, _userAccessToken, _friendListParams) = (null, null, null);
        _isLoggedIn = false;
        _facebookMobile.logout();
        if (CoreLoader.getInstance() != null) AvatarCacheLoader.getInstance().unloadAll();
        GameTopHelper.getInstance().resetCache();
        Repository.getInstance().stoneFriendManager.resetGameFriends();
        UserRepository.unregisterAllUsers();
        FriendsInviteDialog.forgetFriends();
        switchToAbstractUser();
        status = SocialNetworkStatus.DISCONNECTED;
        if (_dispatcher == null) return;
        tell(SocialEvent.LOGIN_CHANGED);
        tell(SocialEvent.UPDATE_AVATARS);
    }

    /// <summary>A login on its way ends when the network has answered.</summary>
    public override void cancelLogin()
    {
        _isCancelLogin = true;
        if (!_isLoginingIn && isLoginedIn) logout();
    }

    /// <summary>One of <see cref="SocialLoginErrors"/>; none when the last login went well.</summary>
    public virtual string? getLastLoginError() =>
        _facebookMobile.isLoginCanceled() ? SocialLoginErrors.ERROR_LOGIN_CANCELED
        : _facebookMobile.getLastLoginError() == null ? null
        : SocialLoginErrors.ERROR_LOGIN_FACEBOOK_ERROR;

    public virtual void switchToAbstractUser() =>
        Repository.getInstance().setSocialUser(new SocialUser(SocialUser.NOBODY, BasePreloader.getInstance()?.getDefaultUserName(), "", ""));

    // How the player has come

    public override void requestInstallParams()
    {
        _facebookMobile.requestInstallParams(onInstallParamsReady);
        _facebookMobile.requestLaunchParams(onLaunchParamsReady);
    }

    public virtual void onInstallParamsReady()
    {
        if (_facebookMobile.getInstallParam("ref") is not { Length: > 0 } referrer) return;

        var campaign = _facebookMobile.getInstallParam("campaign") ?? "";
        ApiConnector.getInstance().call(new MethodUserSetInstallRef(referrer, campaign));
        track(("InstallRef", referrer), ("Campaign", campaign), ("InstallDate", today));
        _facebookMobile.resetInstallParams();
    }

    public virtual void onLaunchParamsReady()
    {
        if (_facebookMobile.getLaunchParam("ref") is not { Length: > 0 } referrer) return;

        var campaign = _facebookMobile.getLaunchParam("campaign") ?? "";
        ApiConnector.getInstance().call(new MethodUserSetReturnRef(referrer, campaign));
        track(("ReturnRef", referrer), ("ReturnCampaign", campaign), ("ReturnDate", today));
        _facebookMobile.resetLaunchParams();
    }

    /// <summary>Reads what the network says of a person.</summary>
    public virtual SocialUser parseProfile(ValueMap data)
    {
        var profile = new SocialUser(data.text("id") ?? "0", data.text("first_name"), data.text("last_name"), picture(data))
        {
            year = year(data.text("birthday")),
            canPayWithMobile = data["canPayWithMobile"] is true,
            gender = data.ContainsKey("gender") && data.text("gender") != "male" ? 1 : 0,
            inGame = data.flag("installed"),
        };
        if (data.part("currency") is { } currency) profile.exchangeRate = new ExchangeRate(currency);
        if (data["is_eligible_promo"] is true or 1.0) profile.isEligiblePromo = true;
        return profile;
    }

    static string? picture(ValueMap data) => data.part("picture")?.part("data")?.text("url");

    /// <summary>The network leaves it out for who doesn't want it known.</summary>
    static int year(string? birthday) =>
        ValueForm.leadingInteger((birthday ?? "").Split('/').LastOrDefault(static part => part.Length == YEAR_LENGTH));

    static string status { set => Repository.getInstance().fbStatus = value; }

    /// <summary>With months from 0 on, as the reports have them.</summary>
    static string today
    {
        get
        {
            var now = Host.Time.GetLocalNow();
            return $"{now.Year}-{now.Month - 1}-{now.Day}";
        }
    }

    static void track(params (string name, string value)[] properties)
    {
        foreach (var (name, value) in properties) Trackers.setUserProperty(name, value);
    }

    /// <param name="isAnswer">The network has said that the login doesn't hold any more; a new one may. That is tried once.</param>
    void loginAgain(bool isAnswer)
    {
        logout();
        if (!isAnswer || _reloginedOnError) return;
        _reloginedOnError = true;
        login();
    }

    bool isActual()
    {
        if (_dispatcher == null) Cc.logch(CHANNEL, "this intance is not actual");
        return _dispatcher != null;
    }

    void tell(string type, List<object?>? args = null)
    {
        if (isActual()) _dispatcher!.dispatchEvent(new SocialEvent(type, args));
    }
}
