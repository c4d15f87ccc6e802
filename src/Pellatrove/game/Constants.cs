namespace pellatrove.game;

/// <summary>Times, in seconds, and speeds of the board; and what else is the same everywhere.</summary>
public static class Constants
{
    public const double DURATION_STONE_MOVE = 0.3;
    public const double DURATION_SUPER_MOVE = 0.3;
    public const double DURATION_GHOST_SWIPE = 1.8;
    public const double STONE_SPEED = 350;
    public const double GRAVITY = 600;
    public const double MAX_SPEED = 1000;
    public const double DURATIONS_STONE_SCALE = 0.3;

    /// <summary>None when nobody has said where the policy is.</summary>
    public static string? PRIVACY_POLICY_URL => ApplicationConfig.getInstance().getParameter("privacyUrl") as string;
}
