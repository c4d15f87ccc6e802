using dorrel.console;
using pellatrove.domain;
using pellatrove.domain.billingItem;
using pellatrove.game;
using pellatrove.misc;
using pellatrove.social.ym;
using vantex.display;
using vantex.events;

namespace pellatrove.social;

/// <summary>The way to the active social network. An object of this class is what a web page offers that shows the game.</summary>
/// <remarks>All news of the page's network come from that object. The log learns what was asked, but not who said what to whom.</remarks>
public class SocialApi : SocialFacade
{
    const string CHANNEL = "SocialApi";

    /// <summary>The one in whose page the game lives.</summary>
    static ISocialApi? _instance;

    protected ISocialApi? _api;

    public static ISocialApi getInstance() => SocialMobileApi.getInstance();

    /// <summary>There is none before <see cref="configure"/>.</summary>
    protected override ISocialApi client => _api!;

    /// <summary>Whoever sees the page is logged in there.</summary>
    public override bool isLoginedIn => _api != null;

    public override bool isLoginingIn => false;
    public override bool checkAutoLogin() => false;

    /// <summary>Another one each time.</summary>
    public override SocialUser adminSocialProfile => makeAdminProfile(ApplicationConfig.getInstance().getFullPath(ADMIN_PHOTO));

    /// <param name="dispatcher">Isn't asked: the news come from here.</param>
    public override void configure(ValueMap? parameters, Sprite container, IEventDispatcher? dispatcher = null)
    {
        _instance = this;
        _api = SocialApiFactory.create(parameters, container, this);
    }

    public override void coreLoaderCompleted() => _api?.coreLoaderCompleted();

    // The page takes no part in these.
    public override void onAcivateApp() { }
    public override void requestInstallParams() { }
    public override void login() { }
    public override void logout() { }
    public override void cancelLogin() { }

    /// <summary>A window of the network is about to cover the game. That doesn't happen on mobile devices.</summary>
    public static void toNativeWindow()
    {
        if (!ApplicationConfig.getInstance().isMobile) _instance?.dispatchEvent(new SocialEvent(SocialEvent.FOCUS_CHANGED, [true]));
    }

    // Prices

    /// <summary>One network has coins of its own. Elsewhere the player pays in his currency.</summary>
    public override BillingItemPriceData getBillingItemPriceData(BillingItem item)
    {
        var hasCoins = network == YahooMobageApi.NETWORK_NAME;
        var (price, oldPrice) = hasCoins ? (item.priceYm, item.priceYmOld) : (item.price, item.oldPrice);
        var currency = Repository.getInstance().socialUser?.exchangeRate.currency;
        return new BillingItemPriceData
        {
            currency = currency,
            isAvaliable = true,
            priceText = inWords(price),
            oldPriceText = inWords(oldPrice),
            localizedPrice = price,
            localizedOldPrice = oldPrice,
        };

        string inWords(float value) => hasCoins ? $"{TextForm.of(value)} {currency}" : $"{currency} {Utils.roundPrice(value)}";
    }

    // Windows of the network

    public override void showOrderBox(string item, string? pricepointId)
    {
        cover("show order box: " + item);
        base.showOrderBox(item, pricepointId);
    }

    public override void getPayerPromotion(string item)
    {
        toNativeWindow();
        base.getPayerPromotion(item);
    }

    public override void showInviteBox()
    {
        cover("show invite box");
        base.showInviteBox();
    }

    public override void showRequestBox(string? userId, string message, string requestKey, string @ref)
    {
        cover("show request box");
        base.showRequestBox(userId, message, requestKey, @ref);
    }

    public override void wallPost(PostingItem postingItem, string postingRef, string? ownerId = null)
    {
        cover("wall post");
        base.wallPost(postingItem, postingRef, ownerId);
    }

    public override void postImage(string message, object data, string postingRef)
    {
        cover("post image");
        base.postImage(message, data, postingRef);
    }

    // What the log has to know besides

    public override void postStory(
        string action, string objectType, string title, string message, string storyImg, string postingRef, bool explicitly)
    {
        log("post story: " + storyImg);
        base.postStory(action, objectType, title, message, storyImg, postingRef, explicitly);
    }

    public override void updatePermissions()
    {
        log("update network permissions");
        base.updatePermissions();
    }

    public override List<SocialUser> getUsersInfo(List<string> userIds)
    {
        log("get users info");
        return base.getUsersInfo(userIds);
    }

    public override List<SocialUser> getAllFriendsInfo(int count)
    {
        log("get all friends");
        return base.getAllFriendsInfo(count);
    }

    public override List<string> getAppFriends()
    {
        log("get app friends");
        return base.getAppFriends();
    }

    public override bool hasInBookmarks()
    {
        log("has in bookmarks");
        return base.hasInBookmarks();
    }

    public override void addToBookmarks()
    {
        log("add to bookmarks");
        base.addToBookmarks();
    }

    public override void isGroupMember()
    {
        log("is group member");
        base.isGroupMember();
    }

    static void cover(string what)
    {
        log(what);
        toNativeWindow();
    }

    static void log(string text) => Cc.logch(CHANNEL, text);
}
