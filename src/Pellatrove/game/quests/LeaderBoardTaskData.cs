namespace pellatrove.game.quests;

/// <summary>A task that brings a place among the players.</summary>
public record LeaderBoardTaskData(int id, string? type, int count, int need, bool completed, bool rewarded, List<RewardDO> rewards);
