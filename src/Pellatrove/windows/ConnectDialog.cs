using injection;
using pellatrove.domain;
using pellatrove.game;
using pellatrove.loader;
using pellatrove.locale;
using pellatrove.net;
using pellatrove.preloader;
using pellatrove.ui.constructor.elements;
using pellatrove.windows.@base;
using pellatrove.windows.dialogManager;
using pellatrove.windows.dialogManager.dialogWindowParams;
using quorlin.display;
using quorlin.events;
using quorlin.text;

namespace pellatrove.windows;

/// <summary>Says that the server can't be reached, and lets the player try again or give up.</summary>
/// <remarks>It answers everybody who has asked while it is open.</remarks>
public class ConnectDialog : DialogWindowQuorlin
{
    public const string TEMPLATE = "PopupFacebookConnect.json";
    public const string TRANSLATION_DOMAIN = "connectDialog";

    const float RETRY_SECONDS = 5;

    [Element("PopupCanvas.tfText")] protected TextField _tfText;
    [Element("PopupCanvas.ButtonUpdate")] protected UIButton _buttonOk;
    [Element("PopupCanvas.CheckSuccess")] protected DisplayObject _check;
    [Element("PopupCanvas.CrossError")] protected DisplayObject _cross;
    [Element("PopupCanvas.FacebookImgBg")] protected DisplayObject _imgFacebook;
    [Element("PopupCanvas.ConnectionIconBg")] protected DisplayObject _imgInternet;

    protected readonly List<Action> _onRetryCallbacks = [], _onCancelCallbacks = [];

    /// <summary>The call that failed, and what its caller does about it.</summary>
    protected MethodQueueNode? _methodQueueNode;
    protected Action<MethodQueueNode>? _onRetryAction, _onRejectAction;

    /// <summary>The player was waiting for that call.</summary>
    protected bool _wasWaitScreen;

    public ConnectDialog() => useLayout(TEMPLATE);

    static DialogManager? dialogs => Repository.getInstance().dialogManager;

    // Who needs the server

    /// <returns>Whether the game is offline. Then the player learns it, and the caller gives up what he was about to do.</returns>
    /// <param name="lacksCoins">The player wants to buy something, and has too few coins.</param>
    public static bool showIfOffline(bool lacksCoins = false)
    {
        if (ApiConnector.getInstance().online) return false;

        // Before the game has started there is nobody to tell it.
        if (dialogs?.isWindowOpened(DialogList.CONNECT_DIALOG) == false)
            open(new ConnectDialogParams { lacksCoins = lacksCoins });
        return true;
    }

    /// <summary>Asks the player, whatever the connection is like.</summary>
    public static void show(Action? onOk = null, Action? onCancel = null)
    {
        if (CoreLoader.getInstance() is not { commonCoreReady: true })
            showBeforeStart(onOk);
        else if (dialogs?.getWindow(DialogList.CONNECT_DIALOG) is ConnectDialog { closed: false } dialog)
            dialog.addCallbacks(onOk, onCancel);
        else
            open(new ConnectDialogParams { onOk = onOk, onCancel = onCancel });
    }

    /// <param name="methodQueueNode">The call that failed.</param>
    public static void showOnWebError(MethodQueueNode methodQueueNode) => dialogs!.createWindow(
        DialogList.CONNECT_DIALOG, new ConnectDialogParams { methodQueueNode = methodQueueNode }, top: true);

    // The dialog

    public override string getDialogContainerName() => DialogWindowConstants.CONTAINER_TOP;

    public virtual void addCallbacks(Action? onRetry, Action? onCancel)
    {
        if (onRetry != null) _onRetryCallbacks.Add(onRetry);
        if (onCancel != null) _onCancelCallbacks.Add(onCancel);
    }

    public override void initialize()
    {
        _analyticsKey = "connectDialog";
        _wasWaitScreen = _dialogManager!.isWaitViewVisible;
        _buttonOk.addEventListener(Event.TRIGGERED, onOkClick);
        (_imgFacebook.visible, _imgInternet.visible) = (false, true);
        if (_params is ConnectDialogParams { onOk: var onOk, onCancel: var onCancel, methodQueueNode: var node })
        {
            addCallbacks(onOk, onCancel);
            if (node != null) answerFor(node);
        }
        updateStatus();
    }

    public virtual void updateStatus()
    {
        _buttonOk.label = text("continue");
        (_cross.visible, _check.visible) = (true, false);
        var lacksCoins = _params is ConnectDialogParams { lacksCoins: true };
        _tfText.text = text(lacksCoins ? "need_connect_for_coins" : "need_connect_to_continue");
        _tfTitle.text = text(lacksCoins ? "txtTitle_coins" : "txtTitle_disconnect");
    }

    /// <summary>The key is the cross, or the only button that there is.</summary>
    public override bool onEscapeButtonClicked()
    {
        if (_buttonClose.visible) onCloseClick(null);
        else if (_buttonOk.visible) onOkClick(null);
        return true;
    }

    public virtual void onOkClick(Event? e)
    {
        if (_closed) return;

        // Whoever fails again at once gets a new dialog.
        close();
        _onRetryCallbacks.ForEach(static callback => callback());
        if (_wasWaitScreen && _onRetryAction != null) _dialogManager!.setWaitScreenVisible(true, true, true);
        (_onRetryAction ?? _onRejectAction)?.Invoke(_methodQueueNode!);
    }

    public override void onCloseClick(Event? e)
    {
        if (_closed) return;

        close();
        _onCancelCallbacks.ForEach(static callback => callback());
        _onRejectAction?.Invoke(_methodQueueNode!);
    }

    protected static string text(string id) => T.domainText(TRANSLATION_DOMAIN, id);

    static void showBeforeStart(Action? onOk)
    {
        if (BasePreloader.getInstance() is { } preloader) preloader.showNativeConnect(onOk);
        else if (onOk != null) Delayed.call0(RETRY_SECONDS, onOk);
    }

    static void open(ConnectDialogParams request)
    {
        dialogs!.showEnabled = true;
        dialogs.createWindow(DialogList.CONNECT_DIALOG, request, top: true);
    }

    void answerFor(MethodQueueNode node)
    {
        _methodQueueNode = node;
        (_onRetryAction, _onRejectAction) = (node.method.getOnRetryAction(), node.method.getOnRejectAction());
        _buttonClose.visible = _onRetryAction != null && _onRejectAction != null;
    }
}
