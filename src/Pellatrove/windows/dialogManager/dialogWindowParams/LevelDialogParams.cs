using System;
using System.Collections.Generic;
using pellatrove.dataSourcesObjs;
using pellatrove.game;
using pellatrove.game.data;
using pellatrove.game.fuuu;
using pellatrove.game.requirements;
using pellatrove.social;
using pellatrove.state;

namespace pellatrove.windows.dialogManager.dialogWindowParams;

/// <summary>For the dialog before a level.</summary>
public class LevelStartWindowParams(
    MapState state, int level, Action? callback, StartBoosterDataSource? startBoosters, List<LevelRequirement> requirements,
    string? bossFight)
    : DialogWindowParams(callback)
{
    public MapState state = state;
    public int level = level;
    public StartBoosterDataSource? startBoosters = startBoosters;
    public List<LevelRequirement> requirements = requirements;

    /// <summary>The opponent; none in a level without one.</summary>
    public string? bossFight = bossFight;
}

/// <summary>For a lesson before a level.</summary>
public class StartingHelpDialogParams(int level, int tutorialId, Action? callback) : DialogWindowParams(callback)
{
    public int level = level;
    public int tutorialId = tutorialId;
}

/// <summary>For the dialog that shows the goals of a level.</summary>
public class GameGoalWindowParams(Action? callback, List<LevelRequirement> requirements) : DialogWindowParams(callback)
{
    public List<LevelRequirement> requirements = requirements;
}

/// <summary>For the dialog over a level that stands still.</summary>
public class GamePauseWindowParams(LevelState state, FuuuChecker fuuuChecker) : DialogWindowParams
{
    public LevelState state = state;
    public FuuuChecker fuuuChecker = fuuuChecker;
}

/// <summary>For the last offer before a level is lost.</summary>
public class LevelPrefailWindowParams(
    LevelState state, LevelCounter counter, List<LevelRequirement> requirements, StarsDataSource starsData,
    FuuuChecker fuuuChecker, StartBoosterDataSource? startBoosters)
    : DialogWindowParams
{
    public LevelState state = state;
    public LevelCounter counter = counter;
    public List<LevelRequirement> requirements = requirements;
    public StarsDataSource starsData = starsData;
    public FuuuChecker fuuuChecker = fuuuChecker;
    public StartBoosterDataSource? startBoosters = startBoosters;
}

/// <summary>For the dialog that shows the loss of a life.</summary>
/// <param name="dialogLevelLose">The name of the dialog that follows.</param>
/// <param name="dataLevelLose">What that one shows.</param>
public class LooseLifeWindowParams(string dialogLevelLose, LevelLoseWindowParams dataLevelLose) : DialogWindowParams
{
    public string dialogLevelLose = dialogLevelLose;
    public LevelLoseWindowParams dataLevelLose = dataLevelLose;
}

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

/// <summary>For the dialog after a won level.</summary>
public class LevelWinWindowParams(
    LevelState state, StarLevel star, int finalScore, LevelCounter counter, List<LevelRequirement> requirements,
    StarsDataSource starsData)
    : DialogWindowParams
{
    public LevelState state = state;
    public StarLevel star = star;
    public int finalScore = finalScore;
    public LevelCounter counter = counter;
    public List<LevelRequirement> requirements = requirements;
    public StarsDataSource starsData = starsData;
}

/// <summary>For the dialog that shows a friend whom the player has beaten.</summary>
public class BestResultWindowParams(LevelState state, SocialUser friendInfo, int friendScore, int myScore) : DialogWindowParams
{
    public LevelState state = state;
    public SocialUser friendInfo = friendInfo;
    public int friendScore = friendScore;
    public int myScore = myScore;
}
