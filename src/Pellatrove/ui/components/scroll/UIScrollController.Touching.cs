using pellatrove.domain;
using pellatrove.game;
using quorlin;
using quorlin.events;
using vantex.geom;

namespace pellatrove.ui.components.scroll;

/// <remarks>This part follows the finger, the wheel and the thumb of the scroll bar.</remarks>
public partial class UIScrollController
{
    /// <summary>A finger that strays farther scrolls, and doesn't click what it came down on.</summary>
    const float DRAG_DISTANCE = 5;

    const float SHORTEST_MOVE = 0.01f;
    const float NOTCH = 4;

    protected bool _moved, _mouseDown, _isThumbTouch;
    protected readonly Point _mouseDownPoint = new(0, 0), _mouseCurrentPoint = new(0, 0);

    /// <summary>Where the finger came down in the view; the other points move with the content.</summary>
    readonly Point _pressedPlace = new(0, 0);

    /// <summary>How far the last two moves went.</summary>
    readonly Point _way = new(0, 0), _wayBefore = new(0, 0);

    /// <summary>When the finger was heard of, in seconds.</summary>
    protected double _lastFingerTouchTime = double.NaN, _prelastFingerTouchTime = double.NaN;

    protected float _scrollRatio = 1;
    protected float _thumbImageStartY, _thumbImageScrollDistance, _thumbOriginalHeight;

    /// <summary>Whether the finger has scrolled. It stays true while others hear of the touch that ended it.</summary>
    public virtual bool moved => _moved;

    public virtual void containerTouchHandler(Event @event)
    {
        if (((TouchEvent)@event).getTouch(this) is not { } touch || (_thumbImage != null && touch.target == _thumbImage)) return;

        _isThumbTouch = false;
        if (touch.phase != TouchPhase.BEGAN) return;

        Quorlin.current!.stage.addEventListener(TouchEvent.TOUCH, stageTouchHandler);
        remember(touch);
        onMouseDown(touch);
    }

    public virtual void stageTouchHandler(Event @event)
    {
        // Let go over something else, a touch is on nothing, not even on the stage.
        if (((TouchEvent)@event).touches is not [var touch, ..]) return;

        if (touch.phase == TouchPhase.MOVED)
        {
            remember(touch);
            onMapMouseMove(touch);
        }
        else if (touch.phase == TouchPhase.ENDED)
        {
            onMapMouseEnded(touch);
            Quorlin.current!.stage.removeEventListener(TouchEvent.TOUCH, stageTouchHandler);
        }
    }

    public virtual void onMouseDown(Touch touch)
    {
        // A drag that came back to where it began hasn't released it, nor does the thumb: clicks would be lost.
        _moved = false;
        _mouseDown = true;
        stopGliding();
        _way.setTo(0, 0);
        touch.getLocation(_containerSprite, _pressedPlace);
        touch.getLocation(_container!, _mouseDownPoint);
        _mouseCurrentPoint.copyFrom(_mouseDownPoint);
    }

    /// <summary>What was grabbed stays under the finger, until an edge of the content resists.</summary>
    public virtual void onMapMouseMove(Touch touch)
    {
        touch.getLocation(_containerSprite, _mouseCurrentPoint);
        _moved |= areApart(_mouseCurrentPoint, _pressedPlace);
        if (_moved) touch.cancelled = true;

        touch.getLocation(_container!, _mouseCurrentPoint);
        var (dx, dy) = (_mouseDownPoint.x - _mouseCurrentPoint.x, _mouseDownPoint.y - _mouseCurrentPoint.y);
        _wayBefore.copyFrom(_way);
        _way.setTo(dx, dy);
        var (x, y) = (_currentPosition.x, _currentPosition.y);
        if (hasHorizontalScroll)
        {
            x += dx;
            if (hasSpringH()) x = resist(x, _scrollBounds.x, _scrollBounds.right, _viewport.width, _spring.x, _spring.width);
        }
        if (hasVerticalScroll)
        {
            y += dy;
            if (hasSpringV()) y = resist(y, _scrollBounds.y, _scrollBounds.bottom, _viewport.height, _spring.y, _spring.height);
        }
        setPositionInternal(x, y, false, 0, true);
    }

    public virtual void onMapMouseEnded(Touch touch)
    {
        _mouseDown = false;
        if (double.IsNaN(_prelastFingerTouchTime) || _mouseDownPoint.equals(_mouseCurrentPoint)) return;

        if (inBounds()) push(MathF.Max(SHORTEST_MOVE, (float)(touch.timestamp - _prelastFingerTouchTime)));
        dispatchEventWith(Event.COMPLETE);
        Delayed.call0(0, releaseMoved);
    }

    public virtual void releaseMoved() => _moved = false;

    // The wheel

    public virtual void onMouseWheel(Event @event)
    {
        var way = (((WheelEvent)@event).delta >= 0 ? -NOTCH : NOTCH) * _wheelStep;
        if (hasVerticalScroll) deltaScroll(0, way);
        else if (hasHorizontalScroll) deltaScroll(way, 0);
    }

    public virtual void onWheelToggleEnabled(Event @event) => addEventListener(Event.SCROLL, onMouseWheel);

    public virtual void onWheelToggleDisabled(Event @event) => removeEventListener(Event.SCROLL, onMouseWheel);

    public virtual void setWheelStep(float value) => _wheelStep = value;

    // The thumb

    public virtual void onThumbTouch(Event @event)
    {
        if (((TouchEvent)@event).getTouch(_thumbImage!) is not { } touch) return;

        _isThumbTouch = true;
        if (touch.phase is TouchPhase.BEGAN or TouchPhase.MOVED) remember(touch);
        if (touch.phase == TouchPhase.BEGAN) onMouseDownThumb(touch);
        else if (touch.phase == TouchPhase.MOVED) onMoveThumb(touch);
        _isThumbTouch = false;
    }

    public virtual void onMouseDownThumb(Touch touch) => touch.getLocation(_thumbImage!, _mouseDownPoint);

    public virtual void onMoveThumb(Touch touch)
    {
        if (_scrollRatio == 0) return;

        touch.getLocation(_thumbImage!.parent!, _mouseCurrentPoint);
        _moved |= areApart(_mouseCurrentPoint, _mouseDownPoint);
        var way = _thumbImageScrollDistance - _thumbImage.height;
        var place = MathF.Max(MathF.Min(_mouseCurrentPoint.y - _mouseDownPoint.y - _thumbImageStartY, way), 0);
        _thumbImage.y = _thumbImageStartY + place;
        if (way > 0) setPosition(0, _scrollBounds.height * place / way, false);
    }

    public virtual void setScrollRatio(float ratio) => _scrollRatio = ratio;

    public virtual void updateScrollRatio()
    {
        if (_thumbImage != null) _scrollRatio = _viewport.height / (_bounds.height - _viewport.height);
    }

    /// <summary>There is a thumb only where something can be scrolled.</summary>
    public virtual void updateThumbs() => _thumbImage?.visible = _isAcivated && (hasHorizontalScroll || hasVerticalScroll);

    public virtual void updateThumbPosition()
    {
        if (_thumbImage == null || _isThumbTouch) return;

        var part = _scrollBounds.height <= 0 ? 0 : Math.Clamp(_currentPosition.y / _scrollBounds.height, 0, 1);
        if (!float.IsNaN(part)) _thumbImage.y = _thumbImageStartY + part * (_thumbImageScrollDistance - _thumbImage.height);
    }

    void measureThumb()
    {
        if (_thumbImage == null) return;

        _thumbSize ??= _scrollSize;
        (_thumbImageStartY, _thumbImageScrollDistance) = (_thumbSize!.y, _thumbSize.height);
        _thumbOriginalHeight = _thumbImage.height;
    }

    void remember(Touch touch) => (_prelastFingerTouchTime, _lastFingerTouchTime) = (_lastFingerTouchTime, touch.timestamp);

    /// <summary>The content goes on as fast as the finger moved it last. It may have let go when the last move had hardly begun.</summary>
    void push(float seconds)
    {
        if (hasVerticalScroll) _swipeImpulseY = _currentSwipeImpulseY = MathF.MaxMagnitude(_way.y, _wayBefore.y) / seconds;
        if (hasHorizontalScroll) _swipeImpulseX = _currentSwipeImpulseX = MathF.MaxMagnitude(_way.x, _wayBefore.x) / seconds;
        _swipeSlowDown = Repository.getInstance().isMobile ? 1 : 2;
    }

    static bool areApart(Point one, Point other) =>
        MathF.Abs(one.x - other.x) > DRAG_DISTANCE || MathF.Abs(one.y - other.y) > DRAG_DISTANCE;

    /// <summary>Beyond an edge the content follows less and less.</summary>
    static float resist(float position, float first, float last, float view, float springFirst, float springLast)
    {
        var over = position < first ? position - first : MathF.Max(position - last, 0);
        if (over == 0 || view <= 0) return position;

        var pulled = (MathF.Pow(MathF.Abs(over / view) - 1, 3) + 1) * view;
        return over < 0 ? first - pulled * springFirst : last + pulled * springLast;
    }
}
