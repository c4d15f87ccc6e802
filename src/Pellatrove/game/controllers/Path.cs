namespace pellatrove.game.controllers;

/// <summary>A stone on a way that a chain could take, and the way to it.</summary>
public record Path(GameStone stone, Path? parent);
