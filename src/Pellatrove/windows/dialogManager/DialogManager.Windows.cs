using dorrel.console;
using pellatrove.sound;
using pellatrove.windows.@base;
using vantex.errors;

namespace pellatrove.windows.dialogManager;

/// <remarks>This part keeps the dialogs that are open.</remarks>
public abstract partial class DialogManager
{
    /// <summary>The dialog that was opened last, if it is still open.</summary>
    public virtual IDialogWindow? currentWindow() => _windowStack.tail()?.data;

    /// <summary>Whether it is open and doesn't close.</summary>
    public virtual bool isWindowOpened(string name)
    {
        foreach (var window in windows())
            if (window.getName() == name && !window.closed) return true;
        return false;
    }

    /// <summary>The oldest with this name. One that closes counts only when there is no other.</summary>
    public virtual IDialogWindow? getWindow(string name)
    {
        IDialogWindow? closing = null;
        foreach (var window in windows())
        {
            if (window.getName() != name) continue;
            if (!window.closed) return window;

            closing ??= window;
        }
        return closing;
    }

    public virtual void closeWindow(string name)
    {
        foreach (var window in windows())
            if (window.getName() == name) window.close();
    }

    /// <summary>Closes the open dialogs and forgets those that wait.</summary>
    public virtual void closeAll()
    {
        if (hasFailed) return;

        foreach (var window in windows()) window.close();
        _queue.clear();
    }

    public virtual void openWindow(DialogQueueNode queueNode)
    {
        if (!hasWindow(queueNode.windowName)) throw new Error("Never supposed to be here");

        var window = _quorlinHelper.makeWindow(queueNode);
        Cc.logch(CHANNEL, "Open window " + queueNode.windowName);
        soundManager.playSound(Sounds.WINDOW_OPEN_CLOSE);
        _windowStack.push(window);
        injector.injectInto(window);
        window.setDialogManager(this);
        window.setNode(queueNode);
        window.updateAlign();
        checkWindowsStackForTogglingWheelEnabled();
        updateDialogsVibility();
        updateCurrentDialog();
        ed.dispatchEvent(new DialogEvent(DialogEvent.OPEN_DIALOG, queueNode));
    }

    /// <summary>Only the newest dialog is seen, over the veil that they all share.</summary>
    public virtual void updateDialogsVibility()
    {
        var newest = currentWindow();
        foreach (var window in windows()) window.updateVisibility(window == newest);
    }

    /// <summary>A dialog has finished closing.</summary>
    public virtual bool dialogOnClose(IDialogWindow dialogWindow)
    {
        removeWindow(dialogWindow);
        ed.dispatchEvent(new DialogEvent(DialogEvent.CLOSE_DIALOG, dialogWindow.queueNode!));
        checkQueueStep();
        return true;
    }

    public virtual void removeWindow(IDialogWindow window)
    {
        if (hasWindow(window.getName())) _quorlinHelper.removeWindow(window);
        _windowStack.removeNode(window);
        checkWindowsStackForTogglingWheelEnabled();
        updateCurrentDialog();
        updateDialogsVibility();
    }

    /// <summary>The oldest first. A dialog may go while the others are looked at.</summary>
    IEnumerable<IDialogWindow> windows()
    {
        for (var node = _windowStack.head(); node != null; node = node.next) yield return node.data;
    }
}
