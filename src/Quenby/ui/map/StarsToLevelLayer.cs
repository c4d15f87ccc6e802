/*
 * Drops one star for each newly won one onto the level's point, then clears them away and runs the
 * callback. playStarsAnimation plans all the stars and the end in advance through Delayed. The
 * stars are children of this layer, so onResize moves them together by moving the layer to the
 * point held in _currentContainer, which is set only during a run. A missing point or clip ends
 * the run early, still with the callback.
 */
using pellatrove.assets;
using pellatrove.domain;
using pellatrove.game;
using pellatrove.quorlin.location;
using pellatrove.ui;
using quorlin.display;
using vantex.events;
using vantex.geom;

namespace quenby.ui.map;

/// <summary>Lets the stars that a level has just brought fall onto its point on the map, one after the other.</summary>
public class StarsToLevelLayer : Sprite
{
    /// <summary>Seconds from one star to the next, and for each.</summary>
    public const float DELAY_STARS = 0.5f, STARS_ANIMATION_LENGTH = 1;

    /// <summary>Stars come from the right. For levels near the left edge they come from above.</summary>
    public const int ROTATE_STARS_MAX_X = 250;

    const string STAR = "starToLevel";
    /// <summary>
    /// Minus 75 degrees, in radians.
    /// </summary>
    const float TILT = -5 * MathF.PI / 12;

    protected readonly LevelResultDO _result;
    protected readonly DisplayObjectContainer _ui;
    protected readonly ILocation _location;
    protected DisplayObject? _currentContainer;
    protected Action? _onComplete;

    /// <param name="ui">Where the stars are drawn.</param>
    public StarsToLevelLayer(LevelResultDO result, DisplayObjectContainer ui, ILocation location)
    {
        (_result, _ui, _location) = (result, ui, location);
        (scaleX, scaleY, touchable) = (0.5f, 0.5f, false);
        Repository.getInstance().resizer.addEventListener(GameResizer.GAME_RESIZE_EVENT, onResize);
        onResize(null);
    }

    int gained => _result.endedLevel is { } ended ? ended.star - _result.previousStar : 0;

    public virtual bool isNeedShowStars() => gained > 0;

    /// <summary>Moves with the level's point, above everything else.</summary>
    public virtual void onResize(Event? @event)
    {
        _ui.addChild(this);
        if (_currentContainer == null) return;

        var area = _currentContainer.getBounds(_currentContainer);
        var place = _ui.globalToLocal(_currentContainer.localToGlobal(new Point((area.x + area.width) * 0.5f, (area.y + area.height) * 0.5f)));
        (x, y) = (place.x, place.y);
        // Measured in the units of _ui: at 249 the layer is tilted, at 250 it is upright.
        rotation = x < ROTATE_STARS_MAX_X ? TILT : 0;
    }

    public virtual void playStarsAnimation(Action onComplete)
    {
        _onComplete = onComplete;
        _currentContainer = _location.findHolder(_result.endedLevel!.level);
        if (_currentContainer == null)
        {
            // The callback runs here before this method returns.
            completeAnimation();
            return;
        }
        // Three stars start at 0, 0.5 and 1 second. The end comes at 3 * 0.5 + 1 = 2.5 seconds,
        // half a second after the last star's own second is over.
        for (var i = 0; i < gained; i++) Delayed.call0(i * DELAY_STARS, showStarAnimation);
        Delayed.call0(gained * DELAY_STARS + STARS_ANIMATION_LENGTH, completeAnimation);
        // The constructor's call had no point to go to yet; now there is one.
        onResize(null);
    }

    public virtual void showStarAnimation()
    {
        if (AssetManager.common?.createRigwellAnimationClip(STAR) is not { } star)
        {
            // Drops the other stars and the planned end, so that the run isn't completed a second
            // time.
            stop();
            completeAnimation();
            return;
        }
        star.gotoAndPlay(STAR);
        addChild(star);
    }

    public virtual void completeAnimation()
    {
        removeChildren(dispose: true);
        var callback = _onComplete;
        (_currentContainer, _onComplete) = (null, null);
        callback?.Invoke();
    }

    public override void dispose()
    {
        // The resizer would otherwise keep calling a layer that is gone.
        Repository.getInstance().resizer.removeEventListener(GameResizer.GAME_RESIZE_EVENT, onResize);
        stop();
        base.dispose();
    }

    void stop()
    {
        Delayed.killCallsTo(showStarAnimation);
        Delayed.killCallsTo(completeAnimation);
    }
}
