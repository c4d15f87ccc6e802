using pellatrove.domain;
using pellatrove.game.directionRules;
using pellatrove.game.selector;

namespace pellatrove.game.unitTest.behaviorPatterns.typeCheckers;

/// <summary>Hits a stone that a goal wants.</summary>
public class MarkBehavior : TypeCombinationChecker
{
    public override int type => BehaviorData.TYPE_EXECUTED_GOAL;

    public override bool check(Combination combination) => combination.stones.Exists(_goalUtils.checkStone);
}

/// <summary>Comes near a stone that a goal wants.</summary>
public class Radius3Behavior : TypeCombinationChecker
{
    readonly List<GameStone> _near = [];

    public override int type => BehaviorData.TYPE_RADIUS_3;

    public virtual int radius => 3;

    /// <summary>A wanted stone counts once for every exploded stone that it is near to.</summary>
    public override bool check(Combination combination)
    {
        _near.Clear();
        addByRadius(combination.stone, _near);
        foreach (var stone in combination.stones) addByRadius(stone, _near);

        var wanted = 0;
        foreach (var stone in _near)
            if (_goalUtils.checkStone(stone)) wanted++;
        combination.priority += wanted * GoalPriorityUtils.GOAL_STONE_PRIORITY;
        return wanted > 0;
    }

    public virtual void addByRadius(GameStone stone, List<GameStone> near) => field.selectStones(
        StoneSelector.ALL, SelectType.ACTIVE_FIELD, Area.radial(stone.posX, stone.posY, radius, inRadius: 0), near);
}

/// <summary>Comes right beside a stone that a goal wants.</summary>
public class Radius2Behavior : Radius3Behavior
{
    public override int type => BehaviorData.TYPE_RADIUS_2;

    public override int radius => 2;
}

/// <summary>Clears the way under a stone that a goal wants.</summary>
public class BottomBehavior : TypeCombinationChecker
{
    static readonly RULE_NO_EMTY UP_TO_A_GAP = new();

    readonly List<GameStone> _above = [];

    public override int type => BehaviorData.TYPE_BOTTOM;

    public override bool check(Combination combination)
    {
        _above.Clear();
        foreach (var stone in combination.stones) addByRadius(stone, _above);
        if (_above.Find(_goalUtils.checkStone) is not { } wanted) return false;

        combination.priority = field.height - getDistance(wanted, combination);
        return true;
    }

    public virtual void addByRadius(GameStone stone, List<GameStone> above) => field.selectStonesByDirection(
        Direction.TOP, null, stone.posX, stone.posY, int.MaxValue, UP_TO_A_GAP, null, above);
}

/// <summary>Clears the way of a wanted stone that is about to come in.</summary>
public class SpecialDropBehavior : TypeCombinationChecker
{
    public override int type => BehaviorData.TYPE_SPECIAL_DROP;

    public override bool check(Combination combination)
    {
        var value = _goalUtils.specialDrop(combination.stone);
        foreach (var stone in combination.stones) value += _goalUtils.specialDrop(stone);
        combination.priority += value;
        return value > 0;
    }
}
