namespace pellatrove.domain.top;

/// <summary>Ranks the player among friends in a level.</summary>
[NotBuiltYet]
public class LevelTopHelper;
