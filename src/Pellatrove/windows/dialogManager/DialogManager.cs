using System;
using pellatrove.windows.@base;
using vantex.display;

namespace pellatrove.windows.dialogManager;

/// <summary>Opens the dialogs of the game, one after the other.</summary>
[NotBuiltYet]
public class DialogManager
{
    protected bool _showEnabled = true;
    protected bool _lockAdd;

    /// <summary>Whether dialogs that wait may open.</summary>
    public virtual bool showEnabled { get => _showEnabled; set => _showEnabled = value; }

    public virtual bool isWaitViewVisible => false;

    /// <summary>The dialogs that wait.</summary>
    public virtual int queueWindowsCount => 0;

    /// <summary>Says which dialogs there are.</summary>
    public virtual void initHelper() { }

    public virtual void start(Sprite container, Sprite topContainer, Sprite waitScreenContainer) { }
    public virtual void registerDialogs() { }

    /// <summary>The dialog that was opened last, if it is still open.</summary>
    public virtual IDialogWindow? currentWindow() => null;

    /// <summary>Dialogs that are asked for from now on never open.</summary>
    public virtual void lockAddDialogs() => _lockAdd = true;
    public virtual void unlockAddDialogs() => _lockAdd = false;

    /// <summary>Opens a dialog also while others may not.</summary>
    public virtual void forceCreateWindow(string name, DialogWindowParams? param = null) { }

    /// <summary>Opens a dialog when all others are closed, or at once above them.</summary>
    public virtual void createWindow(string name, DialogWindowParams? param = null, bool top = false) { }

    /// <summary>Whether it is open and doesn't close.</summary>
    public virtual bool isWindowOpened(string name) => false;

    public virtual IDialogWindow? getWindow(string name) => null;
    public virtual void closeWindow(string name) { }
    public virtual void initWaitView() { }

    /// <summary>Keeps the player from touching anything while the game waits.</summary>
    public virtual void setWaitScreenVisible(bool visible, bool withLoader = false, bool withBackground = true) { }

    /// <summary>Closes the open dialogs and forgets those that wait.</summary>
    public virtual void closeAll() { }

    public virtual void checkQueueStep() { }
    public virtual void openWindow(DialogQueueNode queueNode) { }
    public virtual void updateDialogsVibility() { }

    /// <summary>A dialog has finished closing.</summary>
    public virtual bool dialogOnClose(IDialogWindow dialogWindow) => true;

    public virtual void removeWindow(IDialogWindow window) { }
    public virtual void updateCurrentDialog() { }
    public virtual void createOpenTween(IDialogWindow pDialog, Action pCompleteCallback) { }
    public virtual void createCloseTween(IDialogWindow pDialog, Action pCompleteCallback) { }
    public virtual void playOpenSound() { }
    public virtual void playCloseSound() { }
    public virtual void checkWindowsStackForTogglingWheelEnabled() { }

    /// <summary>Whether there is such a dialog at all.</summary>
    public virtual bool hasWindow(string name) => false;

    /// <returns>Whether the dialogs have taken the key.</returns>
    public virtual bool onEscapeButtonClicked() => false;
}
