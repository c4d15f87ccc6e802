using System.Collections.Generic;
using pellatrove.game;
using pellatrove.misc;
using pellatrove.social.fb;
using pellatrove.windows.dialogManager.dialogWindowParams;
using vantex.display;
using vantex.events;

namespace pellatrove.social;

/// <summary>The way to the active social network.</summary>
[NotBuiltYet]
public partial class SocialApi : EventDispatcher, ISocialApi
{
    static readonly SocialApi INSTANCE = new();

    public string? network => null;
    public object? connection => null;
    public string? currentUserId => null;
    public string? accessToken => null;
    public bool isLoginingIn => false;
    public bool isLoginedIn => false;
    public string defaultAvatar => "defaultAvatar.jpg";
    public SocialUser adminSocialProfile { get; } = new("0", "social_admin_name", "", "applicationAvatar.jpg");
    public bool haveFriends => true;
    public int appFriendsCount => 0;
    public int requestFriendsLimit => 50;

    public static ISocialApi getInstance() => INSTANCE;

    public void configure(ValueMap? parameters, Sprite container, IEventDispatcher? dispatcher = null) { }
    public void coreLoaderCompleted() { }
    public void onAcivateApp() { }
    public void requestInstallParams() { }
    public void parseSocialParams(ValueMap? response) { }
    public void destroy() { }

    public void login() { }
    public void logout() { }
    public void cancelLogin() { }
    public bool checkAutoLogin() => false;

    public List<string> getRequiredAdditionalPermissions() => [];
    public bool havePermission(string key) => false;
    public void getPermission(List<string> keys) { }
    public void updatePermissions() { }
    public bool isAllowedToAskPublishPermission() => false;

    public SocialUser? getFriendInfo(string? id) => UserRepository.findUser(id);
    public List<SocialUser> getUsersInfo(List<string> userIds) => UserRepository.selectSocialUsers([.. userIds]);
    public List<SocialUser> getAllFriendsInfo(int count) => UserRepository.selectUsers(count: count);
    public List<SocialUser> getAppFriendsInfo() => UserRepository.selectUsers(static user => user.inGame);
    public List<string> getAppFriends() => UserRepository.selectUserIds(static user => user.inGame);
    public List<SocialUser> getNotAppFriendsInfo() => UserRepository.selectUsers(static user => !user.inGame);
    public List<string> getFriendsUrls(int max) => [];
    public void openFriendListDialog(FriendsListParams friendListParams) { }

    public bool isAllowedMultiUserRequests() => true;
    public void showInviteBox() { }

    // Nobody is logged in, so nobody is asked, and nothing is posted.
    public void showRequestBox(string? userId, string message, string requestKey, string @ref) => refuse(SocialEvent.FRIEND_REQUEST_FAIL);
    public void wallPost(PostingItem postingItem, string postingRef, string? ownerId = null) => refuse(SocialEvent.WALL_POST_CANCELED);
    public void postStory(
        string action, string objectType, string title, string message, string storyImg, string postingRef, bool explicitly) =>
        refuse(SocialEvent.WALL_POST_CANCELED);
    public void postImage(string message, object data, string postingRef) { }
    public void setStatus(string text) { }
    public string? bestResultAttachment() => null;
    public string? getBoostersUnlockAttachments(string boosterName) => null;

    public void logPurchase(float priceAmount, string currency, ValueMap parameters) { }
    public void openPayerPromotionDialog() { }
    public void showFreeCoinsBox() { }

    public bool hasInBookmarks() => false;
    public void addToBookmarks() { }
    public void isGroupMember() { }
    public bool isAllowedAppRate() => false;

    /// <summary>In a later frame, as a network does.</summary>
    void refuse(string type) => Delayed.call1(0, tell, type);

    void tell(string type) => dispatchEvent(new SocialEvent(type));
}
