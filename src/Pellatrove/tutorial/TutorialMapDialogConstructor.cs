namespace pellatrove.tutorial;

/// <summary>Shows lessons on the map.</summary>
[NotBuiltYet]
public static class TutorialMapDialogConstructor
{
    /// <summary>One is being shown.</summary>
    public static bool tutorialStarted;
}
