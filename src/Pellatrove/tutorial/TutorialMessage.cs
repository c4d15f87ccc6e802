using System;
using injection;
using pellatrove.domain.tutorial;
using pellatrove.game;
using pellatrove.locale;
using pellatrove.ui;
using pellatrove.ui.constructor;
using pellatrove.ui.constructor.data;
using quorlin.display;
using quorlin.events;
using quorlin.text;
using vantex.geom;

namespace pellatrove.tutorial;

/// <summary>The window in which somebody speaks in a lesson. It stands on things, not yet on cells of the board.</summary>
[NotBuiltYet]
public class TutorialMessage : UIOrientation, ITutorialMessage
{
    public const string TEMPLATE_LANDSCAPE = "TutorialMessage_landscape.json";
    public const string TEMPLATE_PORTRAIT = "TutorialMessage_portrait.json";
    public const string TRANSLATION_DOMAIN = "tutorialMessage";
    public const string BTN_OK = "btnOk";

    const string LAYOUTS = "quorlinLibs/allDialogQuorlin.zip", ATLAS = "quorlinLibs/dialogAtlas.zip";

    [Element("TutorialMessageBlock")] protected DisplayObject? _messageBlock;
    [Element("TutorialMessageBlock.ButtonOk")] protected DisplayObject _button;
    [Element("TutorialMessageBlock.ButtonOk.tfLabel")] protected TextField _btnText;
    [Element("TutorialMessageBlock.tfMessage")] protected TextField _messageText;
    [Element("TutorialIconCont")] protected DisplayObject _icon;
    [Element("TutorialIconCont.TutorialIcon")] protected DisplayObject _iconDefault;
    [Element("TutorialIconCont.TutorialIconHappy")] protected DisplayObject _iconHappy;

    protected TemplateData? _templateLandscape, _templatePortrait;
    protected TutorialActionDialogData? _data;
    protected DisplayObject? _target;
    protected Action? _onClick;
    protected TutorialViewBlocker? _viewBlocker;
    protected bool _showed, _isLastTimeTimeOut;

    public TutorialMessage()
    {
        autoScale = true;
        visible = false;
    }

    public virtual TutorialViewBlocker viewBlocker { set => _viewBlocker = value; }

    public override TemplateData? getTemplateSocialLandscape() => _templateLandscape;
    public override TemplateData? getTemplateMobilePortrait() => _templatePortrait;

    public virtual bool showed() => _showed;
    public virtual bool isLastTimeTimeOut() => _isLastTimeTimeOut;

    public virtual void show(string text, TutorialActionDialogData data, DisplayObject? target, Action? onClick)
    {
        hide();
        (_data, _target, _onClick, _showed, _isLastTimeTimeOut) = (data, target, onClick, true, false);
        createIfNeed();
        visible = true;
        _button.visible = onClick != null;
        _messageText.text = text;
        (_iconDefault.visible, _iconHappy.visible) = (data.iconId == 0, data.iconId == 1);
        if (onClick == null) return;

        if (data.timeoutMs > 0) Delayed.call0(data.timeoutMs / 1000f, onCloseTimerTriggered);
        _viewBlocker?.addEventListener(TouchEvent.TOUCH, viewBlocker_touchHandler);
    }

    public virtual void hide()
    {
        Delayed.killCallsTo(onCloseTimerTriggered);
        _viewBlocker?.removeEventListener(TouchEvent.TOUCH, viewBlocker_touchHandler);
        (_data, _target, _onClick, _showed, visible) = (null, null, null, false, false);
    }

    public virtual void updatePosition()
    {
        if (_data == null || parent == null) return;

        var isHigh = _currentTemplate != _templateLandscape && _data.portrait;
        var point = isHigh ? new Point(_data.cellPX, _data.cellPY) : new Point(_data.cellX, _data.cellY);
        var place = _target != null ? parent.globalToLocal(_target.localToGlobal(point)) : point;
        (x, y) = (place.x, place.y);
    }

    public override void onLangChanged() => _btnText?.text = T.domainText(TRANSLATION_DOMAIN, BTN_OK);

    void createIfNeed()
    {
        if (_messageBlock != null) return;

        _templateLandscape = UITemplateManager.getInstance().getTemplateData(LAYOUTS, TEMPLATE_LANDSCAPE);
        _templatePortrait = UITemplateManager.getInstance().getTemplateData(LAYOUTS, TEMPLATE_PORTRAIT);
        setAtlases(AtlasManager.getInstance().getAtlases(ATLAS));
        onResize(null);
        _icon.touchable = _messageText.touchable = false;
        _button.addEventListener(Event.TRIGGERED, btnOkClickHandler);
        onLangChanged();
    }

    void btnOkClickHandler(Event? @event)
    {
        Delayed.killCallsTo(onCloseTimerTriggered);
        _onClick?.Invoke();
    }

    void onCloseTimerTriggered()
    {
        _isLastTimeTimeOut = true;
        btnOkClickHandler(null);
    }

    void viewBlocker_touchHandler(Event @event)
    {
        if (((TouchEvent)@event).getTouch(_viewBlocker!, TouchPhase.ENDED) != null) btnOkClickHandler(null);
    }
}
