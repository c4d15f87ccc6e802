namespace pellatrove.windows.dialogManager;

/// <summary>A dialog that somebody has asked for.</summary>
/// <param name="windowName">One of <see cref="DialogList"/>.</param>
/// <param name="windowParam">What it has to show.</param>
/// <param name="top">It opens before all others, and above those that are open.</param>
public record DialogQueueNode(string windowName, DialogWindowParams? windowParam, bool top);
