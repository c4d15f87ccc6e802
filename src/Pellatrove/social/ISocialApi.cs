using System.Collections.Generic;
using pellatrove.misc;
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

    /// <summary>Addresses of friends' pictures; none without friends.</summary>
    List<string>? getFriendsUrls(int max);
}
