namespace pellatrove.ui.field;

/// <summary>The panels around the board.</summary>
[NotBuiltYet]
public interface IGameFieldUI
{
    IMovesPanel movesPanel { get; }
}
