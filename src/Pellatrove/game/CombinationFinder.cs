using injection;
using pellatrove.game.directionRules;
using pellatrove.game.generators;
using pellatrove.misc;
using pellatrove.misc.sort;

namespace pellatrove.game;

/// <summary>Finds the matches around stones that have moved or changed, and keeps the best of those that overlap.</summary>
public class CombinationFinder
{
    /// <summary>The fewest partners that make a line with the main stone.</summary>
    public const int MIN_COMBINATION = 2;

    static readonly CombinationBonusesSort BEST_BONUS_FIRST = new();

    [Injected] BonusCollector _bonusCollector;
    [Injected] RandomGenerator _random;

    // The partners of the stone under search, nearest first. They are filled anew for every stone, so that a search
    // which finds nothing, as most do, allocates nothing; a match gets lists of its own.
    readonly List<GameStone> _left = [];
    readonly List<GameStone> _right = [];
    readonly List<GameStone> _top = [];
    readonly List<GameStone> _bottom = [];
    readonly List<GameStone> _corner = [];

    public GameField field;

    public virtual void setField(GameField field) => this.field = field;

    /// <summary>The matches of these stones, strongest bonus first; of overlapping ones the first only.</summary>
    public virtual List<Combination> findAll(List<GameStone> stones)
    {
        var result = new List<Combination>();
        foreach (var stone in stones)
            find(stone, null, RULE_EQUAL_TYPE.instance, result);

        foreach (var combination in result)
            combination.effectTemp = _bonusCollector.getBonus(combination);
        ArrayUtils.sortArray(result, BEST_BONUS_FIRST);
        removeOverlaps(result);
        return result;
    }

    /// <summary>Appends the match of one stone, if it has one.</summary>
    /// <param name="invert">A direction in which no partners are looked for.</param>
    /// <param name="onlySimpleCombinations">Takes three in a row or a bare square only, and draws one of two lines.</param>
    public virtual void find(
        GameStone stone, Direction? invert, IDirectionRule checkRule, List<Combination> output,
        bool onlySimpleCombinations = false)
    {
        if (!stone.canMatch() || !hasPartners(stone, stone.posX, stone.posY, invert, checkRule))
            return;

        selectStones(stone, invert, checkRule, onlySimpleCombinations, Direction.LEFT, _left);
        selectStones(stone, invert, checkRule, onlySimpleCombinations, Direction.RIGHT, _right);
        selectStones(stone, invert, checkRule, onlySimpleCombinations, Direction.TOP, _top);
        selectStones(stone, invert, checkRule, onlySimpleCombinations, Direction.BOTTOM, _bottom);

        var match = findSquare(stone, stone.stoneType, stone.posX, stone.posY, checkRule, onlySimpleCombinations)
            ?? findLines(stone, onlySimpleCombinations);
        if (match != null)
            output.Add(match);
    }

    /// <summary>Whether a stone would have enough partners in a place. Most have not, which this tells without a list.</summary>
    public bool hasPartners(GameStone stone, int posX, int posY, Direction? invert, IDirectionRule checkRule)
    {
        var (kind, window, partners) = (stone.stoneType, field.activeArea, 0);
        foreach (var direction in Direction.NORMAL)
        {
            if (direction == invert) continue;
            var (x, y, last) = (posX + direction.x, posY + direction.y, stone);
            while (window.contains(x, y) && field.getCell(x, y)?.stone is { } partner && checkRule.check(last, partner, kind))
            {
                if (++partners == MIN_COMBINATION) return true;
                (x, y, last) = (x + direction.x, y + direction.y, partner);
            }
        }
        return false;
    }

    /// <summary>Fills the helper with the partners that stand in one direction.</summary>
    public virtual void selectStones(
        GameStone stone, Direction? invert, IDirectionRule checkRule, bool onlySimpleCombinations, Direction direction,
        List<GameStone> helper)
    {
        helper.Clear();
        if (direction == invert)
            return;
        var maximum = onlySimpleCombinations ? MIN_COMBINATION : int.MaxValue;
        field.selectStonesByDirection(direction, stone.stoneType, stone.posX, stone.posY, maximum, checkRule, null, helper);
    }

    public virtual int getSum() => _left.Count + _right.Count + _top.Count + _bottom.Count;

    /// <summary>The first square that the stone is a corner of; a full one takes the whole cross through the stone along.</summary>
    public virtual Combination? findSquare(
        GameStone stone, StoneType stoneType, int posX, int posY, IDirectionRule checkRule, bool onlySimpleCombinations)
    {
        foreach (var direction in Direction.DIAGONAL)
        {
            var beside = direction.x < 0 ? _left : _right;
            var above = direction.y < 0 ? _top : _bottom;
            if (beside.Count == 0 || above.Count == 0)
                continue;

            _corner.Clear();
            field.selectStonesByDirection(direction, stoneType, posX, posY, 1, checkRule, null, _corner);
            if (_corner.Count == 0)
                continue;

            return onlySimpleCombinations
                ? new Combination(stone, stone.lastMove, [beside[0]], [above[0]], diagonal: [_corner[0]])
                : new Combination(stone, stone.lastMove, [.. _left, .. _right], [.. _top, .. _bottom], diagonal: [_corner[0]]);
        }
        return null;
    }

    /// <summary>The lines through the stone that are long enough.</summary>
    Combination? findLines(GameStone stone, bool onlySimpleCombinations)
    {
        var isRow = _left.Count + _right.Count >= MIN_COMBINATION;
        var isColumn = _top.Count + _bottom.Count >= MIN_COMBINATION;
        if (onlySimpleCombinations && isRow && isColumn)
        {
            isColumn = _random.nextDouble() > 0.5;
            isRow = !isColumn;
        }
        if (!isRow && !isColumn)
            return null;

        List<GameStone>? row = isRow ? [.. _left, .. _right] : null;
        List<GameStone>? column = isColumn ? [.. _top, .. _bottom] : null;
        if (onlySimpleCombinations)
            (row ?? column)!.RemoveRange(MIN_COMBINATION, (row ?? column)!.Count - MIN_COMBINATION);
        return new Combination(stone, stone.lastMove, row, column);
    }

    /// <summary>From the weakest up, drops each match whose main stone another one holds.</summary>
    void removeOverlaps(List<Combination> combinations)
    {
        for (var i = combinations.Count - 1; i >= 0; i--)
        {
            var combination = combinations[i];
            combinations.RemoveAt(i);
            if (!isUsedInCombination(combination.stone, combinations))
                combinations.Insert(i, combination);
        }
    }

    public virtual bool isUsedInCombination(GameStone stone, List<Combination> combinations)
    {
        foreach (var combination in combinations)
        {
            if (combination.stone == stone || combination.stones.Contains(stone))
                return true;
        }
        return false;
    }

    /// <summary>The stone that an ice cream rolls towards, in a drawn direction; across the one it came by, if given.</summary>
    public virtual GameStone? findRandomIceCreamMergeStone(GameStone iceCreamStone, Direction? parentDirection)
    {
        var directions = new List<Direction>(Direction.NORMAL);
        if (parentDirection != null)
            directions.RemoveAll(way => Direction.isHorizontal(way) == Direction.isHorizontal(parentDirection));

        var first = _random.nextInt(directions.Count);
        for (var i = 0; i < directions.Count; i++)
        {
            var direction = directions[(first + i) % directions.Count];
            if (getIceCreamMergeStoneByDirection(iceCreamStone, direction) is { } stone)
                return stone;
        }
        return null;
    }

    /// <summary>
    /// The neighbour, if a blast can destroy it; else, when any stone stands further on, a stand-in next to the ice cream
    /// that is not on the board.
    /// </summary>
    public virtual GameStone? getIceCreamMergeStoneByDirection(GameStone iceCreamStone, Direction direction)
    {
        var x = iceCreamStone.posX + direction.x;
        var y = iceCreamStone.posY + direction.y;
        var near = field.getStoneNear(iceCreamStone.posX, iceCreamStone.posY, direction, SelectType.ACTIVE_FIELD);
        if (near != null && !near.isIndestructible())
            return near;

        for (var (atX, atY) = (x, y); field.activeArea.contains(atX, atY); atX += direction.x, atY += direction.y)
        {
            if (field.getStone(atX, atY) != null)
                return new GameStone(StoneType.RANDOM, x, y) { duplicate = true };
        }
        return near;
    }
}
