namespace pellatrove.graphics.fish;

/// <summary>Lets square stones move now and then while the player thinks.</summary>
[NotBuiltYet]
public class SquareAnimations;
