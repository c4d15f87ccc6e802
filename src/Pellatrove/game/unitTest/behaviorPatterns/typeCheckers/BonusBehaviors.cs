using pellatrove.domain;

namespace pellatrove.game.unitTest.behaviorPatterns.typeCheckers;

/// <summary>Makes a bonus stone, best near a stone that a goal wants and on cells of the mover's colour.</summary>
public class BonusCreateBehavior(BonusCollector bonusCollector) : TypeCombinationChecker
{
    public const int COLOR_PRIORITY = 2;

    protected readonly BonusCollector _bonusCollector = bonusCollector;

    public override int type => BehaviorData.TYPE_BONUS_COMBINATION;

    public override bool check(Combination combination)
    {
        if (_bonusCollector.getBonus(combination) == StoneEffect.NONE) return false;
        distancePriorityAdd(combination);
        colorPriorityAdd(combination);
        return true;
    }

    public virtual void distancePriorityAdd(Combination combination) =>
        combination.priority = _goalUtils.placePriority(combination);

    public virtual void colorPriorityAdd(Combination combination)
    {
        if (haveColor(combination.stone)) combination.priority += COLOR_PRIORITY;
        foreach (var stone in combination.stones)
            if (haveColor(stone)) combination.priority += COLOR_PRIORITY;
    }

    public virtual bool haveColor(GameStone stone) =>
        field.getCell(stone.posX, stone.posY)?.cellColor == (field.player ? CellColor.LIGHT : CellColor.DARKNESS);
}

/// <summary>Brings two bonus stones together.</summary>
public class SuperComboBehavior : TypeCombinationChecker
{
    public override int type => BehaviorData.TYPE_SUPER_COMBO;

    public override bool check(Combination combination)
    {
        if (!combination.isSuper) return false;
        checkLine(combination);
        return true;
    }

    public virtual void checkLine(Combination combination) =>
        combination.priority = _goalUtils.placePriority(combination);
}

/// <summary>Brings two bonus stones together as a goal wants it.</summary>
public class BonusesMergeBehavior : TypeCombinationChecker
{
    public override int type => BehaviorData.TYPE_BONUSES_MERGE;

    public override bool check(Combination combination) => _goalUtils.bonusBonus(combination);
}
