using pellatrove.state;

namespace pollywink;

/// <summary>What developers choose when they start the game.</summary>
public static class StartOptions
{
    public const string USAGE = """
        --level 12             begins in this level
        --seed 1               the same seed gives that level the same board; no lesson, and boosters cost nothing
        --store                has a store and films, all of it pretended
        --server               asks the game server that runs beside the game

        """
#if DEBUG
        + """
        --admin                F1 opens the console
        --sibling              plays the sibling game

        """
#endif
        ;

    /// <summary>The game begins in this level, without a menu.</summary>
    public static int? level;

    /// <summary>The same seed gives the same board.</summary>
    public static int seed = GameStateData.NO_SEED;

    /// <summary>The full name of the application's class.</summary>
    public static string application = THIS_GAME;

    public const string THIS_GAME = "com.morvane.pollywink.Pollywink";
}
