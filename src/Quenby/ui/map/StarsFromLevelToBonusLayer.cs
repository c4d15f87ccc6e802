/*
 * Decides whether the stars just won fly to the panel of a bonus location, and plays that flight.
 * Call isNeedShowStars first, then prepareBonusLocationUI, which sets the panel back to the old
 * count, then playStarsAnimation. When the star arrives, the panel counts, a closing animation
 * plays and the callback runs. If something needed for the flight is missing, counting and
 * callback follow at once.
 */
using corvant;
using corvant.data;
using pellatrove.assets;
using pellatrove.domain;
using pellatrove.game;
using pellatrove.location;
using pellatrove.quorlin.animation;
using pellatrove.quorlin.location;
using quorlin.display;
using vantex.geom;

namespace quenby.ui.map;

/// <summary>Lets a star fly from the level that was won to the panel that counts the stars for a bonus location.</summary>
public class StarsFromLevelToBonusLayer : Sprite
{
    /// <summary>From the panel's place to the middle of what the star flies to.</summary>
    public const int STAR_SHIFT_X = 80;

    const string STAR = "starFromLevel", FINISH = STAR + "Finish";

    protected readonly LevelResultDO _result;
    protected readonly ILocation _location;
    protected RigwellAnimationClip? _clip;
    protected Action? _onComplete;

    /// <summary>Still shows the stars from before the level.</summary>
    protected UIBonusLocationMapPanel? _panel;

    public StarsFromLevelToBonusLayer(LevelResultDO result, ILocation location)
    {
        (_result, _location, touchable) = (result, location, false);
        location.locationMc.addChild(this);
    }

    static User user => Repository.getInstance().user;

    /// <summary>
    /// Going from 1 star to 3 gives 2. A worse result than before gives a negative number, so
    /// callers test for more than 0.
    /// </summary>
    int gained => _result.endedLevel is { } ended ? ended.star - _result.previousStar : 0;

    /// <summary>
    /// Needs an ended level. The two questions below make sure of it by testing gained first;
    /// preparing and playing rely on the caller having asked.
    /// </summary>
    LocationData place => LocationManager.getLocationFromLevel(_result.endedLevel!.level)!;

    public virtual bool isNeedShowStars()
    {
        if (gained <= 0 || place is not { numBonusLocation: > 0 and var bonus } here) return false;
        // A bonus location that was open before this level has nothing left to count.
        if (user.findLocation(bonus) != null && !_result.bonusLocationOpened) return false;

        // The current stars already include the new ones, so this compares the count before the
        // level. With 20 needed and 2 gained, 21 now means 19 before and the star flies; 23 now
        // means 21 before and it doesn't.
        return LocationManager.getCurrentStarsByLocation(here) - gained < LocationManager.getLocationById(bonus).needStars;
    }

    public virtual bool bonusLocationOpened() =>
        gained > 0 && _result.bonusLocationOpened && place is { numBonusLocation: > 0 and var bonus } here
            && user.findLocation(bonus) != null
            && LocationManager.getCurrentStarsByLocation(here) >= LocationManager.getLocationById(bonus).needStars;

    /// <summary>Before the player sees the map: the new stars aren't counted yet.</summary>
    public virtual void prepareBonusLocationUI(Dictionary<int, UIBonusLocationMapPanel> bonusPanels)
    {
        // The panels are keyed by the location they belong to, not by the bonus location. Without
        // a panel the star can still fly, and nothing is counted.
        _panel = bonusPanels.GetValueOrDefault(place.location);
        _panel?.prepareForStarFromLevelAnimation(gained);
    }

    public virtual void playStarsAnimation(Action onComplete)
    {
        _onComplete = onComplete;
        var holder = _location.findHolder(_result.endedLevel!.level);
        var panel = _location.locationMc.getContainerForBonusUI(place.location);
        _clip = holder == null || panel == null ? null : AssetManager.common?.createRigwellAnimationClip(STAR);
        if (_clip == null)
        {
            countStars();
            completeAnimation();
            return;
        }
        var area = holder!.getBounds(holder.parent!);
        var start = new Point(area.x + area.width * 0.5f, area.y + area.height * 0.5f);
        var end = new Point(panel!.x + STAR_SHIFT_X, panel.y);
        (_clip.x, _clip.y, _clip.rotation) = (start.x, start.y, Utils.getAngle(start, end));
        _clip.gotoAndPlay(STAR, 1, onStarComplete);
        addChild(_clip);
        // The flight lasts for the clip's totalTime, to bring the star to the panel when
        // onStarComplete counts it.
        TweenLite.to(_clip, _clip.totalTime, new TweenLiteVars().prop("x", end.x).prop("y", end.y));
    }

    public virtual void onStarComplete()
    {
        countStars();
        _clip!.gotoAndPlay(FINISH, 1, completeAnimation);
    }

    public virtual void completeAnimation()
    {
        _clip = null;
        removeChildren(dispose: true);
        // The field is emptied before the call, so the callback may start another animation
        // without losing its new callback.
        var callback = _onComplete;
        _onComplete = null;
        callback?.Invoke();
    }

    public override void dispose()
    {
        // A flight still under way would go on moving a disposed clip.
        TweenLite.killTweensOf(_clip);
        base.dispose();
    }

    void countStars()
    {
        _panel?.finishStarFromLevelAnimation();
        _panel = null;
    }
}
