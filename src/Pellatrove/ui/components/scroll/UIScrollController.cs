using injection;
using pellatrove.domain;
using pellatrove.game;
using pellatrove.ui.constructor.elements;
using quorlin;
using quorlin.display;
using quorlin.events;
using vantex.geom;
using BusEvent = vantex.events.Event;
using Event = quorlin.events.Event;

namespace pellatrove.ui.components.scroll;

/// <summary>Shows a part of its content, which the player moves with a finger, the wheel or a scroll bar.</summary>
/// <remarks>
/// Put the content into <see cref="container"/>, then say how large it is. Sends "change" at every step of a movement, and
/// "complete" at the end of a drag or of an animation. Without a layout, call <see cref="manualInit"/> first.
/// </remarks>
public partial class UIScrollController : UIElement, IAnimatable
{
    public const string RESIZE_FINISH = "resize_finish";

    const float WHEEL_STEP = 5;

    /// <summary>Content that is larger by less than this counts as fitting.</summary>
    const float TOLERANCE = 0.1f;

    [Element("ScrollContainer")] protected Sprite _containerSprite;
    [Element("ScrollContainer.Content")] protected Sprite? _container;
    [Element("Scroll")] protected UIScrollThumb? _thumbImage;

    /// <summary>The way of the thumb; unless the layout has one, it is as high as the view.</summary>
    [Element("ScrollBarContainer")] protected DisplayObject? _thumbSize;

    /// <summary>Says where the view is and how large.</summary>
    [Element("ScrollSize")] protected DisplayObject? _scrollSize;

    /// <summary>Lets gaps in the content be dragged too.</summary>
    protected Quad? _touchQuad;

    protected Rectangle _viewport = new(0, 0, 1, 1);

    /// <summary>The size of the content.</summary>
    protected Rectangle _bounds = new(0, 0, 1, 1);

    /// <summary>The positions that are possible.</summary>
    protected Rectangle _scrollBounds = new(0, 0, 1, 1);

    /// <summary>The part of the content that is seen.</summary>
    protected Rectangle _currentPosition = new(0, 0, 1, 1);

    protected Point _currentPositionPercents = new(0, 0);

    /// <summary>How far the content can be pulled over each edge, as parts of the view: x left, y top, width right, height bottom.</summary>
    protected Rectangle _spring = new(0, 0, 0, 0);

    protected bool _isAcivated, _clipRect, _adjustThumbSize, _ignoreWheelToggleEnableEvents;
    protected bool _horisontalScrollEnabled = true, _verticalScrollEnabled = true;
    protected float _wheelStep = WHEEL_STEP;
    protected float _viewedMinPosition, _viewedMaxPosition;

    public virtual bool isActivated => _isAcivated;
    public virtual bool hasVerticalScroll => _verticalScrollEnabled && _bounds.height - _viewport.height > TOLERANCE;
    public virtual bool hasHorizontalScroll => _horisontalScrollEnabled && _bounds.width - _viewport.width > TOLERANCE;
    public virtual Rectangle currentPosition => _currentPosition;
    public virtual Rectangle viewPort => _viewport;
    public virtual Sprite container => _container!;

    /// <summary>Whether the wheel works while a dialog is open, as it must in the dialog itself. Set it before the content's size.</summary>
    public virtual bool ignoreWheelToggleEnableEvents
    {
        get => _ignoreWheelToggleEnableEvents;
        set => _ignoreWheelToggleEnableEvents = value;
    }

    /// <summary>Whether the thumb is the shorter the more content there is.</summary>
    public virtual bool adjustThumbSize
    {
        get => _adjustThumbSize;
        set => _adjustThumbSize = value;
    }

    /// <summary>Whether nothing is seen outside the view.</summary>
    public virtual bool hasClipRect
    {
        get => _clipRect;
        set
        {
            _clipRect = value;
            clip();
        }
    }

    /// <summary>For a view that isn't part of a layout.</summary>
    public virtual void manualInit()
    {
        addChild(_containerSprite = new Sprite());
        onUIInitialized();
    }

    public override void onUIInitialized()
    {
        if (_container == null) _containerSprite.addChild(_container = new Sprite());
        _thumbSize?.visible = false;
        if (_scrollSize == null) addChild(_scrollSize = new Quad(1, 1, 0));
        else Repository.getInstance().resizer.addEventListener(GameResizer.GAME_RESIZE_FINISH_EVENT, onResizeFinish);
        _scrollSize.visible = false;
        updateScrollSize();
    }

    // Sizes

    /// <summary>The window has another size.</summary>
    public virtual void onResizeFinish(BusEvent @event)
    {
        updateScrollSize();
        dispatchEventWith(RESIZE_FINISH);
    }

    /// <summary>Takes the place and size that the layout gives.</summary>
    public virtual void updateScrollSize()
    {
        var (width, height) = (_scrollSize!.width, _scrollSize.height);
        if (_touchQuad == null) addChildAt(_touchQuad = new Quad(width, height, 0) { alpha = 0 }, 0);
        (_touchQuad.x, _touchQuad.y) = (_containerSprite.x, _containerSprite.y);
        measureThumb();
        viewportSetTo(_scrollSize.x, _scrollSize.y, width, height);
    }

    public virtual void viewportSetTo(float x, float y, float width, float height)
    {
        _viewport.setTo(x, y, width, height);
        _touchQuad?.setSizeQuad(width, height);
        updateBounds();
        clip();
        (_currentPosition.width, _currentPosition.height) = (width, height);
        updateThumbs();
    }

    /// <summary>The view can be scrolled as long as its content is larger.</summary>
    public virtual void updateContentSize(float width, float height)
    {
        _bounds.setTo(0, 0, width, height);
        if (_adjustThumbSize && _thumbImage != null)
            _thumbImage.height = MathF.Max(_thumbOriginalHeight, _thumbImageScrollDistance * _viewport.height / height);
        updateBounds();
        updateThumbs();
        if ((_horisontalScrollEnabled && width > _viewport.width) || (_verticalScrollEnabled && height > _viewport.height)) activate();
        else deactivate();
    }

    public virtual void updateBounds()
    {
        _scrollBounds.setTo(
            _bounds.x, _bounds.y, MathF.Max(_bounds.width - _viewport.width, 0), MathF.Max(_bounds.height - _viewport.height, 0));
        updateScrollRatio();
    }

    public virtual float getBoundsWidth() => _bounds.width;
    public virtual float getBoundsHeight() => _bounds.height;
    public virtual float getViewportHeight() => _viewport.height;
    public virtual void disableVerticalScroll() => _verticalScrollEnabled = false;
    public virtual void disableHorisontalScroll() => _horisontalScrollEnabled = false;

    /// <inheritdoc cref="_spring"/>
    public virtual void setSpringDirections(float left, float right, float top, float bottom) => _spring.setTo(left, top, right, bottom);

    public virtual void setSpring(float value) => setSpringDirections(value, value, value, value);
    public virtual bool hasSpringH() => _spring.x > 0 || _spring.width > 0;
    public virtual bool hasSpringV() => _spring.y > 0 || _spring.height > 0;

    // What the player has seen, for reports

    public virtual void resetViewedInfo() => _viewedMinPosition = _viewedMaxPosition = _currentPosition.y;

    public virtual int getViewedPercent() => (int)((_viewedMaxPosition + _viewport.height - _viewedMinPosition) * 100 / _bounds.height);

    // Being scrolled at all

    public virtual void activate()
    {
        if (_isAcivated) return;

        _isAcivated = true;
        Quorlin.current!.juggler.add(this);
        addEventListener(Event.SCROLL, onMouseWheel);
        addEventListener(TouchEvent.TOUCH, containerTouchHandler);
        _thumbImage?.addEventListener(TouchEvent.TOUCH, onThumbTouch);
        if (!_ignoreWheelToggleEnableEvents)
        {
            addEventListener(WheelEvent.SCROLL_ENABLE, onWheelToggleEnabled);
            addEventListener(WheelEvent.SCROLL_DISABLE, onWheelToggleDisabled);
        }
        updateThumbs();
    }

    public virtual void deactivate()
    {
        if (!_isAcivated) return;

        _isAcivated = false;

        // Nobody hears any more of the finger that drags: whoever asks would take every click for the end of that drag.
        _moved = _mouseDown = false;
        Quorlin.current?.juggler.remove(this);
        Delayed.killCallsTo(releaseMoved);
        removeEventListener(Event.SCROLL, onMouseWheel);
        removeEventListener(TouchEvent.TOUCH, containerTouchHandler);
        _thumbImage?.removeEventListener(TouchEvent.TOUCH, onThumbTouch);
        removeEventListener(WheelEvent.SCROLL_ENABLE, onWheelToggleEnabled);
        removeEventListener(WheelEvent.SCROLL_DISABLE, onWheelToggleDisabled);
        Quorlin.current?.stage.removeEventListener(TouchEvent.TOUCH, stageTouchHandler);
        updateThumbs();
    }

    public override void dispose()
    {
        deactivate();
        Repository.getInstance().resizer.removeEventListener(GameResizer.GAME_RESIZE_FINISH_EVENT, onResizeFinish);
        base.dispose();
    }

    void clip() => _containerSprite?.clipRect = _clipRect ? _viewport : null;
}
