/*
 * Hands the dialog the level's state, counter, goals, stars and boosters as they are when it
 * opens. The constructor only stores what it gets and checks nothing.
 */
using System.Collections.Generic;
using pellatrove.dataSourcesObjs;
using pellatrove.game;
using pellatrove.game.fuuu;
using pellatrove.game.requirements;
using pellatrove.state;

namespace pellatrove.windows.dialogManager.dialogWindowParams;

/// <summary>For the last offer before a level is lost.</summary>
public class LevelPrefailWindowParams(
    LevelState state, LevelCounter counter, List<LevelRequirement> requirements, StarsDataSource starsData,
    FuuuChecker fuuuChecker, StartBoosterDataSource? startBoosters)
    : DialogWindowParams
{
    public LevelState state = state;
    public LevelCounter counter = counter;
    /// <summary>
    /// The caller's own list, not a copy, so later changes to it show here too.
    /// </summary>
    public List<LevelRequirement> requirements = requirements;
    public StarsDataSource starsData = starsData;
    public FuuuChecker fuuuChecker = fuuuChecker;
    /// <summary>
    /// May be null, so check it before use.
    /// </summary>
    public StartBoosterDataSource? startBoosters = startBoosters;
}
