using pellatrove.game.requirements;

namespace pellatrove.game.superBonuses;

/// <summary>A square and another bonus. The square flies to its target, and the partner vanishes unseen before.</summary>
/// <param name="sparesBlockers">The flight damages no blockers beside the pair.</param>
public abstract class SquareBonus(string subType, Func<StoneEffect?, bool> isPartner, bool sparesBlockers = false)
    : BonusPair(subType, ExplosionEffect.SQUARE, StoneEffect.isSquare, isPartner)
{
    public override void buildCombinations()
    {
        swapStonesIf(!StoneEffect.isSquare(_one.effect));
        build(selectTargets(), [_two]);
        useUp(_one);
        useUp(_two);
        _combination.otherStone = _two;
        _combination.bisableBariersSelect = sparesBlockers;
        _list.Add(destroyOtherStoneCombination(false));
        _list.Add(_combination);
    }

    /// <summary>One target, to which the square carries its partner's bonus.</summary>
    protected virtual List<GameStone> selectTargets() => _bonusProcessor.squareArray(
        _one, 1, skip(), _two.effect, _two.getStoneType(), isRocket: false, distributeColor(), _two);
}

public class BonusSquareWithBomb() : SquareBonus(RequirementSubtype.BOMB_SQUARE, StoneEffect.isBomb);

public class BonusSquareWithDiagonal() : SquareBonus(RequirementSubtype.SQUARE_DIAGONAL, StoneEffect.isDiagonal);

public class BonusSquareWithLine() : SquareBonus(RequirementSubtype.LINE_SQUARE, StoneEffect.isLine, sparesBlockers: true);

/// <summary>Three targets.</summary>
public class BonusSquareWithSquare() : SquareBonus(RequirementSubtype.SQUARE_SQUARE, StoneEffect.isSquare)
{
    protected override List<GameStone> selectTargets() =>
        _bonusProcessor.squareArray(_one, 3, skip(), cellColor: distributeColor());
}
