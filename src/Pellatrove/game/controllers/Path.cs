namespace pellatrove.game.controllers;

/// <summary>A stone on a way that a chain could take, and the way to it.</summary>
public class Path(GameStone stone, Path? parent)
{
    public GameStone stone { get; } = stone;
    public Path? parent { get; } = parent;
}
