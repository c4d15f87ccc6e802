/*
 * Forwards calls to the client that a subclass supplies, so that the subclass overrides only what
 * it answers or adds to. Results come back unchanged, and nothing is stored here. Members without
 * an override, namely configure, destroy, initBilling, isBillingReady, getBillingItemPriceData and
 * getNotFinishedItems, keep the answers of SocialApiBase and don't reach the client. Events aren't
 * forwarded either: listeners on this object hear the client's news only if the client sends it
 * here, which SocialApi arranges by passing itself as dispatcher.
 */
using pellatrove.misc;
using pellatrove.windows.dialogManager.dialogWindowParams;

namespace pellatrove.social;

/// <summary>Stands before a network's client, and hands on to it what it doesn't answer itself.</summary>
public abstract class SocialFacade : SocialApiBase
{
    /// <summary>
    /// Read again at each call, so a subclass may change what it returns. It must be there before a
    /// forwarded member is used: SocialApi has none until configure has run, and a forwarded call
    /// before that throws.
    /// </summary>
    protected abstract ISocialApi client { get; }

    public override string? network => client.network;
    public override object? connection => client.connection;
    public override string? currentUserId => client.currentUserId;
    public override string? accessToken => client.accessToken;
    /// <summary>
    /// Both login flags are the client's, so they change with it and no copy here can fall behind.
    /// SocialApi replaces them with answers of its own.
    /// </summary>
    public override bool isLoginingIn => client.isLoginingIn;
    public override bool isLoginedIn => client.isLoginedIn;
    public override string defaultAvatar => client.defaultAvatar;
    public override SocialUser adminSocialProfile => client.adminSocialProfile;

    public override void coreLoaderCompleted() => client.coreLoaderCompleted();
    public override void onAcivateApp() => client.onAcivateApp();
    public override void requestInstallParams() => client.requestInstallParams();
    public override void parseSocialParams(ValueMap? response) => client.parseSocialParams(response);

    /// <summary>
    /// Returns before the outcome is known. Callers learn it from LOGIN_CHANGED or from the two
    /// login flags.
    /// </summary>
    public override void login() => client.login();
    public override void logout() => client.logout();
    public override void cancelLogin() => client.cancelLogin();
    public override bool checkAutoLogin() => client.checkAutoLogin();

    public override List<string> getRequiredAdditionalPermissions() => client.getRequiredAdditionalPermissions();
    public override bool havePermission(string key) => client.havePermission(key);
    public override void getPermission(List<string> keys) => client.getPermission(keys);
    public override void updatePermissions() => client.updatePermissions();
    public override bool isAllowedToAskPublishPermission() => client.isAllowedToAskPublishPermission();

    public override bool haveFriends => client.haveFriends;
    public override int appFriendsCount => client.appFriendsCount;
    /// <summary>
    /// This and the friend lookups below replace the base class's own queries to UserRepository, so
    /// a network with another source of friends is heard.
    /// </summary>
    public override SocialUser? getFriendInfo(string? id) => client.getFriendInfo(id);
    public override List<SocialUser> getUsersInfo(List<string> userIds) => client.getUsersInfo(userIds);
    public override List<SocialUser> getAllFriendsInfo(int count) => client.getAllFriendsInfo(count);
    public override List<SocialUser> getAppFriendsInfo() => client.getAppFriendsInfo();
    public override List<string> getAppFriends() => client.getAppFriends();
    public override List<SocialUser> getNotAppFriendsInfo() => client.getNotAppFriendsInfo();
    public override List<string> getFriendsUrls(int max) => client.getFriendsUrls(max);
    public override void openFriendListDialog(FriendsListParams friendListParams) => client.openFriendListDialog(friendListParams);

    /// <summary>
    /// The limit and the permission for several friends come from the same client that shows the
    /// request box, so they fit what it accepts.
    /// </summary>
    public override int requestFriendsLimit => client.requestFriendsLimit;
    public override bool isAllowedMultiUserRequests() => client.isAllowedMultiUserRequests();
    public override void showInviteBox() => client.showInviteBox();

    /// <summary>
    /// The userId goes on as one text, even when it holds several ids with commas; splitting it is
    /// left to the client.
    /// </summary>
    public override void showRequestBox(string? userId, string message, string requestKey, string @ref) =>
        client.showRequestBox(userId, message, requestKey, @ref);

    /// <summary>
    /// C# takes a default value from the type through which the call is made. The null for ownerId
    /// must therefore match the one in ISocialApi and SocialApiBase, or the same call would mean
    /// different things.
    /// </summary>
    public override void wallPost(PostingItem postingItem, string postingRef, string? ownerId = null) =>
        client.wallPost(postingItem, postingRef, ownerId);

    public override void postImage(string message, object data, string postingRef) => client.postImage(message, data, postingRef);

    /// <summary>
    /// Six texts in a row are passed by position, so the compiler wouldn't notice two of them
    /// swapped. Keep the order the same as in the interface.
    /// </summary>
    public override void postStory(
        string action, string objectType, string title, string message, string storyImg, string postingRef, bool explicitly) =>
        client.postStory(action, objectType, title, message, storyImg, postingRef, explicitly);

    public override void setStatus(string text) => client.setStatus(text);
    public override string? bestResultAttachment() => client.bestResultAttachment();
    public override string? getBoostersUnlockAttachments(string boosterName) => client.getBoostersUnlockAttachments(boosterName);

    /// <summary>
    /// Only starts the purchase. Success, cancelling and failure arrive later as order events, not
    /// as a result of this call.
    /// </summary>
    public override void showOrderBox(string item, string? pricepointId) => client.showOrderBox(item, pricepointId);
    public override void getPayerPromotion(string item) => client.getPayerPromotion(item);
    public override void openPayerPromotionDialog() => client.openPayerPromotionDialog();
    public override void showFreeCoinsBox() => client.showFreeCoinsBox();

    public override void logPurchase(float priceAmount, string currency, ValueMap parameters) =>
        client.logPurchase(priceAmount, currency, parameters);

    public override bool hasInBookmarks() => client.hasInBookmarks();
    public override void addToBookmarks() => client.addToBookmarks();
    /// <summary>
    /// Returns nothing, although it reads like a question. The answer comes as a GROUP_MEMBER
    /// event, whose isGroupMember property holds it.
    /// </summary>
    public override void isGroupMember() => client.isGroupMember();
    public override bool isAllowedAppRate() => client.isAllowedAppRate();
}
