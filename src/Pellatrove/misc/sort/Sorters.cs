using pellatrove.domain;
using pellatrove.domain.billingItem;
using pellatrove.domain.scenarios;
using pellatrove.domain.speak;
using pellatrove.domain.top;
using pellatrove.game;
using pellatrove.game.core.controllers.bossFight;
using pellatrove.game.core.controllers.conveyor;
using pellatrove.game.data;
using pellatrove.game.generators;
using pellatrove.game.requirements;
using pellatrove.game.unitTest.behaviorPatterns.typeCheckers;
using pellatrove.social;
using pellatrove.tutorial.blockerData;
using vantex.geom;
using BoardPlatform = pellatrove.game.core.controllers.platform.Platform;

namespace pellatrove.misc.sort;

/// <summary>Puts the smallest number first.</summary>
public abstract class KeySorter<T>(Func<T, double> key) : Sorter<T> where T : class
{
    protected sealed override int compare(T a, T b) => key(a).CompareTo(key(b));
}

/// <summary>Kinds of stones by name.</summary>
public class StoneTypeSorter : Sorter<StoneType>
{
    protected override int compare(StoneType a, StoneType b) => TextForm.compare(a.name, b.name);
}

/// <summary>Effects by name.</summary>
public class StoneEffectSorter : Sorter<StoneEffect>
{
    protected override int compare(StoneEffect a, StoneEffect b) => TextForm.compare(a.name, b.name);
}

/// <summary>What a chest holds: other things first, then effects, then kinds of stones, each by name. Never answers 0.</summary>
public class ChestDataSorter : ISorter
{
    public virtual int compare(object a, object b)
    {
        var (first, second) = (rank(a), rank(b));
        if (first != second) return first > second ? 1 : -1;
        return TextForm.compare(TextForm.of(a), TextForm.of(b)) > 0 ? 1 : -1;
    }

    static int rank(object value) => value switch
    {
        StoneType => 2,
        StoneEffect => 1,
        _ => 0,
    };
}

/// <summary>Stones from the bottom right to the top left, row by row.</summary>
public class GameStoneZSorter : Sorter<GameStone>
{
    protected override int compare(GameStone a, GameStone b) =>
        a.posY != b.posY ? b.posY.CompareTo(a.posY) : b.posX.CompareTo(a.posX);
}

/// <summary>Stones by ascending priority.</summary>
public class GameStoneByPrioritySorter() : KeySorter<GameStone>(static stone => stone.priority);

/// <summary>Stones by ascending level.</summary>
public class GameStoneByLevelSorter() : KeySorter<GameStone>(static stone => stone.level);

/// <summary>Stones by what a horn would waste on them: plain ones first, the strongest bonus last.</summary>
public class GameStoneHornEffectSorter : Sorter<GameStone>
{
    protected static readonly Dictionary<StoneEffect, int> _effectSortCosts = new()
    {
        [StoneEffect.ICE_CREAM] = 0,
        [StoneEffect.SUPER] = 1,
        [StoneEffect.BOMB] = 2,
        [StoneEffect.DIAGONAL] = 3,
        [StoneEffect.SWIPE] = 4,
        [StoneEffect.HORIZONTAL] = 5,
        [StoneEffect.VERTICAL] = 5,
        [StoneEffect.SQUARE] = 6,
    };

    protected override int compare(GameStone a, GameStone b) => cost(b).CompareTo(cost(a));

    static int cost(GameStone stone) => _effectSortCosts.GetValueOrDefault(stone.info.getEffect(), int.MaxValue);
}

/// <summary>Stones from near to far, seen from a point of the board.</summary>
public class GameStoneCenterDistanceSorter(Point center) : Sorter<GameStone>
{
    readonly Point _place = new(0, 0);

    protected override int compare(GameStone a, GameStone b) => distance(a).CompareTo(distance(b));

    float distance(GameStone stone) => Point.distance(center, _place.setTo(stone.posX, stone.posY));
}

/// <summary>Stones from near to far, seen from a cell.</summary>
public class GameStoneDistanceSorter(int posX, int posY) : GameStoneCenterDistanceSorter(new Point(posX, posY));

/// <summary>Base of the orders of stones in which a coin flip decides between equals.</summary>
public abstract class RandomTieSorter(RandomGenerator random) : Sorter<GameStone>
{
    protected RandomGenerator _random = random;

    protected sealed override int compare(GameStone a, GameStone b)
    {
        if (a == b) return 0;
        var order = compareKeys(a, b);
        if (order != 0) return order;
        return _random.nextDouble() > 0.5 ? 1 : -1;
    }

    protected abstract int compareKeys(GameStone a, GameStone b);
}

/// <summary>Stones that fewer keys are already on their way to, then those that need fewer more.</summary>
public class GameStoneByKeysSorter(RandomGenerator random) : RandomTieSorter(random)
{
    protected override int compareKeys(GameStone a, GameStone b) =>
        a.usedKeys != b.usedKeys ? a.usedKeys.CompareTo(b.usedKeys) : a.getTotalLevel().CompareTo(b.getTotalLevel());
}

/// <summary>Stones by a priority that the caller gives; a stone without one counts as 0.</summary>
public class GameStoneGravitySorter(Dictionary<GameStone, int> priorityStones, RandomGenerator random) : RandomTieSorter(random)
{
    protected Dictionary<GameStone, int> _priorityStones = priorityStones;

    protected override int compareKeys(GameStone a, GameStone b) =>
        _priorityStones.GetValueOrDefault(a).CompareTo(_priorityStones.GetValueOrDefault(b));
}

/// <summary>Stones by priority, then those that fewer keys are already on their way to.</summary>
public class MotionStoneSorter(RandomGenerator random) : RandomTieSorter(random)
{
    protected override int compareKeys(GameStone a, GameStone b) =>
        a.priority != b.priority ? a.priority.CompareTo(b.priority) : a.usedKeys.CompareTo(b.usedKeys);
}

/// <summary>Cells whose stone carries a bonus after all others.</summary>
public class BonusAtTheEndSorter : Sorter<GameCell>
{
    protected override int compare(GameCell a, GameCell b) => hasBonus(a).CompareTo(hasBonus(b));

    static bool hasBonus(GameCell cell) => cell.stone is { } stone && StoneEffect.isBonus(stone.info.getEffect());
}

/// <summary>Combinations by the bonus that they would create, the strongest first, then by size, the largest first.</summary>
public class CombinationBonusesSort : Sorter<Combination>
{
    protected override int compare(Combination a, Combination b)
    {
        var byBonus = a.effectTemp!.combinationPriority.CompareTo(b.effectTemp!.combinationPriority);
        return byBonus != 0 ? byBonus : b.stones.Count.CompareTo(a.stones.Count);
    }
}

/// <summary>Checkers of the move analyser in the order in which they choose.</summary>
public class TypeCombinationCheckerQueueSorter() : KeySorter<TypeCombinationChecker>(static checker => checker.queueSelect);

/// <summary>Checkers of the move analyser by ascending weight.</summary>
public class TypeCombinationCheckerWeightSorter() : KeySorter<TypeCombinationChecker>(static checker => checker.weight);

/// <summary>Conveyors by their number in the level.</summary>
public class ConveyorSorter() : KeySorter<Conveyor>(static conveyor => conveyor.data.id);

/// <summary>Platforms by their number in the level.</summary>
public class PlatformsSorter() : KeySorter<BoardPlatform>(static platform => platform.data.id);

/// <summary>Posters by size, the largest first.</summary>
public class PostersBySizeSorter() : KeySorter<Poster>(static poster => -poster.indexSize);

/// <summary>Targets of ghosts by number.</summary>
public class GhostDataTargetsSorter() : KeySorter<GhostTargetConfig>(static target => target.id);

/// <summary>Goals by their place in the queue.</summary>
public class LevelRequirementQueueSorter() : KeySorter<LevelRequirement>(static goal => goal.queue);

/// <summary>Tasks of a boss fight by their place in the queue.</summary>
public class BossFightDataSorter() : KeySorter<BossFightData>(static task => task.queue);

/// <summary>The same order under the name that the queue of a boss fight knows.</summary>
public class BossFightDataQueueSorter : BossFightDataSorter;

/// <summary>Steps of difficulty by ascending r.</summary>
public class EaseDataRSorter() : KeySorter<EaseData>(static step => step.r);

/// <summary>Holes of the tutorial from right to left, then from bottom to top.</summary>
public class BlockerDataSorter : Sorter<CircleBlockerData>
{
    protected override int compare(CircleBlockerData a, CircleBlockerData b) =>
        a.global.x != b.global.x ? b.global.x.CompareTo(a.global.x) : b.global.y.CompareTo(a.global.y);
}

/// <summary>Speech scenes by location.</summary>
public class SpeakDataSorter() : KeySorter<SpeakData>(static scene => scene.location);

/// <summary>Story texts by level; within a level those shown at its end come last.</summary>
public class StorylineLevelSorter(bool ascending = true) : Sorter<StorylineItem>
{
    protected bool _ascending = ascending;

    protected override int compare(StorylineItem a, StorylineItem b)
    {
        if (a.level == b.level) return checkTrigger(a.trigger, b.trigger);
        return _ascending ? a.level.CompareTo(b.level) : b.level.CompareTo(a.level);
    }

    public virtual int checkTrigger(string? triggerA, string? triggerB)
    {
        if (triggerA == triggerB) return 0;
        return triggerA == "level_complete" ? 1 : -1;
    }
}

/// <summary>Shop items by id.</summary>
public class BillingItemIdSorter(bool ascending = true) : Sorter<BillingItem>
{
    protected bool _ascending = ascending;

    protected override int compare(BillingItem a, BillingItem b) =>
        _ascending ? a.id.CompareTo(b.id) : b.id.CompareTo(a.id);
}

/// <summary>Shop items by count; whatever is no shop item stays where it is.</summary>
public class CountSorter(bool ascending = true) : ISorter
{
    protected bool _ascending = ascending;

    public virtual int compare(object a, object b)
    {
        if (a is not BillingItem first || b is not BillingItem second) return 0;
        return _ascending ? first.count.CompareTo(second.count) : second.count.CompareTo(first.count);
    }
}

/// <summary>Friends by level, the highest first.</summary>
public class FriendPanelTopSorter() : KeySorter<SocialUser>(static friend => -friend.level);

/// <summary>Entries of a level's top by score, the highest first; the player stands before friends of the same score.</summary>
public class FriendPanelHelperSorter(string socialId) : Sorter<FriendTopData>
{
    protected string _socialId = socialId;

    protected override int compare(FriendTopData a, FriendTopData b)
    {
        if (a.scores != b.scores) return b.scores.CompareTo(a.scores);
        if (a.socialId == _socialId) return -1;
        return b.socialId == _socialId ? 1 : 0;
    }
}
