using pellatrove.game.directionRules;
using pellatrove.game.selector;

namespace pellatrove.game;

/// <summary>The shapes of blasts: lines, crosses, diagonals, blocks and the whole board.</summary>
public partial class BonusProcessor
{
    /// <summary>Leaves out what no blast destroys.</summary>
    public static readonly IDirectionRule skipDestructable = new RULE_SKIP_DESTRUCTABLE();
    public static readonly IStoneSelector destructible = StoneSelector.DESTRUCTIBLE;

    /// <summary>Hits that a strong stone may take before the blast of two supers hits it more than once.</summary>
    const int PLAIN_LEVEL = 4;

    readonly RULE_LINE_SELECTOR _lineRule = new(1);

    // Lines. Each goes on until it has hit as many free swirls as "swirl" says.

    /// <summary>Appends the row of a place without the place itself, left of it first.</summary>
    public virtual List<GameStone> horizontal(List<GameStone>? result, int posX, int posY, int swirl)
    {
        result ??= [];
        walk(Direction.LEFT, posX, posY, swirl, result);
        walk(Direction.RIGHT, posX, posY, swirl, result);
        return result;
    }

    /// <summary>Appends the column of a place without the place itself, above it first.</summary>
    public virtual List<GameStone> vertical(List<GameStone>? result, int posX, int posY, int swirl)
    {
        result ??= [];
        walk(Direction.TOP, posX, posY, swirl, result);
        walk(Direction.BOTTOM, posX, posY, swirl, result);
        return result;
    }

    /// <summary>As many rows around a place; an even number has one more below it than above.</summary>
    public virtual List<GameStone> horizontalLine(int posX, int posY, int radius, int swirl)
    {
        var stones = new List<GameStone>();
        var first = posY - (radius - 1) / 2;
        for (var row = first; row < first + radius; row++)
            horizontal(stones, posX, row, swirl);
        return stones;
    }

    /// <summary>As many columns around a place; an even number has one more right of it than left.</summary>
    public virtual List<GameStone> verticalLine(int posX, int posY, int radius, int swirl)
    {
        var stones = new List<GameStone>();
        var first = posX - (radius - 1) / 2;
        for (var column = first; column < first + radius; column++)
            vertical(stones, column, posY, swirl);
        return stones;
    }

    /// <summary>Rows and columns. Where they meet beside the centre, a stone is hit twice.</summary>
    public virtual List<GameStone> cross(int posX, int posY, int radius, int swirl) =>
        [.. horizontalLine(posX, posY, radius, swirl), .. verticalLine(posX, posY, radius, swirl)];

    public virtual List<GameStone> diagonalLine(int posX, int posY, int swirl)
    {
        var stones = new List<GameStone>();
        foreach (var direction in Direction.DIAGONAL)
            walk(direction, posX, posY, swirl, stones);
        return stones;
    }

    public virtual List<GameStone> lineWithLineArray(GameStone stone, int swirl) => cross(stone.posX, stone.posY, 1, swirl);

    public virtual List<GameStone> lineWithDiagonalArray(GameStone stone, int swirl) =>
        [.. cross(stone.posX, stone.posY, 1, swirl), .. diagonalLine(stone.posX, stone.posY, swirl)];

    public virtual List<GameStone> lineWithBombArray(GameStone stone) => cross(stone.posX, stone.posY, 3, 3);

    void walk(Direction direction, int posX, int posY, int swirl, List<GameStone> stones) =>
        _field.selectStonesByDirection(
            direction, null, posX, posY, int.MaxValue, _lineRule.restart(swirl), skipDestructable, stones);

    // Blocks, without their centre

    public List<GameStone> bombArray(int posX, int posY) => block(posX, posY, 2);

    public List<GameStone> bigBombArray(int posX, int posY) => block(posX, posY, 3);

    List<GameStone> block(int posX, int posY, int radius) =>
        _field.selectStones(destructible, SelectType.ACTIVE_FIELD, Area.radial(posX, posY, radius, 1));

    // The whole board

    /// <summary>What two supers hit: everything, and strong stones more than once.</summary>
    public virtual List<GameStone> selectSuperWithSuperTargets()
    {
        var stones = _field.selectStones(destructible, SelectType.ACTIVE_FIELD);
        stones.AddRange(addDamage(stones));
        return stones;
    }

    /// <summary>The further hits for strong fish and thick amber.</summary>
    public static List<GameStone> addDamage(List<GameStone> stones)
    {
        var hits = new List<GameStone>();
        foreach (var stone in stones)
        {
            if (stone.getStoneType() == StoneType.FISH)
                add(stone, stone.getLevel());
            add(stone, stone.amberLevel);
        }
        return hits;

        void add(GameStone stone, int level)
        {
            for (; level > PLAIN_LEVEL; level--)
                hits.Add(stone);
        }
    }

    /// <summary>What an ice cream and a super hit: everything twice.</summary>
    public virtual List<GameStone> selectIceCreamWithSuperTargets()
    {
        var stones = _field.selectStones(destructible, SelectType.ACTIVE_FIELD);
        return [.. stones, .. stones.ConvertAll(secondTarget)];
    }

    /// <summary>The stone again or, when the first hit destroys it, a stand-in through which the next one hits the cell.</summary>
    static GameStone secondTarget(GameStone stone)
    {
        var isGone = stone.getTotalLevel() == 1 || (stone.stoneType.rune && stone.getBlockersLevel() == 1);
        return isGone ? new GameStone(StoneType.RANDOM, stone.posX, stone.posY) : stone;
    }
}
