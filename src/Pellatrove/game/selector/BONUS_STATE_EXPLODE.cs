namespace pellatrove.game.selector;

/// <summary>Bonus stones each time they are met, cells of working columns only once: one selector for one sweep.</summary>
public class BONUS_STATE_EXPLODE : IStoneSelector
{
    readonly HashSet<GameCell> _selected = [];

    public bool check(GameCell cell)
    {
        if (StoneSelector.BONUS.check(cell))
        {
            _selected.Add(cell);
            return true;
        }

        return cell.workColumn() && cell.columnData!.cells.GetValueOrDefault(cell) && _selected.Add(cell);
    }
}
