namespace pellatrove.game.hero;

/// <summary>What the character beside the board does in one of its states.</summary>
[NotBuiltYet]
public class StateDescription;
