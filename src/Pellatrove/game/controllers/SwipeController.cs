namespace pellatrove.game.controllers;

/// <summary>The chain that the player draws over stones.</summary>
[NotBuiltYet]
public class SwipeController
{
    /// <summary>Whether the player is drawing one.</summary>
    public virtual bool swipeStarted() => false;
}
