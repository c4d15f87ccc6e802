namespace pellatrove.game.stones;

/// <summary>A stone whose colour is not yet decided.</summary>
public class RandomStoneInfo : StoneInfo;

public class CraftStoneInfo : StoneInfo;

public class GlassStoneInfo : StoneInfo;
