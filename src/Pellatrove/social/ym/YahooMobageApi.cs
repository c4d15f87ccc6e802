using dorrel.console;
using pellatrove.domain;
using pellatrove.domain.answers;
using pellatrove.domain.billingItem;
using pellatrove.locale;
using pellatrove.misc;
using Platform;
using vantex.display;
using vantex.events;

namespace pellatrove.social.ym;

/// <summary>The network that has coins of its own, when the game lives in one of its pages. The page knows everything, and is asked for all.</summary>
public class YahooMobageApi : WebApiBase
{
    public const string NETWORK_NAME = "YM";

    const string CHANNEL = "YahooMobageApi", COIN = "コイン";

    /// <summary>Stands before the ids, where the network itself writes them.</summary>
    protected string? _platformPrefix;

    protected YahooMobageJSBridge? _jsBridge;

    public override string? network => NETWORK_NAME;
    public override bool havePermission(string key) => true;
    public override bool isAllowedMultiUserRequests() => false;

    static string gameName => T.domainText("common", "game_name");

    public override void configure(ValueMap? parameters, Sprite container, IEventDispatcher? dispatcher = null)
    {
        log("configure");
        base.configure(parameters, container, dispatcher);
        _jsBridge ??= new YahooMobageJSBridge();
        _jsBridge.init(onApiInited);
    }

    // People

    /// <param name="jsonResult">The player and his friends. Without a readable answer the game begins all the same.</param>
    public virtual void onApiInited(string? jsonResult)
    {
        log("onApiInited");
        var answer = JsonExtension.jsonToDictionary(jsonResult);
        if (answer == null && !string.IsNullOrEmpty(jsonResult)) Cc.errorch(CHANNEL, "onApiInited : JSON Error!");
        if (answer?.part("me") is { } me)
        {
            var profile = parseProfile(me);
            profile.exchangeRate.setCurrency(COIN);
            _currentUserId = profile.userId;
            Repository.getInstance().setSocialUser(profile);
        }
        parseFriendsData(answer?.parts("friends") ?? []);
        Repository.getInstance().fbStatus = SocialNetworkStatus.CONNECTED;
    }

    public override SocialUser parseProfile(ValueMap data)
    {
        var profile = new SocialUser(getShortId(data.text("id")), data.text("displayName") ?? "", "", data.text("photo") ?? "")
        {
            inGame = data.flag("hasApp"),
            gender = data.text("gender") == "male" ? 0 : 1,
            year = Host.Time.GetLocalNow().Year - data.integer("age"),
        };
        if (isEligible(data)) profile.isEligiblePromo = true;
        return profile;
    }

    /// <summary>Without the name of the network's platform, if that stands before it.</summary>
    public virtual string? getShortId(string? fullID)
    {
        if (fullID?.Split(':') is not [var platform, var id]) return fullID;
        _platformPrefix = platform;
        return id;
    }

    /// <summary>With the name of the platform.</summary>
    public virtual string? makeFullUserID(string? userID) =>
        string.IsNullOrEmpty(userID) || userID.Contains(':') || string.IsNullOrEmpty(_platformPrefix) ? userID : $"{_platformPrefix}:{userID}";

    /// <summary>An empty one for a friend without a photo.</summary>
    public override List<string> getFriendsUrls(int max) => SocialApi.getInstance().getAllFriendsInfo(max).ConvertAll(static friend => friend.photo ?? "");

    // Payments

    public override void showOrderBox(string item, string? pricepointId)
    {
        log("showOrderBox : " + item);
        if (Repository.getInstance().billingItemManager.getItemById(item) is not { } product)
        {
            tell(SocialEvent.ORDER_FAIL);
            return;
        }
        _jsBridge!.showPaymentBox(showOrderBoxCallback, new ValueMap
        {
            ["imageUrl"] = getYmProductIconURL(product),
            ["name"] = product.titleByRewards,
            ["price"] = product.priceYm,
            ["count"] = 1,
            ["skuId"] = product.id,
        });
    }

    public virtual string getYmProductIconURL(BillingItem product) =>
        string.IsNullOrEmpty(product.iconUrl) ? defaultAvatar : ApplicationConfig.getInstance().billingIconsUrl + product.iconUrl;

    public virtual void showOrderBoxCallback(string? jsonString)
    {
        if (JsonExtension.jsonToDictionary(jsonString) is { } order) tellOfOrder([order["orderId"], order["orderId"]]);
        else tell(SocialEvent.ORDER_CANCELED);
    }

    public override void showFreeCoinsBox() => log("showFreeCoinsBox");

    // Requests

    public override void showInviteBox()
    {
        log("showInviteBox");
        _jsBridge!.inviteFriends(onInviteBoxResult);
    }

    public virtual void onInviteBoxResult(string? jsonResult) => tellOfRequest(friendsIn(jsonResult));

    public override void showRequestBox(string? userId, string message, string requestKey, string @ref)
    {
        log("showRequestBox");
        _jsBridge!.sendMiniMail(showRequestBoxCallback, SocialTexts.getText(SocialTexts.FB_INVITE_BOX_TITLE), message, userId);
    }

    public virtual void showRequestBoxCallback(string? jsonResult) => tellOfRequest(friendsIn(jsonResult));

    // Posts

    /// <summary>Friends get a letter: only the player writes on his wall.</summary>
    public override void wallPost(PostingItem postingItem, string postingRef, string? ownerId = null)
    {
        log("wallPost");
        if (ownerId == null || ownerId == _currentUserId) post(gameName, postingItem.message, postingItem.attachments);
        else _jsBridge!.sendMiniMail(answer => postCallback(friendsIn(answer)), gameName, postingItem.message, ownerId);
    }

    public override void postStory(
        string action, string objectType, string title, string message, string storyImg, string postingRef, bool explicitly)
    {
        log("postStory");
        post(title, message, ApplicationConfig.getInstance().getFullPath("misc/posts/story/" + storyImg));
    }

    public virtual void postCallback(object? data) => tellOfPost(data is not (null or false));

    public override void postImage(string message, object data, string postingRef) => log("postImage");

    // The game's own place in the network

    public override void addToBookmarks() => log("addToBookmarks is not supported");

    /// <summary>There is no group, so nobody has to be asked to join.</summary>
    public override void isGroupMember() => tell(SocialEvent.GROUP_MEMBER, [true]);

    void post(string title, string message, string? picture) => _jsBridge!.wallPost(postCallback, new ValueMap
    {
        ["url"] = ApplicationConfig.getInstance().gameUrl,
        ["imageUrl"] = picture,
        ["title"] = title,
        ["message"] = message,
        ["imageType"] = "image/jpeg",
    });

    /// <returns>Those who got something; none when nobody did.</returns>
    static List<object?>? friendsIn(string? json) => JsonExtension.jsonToArray(json) is { Count: > 0 } friends ? friends : null;

    static void log(string text) => Cc.logch(CHANNEL, text);
}
