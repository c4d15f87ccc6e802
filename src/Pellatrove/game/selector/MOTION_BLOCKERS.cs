namespace pellatrove.game.selector;

/// <summary>The blocked cells that keep travelling stones from their next step, as they are when the selector is made.</summary>
public class MOTION_BLOCKERS : IStoneSelector
{
    static readonly MOTION_STONE MOTION_STONES = new();

    readonly HashSet<GameCell> _selected = [];

    public MOTION_BLOCKERS(GameField field)
    {
        foreach (var stone in field.selectStones(MOTION_STONES, SelectType.ACTIVE_FIELD))
        {
            if (getNextCell(stone) is { } next
                && field.checkStoneInActiveField(next.posX, next.posY, SelectType.ACTIVE_FIELD)
                && StoneSelector.MOTION_BLOCKERS_CELLS.check(next))
                _selected.Add(next);
        }
    }

    public bool check(GameCell cell) => _selected.Contains(cell);

    /// <summary>The cell after the stone's own on its road; the first one for a stone that is still to enter it.</summary>
    public virtual GameCell? getNextCell(GameStone stone)
    {
        var road = stone.roadCells;
        if (road == null || road.Count == 0)
            return null;
        if (stone.getLevel() == road.Count)
            return road[0];

        var current = road.FindIndex(cell => cell?.posX == stone.posX && cell.posY == stone.posY);
        return current >= 0 && current < road.Count - 1 ? road[current + 1] : null;
    }
}
