/*
 * Turns an answer into the list of tasks and an index over it by need, both rebuilt in each parse
 * so that they hold the same tasks.
 */
using pellatrove.domain.answers;
using pellatrove.misc;

namespace pellatrove.game.quests;

/// <summary>The quest for places among the players.</summary>
public class LeaderboardQuest
{
    protected Dictionary<int, LeaderBoardTaskData> _tasksByNeed = [];

    public virtual List<LeaderBoardTaskData> tasks { get; private set; } = [];

    public virtual LeaderboardQuest parse(ValueMap data)
    {
        tasks = [.. data.parts("tasks").Select(static task => new LeaderBoardTaskData(
            task.integer("id"), task.text("type"), task.integer("count"), task.integer("need"),
            task.flag("completed"), task.flag("rewarded"), RewardDO.parseList(task.text("rewards"))))];
        // Starts empty, or getTaskByNeed could still find a task of an earlier answer whose need
        // no longer occurs.
        _tasksByNeed = [];
        foreach (var task in tasks) _tasksByNeed[task.need] = task;
        return this;
    }

    /// <summary>The last one, if several need as much.</summary>
    public virtual LeaderBoardTaskData? getTaskByNeed(int need) => _tasksByNeed.GetValueOrDefault(need);
}
