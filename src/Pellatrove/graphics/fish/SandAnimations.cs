namespace pellatrove.graphics.fish;

/// <summary>Lets sand stones move now and then while the player thinks.</summary>
[NotBuiltYet]
public class SandAnimations;
