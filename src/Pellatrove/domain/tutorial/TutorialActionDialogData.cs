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

    /// <summary>Whether a high window has a position of its own.</summary>
    public bool portrait;
    public float cellPX, cellPY;

    /// <summary>Who speaks: 0 for the friendly face, 1 for the happy one.</summary>
    public int iconId;

    /// <summary>The message closes by itself after so long; 0 for never.</summary>
    public int timeoutMs;
}
