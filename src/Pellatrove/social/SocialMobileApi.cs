using System.Collections.Generic;
using System.Linq;
using pellatrove.domain.singleton;
using pellatrove.misc;
using pellatrove.social.fb;
using pellatrove.windows.dialogManager.dialogWindowParams;
using vantex.display;
using vantex.events;

namespace pellatrove.social;

/// <summary>What a device offers: the social network, and the store beside it. All news of both come from here.</summary>
public partial class SocialMobileApi : SocialApiBase, ISingleton
{
    /// <summary>The network's picture of those who have shown none.</summary>
    const string SILHOUETTE = "10354686_10150004552801856_220367501106153455_n.jpg";

    static SocialMobileApi? _instance;

    /// <summary>Before <see cref="configure"/> nobody can log in.</summary>
    FbMobileApi _api = new();

    public SocialMobileApi() => SingletonManager.getInstance().addSingleton(this);

    public static ISocialApi getInstance() => _instance ??= new SocialMobileApi();

    public override string? network => _api.network;
    public override string? currentUserId => _api.currentUserId;
    public override string? accessToken => _api.accessToken;
    public override bool isLoginingIn => _api.isLoginingIn;
    public override bool isLoginedIn => _api.isLoginedIn;
    public override SocialUser adminSocialProfile => _api.adminSocialProfile;

    public override void configure(ValueMap? parameters, Sprite container, IEventDispatcher? dispatcher = null)
    {
        _api.destroy();
        _api = new FbMobileApi();
        _api.configure(parameters, container, dispatcher ?? this);
    }

    public override void destroy()
    {
        _instance = null;
        _api.destroy();
    }

    public override void onAcivateApp() => _api.onAcivateApp();
    public override void requestInstallParams() => _api.requestInstallParams();

    public override void login() => _api.login();
    public override void logout() => _api.logout();
    public override void cancelLogin() => _api.cancelLogin();
    public override bool checkAutoLogin() => _api.checkAutoLogin();

    public override List<string> getRequiredAdditionalPermissions() => _api.getRequiredAdditionalPermissions();
    public override bool havePermission(string key) => _api.havePermission(key);
    public override void getPermission(List<string> keys) => _api.getPermission(keys);
    public override void updatePermissions() => _api.updatePermissions();
    public override bool isAllowedToAskPublishPermission() => _api.isAllowedToAskPublishPermission();

    public override void openFriendListDialog(FriendsListParams friendListParams) => _api.openFriendListDialog(friendListParams);

    /// <summary>Leaves out those without a photo.</summary>
    public override List<string> getFriendsUrls(int max) =>
        [.. getAllFriendsInfo(max).Select(static friend => friend.photo).OfType<string>().Where(static photo => photo != "" && !photo.Contains(SILHOUETTE))];

    public override void showRequestBox(string? userId, string message, string requestKey, string @ref) =>
        _api.showRequestBox(userId, message, requestKey, @ref);

    public override void wallPost(PostingItem postingItem, string postingRef, string? ownerId = null) =>
        _api.wallPost(postingItem, postingRef, ownerId);

    public override void postStory(
        string action, string objectType, string title, string message, string storyImg, string postingRef, bool explicitly) =>
        _api.postStory(action, objectType, title, message, storyImg, postingRef, explicitly);

    public override string? bestResultAttachment() => _api.bestResultAttachment();
    public override string? getBoostersUnlockAttachments(string boosterName) => _api.getBoostersUnlockAttachments(boosterName);

    public override void logPurchase(float priceAmount, string currency, ValueMap parameters) =>
        _api.logPurchase(priceAmount, currency, parameters);

    public override bool isAllowedAppRate() => _api.isAllowedAppRate();
}
