namespace pellatrove.windows.dialogManager;

/// <summary>Opens the dialogs of the game, one after the other.</summary>
[NotBuiltYet]
public class DialogManager
{
    /// <summary>The dialog that was opened last, if it is still open.</summary>
    public virtual object? currentWindow() => null;
}
