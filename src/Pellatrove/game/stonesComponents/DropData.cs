/*
 * Pairs a cell's drop arrow with its special stones; update replaces both, setDropArrow the arrow
 * alone.
 */
namespace pellatrove.game.stonesComponents;

/// <summary>The drop arrow of a cell, with the special stones that come in through it.</summary>
public class DropData
{
    protected CellDropArrowType? _dropArrowType;
    protected List<GameStone>? _specialDropStones;

    public DropData(CellDropArrowType? arrowType = null, List<GameStone>? specialStones = null) =>
        update(arrowType, specialStones);

    public virtual CellDropArrowType? getDropArrow() => _dropArrowType;

    public virtual List<GameStone>? getSpecialDropStones() => _specialDropStones;

    public virtual void setDropArrow(CellDropArrowType? value) => _dropArrowType = value;

    public virtual void update(CellDropArrowType? arrowType, List<GameStone>? specialStones)
    {
        _dropArrowType = arrowType;
        // An empty list becomes null, so callers test for null to learn that none were given.
        // Otherwise the caller's own list is kept, not a copy, and later changes to it show here.
        _specialDropStones = specialStones is { Count: > 0 } ? specialStones : null;
    }
}
