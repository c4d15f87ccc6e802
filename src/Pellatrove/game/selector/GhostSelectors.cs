namespace pellatrove.game.selector;

/// <summary>Ghosts on the board, at most so many (0 for all).</summary>
public class GHOST(int maximumToSelect) : IStoneSelector
{
    public bool check(GameCell cell) =>
        cell.getStone() is { } stone && stone.stoneType == StoneType.GHOST && stone.getLevel() > 0;

    public int getMaximumCountToSelect() => maximumToSelect;
}

/// <summary>Ghosts of one level.</summary>
public class GHOST_BY_LEVEL(int level) : IStoneSelector
{
    public bool check(GameCell cell) =>
        cell.getStone() is { } stone && stone.stoneType == StoneType.GHOST && stone.getLevel() == level;
}
