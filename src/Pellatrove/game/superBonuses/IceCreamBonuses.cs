using injection;
using pellatrove.game.requirements;
using pellatrove.misc;
using pellatrove.misc.sort;

namespace pellatrove.game.superBonuses;

/// <summary>An ice cream rolls in one lane and turns the stones there into bonuses of its partner's kind.</summary>
public class BonusIceCreamWithBonus : BonusBase
{
    [Injected] protected CombinationFinder _combinationFinder;

    public override ExplosionEffect effect() => ExplosionEffect.ICE_CREAM_ROLL_BONUS;

    public override bool check(GameStone one, GameStone two)
    {
        if (StoneEffect.isIceCream(one.effect))
            return StoneEffect.isRegularBonus(two.effect) && two.getBlockersLevel() == 0;
        return StoneEffect.isIceCream(two.effect) && StoneEffect.isRegularBonus(one.effect) && canRoll(two, one);
    }

    /// <summary>Whether an ice cream that a bonus was moved onto has somewhere to roll behind that.</summary>
    public virtual bool canRoll(GameStone iceCream, GameStone other) =>
        Direction.getDirection(other.posX - iceCream.posX, other.posY - iceCream.posY) is { } direction
        && _combinationFinder.getIceCreamMergeStoneByDirection(other, direction) != null;

    public override void buildCombinations()
    {
        var (first, second) = (_one, _two);
        var direction = Direction.getDirection(first.posX - second.posX, first.posY - second.posY)!;
        swapStonesIf(StoneEffect.isIceCream(second.effect));

        var stones = _bonusProcessor.selectIceCreamDirectionTargets(
            direction, first, second, 0, acrossRoll(_two.effect, direction), doubleDamageBlockers: true);
        // The order of stones at equal distance, and with it that of their blasts, is that of a second sort.
        ArrayUtils.sortArray(stones, new GameStoneDistanceSorter(first.posX, first.posY));

        _combination = combinationFactory(stones, null);
        _combination.mergeStone = second;
        _list.Add(_combination);
    }

    /// <summary>A line is turned, so that it blasts across the way of the ice cream.</summary>
    static StoneEffect acrossRoll(StoneEffect effect, Direction direction)
    {
        if (!StoneEffect.isLine(effect))
            return effect;
        return Direction.isHorizontal(direction) ? StoneEffect.VERTICAL : StoneEffect.HORIZONTAL;
    }
}

/// <summary>An ice cream and a super, or two ice creams: the whole board, twice.</summary>
public class BonusIceCreamWithSuper()
    : BonusPair(RequirementSubtype.ICE_CREAM_SUPER, ExplosionEffect.ICE_CREAM_SUPER, StoneEffect.isIceCream, isStrong)
{
    /// <summary>What an ice cream is moved onto must be free.</summary>
    public override bool check(GameStone one, GameStone two) =>
        base.check(one, two) && (StoneEffect.isSuper(one.effect) || two.getBlockersLevel() == 0);

    public override void buildCombinations()
    {
        build(_bonusProcessor.selectIceCreamWithSuperTargets());
        useUp(_one);
        useUp(_two);
        _two.updateView = true;
        _list.Add(destroyOtherStoneCombination(true));
        _list.Add(_combination);
    }

    static bool isStrong(StoneEffect? effect) => StoneEffect.isSuper(effect) || StoneEffect.isIceCream(effect);
}

/// <summary>An ice cream that is moved onto anything else rolls over it in three lanes.</summary>
public class BonusIceCreamWithStone : BonusBase
{
    public override ExplosionEffect effect() => ExplosionEffect.ICE_CREAM_ROLL;

    public override bool check(GameStone one, GameStone two) => StoneEffect.isIceCream(one.effect);

    public override void buildCombinations()
    {
        var direction = Direction.getDirection(_one.posX - _two.posX, _one.posY - _two.posY)!;
        _combination = combinationFactory(
            _bonusProcessor.selectIceCreamDirectionTargets(direction, _two, _one, 1, null, doubleDamageBlockers: false), null);
        _combination.mergeStone = _two;
        _list.Add(_combination);
    }
}
