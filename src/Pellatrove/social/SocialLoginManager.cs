using pellatrove.domain;

namespace pellatrove.social;

/// <summary>Sees to it that whoever logs in to the network goes on with his own game, from the start of the game on.</summary>
public static class SocialLoginManager
{
    /// <summary>The player is known now; the network may have known him all the time.</summary>
    public static void initilize() => Repository.getInstance().fbConnectManager.updateStatus();
}
