using pellatrove.dataSourcesObjs;
using pellatrove.game.fuuu;
using pellatrove.state;

namespace pellatrove.windows.dialogManager.dialogWindowParams;

/// <summary>For the dialog that lets the player try a lost level again.</summary>
/// <param name="state">The screen of the level.</param>
/// <param name="sendEndLevel">The server doesn't know yet.</param>
/// <param name="fuuuChecker">Knows what was left.</param>
/// <param name="startBoosters">What the level offers for another attempt.</param>
public class LevelLoseWindowParams(
    LevelState state, bool sendEndLevel, FuuuChecker fuuuChecker,
    StartBoosterDataSource? startBoosters)
    : DialogWindowParams
{
    public LevelState state = state;
    public bool sendEndLevel = sendEndLevel;
    public FuuuChecker fuuuChecker = fuuuChecker;
    public StartBoosterDataSource? startBoosters = startBoosters;
}
