namespace pellatrove.game.data;

/// <summary>The place of a stone among those that a chest throws together.</summary>
public record ChestExplostionData(int index, int total);
