namespace quorlin;

/// <summary>The root of everything that is displayed.</summary>
[NotBuiltYet]
public class Quorlin
{
    /// <summary>None where the game runs without a display.</summary>
    public static Quorlin? current { get; private set; }

    public Juggler juggler { get; } = new();
}
