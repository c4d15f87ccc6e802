using com.morvane.pellatrove.analytics;
using dorrel.console;
using injection;
using pellatrove.misc;
using pellatrove.sound;
using pellatrove.windows.@base;
using quorlin;
using quorlin.events;
using vantex.display;
using IEventDispatcher = vantex.events.IEventDispatcher;

namespace pellatrove.windows.dialogManager;

/// <summary>Opens the dialogs of the game, one after the other.</summary>
/// <remarks>
/// A request waits until no dialog is open. One for the top opens at once above the others, unless that dialog is open
/// already: then it holds up everything behind it, so ask <see cref="isWindowOpened"/> first.
/// </remarks>
public abstract partial class DialogManager
{
    const string CHANNEL = "Dailog";

    [Injected] public IEventDispatcher ed;
    [Injected] public IInjector injector;
    [Injected] public SoundManager soundManager;

    protected bool _showEnabled = true;

    /// <summary>The open dialogs, the newest last. Those that close belong to them until they are gone.</summary>
    protected readonly matrix.Queue<IDialogWindow> _windowStack = new();

    protected readonly matrix.Queue<DialogQueueNode> _queue = new();
    protected bool _lockAdd;
    protected DialogManagerHelper _quorlinHelper;

    protected DialogManager() => initHelper();

    /// <summary>Whether dialogs that wait may open.</summary>
    public virtual bool showEnabled
    {
        get => _showEnabled;
        set
        {
            _showEnabled = value;
            if (value) checkQueueStep();
        }
    }

    public virtual bool isWaitViewVisible => _quorlinHelper.isWaitViewVisible();

    /// <summary>The dialogs that wait.</summary>
    public virtual int queueWindowsCount => _queue.length;

    /// <summary>The game can't go on: nothing may close the dialog that says so, nor cover it.</summary>
    bool hasFailed => isWindowOpened(DialogList.ERROR);

    /// <summary>Says which dialogs there are. Runs within the constructor.</summary>
    public abstract void initHelper();

    /// <remarks>The containers have no use: dialogs lie in the layers of the application.</remarks>
    public virtual void start(Sprite container, Sprite topContainer, Sprite waitScreenContainer) => registerDialogs();

    public virtual void registerDialogs() => _quorlinHelper.registerDialogs();

    /// <summary>Whether there is such a dialog at all.</summary>
    public virtual bool hasWindow(string name) => _quorlinHelper.isDialogRegistred(name);

    // Requests

    /// <summary>Dialogs that are asked for from now on never open.</summary>
    public virtual void lockAddDialogs() => _lockAdd = true;

    public virtual void unlockAddDialogs() => _lockAdd = false;

    /// <summary>Opens a dialog also while others may not.</summary>
    public virtual void forceCreateWindow(string name, DialogWindowParams? param = null)
    {
        var wasEnabled = _showEnabled;
        _showEnabled = true;
        createWindow(name, param, top: true);
        _showEnabled = wasEnabled;
    }

    /// <summary>Opens a dialog when all others are closed, or at once above them.</summary>
    public virtual void createWindow(string name, DialogWindowParams? param = null, bool top = false)
    {
        Cc.logch(CHANNEL, "Create window " + name);
        if (!hasWindow(name)) Forgotten.say($"No dialog {name}: register it in {_quorlinHelper.GetType().Name}");
        if (!hasWindow(name) || hasFailed) return;

        var request = new DialogQueueNode(name, param, top);
        ed.dispatchEvent(new DialogEvent(DialogEvent.CREATE_DIALOG, request));
        if (_lockAdd)
        {
            Cc.logch(CHANNEL, "Lock dialog add " + name);
            return;
        }
        if (top) _queue.unshift(request);
        else _queue.push(request);
        checkQueueStep();
    }

    /// <summary>Only the first request is looked at.</summary>
    public virtual void checkQueueStep()
    {
        if (_queue.head()?.data is not { } next || (!_showEnabled && next.windowName != DialogList.CONNECT_DIALOG)) return;
        if (!_windowStack.isEmpty() && (!next.top || isWindowOpened(next.windowName))) return;

        _queue.shift();
        openWindow(next);
    }

    // The wait screen

    public virtual void initWaitView() => _quorlinHelper.initWaitView();

    /// <summary>Keeps the player from touching anything while the game waits.</summary>
    public virtual void setWaitScreenVisible(bool visible, bool withLoader = false, bool withBackground = true)
    {
        Cc.logch(CHANNEL, "set wait visible: " + (visible ? "true" : "false"));
        if (!hasFailed) _quorlinHelper.setWaitScreenVisible(visible, withLoader, withBackground);
    }

    // The back key and the wheel

    /// <returns>Whether the dialogs have taken the key.</returns>
    public virtual bool onEscapeButtonClicked()
    {
        if (isWaitViewVisible) return true;
        if (currentWindow() is not { } dialog) return false;

        if (dialog is { closed: false, opened: true }) dialog.onEscapeButtonClicked();
        return true;
    }

    /// <summary>What lies behind dialogs doesn't scroll.</summary>
    public virtual void checkWindowsStackForTogglingWheelEnabled()
    {
        if (_windowStack.length > 1) return;

        var news = _windowStack.isEmpty() ? WheelEvent.SCROLL_ENABLE : WheelEvent.SCROLL_DISABLE;
        Quorlin.current?.stage.broadcastEvent(new WheelEvent(news));
    }

    /// <summary>Reports name the dialog in which the player is.</summary>
    public virtual void updateCurrentDialog() => Analytics.currentDialog = currentWindow();

    // Looks, which the game decides

    public abstract void createOpenTween(IDialogWindow pDialog, Action pCompleteCallback);
    public abstract void createCloseTween(IDialogWindow pDialog, Action pCompleteCallback);
    public virtual void playOpenSound() { }
    public virtual void playCloseSound() { }
}
