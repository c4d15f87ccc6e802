namespace pellatrove.game.controllers;

/// <summary>The chain that the player draws over stones.</summary>
[NotBuiltYet]
public class SwipeController;
