using pellatrove.game.directionRules;
using pellatrove.misc;
using pellatrove.misc.sort;

namespace pellatrove.game;

/// <summary>Ice creams roll over a neighbour and on to the edge of the board.</summary>
public partial class BonusProcessor
{
    /// <summary>Nothing stops an ice cream.</summary>
    public static readonly IDirectionRule iceCreamCheckRule = new RULE_ANY();

    /// <summary>
    /// What an ice cream hits that another blast set off. One set off by a rolling ice cream rolls across that one's way, if
    /// it can. None when it has nowhere to roll, or when the lollipop was used on it.
    /// </summary>
    public virtual List<GameStone>? explodeIceCreamStone(Explosion explosion, Explosion? parentExplosion)
    {
        var stone = explosion.stone;
        if (isUsedOn(stone, parentExplosion, ExplosionEffect.LOLLIPOP_ICE_CREAM))
            return null;

        var parentWay = parentExplosion is { mergeStone: { } passed } && parentExplosion.effect == ExplosionEffect.ICE_CREAM_ROLL
            ? way(parentExplosion.stone, passed)
            : null;
        var merge = _combinationFinder.findRandomIceCreamMergeStone(stone, parentWay);
        if (merge == null && parentWay != null)
            merge = _combinationFinder.findRandomIceCreamMergeStone(stone, null);
        if (merge == null)
            return null;

        explosion.mergeStone = merge;
        return way(stone, merge) is { } direction
            ? selectIceCreamDirectionTargets(direction, stone, merge, 1, null, false)
            : null;
    }

    /// <summary>The stones in the lanes of a roll, from near to far, and those of the pair that the roll hits too.</summary>
    /// <param name="startStone">Stands where the roll starts.</param>
    /// <param name="secondStone">The other one of the ice cream and its partner.</param>
    /// <param name="radius">The lanes on either side of the middle one.</param>
    /// <param name="changeEffect">A bonus that the roll makes of the free stones in its way.</param>
    /// <param name="doubleDamageBlockers">Strong blockers are hit twice.</param>
    public virtual List<GameStone> selectIceCreamDirectionTargets(
        Direction direction, GameStone startStone, GameStone secondStone, int radius,
        StoneEffect? changeEffect, bool doubleDamageBlockers)
    {
        var stones = selectLanes(direction, startStone.posX, startStone.posY, radius);
        stones.Remove(startStone);
        stones.Remove(secondStone);

        if (changeEffect != null)
            changeFreeStones(stones, changeEffect);
        if (doubleDamageBlockers)
            stones.AddRange(stones.FindAll(isStrongBlocker));
        if (isHitByRoll(startStone))
            stones.Insert(0, startStone);
        if (isHitByRoll(secondStone))
            stones.Insert(0, secondStone);

        ArrayUtils.sortArray(stones, new GameStoneDistanceSorter(startStone.posX, startStone.posY));
        return stones;
    }

    List<GameStone> selectLanes(Direction direction, int posX, int posY, int radius)
    {
        var stones = new List<GameStone>();
        var isVertical = Direction.isVertical(direction);
        for (var i = -radius; i <= radius; i++)
        {
            var (x, y) = isVertical ? (posX + i, posY) : (posX, posY + i);
            _field.selectStonesByDirection(direction, null, x, y, int.MaxValue, iceCreamCheckRule, skipDestructable, stones);
        }
        return stones;
    }

    /// <summary>Turns plain stones, and lines that point the other way, into bonuses.</summary>
    void changeFreeStones(List<GameStone> stones, StoneEffect effect)
    {
        List<StoneEffect>[] families = [LINES, BOMB, SQUARE, DIAGONAL];
        if (System.Array.Find(families, family => family.Contains(effect)) is not { } changeable)
            return;

        var level = StoneEffect.isDelayed(effect) ? 2 : 1;
        foreach (var stone in stones)
        {
            if (!stone.mark && stone.getBlockersLevel() == 0 && stone.stoneType.regular && changeable.Contains(stone.effect))
                changeStoneEffect(stone, effect, level);
        }
    }

    static bool isStrongBlocker(GameStone stone) =>
        stone.getBlockersLevel() > 1
        || (stone.isBarrier() && stone.stoneType != StoneType.CHEST && stone.getTotalLevel() > 1);

    /// <summary>An ice cream passes over itself, but not over what covers it.</summary>
    static bool isHitByRoll(GameStone stone) => stone.getBlockersLevel() > 0 || !StoneEffect.isIceCream(stone.effect);

    static Direction? way(GameStone from, GameStone to) => Direction.getDirection(to.posX - from.posX, to.posY - from.posY);
}
