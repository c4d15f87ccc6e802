/*
 * Decides what a super does with the stone it is swapped with. A super may be either stone of the
 * pair, so the rules for mixed pairs first exchange the two if needed, making the super the main
 * stone and the other its partner. With a bonus as partner, the main combination is built, bonuses
 * are used up, and the partner's own unseen combination goes into the list ahead of the main one.
 * With a plain stone the main combination comes first, followed by the matches that create a
 * bonus.
 */
using injection;
using pellatrove.game.requirements;

namespace pellatrove.game.superBonuses;

/// <summary>A super and another bonus: the partner's colour turns into bonuses of that kind, and all go off.</summary>
/// <param name="sparesBlockers">The new bonuses damage no blockers beside them before they go off.</param>
public abstract class SuperBonus(
    string subType, ExplosionEffect kind, Func<StoneEffect?, bool> isPartner, bool sparesBlockers = false)
    : BonusPair(subType, kind, StoneEffect.isSuper, isPartner)
{
    public override void buildCombinations()
    {
        // From here on _one is the super and _two the partner, whichever was moved.
        swapStonesIf(StoneEffect.isSuper(_two.effect));
        // Conversion and build both run while the partner still has its bonus; useUp would take
        // that away. Only the partner is used up here.
        build(convert(_two));
        useUp(_two);
        _combination.bisableBariersSelect = sparesBlockers;
        // Needs the main combination to exist, as it takes the partner out of it. Its place in the
        // list makes the partner go first.
        _list.Add(destroyOtherStoneCombination(false));
        _list.Add(_combination);
    }

    /// <summary>
    /// Gets the partner with its bonus intact and returns the stones of the main combination.
    /// </summary>
    protected abstract List<GameStone> convert(GameStone partner);
}

public class BonusSquareWithSuper()
    : SuperBonus(RequirementSubtype.SQUARE_SUPER, ExplosionEffect.SUPER_SQUARE, StoneEffect.isSquare)
{
    public override void buildCombinations()
    {
        base.buildCombinations();
        // Has to follow the base call, which creates the combination.
        _combination.otherStone = _two;
    }

    protected override List<GameStone> convert(GameStone partner) => _bonusProcessor.superSquareStones(partner);
}

public class BonusSuperWithBomb()
    : SuperBonus(RequirementSubtype.BOMB_SUPER, ExplosionEffect.SUPER_BOMB, StoneEffect.isBomb, sparesBlockers: true)
{
    protected override List<GameStone> convert(GameStone partner) => _bonusProcessor.superBombStones(partner, 2);
}

public class BonusSuperWithDiagonal()
    : SuperBonus(RequirementSubtype.SUPER_DIAGONAL, ExplosionEffect.SUPER_DIAGONAL, StoneEffect.isDiagonal, sparesBlockers: true)
{
    protected override List<GameStone> convert(GameStone partner) => _bonusProcessor.superDagonalStones(partner);
}

public class BonusSuperWithLine() : SuperBonus(RequirementSubtype.LINE_SUPER, ExplosionEffect.SUPER_LINE, StoneEffect.isLine)
{
    protected override List<GameStone> convert(GameStone partner) => _bonusProcessor.superLineStones(partner);
}

/// <summary>A super and a plain stone: all of that colour explode, but for matches that create a bonus.</summary>
public class BonusSuperWithStone : BonusBase
{
    [Injected] protected CombinationFinder _combinationFinder;

    public override ExplosionEffect effect() => ExplosionEffect.SUPER;

    /// <summary>
    /// Unequal effects rule out two supers, and at least one stone must be of a regular type.
    /// Squares and indestructible stones are refused on either side, a claw only as the second
    /// stone.
    /// </summary>
    public override bool check(GameStone one, GameStone two) =>
        (StoneEffect.isSuper(one.effect) || StoneEffect.isSuper(two.effect))
        && one.effect != two.effect
        && (one.stoneType.regular || two.stoneType.regular)
        && !StoneEffect.isSquare(one.effect) && !StoneEffect.isSquare(two.effect) && !StoneEffect.isClaw(two.effect)
        && !one.isIndestructible() && !two.isIndestructible();

    public override void buildCombinations()
    {
        swapStonesIf(StoneEffect.isSuper(_two.effect));
        // The partner, now surely in _two, decides which stones are selected.
        _combination = combinationFactory(_bonusProcessor.selectByTargetType(_two), null);
        _list.Add(_combination);
        // The call also takes stones out of the super's combination, so that one has to be built
        // already.
        _list.AddRange(getBonusCreateCombinations(_combination, [_one, _two]));
    }

    /// <summary>The matches of the stones that create a bonus. Their stones leave the combination of the super.</summary>
    public virtual List<Combination> getBonusCreateCombinations(Combination superCombination, List<GameStone> stones)
    {
        // Matches are sought from both swapped stones. Those that would create no bonus are
        // discarded, and their stones stay with the super.
        var matches = _combinationFinder.findAll(stones);
        matches.RemoveAll(match => !StoneEffect.isBonus(match.effectTemp!));
        foreach (var match in matches)
        {
            // The match's own stone and its list are both taken out, so that no stone of a match
            // explodes under the super too.
            superCombination.exclude(match.stone);
            match.stones.ForEach(superCombination.exclude);
        }
        return matches;
    }
}

/// <summary>The whole board.</summary>
public class BonusSuperWithSuper()
    : BonusPair(RequirementSubtype.SUPER_SUPER, ExplosionEffect.SUPER_SUPER, StoneEffect.isSuper, StoneEffect.isSuper)
{
    public override void buildCombinations()
    {
        // No exchange is needed, as both stones are supers. Both must keep their effects until
        // this is done.
        build(_bonusProcessor.selectSuperWithSuperTargets());
        useUp(_one);
        useUp(_two);
        _two.updateView = true;
        // Passes true, unlike the mixed pairs, so the partner's unseen blast spares blockers.
        _list.Add(destroyOtherStoneCombination(true));
        _list.Add(_combination);
    }
}
