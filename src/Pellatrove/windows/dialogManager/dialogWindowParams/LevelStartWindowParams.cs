/*
 * Bundles what the dialog needs to present a level before it starts. The callback alone goes to
 * the base constructor; the other arguments are kept in fields here.
 */
using System;
using System.Collections.Generic;
using pellatrove.dataSourcesObjs;
using pellatrove.game.requirements;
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
    /// <summary>
    /// Shares the caller's list; changing it here changes it there.
    /// </summary>
    public List<LevelRequirement> requirements = requirements;

    /// <summary>The opponent; none in a level without one.</summary>
    public string? bossFight = bossFight;
}
