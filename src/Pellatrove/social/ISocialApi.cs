using pellatrove.domain.billingItem;
using pellatrove.misc;
using pellatrove.windows.dialogManager.dialogWindowParams;
using vantex.display;
using vantex.events;

namespace pellatrove.social;

/// <summary>A social network: its players, friends, posts and payments.</summary>
/// <remarks>What it finds out comes as a <see cref="SocialEvent"/>, sent on this object. Whoever waits for one listens before he asks.</remarks>
public interface ISocialApi : IEventDispatcher
{
    // The player

    /// <summary>The network's short name, such as "FB"; none when there is no network here.</summary>
    string? network { get; }

    /// <summary>What the network itself has to offer, for those that have such a thing.</summary>
    object? connection { get; }

    /// <summary>None while the player isn't logged in.</summary>
    string? currentUserId { get; }

    /// <summary>None while the player isn't logged in.</summary>
    string? accessToken { get; }

    bool isLoginingIn { get; }
    bool isLoginedIn { get; }

    /// <summary>The picture of those who have none.</summary>
    string defaultAvatar { get; }

    /// <summary>The sender of mail from the game itself.</summary>
    SocialUser adminSocialProfile { get; }

    /// <param name="dispatcher">Sends the news; none for this object.</param>
    void configure(ValueMap? parameters, Sprite container, IEventDispatcher? dispatcher = null);

    /// <summary>The texts and pictures that all screens share are there.</summary>
    void coreLoaderCompleted();

    /// <summary>The player is back in the game.</summary>
    void onAcivateApp();

    /// <summary>Asks how the player came to the game.</summary>
    void requestInstallParams();

    void parseSocialParams(ValueMap? response);
    void destroy();

    void login();
    void logout();
    void cancelLogin();

    /// <summary>Logs in without a question, if the player did so before.</summary>
    /// <returns>Whether it does.</returns>
    bool checkAutoLogin();

    // What the player has allowed

    List<string> getRequiredAdditionalPermissions();
    bool havePermission(string key);

    /// <summary>Ends in <see cref="SocialEvent.PERMISSION_GET"/>.</summary>
    void getPermission(List<string> keys);

    void updatePermissions();

    /// <summary>Whether the player may be asked to let the game post.</summary>
    bool isAllowedToAskPublishPermission();

    // Friends

    /// <summary>Whether there can be friends at all.</summary>
    bool haveFriends { get; }

    int appFriendsCount { get; }

    /// <summary>None for a stranger.</summary>
    SocialUser? getFriendInfo(string? id);

    List<SocialUser> getUsersInfo(List<string> userIds);

    /// <param name="count">At most so many; 0 or less for all.</param>
    List<SocialUser> getAllFriendsInfo(int count);

    /// <summary>Friends who play.</summary>
    List<SocialUser> getAppFriendsInfo();
    List<string> getAppFriends();

    /// <summary>Friends who don't play.</summary>
    List<SocialUser> getNotAppFriendsInfo();

    /// <summary>Addresses of friends' pictures.</summary>
    List<string> getFriendsUrls(int max);

    /// <summary>Lets the player choose friends.</summary>
    void openFriendListDialog(FriendsListParams friendListParams);

    // Requests

    /// <summary>The most friends whom one request reaches.</summary>
    int requestFriendsLimit { get; }

    /// <summary>One request may go to several friends.</summary>
    bool isAllowedMultiUserRequests();

    /// <summary>Asks friends for something. Ends in <see cref="SocialEvent.FRIEND_REQUEST_SUCCESS"/> or <see cref="SocialEvent.FRIEND_REQUEST_FAIL"/>.</summary>
    /// <param name="userId">One or several, with commas between them.</param>
    void showRequestBox(string? userId, string message, string requestKey, string @ref);

    void showInviteBox();

    // Posts. All end in SocialEvent.WALL_POST_SUCCESS or WALL_POST_CANCELED.

    /// <param name="postingRef">What the post is about.</param>
    /// <param name="ownerId">The friend on whose wall it stands; none for the player's own.</param>
    void wallPost(PostingItem postingItem, string postingRef, string? ownerId = null);

    void postImage(string message, object data, string postingRef);

    /// <param name="explicitly">The player has asked for it, so friends see it at once.</param>
    void postStory(string action, string objectType, string title, string message, string storyImg, string postingRef, bool explicitly);

    void setStatus(string text);

    /// <summary>The address of a picture for posts about results.</summary>
    string? bestResultAttachment();

    /// <summary>The address of a picture for posts about a new booster.</summary>
    string? getBoostersUnlockAttachments(string boosterName);

    // Payments

    /// <summary>Ends in "complete" or "error".</summary>
    void initBilling();

    /// <summary>The store answers.</summary>
    bool isBillingReady();

    /// <summary>What the store says about an item's price; about one that it doesn't know: "Not found".</summary>
    BillingItemPriceData getBillingItemPriceData(BillingItem item);

    /// <summary>Ends in <see cref="SocialEvent.ORDER_SUCCESS"/>, <see cref="SocialEvent.ORDER_CANCELED"/> or <see cref="SocialEvent.ORDER_FAIL"/>.</summary>
    void showOrderBox(string item, string? pricepointId);

    /// <summary>What the player has paid for and not got yet; none when there is nothing, and before the store is ready.</summary>
    List<BillingItem>? getNotFinishedItems();

    void logPurchase(float priceAmount, string currency, ValueMap parameters);

    /// <summary>Buys with what the network adds to a first payment.</summary>
    void getPayerPromotion(string item);
    void openPayerPromotionDialog();

    /// <summary>Lets the player earn coins.</summary>
    void showFreeCoinsBox();

    // The game's own place in the network

    bool hasInBookmarks();
    void addToBookmarks();

    /// <summary>Ends in <see cref="SocialEvent.GROUP_MEMBER"/>.</summary>
    void isGroupMember();

    /// <summary>The player may be asked to rate the game.</summary>
    bool isAllowedAppRate();
}
