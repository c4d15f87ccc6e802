namespace pellatrove.game.selector;

/// <summary>Selects the cells that meet a condition, and the stones on them.</summary>
public sealed class CellCondition(Func<GameCell, bool> accepts) : IStoneSelector, ICellSelector
{
    public bool check(GameCell cell) => accepts(cell);
}
