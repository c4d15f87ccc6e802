using pellatrove.game.quests;
using pellatrove.windows.dialogManager;

namespace pellatrove.windows.mapMenuDialog;

/// <summary>For the dialog that rewards a place among all players or among friends.</summary>
public class LeaderboardRewardDialogParams(LeaderBoardTaskData data, bool reward, bool friends) : DialogWindowParams
{
    public LeaderBoardTaskData data = data;
    public bool reward = reward;
    public bool friends = friends;
}
