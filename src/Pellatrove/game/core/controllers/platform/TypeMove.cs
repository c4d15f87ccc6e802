namespace pellatrove.game.core.controllers.platform;

/// <summary>How a platform travels.</summary>
public static class TypeMove
{
    /// <summary>Along its path, and then it stays there.</summary>
    public const int FORWARD = 1;

    /// <summary>To the end of its path and back again.</summary>
    public const int FORWARD_BACKWARD = 2;

    /// <summary>From the end of its path to the beginning.</summary>
    public const int ROUND = 3;

    /// <summary>It turns around its own cell.</summary>
    public const int CLOCKWISE = 4;
    public const int ANTICLOCKWISE = 5;

    /// <summary>Which place of a path is reached after so many steps; -1 behind the end of a path without return.</summary>
    public static int getNexIndex(int steps, int places, int typeMove)
    {
        var last = places - 1;
        return typeMove switch
        {
            ROUND => steps % places,
            FORWARD_BACKWARD when last > 0 => last - Math.Abs(last - steps % (2 * last)),
            FORWARD or FORWARD_BACKWARD when steps <= last => steps,
            _ => -1,
        };
    }

    /// <summary>Whether the next step leads back to the start.</summary>
    public static bool isReturning(int steps, int places, int typeMove) =>
        typeMove == FORWARD_BACKWARD && places > 1 && steps / (places - 1) % 2 == 1;
}

/// <summary>What sets a platform or a conveyor going.</summary>
public static class PlatformTypeActivation
{
    /// <summary>A number of moves.</summary>
    public const int PERIODICAL = 1;

    /// <summary>A trigger stone.</summary>
    public const int TRIGER = 2;

    /// <summary>An explosion on its cells.</summary>
    public const int ACTIVITY = 3;
}
