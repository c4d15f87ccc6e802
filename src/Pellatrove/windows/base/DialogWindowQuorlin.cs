using System;
using System.Collections.Generic;
using corvant;
using pellatrove.ui.constructor;
using pellatrove.ui.constructor.data;
using pellatrove.windows.dialogManager;
using pellatrove.windows.dialogManager.blocker;
using quorlin.display;

namespace pellatrove.windows.@base;

/// <summary>The base of all dialogs.</summary>
[NotBuiltYet]
public class DialogWindowQuorlin : UIOrientation, IDialogWindow
{
    public const string IDLE_TWEEN = "idle";
    public const string OPEN_TWEEN = "open";
    public const string CLOSE_TWEEN = "close";

    public DialogQueueNode? queueNode;

    protected DialogManager? _dialogManager;
    protected DialogWindowParams? _params;
    protected bool _closed, _opened;

    /// <summary>None when reports name the dialog by its key.</summary>
    protected string? _analyticsKey;

    protected BlockerLayerBase? _clickBlocker;

    /// <summary>For windows of every shape, unless a subclass has others.</summary>
    protected TemplateData? _templateUnversal;

    protected TimelineMax? _currentTimeLine;
    protected readonly List<TimelineMax> _singleLayerTimeLines = [];

    public virtual bool closed => _closed;
    public virtual bool opened => _opened;

    public virtual void setNode(DialogQueueNode queueNode) => throw new NotImplementedException();
    public void setup(DialogWindowParams? @params) => throw new NotImplementedException();
    public virtual void setName(string value) => name = value;
    public virtual string getName() => name!;
    public virtual string getAnalyticsKey() => _analyticsKey ?? getName();
    public virtual void updateVisibility(bool visible) => throw new NotImplementedException();
    public virtual void close() => throw new NotImplementedException();
    public virtual void setDialogManager(DialogManager dialogManager) => _dialogManager = dialogManager;

    /// <summary>Opens the dialog when it has all that it needs.</summary>
    public virtual void checkAdditionalData() => throw new NotImplementedException();

    /// <summary>Fills in texts and handlers. The parameters are there.</summary>
    public virtual void initialize() { }

    public virtual DisplayObject getDialogContainer() => this;
    public virtual string getDialogContainerName() => DialogWindowConstants.CONTAINER_DEFAULT;
    public virtual double getDialogScale() => uiScale;
    public virtual void updateAlign() { }
    public virtual void closeTween() => throw new NotImplementedException();
    public virtual void openTween() => throw new NotImplementedException();
    public virtual void completeTweenOpen() => _opened = true;
    public virtual void completeTweenClose() => throw new NotImplementedException();
    public virtual void destroyBlocker() => _clickBlocker?.destroy();
    public virtual void hideWhileLoadData() => throw new NotImplementedException();
    public virtual void showComleteLoadData() => throw new NotImplementedException();
    public virtual bool onEscapeButtonClicked() => false;
    public virtual float playOpenTween() => throw new NotImplementedException();
    public virtual float playCloseTween() => throw new NotImplementedException();
    public virtual void playIdleTween() => throw new NotImplementedException();
    public virtual float playCloseForLayer(string layerName) => throw new NotImplementedException();
    public virtual float playOpenForLayer(string layerName) => throw new NotImplementedException();
    public void killOldTimeline() => throw new NotImplementedException();

    public override TemplateData? getTemplateSocialLandscape() => _templateUnversal;
}
