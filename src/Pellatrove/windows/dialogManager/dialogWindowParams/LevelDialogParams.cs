using pellatrove.dataSourcesObjs;
using pellatrove.game;
using pellatrove.game.data;
using pellatrove.game.fuuu;
using pellatrove.game.requirements;
using pellatrove.social;
using pellatrove.state;

namespace pellatrove.windows.dialogManager.dialogWindowParams;

/// <summary>For the dialog before a level.</summary>
/// <param name="bossFight">The opponent; none in a level without one.</param>
public record LevelStartWindowParams(
    MapState state, int level, Action? callback, StartBoosterDataSource? startBoosters, List<LevelRequirement> requirements,
    string? bossFight)
    : DialogWindowParams(callback);

/// <summary>For a lesson before a level.</summary>
public record StartingHelpDialogParams(int level, int tutorialId, Action? callback) : DialogWindowParams(callback);

/// <summary>For the dialog that shows the goals of a level.</summary>
public record GameGoalWindowParams(Action? callback, List<LevelRequirement> requirements) : DialogWindowParams(callback);

/// <summary>For the dialog over a level that stands still.</summary>
public record GamePauseWindowParams(LevelState state, FuuuChecker fuuuChecker) : DialogWindowParams;

/// <summary>For the last offer before a level is lost.</summary>
public record LevelPrefailWindowParams(
    LevelState state, LevelCounter counter, List<LevelRequirement> requirements, StarsDataSource starsData,
    FuuuChecker fuuuChecker, StartBoosterDataSource? startBoosters)
    : DialogWindowParams;

/// <summary>For the dialog that shows the loss of a life.</summary>
/// <param name="dialogLevelLose">The name of the dialog that follows.</param>
/// <param name="dataLevelLose">What that one shows.</param>
public record LooseLifeWindowParams(string dialogLevelLose, LevelLoseWindowParams dataLevelLose) : DialogWindowParams;

/// <summary>For the dialog that lets the player try a lost level again.</summary>
/// <param name="state">The screen of the level.</param>
/// <param name="sendEndLevel">The server doesn't know yet.</param>
/// <param name="fuuuChecker">Knows what was left.</param>
/// <param name="startBoosters">What the level offers for another attempt.</param>
public record LevelLoseWindowParams(
    LevelState state, bool sendEndLevel, FuuuChecker fuuuChecker,
    StartBoosterDataSource? startBoosters)
    : DialogWindowParams;

/// <summary>For the dialog after a won level.</summary>
public record LevelWinWindowParams(
    LevelState state, StarLevel star, int finalScore, LevelCounter counter, List<LevelRequirement> requirements,
    StarsDataSource starsData)
    : DialogWindowParams;

/// <summary>For the dialog that shows a friend whom the player has beaten.</summary>
public record BestResultWindowParams(LevelState state, SocialUser friendInfo, int friendScore, int myScore) : DialogWindowParams;
