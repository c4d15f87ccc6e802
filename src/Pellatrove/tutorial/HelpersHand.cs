using corvant;
using corvant.data;
using corvant.easing;
using pellatrove.assets;
using pellatrove.game;
using pellatrove.quorlin.animation;
using quorlin.display;
using vantex.geom;
using Delayed = pellatrove.game.Delayed;

namespace pellatrove.tutorial;

/// <summary>A hand that shows the player where to tap or to swipe. It follows the thing at which it points when that is moved.</summary>
/// <param name="parent">The hand is drawn in it.</param>
public class HelpersHand(DisplayObjectContainer parent)
{
    public const string SWIPE_UP = "swipe_up";
    public const string SWIPE_DOWN = "swipe_down";
    public const string SWIPE_RIGHT = "swipe_right";
    public const string SWIPE_LEFT = "swipe_left";
    public const string SWIPE_START = "swipe_start";
    public const string SWIPE_SLIDE = "swipe_slide";
    public const string TAP = "tap";
    public const string TAP_SWAPED = "tap_swaped";
    public const string ARROW = "arrow";
    public const string LONG_ARROW_DOWN = "longArrowDown";
    public const string STEP_COMPLETE = "stepComplete";
    public const string SWIPE_UP_BOSS = "swipe_up_boss";
    public const string SWIPE_DOWN_BOSS = "swipe_down_boss";
    public const string SWIPE_RIGHT_BOSS = "swipe_right_boss";
    public const string SWIPE_LEFT_BOSS = "swipe_left_boss";

    const string SKELETON = "HelperHand";

    protected DisplayObjectContainer _parent = parent;

    /// <summary>None while the hand is hidden.</summary>
    protected RigwellAnimationClip? _hand;

    /// <summary>The hand's place counts from it.</summary>
    protected DisplayObject? _target;

    protected int _x, _y;
    protected float _scale = 1;
    protected float _rotation;

    /// <summary>Where the hand is sliding.</summary>
    protected SlideToParams? _slideSave;

    /// <summary>What the hand is drawn in.</summary>
    public virtual DisplayObjectContainer target
    {
        set
        {
            if (value == _parent) return;

            _parent = value;
            if (_hand?.parent == null) return;

            _parent.addChild(_hand);
            updatePosition();
        }
    }

    /// <returns>None for a diagonal direction.</returns>
    public static string? getAnimationByDirection(Direction direction) =>
        direction == Direction.TOP ? SWIPE_UP
        : direction == Direction.BOTTOM ? SWIPE_DOWN
        : direction == Direction.RIGHT ? SWIPE_RIGHT
        : direction == Direction.LEFT ? SWIPE_LEFT : null;

    /// <summary>Shows the hand.</summary>
    /// <param name="animation">None changes only the target.</param>
    /// <param name="target">None changes nothing.</param>
    /// <param name="x">From the origin of the target.</param>
    public virtual void setState(string? animation, DisplayObject? target, double x, double y, float rotation = 0)
    {
        if (target == null) return;

        (_target, _rotation) = (target, rotation);
        if (animation == null) return;

        _hand ??= create();
        if (_hand == null) return;

        _hand.gotoAndPlay(animation);
        _parent.addChild(_hand);
        setPosition(x, y);
    }

    /// <param name="target">None for the present one.</param>
    public virtual void setPosition(double x, double y, DisplayObject? target = null)
    {
        _target = target ?? _target;
        (_x, _y) = ((int)x, (int)y);
        updatePosition();
    }

    /// <summary>Hides the hand. Nothing of it moves on unseen.</summary>
    public virtual void stop()
    {
        if (_hand is { disposed: false })
        {
            Delayed.killTweensOf(_hand);
            _hand.removeFromParent(dispose: true);
        }
        (_hand, _slideSave, _target) = (null, null, null);
    }

    public virtual void updatePosition()
    {
        if (_hand == null || _target == null) return;

        var place = placeOf(_target, _x, _y);
        (_hand.x, _hand.y, _hand.rotation) = (place.x, place.y, _rotation);
    }

    /// <summary>A slide begins again from where the hand is.</summary>
    public virtual void updateScale(float scale)
    {
        _scale = scale;
        if (_hand == null) return;

        _hand.scaleX = _hand.scaleY = scale;
        if (_slideSave is { } slide && _target != null) slideTo(slide.delay, slide.target, slide.x, slide.y);
    }

    /// <param name="duration">In seconds.</param>
    public virtual void slideTo(double duration, DisplayObject? target, double x, double y)
    {
        _target = target;
        if (target == null || _hand == null) return;

        Delayed.killTweensOf(_hand);
        var place = placeOf(target, x, y);
        TweenLite.to(_hand, (float)duration, new TweenLiteVars()
            .prop("x", place.x).prop("y", place.y).ease(Linear.easeNone).onComplete(slideComplete));
        _slideSave = new(duration, target, (int)x, (int)y);
    }

    public virtual void slideComplete() => _slideSave = null;

    public virtual void destroy() => stop();

    RigwellAnimationClip? create()
    {
        var hand = AssetManager.common?.createRigwellAnimationClip(SKELETON);
        if (hand == null) return null;

        hand.touchable = false;
        hand.scaleX = hand.scaleY = _scale;
        return hand;
    }

    Point placeOf(DisplayObject target, double x, double y) =>
        _parent.globalToLocal(target.localToGlobal(new Point((float)x, (float)y)));
}

/// <summary>A way of the hand.</summary>
/// <param name="delay">How long it takes, in seconds.</param>
/// <param name="x">The end, from the origin of the target.</param>
public sealed record SlideToParams(double delay, DisplayObject target, int x = 0, int y = 0);
