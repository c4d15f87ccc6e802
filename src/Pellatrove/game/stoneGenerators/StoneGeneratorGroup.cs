namespace pellatrove.game.stoneGenerators;

/// <summary>The drop rules of one part of the board.</summary>
[NotBuiltYet]
public class StoneGeneratorGroup;
