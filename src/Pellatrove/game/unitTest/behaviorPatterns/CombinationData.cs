namespace pellatrove.game.unitTest.behaviorPatterns;

/// <summary>A possible move, and what exploded when it was tried.</summary>
public record CombinationData(Combination combination, Combination find);
