using pellatrove.game;
using quorlin.display;
using quorlin.events;
using vantex.geom;

namespace pellatrove.ui.hint;

/// <summary>Shows a tooltip while the pointer is over a thing, or on a phone while a finger presses it.</summary>
/// <remarks>It ends with the thing's time on the stage.</remarks>
public class HintEX : EventDispatcher
{
    public const string DEFAULT_TYPETEXT = "htmlText";
    public const int DEFAULT_HINT_POSITION = 0, DEFAULT_MAX_WIDTH = 500;

    /// <summary>Seconds.</summary>
    public const double DEFAULT_SHOW_DELAY = 0.08, DEFAULT_DELAY = 0.05;

    protected readonly Point _position;
    protected readonly double _showDelay;
    protected readonly int _maxWidth;
    protected string _text;
    protected DisplayObject? _object;
    protected HintEXView? _hintView;
    protected bool _hideTimer, _showTimer;

    /// <param name="x">Where the tooltip points to, in the thing's own space.</param>
    /// <param name="showDelay">Seconds until it is shown, and until it goes when the pointer has left.</param>
    /// <remarks>Type, position and delay have no effect.</remarks>
    public HintEX(DisplayObject? @object, string? text, double x = 0, double y = 0, string? typeText = DEFAULT_TYPETEXT,
        int hintPosition = DEFAULT_HINT_POSITION, double showDelay = DEFAULT_SHOW_DELAY, double delay = DEFAULT_DELAY,
        int maxWidth = DEFAULT_MAX_WIDTH)
    {
        (_object, _text, _position) = (@object, text ?? "", new Point((float)x, (float)y));
        (_showDelay, _maxWidth) = (showDelay, maxWidth);
        _object?.addEventListener(TouchEvent.TOUCH, onTouch);
        _object?.addEventListener(Event.REMOVED_FROM_STAGE, onRemoved);
    }

    public virtual bool isShown => _hintView != null;

    public virtual string? text
    {
        get => _text;
        set
        {
            if (value == _text) return;

            _text = value ?? "";
            _hintView?.text = _text;
        }
    }

    public virtual void show()
    {
        if (_object == null) return;

        _hintView ??= new HintEXView(_maxWidth);
        _hintView.text = _text;
        _hintView.addToStage(getObjectCoords(_position));
    }

    public virtual void hide()
    {
        _hintView?.removeFromStage();
        _hintView = null;
    }

    public virtual void destroy()
    {
        _object?.removeEventListener(TouchEvent.TOUCH, onTouch);
        _object?.removeEventListener(Event.REMOVED_FROM_STAGE, onRemoved);
        _object = null;
        cancelShow();
        cancelHide();
    }

    /// <summary>From the thing's own space to the stage.</summary>
    public virtual Point getObjectCoords(Point point) => _object!.localToGlobal(point);

    protected virtual void onTouch(Event @event)
    {
        var phase = ((TouchEvent)@event).getTouch(_object!)?.phase;
        var (starts, ends) = ApplicationConfig.getInstance().isMobile
            ? (TouchPhase.BEGAN, TouchPhase.ENDED)
            : (TouchPhase.HOVER, TouchPhase.BEGAN);
        if (phase == null) hideLater();
        else if (phase == starts) showLater();
        else if (phase == ends || phase == TouchPhase.MOVED) hideNow();
    }

    protected virtual void onRemoved(Event @event)
    {
        if (@event.target != _object) return;

        hide();
        destroy();
    }

    void showLater()
    {
        cancelHide();
        if (_showTimer || isShown) return;

        _showTimer = true;
        Delayed.call0((float)_showDelay, onShowTimer);
    }

    void hideLater()
    {
        cancelShow();
        if (_hideTimer || !isShown) return;

        _hideTimer = true;
        Delayed.call0((float)_showDelay, onHideTimer);
    }

    void hideNow()
    {
        cancelShow();
        hide();
    }

    void onShowTimer()
    {
        _showTimer = false;
        show();
    }

    void onHideTimer()
    {
        _hideTimer = false;
        hide();
    }

    void cancelShow()
    {
        Delayed.killCallsTo(onShowTimer);
        _showTimer = false;
    }

    void cancelHide()
    {
        Delayed.killCallsTo(onHideTimer);
        _hideTimer = false;
    }
}
