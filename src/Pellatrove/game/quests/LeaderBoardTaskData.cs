using System.Collections.Generic;

namespace pellatrove.game.quests;

/// <summary>A task that brings a place among the players.</summary>
public class LeaderBoardTaskData(int id, string? type, int count, int need, bool completed, bool rewarded, List<RewardDO> rewards)
{
    public virtual int id { get; } = id;
    public virtual string? type { get; } = type;
    public virtual int count { get; } = count;
    public virtual int need { get; } = need;
    public virtual bool completed { get; } = completed;
    public virtual bool rewarded { get; set; } = rewarded;
    public virtual List<RewardDO> rewards { get; } = rewards;
}
