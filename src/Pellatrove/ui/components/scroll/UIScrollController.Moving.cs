using pellatrove.game;
using quorlin.events;
using vantex.geom;

namespace pellatrove.ui.components.scroll;

/// <remarks>This part moves the content: at once, in an animation, after a push, and back from beyond an edge.</remarks>
public partial class UIScrollController
{
    const float DURATION = 0.8f;

    /// <summary>The part of the way back that is made in a second.</summary>
    const float RETURN_SPEED = 5;

    // The speed at which the finger let go, and what is left of it.
    protected float _swipeImpulseX, _swipeImpulseY, _currentSwipeImpulseX, _currentSwipeImpulseY;

    /// <summary>A push is over after one second divided by this.</summary>
    protected float _swipeSlowDown;

    // An animation: its target, its whole way, and what is left of it.
    protected float _animateDuration, _animateX, _animateY;
    protected float _currentAnimateX, _currentAnimateY, _currentAnimateDeltaX, _currentAnimateDeltaY;

    /// <summary>The position as a part of the whole way. The point is used again.</summary>
    public virtual Point percentPosition => _currentPositionPercents.setTo(
        hasHorizontalScroll ? _currentPosition.x / _scrollBounds.width : 0,
        hasVerticalScroll ? _currentPosition.y / _scrollBounds.height : 0);

    public virtual float percentPositionX
    {
        get => percentPosition.x;
        set => setPosition(_scrollBounds.width * value, _scrollBounds.height * percentPosition.y, false);
    }

    public virtual float percentPositionY
    {
        get => percentPosition.y;
        set => setPosition(_scrollBounds.width * percentPosition.x, _scrollBounds.height * value, false);
    }

    public virtual bool inBounds() => _currentPosition.x >= _scrollBounds.x && _currentPosition.x <= _scrollBounds.right
        && _currentPosition.y >= _scrollBounds.y && _currentPosition.y <= _scrollBounds.bottom;

    /// <summary>Brings a point of the content to the top left corner of the view, as far as possible.</summary>
    public virtual void setPosition(float x, float y, bool animate, float duration = DURATION) =>
        setPositionInternal(x, y, animate, duration, false);

    /// <summary>Brings a point of the content to the middle of the view, as far as possible.</summary>
    public virtual void setScrollTo(float x, float y, bool animate, float duration = DURATION)
    {
        resetImpulse();
        setPosition(x - _viewport.width * 0.5f, y - _viewport.height * 0.5f, animate, duration);
    }

    public virtual void setScrollToPercents(float fx, float fy, bool animate)
    {
        resetImpulse();
        setPosition(_scrollBounds.width * fx, _scrollBounds.height * fy, animate);
    }

    public virtual void centralize() => setScrollToPercents(0.5f, 0.5f, false);

    /// <summary>Ends at the edges: a touchpad tells of many notches after the last one that counts, and each would shake the content.</summary>
    public virtual void deltaScroll(float dx, float dy) => setPositionInternal(
        _currentPosition.x + (hasHorizontalScroll ? dx : 0), _currentPosition.y + (hasVerticalScroll ? dy : 0), false, 0, false);

    public virtual void resetImpulse()
    {
        _swipeSlowDown = 0;
        stopGliding();
    }

    /// <param name="withSpring">Whether it may lie beyond an edge, from where it comes back by itself.</param>
    public virtual void setPositionInternal(float x, float y, bool animate, float duration, bool withSpring)
    {
        var (springX, springY) = (withSpring && hasHorizontalScroll ? _viewport.width : 0, withSpring && hasVerticalScroll ? _viewport.height : 0);
        _currentPosition.x = MathF.Max(
            MathF.Min(x, _scrollBounds.width + springX * _spring.width), _scrollBounds.x - springX * _spring.x);
        _currentPosition.y = MathF.Max(
            MathF.Min(y, _scrollBounds.height + springY * _spring.height), _scrollBounds.y - springY * _spring.y);
        if (animate)
        {
            beginAnimation(duration);
            return;
        }
        (_container!.x, _container.y) = (-_currentPosition.x, -_currentPosition.y);
        updateThumbPosition();
        _viewedMinPosition = MathF.Min(_viewedMinPosition, _currentPosition.y);
        _viewedMaxPosition = MathF.Max(_viewedMaxPosition, _currentPosition.y);
        setPositionInternalComplete();
    }

    public virtual void setPositionInternalComplete() => dispatchEventWith(Event.CHANGE);

    public virtual void animationComplete() => dispatchEventWith(Event.COMPLETE);

    public virtual void advanceTime(float time)
    {
        if (_mouseDown || !_isAcivated) return;

        if (!inBounds()) comeBack(time);
        else if (_currentSwipeImpulseX != 0 || _currentSwipeImpulseY != 0) glide(time);
        else if (_currentAnimateX != 0 || _currentAnimateY != 0) animate(time);
    }

    /// <summary>The position is the target's already; the container is where it was.</summary>
    void beginAnimation(float duration)
    {
        (_animateX, _animateY, _animateDuration) = (_currentPosition.x, _currentPosition.y, duration);
        _currentAnimateX = _currentAnimateDeltaX = _animateX + _container!.x;
        _currentAnimateY = _currentAnimateDeltaY = _animateY + _container.y;
        _currentSwipeImpulseX = _currentSwipeImpulseY = 0;
        if (_currentAnimateX == 0 && _currentAnimateY == 0) Delayed.call0(0, animationComplete);
    }

    void animate(float time)
    {
        _currentAnimateDeltaX = nearer(_currentAnimateDeltaX, _currentAnimateX, time / _animateDuration);
        _currentAnimateDeltaY = nearer(_currentAnimateDeltaY, _currentAnimateY, time / _animateDuration);
        setPositionInternal(_animateX - _currentAnimateDeltaX, _animateY - _currentAnimateDeltaY, false, 0, false);
        if (_currentAnimateDeltaX != 0 || _currentAnimateDeltaY != 0) return;

        _currentAnimateX = _currentAnimateY = 0;
        animationComplete();
    }

    void glide(float time)
    {
        setPositionInternal(
            _currentPosition.x + _currentSwipeImpulseX * time, _currentPosition.y + _currentSwipeImpulseY * time, false, 0, false);
        slowDown(ref _swipeImpulseX, ref _currentSwipeImpulseX, _swipeSlowDown * time);
        slowDown(ref _swipeImpulseY, ref _currentSwipeImpulseY, _swipeSlowDown * time);
    }

    void comeBack(float time)
    {
        var gapX = gap(_currentPosition.x, _scrollBounds.x, _scrollBounds.right);
        var gapY = gap(_currentPosition.y, _scrollBounds.y, _scrollBounds.bottom);
        var part = RETURN_SPEED * time;
        setPositionInternal(_currentPosition.x + closing(gapX, part), _currentPosition.y + closing(gapY, part), false, 0, true);
    }

    void stopGliding() => _swipeImpulseX = _swipeImpulseY = _currentSwipeImpulseX = _currentSwipeImpulseY = 0;

    static float nearer(float left, float whole, float part)
    {
        left -= whole * part;
        return whole > 0 ? MathF.Max(left, 0) : MathF.Min(left, 0);
    }

    static void slowDown(ref float impulse, ref float current, float part)
    {
        var step = impulse * part;
        if (MathF.Abs(step) >= MathF.Abs(current)) impulse = current = 0;
        else current -= step;
    }

    /// <summary>The last bit is closed at once: parts of it alone would never reach the edge, and the list never rest.</summary>
    static float closing(float gap, float part) => MathF.Abs(gap) < 0.1f ? gap : gap * part;

    static float gap(float position, float first, float last) =>
        position < first ? first - position : position > last ? last - position : 0;
}
