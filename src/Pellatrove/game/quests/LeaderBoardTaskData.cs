namespace pellatrove.game.quests;

/// <summary>A task that brings a place among the players.</summary>
[NotBuiltYet]
public class LeaderBoardTaskData;
