namespace pellatrove.game.unitTest.behaviorPatterns;

/// <summary>A possible move, and what exploded when it was tried.</summary>
public class CombinationData(Combination combination, Combination find)
{
    public Combination combination { get; } = combination;
    public Combination find { get; } = find;
}
