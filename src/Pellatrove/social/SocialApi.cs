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
    public string? currentUserId => null;
    public bool isLoginedIn => false;
    public string defaultAvatar => "defaultAvatar.jpg";

    public static ISocialApi getInstance() => INSTANCE;

    /// <summary>The player is back in the game.</summary>
    public static void onAcivateApp() { }

    public void configure(ValueMap? config, Sprite sprite) { }
    public void checkAutoLogin() { }
    public void requestInstallParams() { }
    public void parseSocialParams(ValueMap? data) { }
    public List<string> getRequiredAdditionalPermissions() => [];
    public bool havePermission(string permission) => false;
    public void getPermission(List<string> permissions) { }
    public void updatePermissions() { }
    public void coreLoaderCompleted() { }
    public bool haveFriends => true;
    public bool isAllowedAppRate() => false;
    public SocialUser? getFriendInfo(string? socialId) => UserRepository.findUser(socialId);
    public List<SocialUser> getAppFriendsInfo() => UserRepository.selectUsers(static user => user.inGame);
    public List<string> getAppFriends() => UserRepository.selectUserIds(static user => user.inGame);
    public List<SocialUser> getNotAppFriendsInfo() => UserRepository.selectUsers(static user => !user.inGame);
    public List<SocialUser> getAllFriendsInfo(int count) => UserRepository.selectUsers(count: count);
    public bool isAllowedMultiUserRequests() => true;
    public void showInviteBox() { }
    public void showFreeCoinsBox() { }
    public void openFriendListDialog(FriendsListParams friendListParams) { }
    public string? bestResultAttachment() => null;

    // Nobody is logged in, so nobody is asked.
    public void showRequestBox(string? userId, string message, string requestKey, string @ref) =>
        Delayed.call1(0, tell, SocialEvent.FRIEND_REQUEST_FAIL);

    public void wallPost(PostingItem postingItem, string postingRef, string? ownerId = null) =>
        Delayed.call1(0, tell, SocialEvent.WALL_POST_CANCELED);

    void tell(string type) => dispatchEvent(new SocialEvent(type));
    public List<string>? getFriendsUrls(int max) => null;
}
