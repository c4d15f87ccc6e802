using dorrel.console;
using injection;
using pellatrove.domain;
using pellatrove.ui;
using pellatrove.ui.constructor;
using pellatrove.ui.constructor.data;
using pellatrove.ui.constructor.elements;
using pellatrove.windows.dialogManager;
using pellatrove.windows.dialogManager.blocker;
using quorlin.display;
using quorlin.events;
using quorlin.text;

namespace pellatrove.windows.@base;

/// <summary>The base of all dialogs.</summary>
/// <remarks>
/// A subclass calls <see cref="useLayout"/> in its constructor. From there <see cref="ui.constructor.elements.UIElement.onUIInitialized"/>
/// runs, before injection and without parameters: defaults belong into field initialisers. <see cref="initialize"/> has everything.
/// </remarks>
public partial class DialogWindowQuorlin : UIOrientation, IDialogWindow
{
    const string CHANNEL = "Dailog";

    /// <summary>What moves when a dialog opens, and is hidden while it loads.</summary>
    const string CANVAS = "PopupCanvas";

    [Element("PopupCanvas.tfTitle")] TextField? _titleOrNone;
    [Element("PopupCanvas.ButtonClose")] UIButton? _buttonCloseOrNone;

    protected DialogManager? _dialogManager;
    protected DialogWindowParams? _params;
    protected bool _closed, _opened;

    /// <summary>None when reports name the dialog by its key.</summary>
    protected string? _analyticsKey;

    protected readonly BlockerLayerBase _clickBlocker;

    bool _hasFrozenPanels, _isLoading;

    /// <summary>For windows of every shape, unless there is another for high ones.</summary>
    protected TemplateData? _templateUnversal, _templatePortrait;

    public DialogWindowQuorlin()
    {
        autoScale = true;
        setAtlases(AtlasManager.dialogAtlases);
        _clickBlocker = ApplicationLayers.getInstance().clickBlocker.createBlocker();
    }

    // For dialogs whose layout has them.
    protected TextField _tfTitle => _titleOrNone!;
    protected UIButton _buttonClose => _buttonCloseOrNone!;

    public DialogQueueNode? queueNode { get; protected set; }
    public virtual bool closed => _closed;
    public virtual bool opened => _opened;

    public override void onUIInitialized()
    {
        base.onUIInitialized();
        _buttonClose?.addEventListener(Event.TRIGGERED, onCloseClick);
    }

    public virtual void setNode(DialogQueueNode queueNode)
    {
        this.queueNode = queueNode;
        setName(queueNode.windowName);
        setup(queueNode.windowParam);
    }

    public void setup(DialogWindowParams? @params)
    {
        _params = @params;
        checkAdditionalData();
    }

    public virtual void setName(string value) => name = value;
    public virtual string getName() => name;
    public virtual string getAnalyticsKey() => _analyticsKey ?? getName();
    public virtual void setDialogManager(DialogManager dialogManager) => _dialogManager = dialogManager;

    public virtual void updateVisibility(bool visible)
    {
        this.visible = visible;
        _clickBlocker.updateVisibility(visible);
        if (visible) thawPanels();
    }

    /// <summary>Opens the dialog when it has all that it needs.</summary>
    public virtual void checkAdditionalData()
    {
        initialize();

        // It may have found nothing to show.
        if (!_closed) openTween();
    }

    /// <summary>Fills in texts and handlers. The parameters are there.</summary>
    public virtual void initialize() { }

    public virtual DisplayObject getDialogContainer() => this;
    public virtual string getDialogContainerName() => DialogWindowConstants.CONTAINER_DEFAULT;
    public virtual double getDialogScale() => uiScale;
    public virtual void updateAlign() { }

    /// <summary>The player leaves: by the button for it, or by the back key.</summary>
    public virtual void onCloseClick(Event? @event) => close();

    public virtual bool onEscapeButtonClicked() => press(onCloseClick);

    /// <summary>The back key does what a button does.</summary>
    protected static bool press(Action<Event?> button)
    {
        button(null);
        return true;
    }

    /// <summary>Builds the dialog.</summary>
    /// <param name="name">The file, with its extension.</param>
    /// <param name="portrait">The one for high windows, if they have their own.</param>
    protected void useLayout(string name, string? portrait = null)
    {
        _templateUnversal = layout(name);
        if (portrait != null) _templatePortrait = layout(portrait);
        onResize(null);
    }

    public override TemplateData? getTemplateSocialLandscape() => _templateUnversal;
    public override TemplateData? getTemplateSocialPortrait() => _templatePortrait ?? getTemplateSocialLandscape();

    // Opening and closing

    /// <remarks>
    /// It takes no touches before it stands: the second of two quick clicks, or one that was meant for the board, must not buy anything.
    /// </remarks>
    public virtual void openTween()
    {
        _opened = touchable = false;
        Cc.logch(CHANNEL, "Dailog openTween(): " + name);
        _dialogManager!.createOpenTween(this, completeTweenOpen);
    }

    public virtual void completeTweenOpen() => _opened = touchable = true;

    public virtual void close()
    {
        touchable = false;
        thawPanels();
        if (_isLoading) stopLoading();
        Cc.logch(CHANNEL, "Close: " + name);
        closeTween();
    }

    public virtual void closeTween()
    {
        if (_closed) return;

        _closed = true;
        _dialogManager!.createCloseTween(this, completeTweenClose);
    }

    public virtual void completeTweenClose()
    {
        Cc.logch(CHANNEL, "Dailog completeClose" + name);
        destroyBlocker();
        _dialogManager?.dialogOnClose(this);
        dispose();
    }

    public virtual void destroyBlocker() => _clickBlocker.destroy();

    /// <summary>The player's numbers stand still until what he buys flies to them, or the dialog is seen again or closes.</summary>
    protected void freezePanels()
    {
        _hasFrozenPanels = true;
        _repository.dispatchEvent(new UIEvent(UIEvent.FREEZE_PANELS));
    }

    protected void thawPanels()
    {
        if (!_hasFrozenPanels) return;

        _hasFrozenPanels = false;
        _repository.dispatchEvent(new UIEvent(UIEvent.UNFREEZE_PANELS));
    }

    // Waiting for data

    public virtual void hideWhileLoadData()
    {
        _isLoading = true;
        showCanvas(false);
        _repository.dialogManager.setWaitScreenVisible(true, withLoader: true, withBackground: false);
    }

    public virtual void showComleteLoadData()
    {
        stopLoading();
        showCanvas(true);
    }

    protected static TemplateData layout(string name) => UITemplateManager.dialogTemplate(name);

    void stopLoading()
    {
        _isLoading = false;
        _repository.dialogManager.setWaitScreenVisible(false);
    }

    void showCanvas(bool isVisible) => getChildByName(CANVAS)?.visible = isVisible;
}
