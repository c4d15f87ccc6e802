namespace pellatrove.game.controllers;

/// <summary>Mixes the stones when no move is left.</summary>
[NotBuiltYet]
public class ShuffleController : MechanicToCome;
