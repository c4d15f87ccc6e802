using pellatrove.game.fuuu;
using pellatrove.state;

namespace pellatrove.windows.dialogManager.dialogWindowParams;

/// <summary>For the dialog over a level that stands still.</summary>
public class GamePauseWindowParams(LevelState state, FuuuChecker fuuuChecker) : DialogWindowParams
{
    public LevelState state = state;
    public FuuuChecker fuuuChecker = fuuuChecker;
}
