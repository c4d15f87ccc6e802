namespace pellatrove.social;

/// <summary>How far the player is with logging in to the social network.</summary>
public static class SocialNetworkStatus
{
    public const string DISCONNECTED = "disconnected";
    public const string CONNECTING = "connecting";

    /// <summary>The network has answered, but not who the player is.</summary>
    public const string FAILED = "failed";

    public const string CONNECTED = "connected";
    public const string NEED_CONNECT = "need_connect";
    public const string NEED_CONNECT_TO_CONTINUE = "need_connect_to_continue";

    // After that the account is tied to the player's progress.
    public const string SYNCING = "syncing";
    public const string SYNC_COMPLETE = "sync_complete";
}
