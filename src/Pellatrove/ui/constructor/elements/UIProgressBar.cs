using corvant;
using corvant.data;
using quorlin.display;

namespace pellatrove.ui.constructor.elements;

/// <summary>Shows a share by the length of a bar. The template draws the bar at its full length.</summary>
public class UIProgressBar : UIElement
{
    public const string MODE_LTR = "left_to_right";
    public const string MODE_RTL = "right_to_left";
    public const string MODE_TTB = "top_to_bottom";
    public const string MODE_BTT = "bottom_to_top";

    const float GROW_TIME = 0.8f;

    protected DisplayObject? _bar;
    protected double _maxSize, _startPos;
    protected string _mode = MODE_LTR;
    protected double _curProgress = 1;

    public virtual double maxSize => _maxSize;
    public virtual double startPos => _startPos;

    bool isVertical => _mode is MODE_TTB or MODE_BTT;

    /// <summary>Comes before <see cref="setBarName"/>.</summary>
    public virtual void setMode(string mode) => _mode = mode;

    /// <summary>Measures the bar, which must have its full length. Again after every change of template.</summary>
    /// <param name="barName">Names from this element down, joined by dots.</param>
    public virtual void setBarName(string barName)
    {
        _bar = getElement(barName);
        if (_bar == null) return;

        (_maxSize, _startPos) = isVertical ? (_bar.height, _bar.y) : (_bar.width, _bar.x);
        setProgressInternal(_curProgress, false);
    }

    /// <param name="progress">From 0 to 1.</param>
    public virtual void setProgress(double progress, bool animate)
    {
        progress = Math.Min(1, progress);
        if (progress == _curProgress && animate) return;

        setProgressInternal(progress, animate);
        _curProgress = progress;
    }

    public virtual void setProgressInternal(double progress, bool animate)
    {
        if (_bar == null) return;

        TweenLite.killTweensOf(_bar);
        var size = (float)(_maxSize * progress);
        var position = (float)(_mode is MODE_RTL or MODE_BTT ? _startPos + _maxSize - size : _startPos);
        if (animate)
        {
            var (place, length) = isVertical ? ("y", "height") : ("x", "width");
            TweenLite.to(_bar, GROW_TIME, new TweenLiteVars().prop(place, position).prop(length, size));
        }
        else if (isVertical) (_bar.y, _bar.height) = (position, size);
        else (_bar.x, _bar.width) = (position, size);
    }
}
