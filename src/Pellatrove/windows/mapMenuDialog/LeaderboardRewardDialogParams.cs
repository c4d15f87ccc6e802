using pellatrove.game.quests;
using pellatrove.windows.dialogManager;

namespace pellatrove.windows.mapMenuDialog;

/// <summary>For the dialog that rewards a place among all players or among friends.</summary>
public record LeaderboardRewardDialogParams(LeaderBoardTaskData data, bool reward, bool friends) : DialogWindowParams;
