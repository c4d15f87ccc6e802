/*
 * Gives every member of ISocialApi a default, so that a network's class overrides only what it can
 * do. Actions are empty and send no event, so an override that acts must also send the outcome its
 * callers wait for. Questions get fixed answers, except those about friends, which are looked up
 * in UserRepository, and the picture addresses, which ApplicationConfig completes. Two static
 * helpers serve subclasses: one makes the profile of the game's own sender, the other opens a
 * friends dialog.
 */
using pellatrove.domain;
using pellatrove.domain.billingItem;
using pellatrove.locale;
using pellatrove.misc;
using pellatrove.social.fb;
using pellatrove.windows.dialogManager;
using pellatrove.windows.dialogManager.dialogWindowParams;
using vantex.display;
using vantex.events;

namespace pellatrove.social;

/// <summary>Answers for a network that has nothing to offer but the friends whom it has named.</summary>
public abstract class SocialApiBase : EventDispatcher, ISocialApi
{
    public const string TRANSLATION_DOMAIN = "social";
    public const string ADMIN_PHOTO = "applicationAvatar.jpg";

    public virtual string? network => null;
    public virtual object? connection => null;
    public virtual string? currentUserId => null;
    public virtual string? accessToken => null;
    public virtual bool isLoginingIn => false;
    public virtual bool isLoginedIn => false;
    public virtual string defaultAvatar => "defaultAvatar.jpg";
    /// <summary>
    /// Passes the bare file name. A subclass that needs a full address overrides this and calls
    /// makeAdminProfile with its own, as SocialApi does.
    /// </summary>
    public virtual SocialUser adminSocialProfile => makeAdminProfile(ADMIN_PHOTO);

    public virtual void configure(ValueMap? parameters, Sprite container, IEventDispatcher? dispatcher = null) { }
    public virtual void coreLoaderCompleted() { }
    public virtual void onAcivateApp() { }
    public virtual void requestInstallParams() { }
    public virtual void parseSocialParams(ValueMap? response) { }
    public virtual void destroy() { }

    public virtual void login() { }
    public virtual void logout() { }
    public virtual void cancelLogin() { }
    public virtual bool checkAutoLogin() => false;

    public virtual List<string> getRequiredAdditionalPermissions() => [];
    public virtual bool havePermission(string key) => false;
    public virtual void getPermission(List<string> keys) { }
    public virtual void updatePermissions() { }
    public virtual bool isAllowedToAskPublishPermission() => false;

    public virtual bool haveFriends => true;
    public virtual int appFriendsCount => 0;
    /// <summary>
    /// The friend lookups down to getNotAppFriendsInfo read UserRepository at each call and keep
    /// nothing here, so their answers follow what has been stored there by then.
    /// </summary>
    public virtual SocialUser? getFriendInfo(string? id) => UserRepository.findUser(id);
    public virtual List<SocialUser> getUsersInfo(List<string> userIds) => UserRepository.selectSocialUsers([.. userIds]);
    /// <summary>
    /// The count goes on unchanged, so the rule that 0 or less means all has to be kept by
    /// selectUsers.
    /// </summary>
    public virtual List<SocialUser> getAllFriendsInfo(int count) => UserRepository.selectUsers(count: count);
    /// <summary>
    /// getAppFriends uses the same inGame test but gives ids, and getNotAppFriendsInfo uses its
    /// opposite. Change the three together, or a friend could appear in both groups or in neither.
    /// </summary>
    public virtual List<SocialUser> getAppFriendsInfo() => UserRepository.selectUsers(static user => user.inGame);
    public virtual List<string> getAppFriends() => UserRepository.selectUserIds(static user => user.inGame);
    public virtual List<SocialUser> getNotAppFriendsInfo() => UserRepository.selectUsers(static user => !user.inGame);
    public virtual List<string> getFriendsUrls(int max) => [];
    public virtual void openFriendListDialog(FriendsListParams friendListParams) { }

    public virtual int requestFriendsLimit => 50;
    public virtual bool isAllowedMultiUserRequests() => true;
    public virtual void showRequestBox(string? userId, string message, string requestKey, string @ref) { }
    public virtual void showInviteBox() { }

    public virtual void wallPost(PostingItem postingItem, string postingRef, string? ownerId = null) { }
    public virtual void postImage(string message, object data, string postingRef) { }
    public virtual void postStory(
        string action, string objectType, string title, string message, string storyImg, string postingRef, bool explicitly)
    { }
    public virtual void setStatus(string text) { }
    public virtual string? bestResultAttachment() => ApplicationConfig.getInstance().getFullPath("misc/posts/best_result.jpg");

    /// <summary>
    /// The booster's name becomes the file name as it stands: hammer asks for
    /// misc/posts/boosters/hammer.jpg. Nothing here checks that such a picture exists.
    /// </summary>
    public virtual string? getBoostersUnlockAttachments(string boosterName) =>
        ApplicationConfig.getInstance().getFullPath($"misc/posts/boosters/{boosterName}.jpg");

    public virtual void initBilling() { }
    /// <summary>
    /// True from the start, since initBilling prepares nothing that a caller would have to wait
    /// for.
    /// </summary>
    public virtual bool isBillingReady() => true;
    /// <summary>
    /// A fresh object with nothing filled in, not null, so callers can read its fields without a
    /// check.
    /// </summary>
    public virtual BillingItemPriceData getBillingItemPriceData(BillingItem item) => new();
    public virtual void showOrderBox(string item, string? pricepointId) { }
    public virtual List<BillingItem>? getNotFinishedItems() => null;
    public virtual void logPurchase(float priceAmount, string currency, ValueMap parameters) { }
    public virtual void getPayerPromotion(string item) { }
    public virtual void openPayerPromotionDialog() { }
    public virtual void showFreeCoinsBox() { }

    public virtual bool hasInBookmarks() => false;
    public virtual void addToBookmarks() { }
    public virtual void isGroupMember() { }
    public virtual bool isAllowedAppRate() => false;

    /// <summary>
    /// Makes a new profile at each call, always with the id 0. The name is translated at that
    /// moment, so a profile made earlier keeps the text it got then.
    /// </summary>
    protected static SocialUser makeAdminProfile(string photo) => new("0", T.domainText(TRANSLATION_DOMAIN, "admin_name"), "", photo);

    /// <summary>Opens the list of friends for what is asked of them, unless it is open.</summary>
    protected static void openFriendsDialog(FriendsListParams friendListParams)
    {
        var dialogs = Repository.getInstance().dialogManager;
        // Either sign is enough: a ref of REQUEST_SEND_LIFE with another requestId still picks the
        // dialog for lives, and so does a requestId of TH_LIFE with another ref.
        var isAboutLives = friendListParams.@ref == RefsConstants.REQUEST_SEND_LIFE || friendListParams.requestId == Reward.TH_LIFE;
        var name = isAboutLives ? DialogList.FRIENDS_SEND_LIVES_DIALOG : DialogList.FRIENDS_LIST_DIALOG;
        // The check goes by dialog name, so an open friends list doesn't keep the dialog for lives
        // from opening. If the chosen one is open already, the new parameters are dropped and it
        // stays as it is.
        if (!dialogs.isWindowOpened(name)) dialogs.createWindow(name, friendListParams, top: true);
    }
}
