using System;
using System.Collections.Generic;
using pellatrove.game.requirements;

namespace pellatrove.windows.dialogManager.dialogWindowParams;

/// <summary>For the dialog that shows the goals of a level.</summary>
public class GameGoalWindowParams(Action? callback, List<LevelRequirement> requirements) : DialogWindowParams(callback)
{
    public List<LevelRequirement> requirements = requirements;
}
