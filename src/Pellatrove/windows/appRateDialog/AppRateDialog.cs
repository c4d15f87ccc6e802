using pellatrove.windows.@base;

namespace pellatrove.windows.appRateDialog;

/// <summary>Asks the player to rate the game.</summary>
[NotBuiltYet]
public class AppRateDialog : DialogWindowQuorlin
{
    public static bool isShownedThisSession;

    public static bool isAlreadyRated() => false;
    public static bool getIsShownToday() => false;
}
