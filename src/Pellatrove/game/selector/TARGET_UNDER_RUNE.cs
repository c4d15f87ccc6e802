/*
 * Finds its targets once, in the constructor, and afterwards only looks them up. For each rune
 * without blockers it takes the cell's direction, asks availableSelect whether the way out is
 * open, and keeps the cell of the first destructible stone found that way. Later changes of the
 * board do not alter the answers of check.
 */
using pellatrove.game.directionRules;

namespace pellatrove.game.selector;

/// <summary>The nearest stone to destroy under every free rune, as the board is when the selector is made.</summary>
public class TARGET_UNDER_RUNE : IStoneSelector
{
    const int LONGEST_WAY = 9;

    static readonly RULE_DESTRUCTIBLE CHECKER = new();

    readonly GameField _field;
    readonly HashSet<GameCell> _selected = [];

    /// <param name="random">Plays no part.</param>
    public TARGET_UNDER_RUNE(GameField field, double random)
    {
        // Must be set before the loop, since availableSelect reads it.
        _field = field;

        var stones = new List<GameStone>();
        foreach (var rune in field.selectStones(StoneSelector.RUNE_WITHOUT_BLOCKERS, SelectType.ACTIVE_FIELD))
        {
            var cell = field.getCell(rune.posX, rune.posY)!;
            var direction = cell.getDirection();
            if (!availableSelect(cell, direction))
                continue;

            // The list is reused, and a stone left from the previous rune would become stones[0]
            // here.
            stones.Clear();
            field.selectStonesByDirection(direction, null, cell.posX, cell.posY, LONGEST_WAY, CHECKER, null, stones);
            if (stones.Count > 0)
                _selected.Add(field.getCell(stones[0].posX, stones[0].posY)!);
        }
    }

    public bool check(GameCell cell) => _selected.Contains(cell);

    /// <summary>Whether a rune can fall out of the cell.</summary>
    public virtual bool availableSelect(GameCell cell, Direction direction)
    {
        if (cell.isTeleportIn() || cell.isTeleportOut() || ClinchData.blocked(cell.clinchId, direction))
            return false;
        if (!cell.blockEmptyFall)
            return true;

        var next = _field.getCellNear(cell.posX, cell.posY, direction, SelectType.ACTIVE_FIELD);
        // A missing neighbour (null) lets the rune out; only a hole stops it.
        return next is not { isNull: true };
    }
}
