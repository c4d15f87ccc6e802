using injection;
using pellatrove.game.directionRules;
using pellatrove.game.selector;

namespace pellatrove.game;

/// <summary>Finds the moves that would make something explode; the board is the same afterwards.</summary>
public class CombinationHintFinder
{
    static readonly RULE_RANDOM_STONES RANDOM_STONES = new();

    [Injected] CombinationFinder _combinationFinder;

    /// <summary>The possible moves of all stones: the main stone of each answer is to be moved in its direction.</summary>
    public virtual List<Combination> findPossibleCombination(GameField field, IDirectionRule checkRule)
    {
        var result = new List<Combination>();
        foreach (var stone in swappable(field))
            findCombinations(field, stone, checkRule, result);
        return result;
    }

    /// <summary>Whether any stone has a possible move. It looks no further than the first.</summary>
    public virtual bool hasPossibleCombination(GameField field, IDirectionRule checkRule)
    {
        var found = new List<Combination>();
        foreach (var stone in swappable(field))
        {
            findCombinations(field, stone, checkRule, found);
            if (found.Count > 0) return true;
        }
        return false;
    }

    /// <summary>The moves that would line up stones whose colour is still open.</summary>
    public virtual List<Combination> findPossibleCombinationForRandomStones(GameField field)
    {
        var result = new List<Combination>();
        foreach (var stone in field.selectStones(StoneSelector.MOVABLE, SelectType.ACTIVE_FIELD))
        {
            if (stone.stoneType == StoneType.RANDOM)
                findCombinationsRandomStones(field, stone, result);
        }
        return result;
    }

    static List<GameStone> swappable(GameField field)
    {
        var stones = field.selectStones(StoneSelector.MOVABLE, SelectType.ACTIVE_FIELD);
        stones.RemoveAll(static stone => stone.stoneType == StoneType.SWIPE);
        return stones;
    }

    /// <summary>Appends the possible moves of one stone.</summary>
    public virtual void findCombinations(GameField field, GameStone stone, IDirectionRule checkRule, List<Combination> result)
    {
        var cell = field.getCell(stone.posX, stone.posY)!;
        foreach (var direction in Direction.NORMAL)
        {
            if (cell.swapBlocked(direction))
                continue;

            var near = field.getCellNear(stone.posX, stone.posY, direction, SelectType.ACTIVE_FIELD);
            if (iceCreamAvailable(stone, near, direction))
            {
                if (canRoll(stone, near!.getStone(), direction))
                    addIceCream(stone, near.getStone(), direction, result);
                else
                    trySwap(field, stone, near.getStone()!, direction, checkRule, result, false);
            }
            else if (!nearAvailable(near, direction))
                continue;
            else if (isBonus(stone, near!.getStone()!))
            {
                stone.lastMove = direction;
                addBonus(stone, near.getStone()!, result);
            }
            else
                trySwap(field, stone, near.getStone()!, direction, checkRule, result, false);
        }
    }

    /// <summary>Appends the moves of one stone without a colour.</summary>
    public virtual void findCombinationsRandomStones(GameField field, GameStone stone, List<Combination> result)
    {
        var cell = field.getCell(stone.posX, stone.posY)!;
        foreach (var direction in Direction.NORMAL)
        {
            if (cell.swapBlocked(direction))
                continue;

            var near = field.getCellNear(stone.posX, stone.posY, direction, SelectType.ACTIVE_FIELD);
            if (nearAvailable(near, direction))
                trySwap(field, stone, near!.getStone()!, direction, RANDOM_STONES, result, true);
        }
    }

    /// <summary>Appends the match that the stone would have in its neighbour's place.</summary>
    void trySwap(
        GameField field, GameStone stone, GameStone near, Direction direction, IDirectionRule checkRule,
        List<Combination> result, bool onlySimpleCombinations)
    {
        var back = Direction.invert(direction)!;
        if (_combinationFinder.hasPartners(stone, near.posX, near.posY, back, checkRule))
        {
            field.swap(stone, near);
            stone.lastMove = direction;
            _combinationFinder.find(stone, back, checkRule, result, onlySimpleCombinations);
            field.swap(stone, near);
        }

        stone.lastMove = direction;
        near.lastMove = back;
    }

    /// <summary>An ice cream onto which a bonus is moved rolls over that, unless the board ends there.</summary>
    bool canRoll(GameStone stone, GameStone? near, Direction direction) =>
        near == null || stone.stoneType == StoneType.ICE_CREAM || isIceCreamSuper(stone, near)
        || _combinationFinder.getIceCreamMergeStoneByDirection(near, direction) != null;

    void addIceCream(GameStone stone, GameStone? near, Direction direction, List<Combination> result)
    {
        var effect = near == null ? ExplosionEffect.ICE_CREAM_ROLL
            : isIceCreamSuper(stone, near) ? ExplosionEffect.ICE_CREAM_SUPER
            : isIceCreamBonus(stone, near) ? ExplosionEffect.ICE_CREAM_ROLL_BONUS
            : ExplosionEffect.ICE_CREAM_ROLL;
        var partner = effect == ExplosionEffect.ICE_CREAM_ROLL
            ? _combinationFinder.getIceCreamMergeStoneByDirection(stone, direction)
            : near;
        if (partner != null)
            result.Add(new Combination(stone, direction, [partner], effect: effect) { isSuper = true });
    }

    /// <summary>Appends the swap of two bonus stones.</summary>
    public virtual void addBonus(GameStone stone, GameStone near, List<Combination> result) =>
        result.Add(new Combination(stone, stone.lastMove, [near]) { isSuper = true });

    public virtual bool isIceCreamSuper(GameStone one, GameStone two) =>
        (one.effect == StoneEffect.ICE_CREAM && two.getBlockersLevel() == 0
            && (two.effect == StoneEffect.SUPER || two.effect == StoneEffect.ICE_CREAM))
        || (one.effect == StoneEffect.SUPER && two.effect == StoneEffect.ICE_CREAM);

    public virtual bool isIceCreamBonus(GameStone one, GameStone two) =>
        (one.effect == StoneEffect.ICE_CREAM && StoneEffect.isRegularBonus(two.effect) && two.getBlockersLevel() == 0)
        || (two.effect == StoneEffect.ICE_CREAM && StoneEffect.isRegularBonus(one.effect));

    /// <summary>Whether a stone can be swapped into the cell.</summary>
    public static bool nearAvailable(GameCell? near, Direction direction) =>
        near is { isNull: false } && near.getStone() is { } stone && stone.isMovable()
        && !near.swapBlocked(Direction.invert(direction)!);

    /// <summary>Whether the swap is one of two bonus stones, or of a super stone with a colour.</summary>
    public static bool isBonus(GameStone stone, GameStone near) =>
        (stone.effect == StoneEffect.SUPER && near.stoneType.regular)
        || (StoneEffect.isBonus(stone.effect) && StoneEffect.isBonus(near.effect) && near.stoneType != StoneType.SWIPE);

    /// <summary>Whether an ice cream would roll, the stone itself or, for a bonus, its neighbour.</summary>
    public static bool iceCreamAvailable(GameStone stone, GameCell? near, Direction direction)
    {
        if (near == null || near.swapBlocked(Direction.invert(direction)!))
            return false;
        return stone.stoneType == StoneType.ICE_CREAM
            || (StoneEffect.isBonus(stone.effect)
                && near.getStone() is { } other && other.isMovable() && other.stoneType == StoneType.ICE_CREAM);
    }
}
