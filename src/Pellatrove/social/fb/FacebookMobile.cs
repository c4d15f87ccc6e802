using dorrel.console;
using pellatrove.misc;
using Platform;

namespace pellatrove.social.fb;

/// <summary>Puts the game's questions to the network, and hands on its answers as they come.</summary>
/// <remarks>The log learns what was asked, and whether it went well. Tokens, names and messages stay out of it.</remarks>
public class FacebookMobile
{
    public const string PUBLISH_ACTIONS = "publish_actions";

    const string CHANNEL = "FacebookMobile";
    const string PERSON = "id,first_name,last_name,picture.width(100).height(100)";

    /// <summary>Seconds: a login that ends within a day is renewed at the start.</summary>
    const long SOON = 24 * 60 * 60;

    readonly ISocialNetwork _network = Host.Network;
    readonly LatestQuestion _login = new(), _publishing = new(), _me = new(), _friends = new(), _invitableFriends = new();
    readonly LinkParams _install = new(), _launch = new();

    bool _isLoginCanceled;
    string? _lastLoginError;

    /// <summary>There is a network at all.</summary>
    public virtual bool isThere => _network.IsThere;

    public virtual bool isInitialized() => _network.Started;
    public virtual bool isLoggedIn() => _network.Token != null;
    public virtual string? getAccessToken() => _network.Token?.Text;
    public virtual string? getUserID() => _network.Token?.UserId;
    public virtual bool isPermissionGranted(string permission) => _network.Token?.Permissions.Contains(permission) == true;

    // The start

    /// <param name="callback">Runs when the network can be asked.</param>
    public virtual void init(Action callback)
    {
        if (isInitialized())
        {
            log("Already initialized");
            callback();
            return;
        }
        log("init");
        _network.Start(() =>
        {
            if (_network.Token is { } token && checkAccessTokenExpire(token)) _network.RefreshToken(() => afterInit(callback));
            else afterInit(callback);
        });
    }

    /// <returns>Whether the login ends soon, or has ended.</returns>
    public virtual bool checkAccessTokenExpire(NetworkToken token)
    {
        var left = token.Until.ToUnixTimeSeconds() - Host.Time.GetUtcNow().ToUnixTimeSeconds();
        log($"The login lasts for {left} more seconds");
        return left < SOON;
    }

    void afterInit(Action callback)
    {
        log($"ready, logged in: {isLoggedIn()}");
        callback();
        onAcivateApp();
        _network.LaunchLink(_launch.take);
        _network.InstallLink(_install.take);
    }

    /// <summary>The player is in the game.</summary>
    public virtual void onAcivateApp()
    {
        if (isInitialized()) _network.Activated();
    }

    // Login

    /// <summary>Whether the player has broken off the last login.</summary>
    public virtual bool isLoginCanceled() => _isLoginCanceled;

    /// <summary>Why the last login failed.</summary>
    public virtual string? getLastLoginError() => _lastLoginError;

    /// <param name="permissions">What the game may read; for more there is <see cref="loginForPublish"/>.</param>
    /// <param name="callback">Runs however it ends.</param>
    public virtual void login(List<string> permissions, Action callback)
    {
        (_isLoginCanceled, _lastLoginError) = (false, null);
        log("login: " + string.Join(',', permissions));
        if (permissions.Contains(PUBLISH_ACTIONS))
        {
            Cc.errorch(CHANNEL, $"login() doesn't ask for {PUBLISH_ACTIONS}, use loginForPublish()");
            return;
        }
        _network.Login(permissions, false, _login.ask<LoginResult>(result =>
        {
            (_isLoginCanceled, _lastLoginError) = (result.IsCancelled, result.Error);
            logResult(result);
            callback();
        }));
    }

    /// <summary>Asks whether the game may write in the player's name.</summary>
    public virtual void loginForPublish(List<string> permissions, Action callback)
    {
        log("loginForPublish: " + string.Join(',', permissions));
        _network.Login(permissions, true, _publishing.ask<LoginResult>(result =>
        {
            logResult(result);
            callback();
        }));
    }

    /// <summary>What was asked about the player comes too late now.</summary>
    public virtual void logout()
    {
        foreach (var question in new[] { _me, _friends, _invitableFriends }) question.drop();
        _network.Logout();
    }

    // Questions

    /// <param name="callback">Gets an error as the network words it.</param>
    public virtual void requestMe(Action<string?> callback) => query(
        "/me?fields=id,name,is_eligible_promo,birthday,picture.width(100).height(100),gender,first_name,last_name,link,timezone,updated_time,verified,locale,currency",
        _me, (answer, _) => callback(answer));

    /// <summary>Asks for the friends who play.</summary>
    /// <param name="callback">Gets none when something is wrong.</param>
    public virtual void requestFriends(Action<string?> callback) =>
        query($"/me/friends?fields=installed,{PERSON}&limit=500", _friends, unlessWrong(callback));

    /// <summary>Asks for those who don't.</summary>
    /// <inheritdoc cref="requestFriends"/>
    public virtual void requestInvitableFriends(Action<string?> callback) =>
        query($"/me/invitable_friends?fields={PERSON}&limit=500", _invitableFriends, unlessWrong(callback));

    /// <summary>Publishes something, or asks for it.</summary>
    /// <param name="method">"get" asks; all others publish.</param>
    public virtual void api(string query, string method, ValueMap? formData, Action<string?> callback)
    {
        log("api " + query.Split('?')[0]);
        var form = method == "get" ? null : formData?.ToDictionary(static field => field.Key, static field => TextForm.of(field.Value)) ?? [];
        _network.Query(query, form, (answer, _) => callback(answer));
    }

    // Windows of the network

    /// <param name="toIds">With commas between them.</param>
    /// <param name="fbRef">What the request is for.</param>
    public virtual void showRequestBox(string message, string toIds, string title, string fbRef, Action<string?> callback)
    {
        log("showRequestBox, ref=" + fbRef);
        var data = $$"""{"fb_ref":"{{fbRef}}", "social_id":"{{getUserID()}}"}""";
        _network.AskFriends(message, toIds.Split(','), title, data, callback);
    }

    /// <summary>Shows something on the page of a friend, or on the player's own.</summary>
    /// <param name="mediaSource">The address of a film or a sound.</param>
    public virtual void feedShare(string? toId, string link, string linkName, string? linkCaption, string linkDescription, string? picture,
        string? mediaSource, Action<string?> callback) =>
        share(new SharedPost(toId, link, linkName, linkCaption, linkDescription, picture, mediaSource), callback);

    /// <summary>Lets the player show a link to whom he wants.</summary>
    public virtual void shareLink(string contentURL, string title, string description, string? photoURL, Action<string?> callback) =>
        share(new SharedPost(null, contentURL, title, null, description, photoURL), callback);

    /// <summary>What a request with this tag wants of friends.</summary>
    public virtual RequestAction getActionTypeByRef(string fbRef) => fbRef switch
    {
        RefsConstants.REQUEST_ASK_LIFE => RequestAction.AskFor,
        RefsConstants.REQUEST_SEND_LIFE => RequestAction.Send,
        _ => RequestAction.Turn,
    };

    void share(SharedPost post, Action<string?> callback)
    {
        log("share");
        _network.Share(post, callback);
    }

    public virtual void logPurchase(float price, string currency, ValueMap? parameters) => _network.Purchase(price, currency, parameters ?? []);

    // Links that have led to the game

    /// <param name="callback">Runs when the parameters are there.</param>
    public virtual void requestInstallParams(Action callback) => _install.request(callback);
    public virtual string? getInstallParam(string name) => _install.get(name);

    /// <summary>They were told; nobody gets them again.</summary>
    public virtual void resetInstallParams() => _install.reset();

    /// <inheritdoc cref="requestInstallParams"/>
    public virtual void requestLaunchParams(Action callback) => _launch.request(callback);
    public virtual string? getLaunchParam(string name) => _launch.get(name);

    /// <inheritdoc cref="resetInstallParams"/>
    public virtual void resetLaunchParams() => _launch.reset();

    void query(string path, LatestQuestion question, Action<string?, string?> callback)
    {
        var ask = question.ask<(string? answer, string? error)>(result =>
        {
            log($"{path.Split('?')[0]}: {(string.IsNullOrEmpty(result.error) ? "answered" : "failed")}");
            callback(result.answer, result.error);
        });
        _network.Query(path, null, (answer, error) => ask((answer, error)));
    }

    static Action<string?, string?> unlessWrong(Action<string?> callback) =>
        (answer, error) => callback(string.IsNullOrEmpty(error) ? answer : null);

    static void logResult(LoginResult result) =>
        log(result.IsCancelled ? "The player has cancelled the login" : result.Error == null ? "logged in" : "The login has failed");

    static void log(string text) => Cc.logch(CHANNEL, text);
}

/// <summary>Whoever asks anew doesn't want the answer to the question before.</summary>
sealed class LatestQuestion
{
    int _number;

    /// <returns>Hands an answer on, once.</returns>
    public Action<T> ask<T>(Action<T> callback)
    {
        var number = ++_number;
        return answer =>
        {
            if (number != _number) return;
            drop();
            callback(answer);
        };
    }

    public void drop() => _number++;
}

/// <summary>The parameters in a link. They are told once.</summary>
sealed class LinkParams
{
    readonly Dictionary<string, string> _values = [];
    Action? _callback;
    bool _isTold;

    public void request(Action callback)
    {
        if (_isTold) return;
        if (_values.Count > 0) callback();
        else _callback = callback;
    }

    public void take(string? link)
    {
        parseParamsToDictionary(link ?? "", _values);
        var callback = _callback;
        _callback = null;
        callback?.Invoke();
    }

    /// <summary>Reads what stands between the signs of an address, as it stands there.</summary>
    static void parseParamsToDictionary(string link, Dictionary<string, string> values)
    {
        foreach (var part in link.Split(["://", "&", "?"], StringSplitOptions.RemoveEmptyEntries))
            if (part.Split('=') is [_, _, ..] field) values[field[0]] = field[1];
    }

    public string? get(string name) => _values.GetValueOrDefault(name);

    public void reset()
    {
        _isTold = true;
        _values.Clear();
    }
}
