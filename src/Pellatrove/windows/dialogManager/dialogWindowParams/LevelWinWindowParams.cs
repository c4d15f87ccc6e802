/*
 * Gathers the outcome of a won level for its dialog: the star level, the score, and the counter,
 * goals and stars data.
 */
using System.Collections.Generic;
using pellatrove.dataSourcesObjs;
using pellatrove.game;
using pellatrove.game.data;
using pellatrove.game.requirements;
using pellatrove.state;

namespace pellatrove.windows.dialogManager.dialogWindowParams;

/// <summary>For the dialog after a won level.</summary>
public class LevelWinWindowParams(
    LevelState state, StarLevel star, int finalScore, LevelCounter counter, List<LevelRequirement> requirements,
    StarsDataSource starsData)
    : DialogWindowParams
{
    public LevelState state = state;
    public StarLevel star = star;
    /// <summary>
    /// A plain number fixed at construction, unlike the requirements list, which stays shared with
    /// the caller.
    /// </summary>
    public int finalScore = finalScore;
    public LevelCounter counter = counter;
    public List<LevelRequirement> requirements = requirements;
    public StarsDataSource starsData = starsData;
}
