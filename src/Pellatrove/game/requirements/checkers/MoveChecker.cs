/*
 * Compares the moves made with the limit, both read from the counter and not from the goal's own
 * count, and only in the mode that limits moves.
 */
namespace pellatrove.game.requirements.checkers;

/// <summary>The limit of moves. A level without one never runs out.</summary>
public class MoveChecker() : CounterChecker(RequirementTypes.MOVES)
{
    public override bool isComplete(LevelRequirement requirement, LevelCounter counter, bool? forModeTrigger = null)
    {
        if (counter.mode != LevelCounter.MODE_MOVES) return true;
        var (made, limit) = moves(counter);
        // With a limit of 20, a fail goal holds from 0 to 20 moves and breaks at 21; any other is
        // complete at exactly 20.
        return requirement.isGoalFail() ? made <= limit : made == limit;
    }

    public override double progress(LevelRequirement requirement, LevelCounter counter)
    {
        if (counter.mode != LevelCounter.MODE_MOVES) return 1;
        var (made, limit) = moves(counter);
        // Returning before the division keeps 0 moves of 0 from giving NaN.
        if (made < 1) return 0;
        var progress = (double)made / limit;
        // 25 moves of 20 give 1 for a fail goal, otherwise 1.25.
        return requirement.isGoalFail() ? Math.Min(progress, 1) : progress;
    }

    public override int count(LevelRequirement requirement, LevelCounter counter) => moves(counter).made;

    public override bool goalCounterKey(LevelRequirement requirement, string key) => false;

    static (int made, int limit) moves(LevelCounter counter) =>
        (counter.getValue(LevelCounter.MOVE_COUNT), counter.getValue(LevelCounter.HAS_MOVES));
}
