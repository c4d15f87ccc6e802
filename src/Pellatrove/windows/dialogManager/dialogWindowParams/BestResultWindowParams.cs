using pellatrove.social;
using pellatrove.state;

namespace pellatrove.windows.dialogManager.dialogWindowParams;

/// <summary>For the dialog that shows a friend whom the player has beaten.</summary>
public class BestResultWindowParams(LevelState state, SocialUser friendInfo, int friendScore, int myScore) : DialogWindowParams
{
    public LevelState state = state;
    public SocialUser friendInfo = friendInfo;
    public int friendScore = friendScore;
    public int myScore = myScore;
}
