using pellatrove.state;

namespace pollywink;

/// <summary>What developers choose when they start the game.</summary>
public static class StartOptions
{
    /// <summary>The game begins in this level, without a menu.</summary>
    public static int? level;

    /// <summary>The same seed gives the same board.</summary>
    public static int seed = GameStateData.NO_SEED;

    /// <summary>The full name of the application's class.</summary>
    public static string application = THIS_GAME;

    public const string THIS_GAME = "com.morvane.pollywink.Pollywink";
}
