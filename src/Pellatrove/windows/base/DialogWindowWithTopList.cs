using corvant;
using corvant.data;
using corvant.easing;
using injection;
using pellatrove.assets;
using pellatrove.game;
using pellatrove.quorlin.animation;
using pellatrove.social;
using quorlin.display;
using vantex.errors;

namespace pellatrove.windows.@base;

/// <summary>A dialog about a level. The friends' results slide in beside it.</summary>
public class DialogWindowWithTopList : DialogWindowQuorlin
{
    public const double DELAY_BEFORE_ANIMATION = 0.2;
    public const double DISTANCE_OPEN_CLOSE_ANIMATION = 260;
    public const double TIME_ROLL_ANIMATION = 0.4;

    const string STAR = "starAnimation";

    [Injected] protected IInjector _injector;
    [Element("ContainerTopList")] protected DisplayObjectContainer _containerTopList;

    /// <summary>Where the panel rests.</summary>
    protected float _desiredXPosForTopList;

    protected TweenLite? _openTween;
    protected FriendsTopPanel? _topList;

    /// <summary>The earned ones that are shown.</summary>
    protected readonly List<RigwellAnimationClip> _stars = [];

    public virtual void setTopList(FriendsTopPanel topList)
    {
        _topList = topList;
        topList.setDialog(this);
        topList.alpha = 0;
        _desiredXPosForTopList = topList.x;
    }

    /// <summary>Shows how friends have done in a level, if there can be something to show.</summary>
    protected void showFriends(FriendsTopPanel panel, int level)
    {
        _injector.injectInto(panel);
        setTopList(panel);
        if (_repository.user.findLevel(level) is { scores: > 0 } || SocialApi.getInstance().haveFriends) panel.initFriends(level);
        _containerTopList.addChild(panel);
    }

    /// <summary>In seconds.</summary>
    public virtual float delayBeforeOpenFriendAnimation() => (float)DELAY_BEFORE_ANIMATION;

    public virtual void animateOpenFriendsPanel()
    {
        if (_topList == null) return;

        _topList.x = _desiredXPosForTopList - (float)DISTANCE_OPEN_CLOSE_ANIMATION;
        _openTween = slide(_desiredXPosForTopList, 1, onAnimateOpenFriendsPanelCompleted);
    }

    public virtual void onAnimateOpenFriendsPanelCompleted() { }

    /// <summary>In the place of <see cref="DialogWindowQuorlin.close"/>: the panel goes first.</summary>
    public virtual void animateCloseFriendsPanel()
    {
        touchable = false;
        Delayed.killCallsTo(animateOpenFriendsPanel);
        _openTween?.kill();
        if (_topList != null) slide(_desiredXPosForTopList - (float)DISTANCE_OPEN_CLOSE_ANIMATION, 0, null);
        Delayed.call0((float)DELAY_BEFORE_ANIMATION, close);
    }

    /// <param name="place">From 1 to 3.</param>
    public virtual void addStar(int place)
    {
        var container = getContainer($"PopupCanvas.Star_{place}") ?? throw new Error($"Can't find container 'Star_{place}'");
        var star = AssetManager.common!.createRigwellAnimationClip(STAR)!;
        container.addChild(star);
        star.gotoAndPlay(STAR);
        _stars.Add(star);
    }

    /// <summary>Another layout would lay its empty places over the stars.</summary>
    public override void onTemplateChanged()
    {
        base.onTemplateChanged();
        foreach (var star in _stars) star.parent?.addChild(star);
    }

    /// <summary>The window has another shape: the panel stops on its way and is there.</summary>
    public override void onPositionUpdated()
    {
        base.onPositionUpdated();
        if (_openTween is not { active: true } || _topList == null) return;

        _openTween.kill();
        _openTween = null;
        (_topList.x, _topList.alpha) = (_desiredXPosForTopList, 1);
    }

    public override void dispose()
    {
        _openTween?.kill();
        if (_topList != null) TweenLite.killTweensOf(_topList);
        Delayed.killCallsTo(animateOpenFriendsPanel);
        Delayed.killCallsTo(close);
        base.dispose();
    }

    TweenLite slide(float x, float alpha, System.Action? onComplete)
    {
        var vars = new TweenLiteVars().prop("x", x).prop("alpha", alpha).ease(Cubic.easeInOut);
        if (onComplete != null) vars.onComplete(onComplete);
        return TweenLite.to(_topList!, (float)TIME_ROLL_ANIMATION, vars);
    }
}
