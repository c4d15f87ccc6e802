/*
 * Goes through the combinations of one step and adds to the counts in CategoryLevels. Each
 * combination is asked whether it gives a bonus and whether it serves a goal; the answers then
 * rate the step, if the player made it himself. The flag superComboUserMove tells his move from
 * what explodes on its own afterwards, and is cleared at the end.
 */
using injection;
using pellatrove.domain;
using pellatrove.game;
using pellatrove.game.controllers;
using pellatrove.game.requirements;
using pellatrove.game.unitTest.behaviorPatterns;

namespace com.morvane.pellatrove.analytics.commands;

/// <summary>Counts what the player's moves make.</summary>
/// <remarks>The combinations are about to explode, and must do so as if nobody had looked at them.</remarks>
public class AnaliticsCombinationsCommand : AnalyticsCommand
{
    [Injected] protected AnalyticsEvent @event;
    [Injected] protected HintsManager hintsManager;
    [Injected] protected LevelCompleteController goals;
    [Injected] protected BonusCollector bonusCollector;

    protected override void report()
    {
        var combinations = (List<Combination>)@event.data!;
        var (madeBonus, servedGoal) = (false, false);
        foreach (var combination in combinations)
        {
            // Both calls are made for each combination, even when the answer is already known,
            // because countBonus also does the counting.
            madeBonus |= countBonus(combination);
            servedGoal |= isGoalMove(combination);
        }
        if (CategoryLevels.superComboUserMove)
        {
            CategoryLevels.addMoves();
            // A move that made a bonus but served no goal is neither missed nor a success: only
            // addMoves counts it.
            if (!servedGoal && !madeBonus)
            {
                CategoryLevels.checkBonusMissed();
                CategoryLevels.checkGoalMissed(combinations);
            }
            if (servedGoal) CategoryLevels.checkGoal();
        }
        // Cleared last, since countBonus reads it. Steps that follow count as automatic until the
        // flag is set again.
        CategoryLevels.superComboUserMove = false;
    }

    /// <returns>Whether the player has made a bonus, or brought two together.</returns>
    bool countBonus(Combination combination)
    {
        if (combination.isSuper)
        {
            // Without a subtype there is no name to count under, so it isn't taken as a bonus.
            if (combination.subType is not { } kind) return false;
            CategoryLevels.addSuperCombo(kind);
            return true;
        }
        var bonus = bonusCollector.getBonus(combination);
        if (bonus == StoneEffect.NONE) return false;

        // A bonus that arises by itself goes into the automatic count and returns false, so it
        // isn't credited to the player.
        var isOwn = CategoryLevels.superComboUserMove;
        CategoryLevels.addCombo(isOwn ? CategoryLevels.superComboManual : CategoryLevels.superComboAuto, bonus.name);
        return isOwn;
    }

    bool isGoalMove(Combination combination)
    {
        // Who tells the kinds of moves apart looks at all that explodes, the main stone too, and ranks the move.
        var (stones, priority) = (combination.stones, combination.priority);
        // Builds a new list instead of adding to the old one, so putting the old reference back
        // undoes it fully. The finally block does so even if the ranking throws.
        combination.stones = [.. stones, combination.stone];
        try
        {
            // Some kinds serve a goal only under a condition: TYPE_BOTTOM needs a rune goal in the
            // level, TYPE_RADIUS_3 a big bomb among the stones, the main one included.
            return hintsManager.getBehaviorType(combination) switch
            {
                BehaviorData.TYPE_EXECUTED_GOAL or BehaviorData.TYPE_BONUSES_MERGE => true,
                BehaviorData.TYPE_RADIUS_3 => combination.stones.Exists(static stone => stone.effect == StoneEffect.BIG_BOMB),
                BehaviorData.TYPE_BOTTOM => wants(RequirementTypes.RUNE),
                BehaviorData.TYPE_RADIUS_2 => wants(RequirementTypes.MILK) || wants(RequirementTypes.WATER),
                _ => false,
            };
        }
        finally
        {
            (combination.stones, combination.priority) = (stones, priority);
        }
    }

    /// <summary>
    /// Looks at the kind of goal only, not at its count.
    /// </summary>
    bool wants(string type) => goals.requirements.Exists(goal => goal.getType() == type);
}
