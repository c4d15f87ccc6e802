using pellatrove.game.requirements;
using pellatrove.game.requirements.checkers;
using pellatrove.game.selector;

namespace pellatrove.game.fuuu.checkers;

/// <summary>Bonus stones.</summary>
public class FuuuBonus(GameField field, LevelRequirement requirement, LevelCounter counter)
    : FuuuBase(field, requirement, counter, 3)
{
    protected override int reached(LevelRequirement requirement) => BonusChecker.getDestroyed(requirement, _counter);
}

/// <summary>Colours for flowers.</summary>
public class FuuuFlower(GameField field, LevelRequirement requirement, LevelCounter counter)
    : FuuuBase(field, requirement, counter, 3)
{
    protected override int reached(LevelRequirement requirement) => FlowerChecker.getDestroyed(requirement, _counter);
}

/// <summary>Pairs of bonus stones: a single pair is missing, and the window shows a stone for it.</summary>
public class FuuuBonusBonus(GameField field, LevelRequirement requirement, LevelCounter counter)
    : FuuuBase(field, requirement, counter, 1, isSubType: true)
{
    public override int count => 1;

    public override bool isFuuu() => countByRequirements == 1 && _requirements.Exists(isFuuuRequirement);

    public override FuuuLeftData left() => new(_requirements.Find(isFuuuRequirement) ?? _requirements[0], count);

    public override List<FuuuLeftData> leftBySubTypes() => [left()];

    public virtual bool isFuuuRequirement(LevelRequirement requirement) => getCountType(requirement) == 1
        && _field.selectStones(StoneSelector.BONUS, SelectType.ACTIVE_FIELD)
            .Exists(stone => BonusBonusChecker.isPartOf(requirement, stone));
}
