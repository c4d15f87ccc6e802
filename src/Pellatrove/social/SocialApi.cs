using System.Collections.Generic;
using pellatrove.misc;
using vantex.display;
using vantex.events;

namespace pellatrove.social;

/// <summary>The way to the active social network.</summary>
[NotBuiltYet]
public class SocialApi : EventDispatcher, ISocialApi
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
    public void initBilling() { }
    public void coreLoaderCompleted() { }
    public List<string>? getFriendsUrls(int max) => null;
}
