namespace pellatrove.graphics.fish;

/// <summary>Lets super stones move now and then while the player thinks.</summary>
[NotBuiltYet]
public class SuperStoneAnimations;
