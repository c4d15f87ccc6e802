/*
 * Links the game to the network through the page it runs in. configure starts the page's library,
 * and socialConnectCallback keeps the player's id and token from its answer. parseSocialParams
 * then reads the server's answer into Repository: the player first, then his permissions, then the
 * two lists of friends. Requests, orders and posts share one path: a method fills a ValueMap,
 * hands it to Facebook.ui with a callback, and the callback turns the answer into news for the
 * game. The granted permissions are kept in a set that havePermission reads without asking the
 * network.
 */
using System.Text.RegularExpressions;
using dorrel.console;
using pellatrove.domain;
using pellatrove.domain.answers;
using pellatrove.game;
using pellatrove.locale;
using pellatrove.misc;
using pellatrove.preloader;
using pellatrove.social.fb.graph;
using pellatrove.windows.dialogManager.dialogWindowParams;
using vantex.display;
using vantex.events;

namespace pellatrove.social.fb;

/// <summary>The network whose players know each other by name, when the game lives in one of its pages.</summary>
/// <remarks>The game's server says who the player and his friends are. The page opens the network's windows, and tells what came of them.</remarks>
public partial class FbApi : WebApiBase
{
    public const string NETWORK_NAME = "FB";
    public const string PUBLISH_ACTIONS = FbMobileApi.PUBLISH_ACTIONS;
    public const string USER_FRIENDS = FbMobileApi.USER_FRIENDS;

    /// <summary>
    /// The list itself is handed out by getRequiredAdditionalPermissions, so a caller that changes
    /// it changes it for all; readonly guards only the reference.
    /// </summary>
    public static readonly List<string> REQUIRED_PERMISSION = [USER_FRIENDS, PUBLISH_ACTIONS];

    /// <summary>The parameter that says under which address the network shows its games.</summary>
    const string CANVAS_URL = "canvasUrl";

    /// <summary>The number of an order that the player has broken off.</summary>
    const int ORDER_CANCELED = 1383010;

    /// <summary>
    /// Null until socialConnectCallback has run. parseProfile copies it, so a profile that was read
    /// earlier has no token.
    /// </summary>
    protected string? _userAccessToken;
    protected string? _appId;
    protected string? _canvasUrl;

    /// <summary>What is allowed stays so.</summary>
    protected readonly HashSet<string> _permissions = [];

    /// <summary>Friends know that the player is here.</summary>
    protected bool _gamePlayPosted;

    public override string? network => NETWORK_NAME;
    public override string? accessToken => _userAccessToken;
    public override bool isAllowedAppRate() => true;

    public override void configure(ValueMap? parameters, Sprite container, IEventDispatcher? dispatcher = null)
    {
        base.configure(parameters, container, dispatcher);
        // Answers about permissions only add names, so without this a second configure would keep
        // what an earlier player had granted.
        _permissions.Clear();
        (_appId, _canvasUrl) = (parameters?.text(ApplicationConfig.APP_ID), parameters?.text(CANVAS_URL));
        Facebook.init(_appId, socialConnectCallback);
    }

    public override void coreLoaderCompleted()
    {
        // The mark is set before the story is sent, so a second call ends here even if the first
        // one threw.
        if (_gamePlayPosted) return;
        _gamePlayPosted = true;
        StoryUtils.gamePlay();
    }

    // The player

    public virtual void socialConnectCallback(ValueMap? authResponse, object? data)
    {
        (_currentUserId, _userAccessToken) = (authResponse?.text("uid"), authResponse?.text("accessToken"));
        log("The page has said who the player is");
    }

    /// <summary>Who plays is named last, and stays one who plays.</summary>
    public override void parseSocialParams(ValueMap? response)
    {
        if (response?.part("me") is { } me)
        {
            // Must come before the permissions: reading them tells SOCIAL_CONNECT, and whoever
            // listens finds the new player in Repository. The friends are read only after that.
            Repository.getInstance().setSocialUser(parseProfile(me));
            if (me.part("permissions")?.items("data") is { } permissions) getPermissionsDataCallback(permissions, null);
        }
        // A missing list counts as an empty one. The players come second, so that their entries
        // are the last to be read.
        foreach (var list in new[] { "invitable_friends", "friends" }) parseFriendsData(response?.parts(list) ?? []);
        // Reached with a null response too, so CONNECTED says that the answer was worked through,
        // and not that a profile came with it.
        Repository.getInstance().fbStatus = SocialNetworkStatus.CONNECTED;
    }

    /// <summary>The player may be here without a profile. Then he has the name of all such players.</summary>
    public override SocialUser parseProfile(ValueMap data)
    {
        var profile = data.text("id") is { } id
            ? new SocialUser(id, data.text("first_name"), data.text("last_name"), data.part("picture")?.part("data")?.text("url"))
            : new SocialUser(ApplicationConfig.getInstance().socialId, BasePreloader.getInstance()?.getDefaultUserName(), "", defaultAvatar);
        profile.inGame = data.flag("installed");
        // Only "male" gives 0. A missing gender gives 1 here, while FbMobileApi gives 0 for it.
        profile.gender = data.text("gender") == "male" ? 0 : 1;
        profile.year = Utils.getYearSocial(data.text("birthday"), "/");
        profile.userAccessToken = _userAccessToken;
        profile.canPayWithMobile = data.flag("canPayWithMobile");
        profile.exchangeRate = new ExchangeRate(data.part("currency"));
        if (isEligible(data)) profile.isEligiblePromo = true;
        return profile;
    }

    /// <summary>Leaves out those without a photo.</summary>
    public override List<string> getFriendsUrls(int max) => SocialApi.getInstance().getFriendsUrls(max);

    // What the player has allowed

    public override List<string> getRequiredAdditionalPermissions() => REQUIRED_PERMISSION;
    /// <summary>
    /// Looks only at what getPermissionsDataCallback has gathered. A permission granted a moment
    /// ago counts once updatePermissions has brought a new answer.
    /// </summary>
    public override bool havePermission(string key) => _permissions.Contains(key);

    /// <summary>
    /// The keys go out as one text with commas: a and b become "a,b".
    /// </summary>
    public override void getPermission(List<string> keys) =>
        Facebook.login(getPermissionCallBack, new ValueMap { ["scope"] = string.Join(',', keys) });

    /// <summary>
    /// True needs data and no failure. The set of permissions isn't touched here; the news only
    /// says how the question ended.
    /// </summary>
    public virtual void getPermissionCallBack(object? data, object? failData) =>
        tell(SocialEvent.PERMISSION_GET, [data != null && failData == null]);

    public override void updatePermissions()
    {
        log("update network permissions");
        Facebook.api("/me/permissions", getPermissionsDataFromFBCallback);
    }

    public virtual void getPermissionsDataFromFBCallback(object? data, object? failData)
    {
        log("permissions: " + (data is List<object?> ? "answered" : "failed"));
        // Anything but a list becomes null, which the next method takes for an empty list, so a
        // failed answer still leads to SOCIAL_CONNECT.
        getPermissionsDataCallback(data as List<object?>, failData);
    }

    public virtual void getPermissionsDataCallback(List<object?>? data, object? failData)
    {
        // Entries with another status are passed over, and don't take a name out of the set. A
        // name that comes twice is kept once.
        foreach (var permission in (data ?? []).OfType<ValueMap>())
            if (permission.text("status") == "granted" && permission.text("permission") is { } name) _permissions.Add(name);
        // Told also when nothing was granted or the answer failed, so that whoever waits for it
        // can go on.
        tell(SocialEvent.SOCIAL_CONNECT);
    }

    // Requests

    /// <summary>The network has no list for that, so the game shows its own.</summary>
    public override void showInviteBox() => openFriendListDialog(new FriendsListParams());

    public override void showRequestBox(string? userId, string message, string requestKey, string @ref)
    {
        log("showRequestBox");
        Facebook.ui("request", new ValueMap { ["to"] = userId, ["message"] = message, ["ref"] = @ref }, showRequestBoxCallback);
    }

    public virtual void showRequestBoxCallback(ValueMap? data)
    {
        // Null stands for failure: no answer, no "request" in it, or no list under "to".
        var friends = data?["request"] == null ? null : data.items("to");
        log("showRequestBox: " + (friends == null ? "failed" : "sent"));
        // Gets the null as well, as failure must be told too; the statistics below hear only of
        // success.
        tellOfRequest(friends);
        if (friends != null) tell(SocialEvent.FRIEND_REQUEST_SUCCESS_STATISTIC, friends);
    }

    // Payments

    public override void showOrderBox(string item, string? pricepointId)
    {
        var order = new ValueMap { ["action"] = "purchaseitem", ["product"] = getFbProductURL(item) };
        if (pricepointId != null) order["pricepoint_id"] = pricepointId;
        log("show order box; item: " + item);
        Facebook.ui("order", order, showOrderBoxCallback);
    }

    public override void getPayerPromotion(string item)
    {
        log("getPayerPromotion; item: " + item);
        // Differs from a purchase in its action and the fixed quantity, but shares the callback,
        // so its end is told as that of an order.
        var order = new ValueMap { ["action"] = "payer_promotion", ["product"] = getFbProductURL(item), ["quantity"] = 1.0 };
        Facebook.ui("order", order, showOrderBoxCallback);
    }

    /// <summary>
    /// Opens no window and tells no news.
    /// </summary>
    public override void showFreeCoinsBox() => log("showFreeCoinsBox");

    /// <summary>The page of the game's server on which the network reads what an item costs.</summary>
    public virtual string getFbProductURL(string item)
    {
        var config = ApplicationConfig.getInstance();
        // Item "coins" and language "en" give apiHost + "billing/fb.info/coins/en". No slash is
        // put after apiHost, so it has to end with one.
        return $"{config.apiHost}billing/fb.info/{item}/{config.serverLang}";
    }

    public virtual void showOrderBoxCallback(ValueMap? data)
    {
        // "initiated" counts like "completed". Listeners get the payment's id first and the signed
        // request second.
        if (data?.text("status") is "completed" or "initiated") tellOfOrder([data["payment_id"], data["signed_request"]]);
        else tell(data?.integer("error_code") == ORDER_CANCELED ? SocialEvent.ORDER_CANCELED : SocialEvent.ORDER_FAIL);
        if (data?.text("error_code") is { } code) Cc.error("data.error_code " + code);
    }

    // Posts

    public override void wallPost(PostingItem postingItem, string postingRef, string? ownerId = null) =>
        newApiPostWall(postingItem, postingRef, ownerId);

    /// <summary>Shares a page of the game's server. It tells of the post, and leads to the game.</summary>
    public virtual void newApiPostWall(PostingItem postingItem, string postingRef, string? ownerId)
    {
        (string name, string? value)[] story =
        [
            ("img", version().Replace(postingItem.attachments ?? "", "")),
            ("ref", $"{postingRef}_{_currentUserId}"),
            ("title", T.domainText("common", "game_name")),
            ("desc", postingItem.message),
        ];
        var share = new ValueMap();
        // Without an owner the field is left out altogether, not sent empty.
        if (!string.IsNullOrEmpty(ownerId)) share["to"] = ownerId;
        share["app_id"] = _appId;
        // The ref goes here without the player's id, which has its own field; in the story's page
        // the two are joined with "_". The address is put together without a slash after
        // _canvasUrl.
        share["redirect_uri"] = $"{_canvasUrl}{_appName}/?ref={postingRef}&social_id={_currentUserId}";
        // Values are escaped, or a sign such as & in a message would cut the address short: "5 &
        // up" becomes "5%20%26%20up". A null value leaves an empty field.
        share["href"] = ApplicationConfig.getInstance().storyUrl + "?"
            + string.Join('&', story.Select(static field => $"{field.name}={Uri.EscapeDataString(field.value ?? "")}"));
        log("wall post (share)");
        Facebook.ui("share", share, postCallback);
    }

    public virtual void postCallback(ValueMap? data)
    {
        // An empty answer counts as posted, since it names no error. Null doesn't, nor does an
        // error_code without an id; with an id the post counts in spite of the code.
        var isPosted = data != null && (data.ContainsKey("id") || data.ContainsKey("post_id") || !data.ContainsKey("error_code"));
        log("wall post: " + (isPosted ? "sent" : "canceled"));
        tellOfPost(isPosted);
    }

    /// <summary>
    /// Only logs, so a caller mustn't wait for news of a post.
    /// </summary>
    public override void postStory(
        string action, string objectType, string title, string message, string storyImg, string postingRef, bool explicitly) =>
        log("post story");

    static void log(string text) => Cc.log("[fb api] " + text);

    /// <summary>
    /// Takes the version off a picture's address: "win.jpg?v=1.2" becomes "win.jpg". The match ends
    /// at the first sign that is no letter, digit, underscore, = or dot.
    /// </summary>
    [GeneratedRegex(@"\?[\w=.]*")]
    private static partial Regex version();
}
