namespace pellatrove.domain.tutorial;

/// <summary>How and where somebody speaks in a lesson.</summary>
[NotBuiltYet]
public class TutorialActionDialogData
{
    public bool show, drawBlocker;

    /// <summary>Whether the position is a cell of the board.</summary>
    public bool cellPivot;

    /// <summary>The position, from the thing that is spoken of.</summary>
    public float cellX, cellY;

    /// <summary>The message closes by itself after so long; 0 for never.</summary>
    public int timeoutMs;
}
