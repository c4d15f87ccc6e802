using corvant;
using corvant.data;
using corvant.easing;
using dorrel.console;
using pellatrove.domain;
using pellatrove.graphics.wrapperAnimators;
using quorlin.display;
using vantex.geom;
using Quad = quorlin.display.Quad;

namespace pellatrove.ui.map;

/// <summary>Somebody who can walk over the map. Each game draws its own.</summary>
public class MainCharacterMotionClip : Sprite
{
    /// <summary>Pixels; shorter ways take as long.</summary>
    public const float MINIMAL_MOVEMENT_DURATION = 1;

    /// <summary>In pixels a second.</summary>
    public const float DEFAULT_MOVEMENT_SPEED = 500;

    const int SIZE = 40;
    const uint BLUE = 255;

    protected BezierAnimator? _tween;
    protected bool _tweenMovementInProgress;

    public MainCharacterMotionClip() => drawGraphics();

    public virtual float movementSpeed => DEFAULT_MOVEMENT_SPEED;

    public virtual void drawGraphics() => addChild(new Quad(SIZE, SIZE, BLUE) { x = -SIZE / 2, y = -SIZE / 2 });

    /// <returns>False when it can't play one now.</returns>
    public virtual bool playRandomIdle()
    {
        Cc.warn("MainCharacterMotionClip.playRandomIdle() :: OVERRIDE ME!");
        return true;
    }

    /// <summary>Looks towards the middle of the screen.</summary>
    public virtual void pickProperOrientation()
    {
        var left = localToGlobal(getBounds(this).topLeft).x;
        scaleX = left / Repository.getInstance().stageWidth < 0.5f ? 1 : -1;
    }

    /// <summary>Walks in a bow: first up or down, then to the side.</summary>
    public virtual void moveTo(Point destination, float delay)
    {
        killTween();
        var start = new Point(x, y);
        _tween = new BezierAnimator(this, [start, new Point(x, destination.y), destination]);
        var seconds = Math.Max(MINIMAL_MOVEMENT_DURATION, Point.distance(start, destination)) / movementSpeed;
        TweenLite.to(_tween, seconds, new TweenLiteVars().prop(nameof(_tween.progress), 1).delay(delay)
            .ease(Power1.easeIn).onStart(onTweenStarting).onComplete(onTweenFinished));
    }

    public virtual void onTweenStarting()
    {
        _tweenMovementInProgress = true;
        onTweenStartingInner();
    }

    public virtual void onTweenFinished()
    {
        _tweenMovementInProgress = false;
        pickProperOrientation();
        onTweenFinishedInner();
    }

    // For what a character does before and after a walk.
    public virtual void onTweenStartingInner() { }
    public virtual void onTweenFinishedInner() { }

    public virtual void killTween()
    {
        TweenLite.killTweensOf(_tween);
        _tween = null;
        _tweenMovementInProgress = false;
    }

    public override void dispose()
    {
        killTween();
        base.dispose();
    }
}
