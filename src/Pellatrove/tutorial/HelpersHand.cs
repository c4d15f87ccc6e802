using quorlin.display;

namespace pellatrove.tutorial;

/// <summary>A hand that shows the player where to tap or to swipe.</summary>
/// <param name="parent">The hand is drawn in it.</param>
[NotBuiltYet]
public class HelpersHand(DisplayObjectContainer parent)
{
    protected readonly DisplayObjectContainer _parent = parent;

    public virtual DisplayObject? target { set { } }

    public virtual void setState(string animation, DisplayObject? target, double x, double y, int rotation = 0) { }
    public virtual void setPosition(double x, double y, DisplayObject? target = null) { }
    public virtual void stop() { }
    public virtual void updatePosition() { }
    public virtual void updateScale(float scale) { }
    public virtual void slideTo(double duration, DisplayObject target, double x, double y) { }
    public virtual void destroy() { }
}
