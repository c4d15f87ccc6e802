using pellatrove.domain;

namespace com.morvane.pellatrove.analytics;

/// <summary>The report about the time from one start of the game to its end.</summary>
[NotBuiltYet]
public static class SessionManager
{
    public static void initSessionEndParams() { }
    public static void startSession() { }
    public static void endSession(bool paused) { }
    public static void checkLastSessionPaused() { }
    public static void onReturnToGame() { }
    public static void sendGameStateForSessionEnd(string? state) { }
    public static void sendReplayForSessionEnd(string replay) { }
    public static void sendErrorForSessionEnd(string value, string details, string type, int level) { }

    /// <summary>The player has taken the treat of the day.</summary>
    public static void sendDailyBonusInfo(DailyBonusDayData day) { }

    /// <summary>The game might end while a screen loads.</summary>
    public static void sendLoadingStateForSessionEnd(bool loading) { }

    /// <summary>The player was told of a newer version.</summary>
    public static void gameUpdateShow() { }

    // Films that were offered, and those that were seen to the end.
    public static void sendVideoAdsLivesGenerated() { }
    public static void sendVideoAdsLivesViewed() { }
    public static void sendVideoAdsMovesGenerated() { }
    public static void sendVideoAdsMovesViewed() { }
}
