using System;

namespace pellatrove.windows.dialogManager.dialogWindowParams;

/// <summary>For a lesson before a level.</summary>
public class StartingHelpDialogParams(int level, int tutorialId, Action? callback) : DialogWindowParams(callback)
{
    public int level = level;
    public int tutorialId = tutorialId;
}
