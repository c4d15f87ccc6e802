using System.Collections.Generic;
using pellatrove.domain.billingItem;
using pellatrove.misc;
using pellatrove.windows.dialogManager.dialogWindowParams;
using vantex.display;
using vantex.events;

namespace pellatrove.social;

/// <summary>A social network: its players, friends and payments.</summary>
[NotBuiltYet]
public interface ISocialApi : IEventDispatcher
{
    /// <summary>The network's short name, such as "FB".</summary>
    string? network { get; }

    /// <summary>None while the player isn't logged in.</summary>
    string? currentUserId { get; }

    bool isLoginedIn { get; }

    /// <summary>The picture of those who have none.</summary>
    string defaultAvatar { get; }

    void configure(ValueMap? config, Sprite sprite);
    void checkAutoLogin();
    void requestInstallParams();
    void parseSocialParams(ValueMap? data);
    List<string> getRequiredAdditionalPermissions();
    bool havePermission(string permission);
    void getPermission(List<string> permissions);
    void updatePermissions();
    void initBilling();
    void coreLoaderCompleted();

    /// <summary>Whether there can be friends at all.</summary>
    bool haveFriends { get; }

    /// <summary>The player may be asked to rate the game.</summary>
    bool isAllowedAppRate();

    /// <summary>The store answers.</summary>
    bool isBillingReady();

    /// <summary>What the store says about an item's price; about one that it doesn't know: "Not found".</summary>
    BillingItemPriceData getBillingItemPriceData(BillingItem item);

    /// <summary>Lets the player pay. Ends in a <see cref="SocialEvent"/> of orders.</summary>
    void showOrderBox(string item, string? pricepointId);

    /// <summary>The network pays part of it. Ends like <see cref="showOrderBox"/>.</summary>
    void getPayerPromotion(string item);

    /// <summary>Items that are paid for and that the player hasn't got; none before the store is ready.</summary>
    List<BillingItem>? getNotFinishedItems();

    /// <summary>None for a stranger.</summary>
    SocialUser? getFriendInfo(string? socialId);

    /// <summary>Friends who play.</summary>
    List<SocialUser> getAppFriendsInfo();
    List<string> getAppFriends();

    /// <summary>Friends who don't play.</summary>
    List<SocialUser> getNotAppFriendsInfo();

    /// <param name="count">At most so many; 0 or less for all.</param>
    List<SocialUser> getAllFriendsInfo(int count);

    /// <summary>One request may go to several friends.</summary>
    bool isAllowedMultiUserRequests();
    void showInviteBox();

    /// <summary>Lets the player earn coins.</summary>
    void showFreeCoinsBox();

    /// <summary>Asks friends for something. Ends in a <see cref="SocialEvent"/> of requests.</summary>
    /// <param name="userId">One or several, with commas between them.</param>
    void showRequestBox(string? userId, string message, string requestKey, string @ref);

    /// <summary>Lets the player choose friends.</summary>
    void openFriendListDialog(FriendsListParams friendListParams);

    /// <summary>The address of a picture for posts about results.</summary>
    string? bestResultAttachment();

    /// <summary>Ends in a <see cref="SocialEvent"/> of posts.</summary>
    /// <param name="postingRef">What the post is about.</param>
    /// <param name="ownerId">The friend on whose wall it stands; none for the player's own.</param>
    void wallPost(PostingItem postingItem, string postingRef, string? ownerId = null);

    /// <summary>Addresses of friends' pictures; none without friends.</summary>
    List<string>? getFriendsUrls(int max);
}
