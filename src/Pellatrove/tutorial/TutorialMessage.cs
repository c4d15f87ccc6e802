using injection;
using pellatrove.domain.tutorial;
using pellatrove.game;
using pellatrove.graphics.layers;
using pellatrove.locale;
using pellatrove.ui;
using pellatrove.ui.constructor;
using pellatrove.ui.constructor.data;
using pellatrove.ui.constructor.elements;
using quorlin.display;
using quorlin.events;
using quorlin.text;
using vantex.geom;

namespace pellatrove.tutorial;

/// <summary>The window in which somebody speaks in a lesson: beside a thing, on the board, or somewhere on the screen.</summary>
public class TutorialMessage : UIOrientation, ITutorialMessage
{
    /// <summary>Sent when the window has moved.</summary>
    public const string RESIZE = "resize";

    public const string TEMPLATE_LANDSCAPE = "TutorialMessage_landscape.json";
    public const string TEMPLATE_PORTRAIT = "TutorialMessage_portrait.json";
    public const string TRANSLATION_DOMAIN = "tutorialMessage";
    public const string BTN_OK = "btnOk";

    /// <summary>By how much the panel is lower without its button, and how far the text goes down with it.</summary>
    const float BUTTON_ROOM = 66, TEXT_SHIFT = 27;

    /// <summary>How many pixels of way a hidden one is worth.</summary>
    const float HIDING = 100;

    /// <summary>Where who speaks sits on a panel that has gone up, between the moves and the goals.</summary>
    const float ICON_ABOVE = -75;

    [Element("TutorialMessageBlock")] protected DisplayObject? _messageBlock;
    [Element("TutorialMessageBlock.ButtonOk")] protected DisplayObject _button;
    [Element("TutorialMessageBlock.ButtonOk.tfLabel")] protected TextField _btnText;
    [Element("TutorialMessageBlock.tfMessage")] protected TextField _messageText;
    [Element("TutorialIconCont")] protected DisplayObject _icon;
    [Element("TutorialIconCont.TutorialIcon")] protected DisplayObject _iconDefault;
    [Element("TutorialIconCont.TutorialIconHappy")] protected DisplayObject _iconHappy;

    protected TemplateData? _templateLandscape, _templatePortrait;

    /// <summary>None while nobody speaks.</summary>
    protected TutorialActionDialogData? _data;

    protected DisplayObject? _target;
    protected CellsLayer? _grid;
    protected Action? _onClick;
    protected TutorialViewBlocker? _viewBlocker;
    protected bool _isLastTimeTimeOut;

    public TutorialMessage()
    {
        autoScale = true;
        visible = false;
    }

    public virtual TutorialViewBlocker viewBlocker { set => _viewBlocker = value; }

    /// <summary>Ends the lesson, and is to be seen, too.</summary>
    public UIElement? skip { get; set; }

    bool isWide => _currentTemplate == _templateLandscape;

    public override TemplateData? getTemplateSocialLandscape() => _templateLandscape;
    public override TemplateData? getTemplateMobilePortrait() => _templatePortrait;

    public virtual bool showed() => _data != null;
    public virtual bool isLastTimeTimeOut() => _isLastTimeTimeOut;

    public virtual void show(string text, TutorialActionDialogData data, DisplayObject? target, Action? onClick, CellsLayer? grid = null)
    {
        hide();
        (_data, _target, _onClick, _grid, _isLastTimeTimeOut, visible) = (data, target, onClick, grid, false, true);
        createIfNeed();
        _button.visible = onClick != null;
        _messageText.text = text;
        (_iconDefault.visible, _iconHappy.visible) = (data.iconId == 0, data.iconId == 1);
        updateScreenSize();
        if (onClick == null) return;

        setAutoCloseTimeout(data.timeoutMs);
        _viewBlocker?.addEventListener(TouchEvent.TOUCH, viewBlocker_touchHandler);
    }

    public virtual void updateTarget(DisplayObject? target) => _target = target;

    public virtual void hide()
    {
        killAutoCloseTimer();
        _viewBlocker?.removeEventListener(TouchEvent.TOUCH, viewBlocker_touchHandler);
        (_data, _target, _onClick, _grid, visible) = (null, null, null, null, false);
    }

    /// <summary>The origin of the layout comes to lie on the place.</summary>
    public virtual void updatePosition()
    {
        if (_data == null || parent == null) return;

        _icon.scaleX = _data.flip ? -1 : 1;
        updateTextPosition();
        var place = getPlace(_data);
        (x, y) = (place.x, place.y);
        stepAside();
        dispatchEvent(new Event(RESIZE));
    }

    /// <summary>Without the button, the panel hides less of the board, and the text takes its middle.</summary>
    public virtual void updateTextPosition()
    {
        var text = getLayerTemplate("TutorialMessageBlock.tfMessage")!;
        _messageText.y = text.y;
        updatePanel(_onClick == null ? BUTTON_ROOM : 0);
        if (_onClick != null) return;

        var (own, button) = (_messageText.getBounds(_messageBlock), _button.getBounds(_messageBlock));
        _messageText.y += (button.y + button.height / 2 - own.y - own.height / 2) / 2 + TEXT_SHIFT;
    }

    /// <summary>In a high window, who speaks sits on the panel.</summary>
    void updatePanel(float missing)
    {
        // The panel is the lowest in its block, and has no name.
        var panel = ((DisplayObjectContainer)_messageBlock!).getChildAt(0);
        var template = getLayerTemplate("TutorialMessageBlock")!.layers[0];
        (panel.y, panel.height) = (template.y + missing, (float)template.height - missing);
        var icon = getLayerTemplate("TutorialIconCont")!;
        (_icon.x, _icon.y) = (icon.x, icon.y + (isWide ? 0 : missing));
    }

    /// <summary>Each message may be larger or smaller than its layout.</summary>
    public override void updateScreenSize()
    {
        var scale = _scale * getDataScale();
        scaleX = scaleY = (float)scale;
        (_stageWidth, _stageHeight) = ((int)(_repository.stageWidth / scale), (int)(_repository.stageHeight / scale));
    }

    public virtual float getDataScale() => (_data switch
    {
        null => 100,
        { scaleL: > 0 } when isWide && _repository.isMobile => _data.scaleL,
        { scaleP: > 0 } when !isWide => _data.scaleP,
        _ => _data.scale,
    }) / 100f;

    public override void onLangChanged() => _btnText?.text = T.domainText(TRANSLATION_DOMAIN, BTN_OK);

    /// <summary>In the space of the parent.</summary>
    Point getPlace(TutorialActionDialogData data)
    {
        var point = !isWide && data.portrait ? new Point(data.cellPX, data.cellPY)
            : data.landscape && _repository.isMobile ? new Point(data.cellLX, data.cellLY)
            : new Point(data.cellX, data.cellY);
        if (_target != null) return parent!.globalToLocal(_target.localToGlobal(point));
        if (data.cellPivot && _grid != null) return parent!.globalToLocal(_grid.localToGlobal(_grid.getDiscretePoint(point.x, point.y)));

        var scale = (float)_repository.scalePanels;
        return new Point(scale * point.x, scale * point.y);
    }

    /// <summary>Goes no further than it must to hide nothing that stays bright, and to be in the window as a whole.</summary>
    void stepAside()
    {
        var bright = _viewBlocker!.targeted.ToList();
        if (skip?.getBounds(parent) is { } way)
        {
            // It has a place in the other corner, too.
            if (bright.Any(way.intersects))
            {
                skip.y += (_repository.stageHeight - way.y - way.bottom) / skip.parent!.scaleY;
                skip.onPositionUpdated();
            }
            bright.Add(skip.getBounds(parent));
        }
        Rectangle[] parts = [_messageBlock!.getBounds(parent), _icon.getBounds(parent)];
        var whole = parts[0].union(parts[1]);

        // Each takes a part just beyond an edge of something bright.
        List<float> rights = [0], heights = [0];
        foreach (var hole in bright)
            foreach (var part in parts)
            {
                rights.AddRange([hole.x - part.right, hole.right - part.x]);
                heights.AddRange([hole.y - part.bottom, hole.bottom - part.y]);
            }

        var (least, right, down) = (float.MaxValue, 0f, 0f);
        foreach (var toRight in rights)
            foreach (var toBottom in heights)
            {
                var dx = MathF.Max(-whole.x, MathF.Min(toRight, _repository.stageWidth - whole.right));
                var dy = MathF.Max(-whole.y, MathF.Min(toBottom, _repository.stageHeight - whole.bottom));
                // Moves and goals stand to the left, or above in a high window, which has no room at the sides.
                var path = isWide ? MathF.Max(dx, -4 * dx) + MathF.Abs(dy) : 2 * MathF.Abs(dx) + MathF.Max(dy, -4 * dy);
                var cost = HIDING * hidden(dx, dy) + path;
                if (cost < least) (least, right, down) = (cost, dx, dy);
            }
        (x, y) = (x + right, y + down);
        // With its button, the panel reaches the goals from its usual place, too.
        if (!isWide && (down < 0 || down == 0 && _onClick != null)) sitAside(bright, right / scaleX);

        float hidden(float right, float down)
        {
            var area = 0f;
            foreach (var hole in bright)
                foreach (var part in parts)
                    area += common(hole.x, hole.right, part.x + right, part.right + right) * common(hole.y, hole.bottom, part.y + down, part.bottom + down);
            return area;
        }

        static float common(float from, float to, float otherFrom, float otherTo) =>
            MathF.Max(0, MathF.Min(to, otherTo) - MathF.Max(from, otherFrom));
    }

    /// <param name="shift">How far the panel has stepped to the right. Moves and goals stay where they are.</param>
    void sitAside(List<Rectangle> bright, float shift)
    {
        var usual = _icon.x;
        _icon.x = ICON_ABOVE - shift;
        if (bright.Any(_icon.getBounds(parent).intersects)) _icon.x = usual;
    }

    void createIfNeed()
    {
        if (_messageBlock != null) return;

        _templateLandscape = UITemplateManager.dialogTemplate(TEMPLATE_LANDSCAPE);
        _templatePortrait = UITemplateManager.dialogTemplate(TEMPLATE_PORTRAIT);
        setAtlases(AtlasManager.dialogAtlases);
        onResize(null);
        _icon.touchable = _messageText.touchable = false;
        _button.addEventListener(Event.TRIGGERED, btnOkClickHandler);
        onLangChanged();
    }

    void btnOkClickHandler(Event? @event)
    {
        killAutoCloseTimer();
        _onClick?.Invoke();
    }

    void setAutoCloseTimeout(int timeoutMs)
    {
        if (timeoutMs > 0) Delayed.call0(timeoutMs / 1000f, onCloseTimerTriggered);
    }

    void killAutoCloseTimer() => Delayed.killCallsTo(onCloseTimerTriggered);

    void onCloseTimerTriggered()
    {
        _isLastTimeTimeOut = true;
        btnOkClickHandler(null);
    }

    /// <summary>Whoever taps while the screen still darkens meant something else.</summary>
    void viewBlocker_touchHandler(Event @event)
    {
        if (_viewBlocker!.alpha == 1 && ((TouchEvent)@event).getTouch(_viewBlocker, TouchPhase.ENDED) != null) btnOkClickHandler(null);
    }
}
