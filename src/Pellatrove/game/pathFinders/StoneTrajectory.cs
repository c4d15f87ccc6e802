namespace pellatrove.game.pathFinders;

/// <summary>A stone with the way that it takes.</summary>
public record StoneTrajectory(GameStone stone)
{
    public List<PathItem> trajectory { get; } = [];

    /// <summary>The stone comes onto the board on this way.</summary>
    public bool newStone { get; set; }
}
