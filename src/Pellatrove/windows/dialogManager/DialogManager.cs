namespace pellatrove.windows.dialogManager;

/// <summary>Opens the dialogs of the game, one after the other.</summary>
[NotBuiltYet]
public class DialogManager
{
    /// <summary>The dialog that was opened last, if it is still open.</summary>
    public virtual object? currentWindow() => null;

    /// <summary>Opens a dialog when all others are closed, or at once above them.</summary>
    public virtual void createWindow(string name, DialogWindowParams? param = null, bool top = false)
    {
    }

    /// <summary>Keeps the player from touching anything while the game waits.</summary>
    public virtual void setWaitScreenVisible(bool visible, bool withLoader = false, bool withBackground = true)
    {
    }
}
