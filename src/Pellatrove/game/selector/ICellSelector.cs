namespace pellatrove.game.selector;

/// <summary>Decides cell by cell which cells of the board a selection takes.</summary>
public interface ICellSelector
{
    bool check(GameCell cell);
}
