namespace pellatrove.game.selector;

/// <summary>Movable stones on the cells that a side has yet to paint over.</summary>
public class COLORS_FOR_SQUARE(bool player, CellColor? cellColor) : IStoneSelector
{
    readonly CellColor _wanted = player ? CellColor.DARKNESS : CellColor.LIGHT;

    public bool check(GameCell cell) =>
        cell.cellColor == _wanted && cell.cellColor != cellColor
        && cell.getStone() is { } stone && stone.isMovable() && !stone.getStoneType().rune;
}

/// <summary>Movable bonus stones on a side's own colour; every movable stone there when the other stone is a bonus.</summary>
public class BONUS_COLORS_FOR_SQUARE(bool player, GameStone? otherStone) : IStoneSelector
{
    readonly CellColor _wanted = player ? CellColor.LIGHT : CellColor.DARKNESS;

    public bool check(GameCell cell) =>
        cell.cellColor == _wanted && cell.getStone() is { } stone && stone.isMovable()
        && (StoneEffect.isBonus(stone.effect) || (otherStone != null && StoneEffect.isBonus(otherStone.effect)));
}

/// <summary>Movable coloured stones on bare cells that are not painted, or painted by the other side.</summary>
public class MOVABLE_NO_RUNES_NO_COLORS_OR_ENEMY(bool player, CellColor? cellColor) : IStoneSelector
{
    readonly CellColor _enemy = player ? CellColor.DARKNESS : CellColor.LIGHT;

    public bool check(GameCell cell) =>
        cell.getStone() is { } stone && stone.isMovable() && stone.getStoneType().regular
        && !cell.hasIce() && !cell.hasInk() && !cell.mirror
        && (cell.cellColor == null || cell.cellColor == _enemy)
        && (cellColor == null || !StoneSelector.BLOCKERS.check(cell));
}
