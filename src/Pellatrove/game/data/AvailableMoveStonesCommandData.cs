namespace pellatrove.game.data;

/// <summary>A tutorial's order to allow or forbid moves, except at some positions.</summary>
public class AvailableMoveStonesCommandData(bool allow, List<Position>? skipPositions, bool showCombination)
{
    public List<Position>? skipPositions = skipPositions;
    public bool allow = allow;
    public bool showCombination = showCombination;
}
