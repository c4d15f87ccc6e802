namespace pellatrove.game.data;

/// <summary>A blocker that spreads, named as in the goals, and the stones that it takes.</summary>
public record BlokersFillData(string typeFill, List<GameStone> stones);
