namespace pellatrove.game.selector;

/// <summary>Decides cell by cell which stones of the board a selection takes.</summary>
public interface IStoneSelector
{
    bool check(GameCell cell);

    /// <summary>The most stones that one selection may return, 0 for any number.</summary>
    int getMaximumCountToSelect() => 0;
}
