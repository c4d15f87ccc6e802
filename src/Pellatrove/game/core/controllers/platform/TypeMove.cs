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
