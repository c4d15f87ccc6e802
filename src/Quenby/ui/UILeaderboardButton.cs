/*
 * Shows on the leaderboard button whether the player's place has changed. onUIInitialized asks two
 * rankings, and each answer sets its flag and calls update, which waits until both are there.
 * update then picks one arrow or none, and hop keeps it moving by starting itself again whenever
 * its timeline ends, until stopHopping kills it.
 */
using corvant;
using corvant.data;
using injection;
using pellatrove.domain.top;
using quenby.windows.mapMenuDialog;
using quorlin.display;
using vantex.events;

namespace quenby.ui;

/// <summary>Leads to the leaderboard. An arrow hops while the player has gone up or down without having seen it.</summary>
public class UILeaderboardButton : QuenbyMapMenuTabButton
{
    const float HOP = 5, SLOW = 0.8f, QUICK = 0.15f;

    [Element("IconRankUp")] protected DisplayObject _iconRankUp;
    [Element("IconRankDown")] protected DisplayObject _iconRankDown;

    // Both rankings have answered.
    protected bool _gameRankUpdated, _topRankUpdated;

    /// <summary>Where the arrows rest.</summary>
    protected float _iconRankY;
    protected TimelineLite? _currentTimeline;

    public override void onUIInitialized()
    {
        base.onUIInitialized();
        _iconRankUp.visible = _iconRankDown.visible = false;
        // The height of the upper arrow serves for both: update puts the two of them back to it.
        _iconRankY = _iconRankUp.y;
        // The listener is added before the request, so that even an immediate answer is heard.
        LeaderboardTopHelper.getInstance().addEventListener(Event.COMPLETE, updateGameRank);
        LeaderboardTopHelper.getInstance().leaderboard();
        GameTopHelper.getInstance().addEventListener(Event.COMPLETE, updateRank);
        GameTopHelper.getInstance().friendsTop();
    }

    public virtual void updateGameRank(Event @event)
    {
        _gameRankUpdated = true;
        update();
    }

    public virtual void updateRank(Event @event)
    {
        _topRankUpdated = true;
        update();
    }

    /// <summary>Good news comes first.</summary>
    public virtual void update()
    {
        // The flags stay set, so after the first pair each further answer from either ranking
        // refreshes the arrows.
        if (!_gameRankUpdated || !_topRankUpdated) return;

        var (friends, all) = (GameTopHelper.getInstance().positionChanges, LeaderboardTopHelper.getInstance().positionChanges);
        // Two places lost among friends and three gained among all still show the upward arrow.
        var isUp = friends > 0 || all > 0;
        var isDown = !isUp && (friends < 0 || all < 0);
        (_iconRankUp.visible, _iconRankDown.visible) = (isUp, isDown);
        // A killed hop can leave its arrow in mid-air, so the heights are reset after the stop and
        // before a new hop.
        stopHopping();
        _iconRankUp.y = _iconRankDown.y = _iconRankY;
        if (isUp) hop(_iconRankUp, SLOW, QUICK);
        else if (isDown) hop(_iconRankDown, QUICK, SLOW);
    }

    public override void dispose()
    {
        stopHopping();
        base.dispose();
        // The rankings are shared instances that do not belong to the button, and would go on
        // calling it after its end.
        LeaderboardTopHelper.getInstance().removeEventListener(Event.COMPLETE, updateGameRank);
        GameTopHelper.getInstance().removeEventListener(Event.COMPLETE, updateRank);
    }

    void hop(DisplayObject arrow, float upSeconds, float downSeconds)
    {
        var timeline = _currentTimeline = new TimelineLite();
        timeline.append(TweenLite.to(arrow, upSeconds, new TweenLiteVars().prop("y", _iconRankY - HOP)));
        timeline.append(TweenLite.to(arrow, downSeconds, new TweenLiteVars().prop("y", _iconRankY)));
        // Each round stores a new timeline in _currentTimeline, so stopHopping reaches the round
        // that is running.
        timeline.onComplete(() => hop(arrow, upSeconds, downSeconds));
        timeline.play();
    }

    void stopHopping()
    {
        _currentTimeline?.kill();
        _currentTimeline = null;
    }
}
