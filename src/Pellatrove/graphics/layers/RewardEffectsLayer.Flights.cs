using corvant;
using corvant.data;
using corvant.easing;
using pellatrove.assets;
using pellatrove.domain;
using pellatrove.game;
using pellatrove.graphics.wrapperAnimators;
using pellatrove.quorlin.animation;
using pellatrove.sound;
using pellatrove.ui;
using quorlin.display;
using quorlin.events;
using vantex.geom;

namespace pellatrove.graphics.layers;

/// <remarks>This part flies the rewards.</remarks>
public abstract partial class RewardEffectsLayer
{
    // Seconds, and pixels a second.
    public const double NEXT_REWARD_DELAY = 0.6;
    public const double NEXT_ICON_DELAY = 0.13;
    public const double NEXT_PARTICLE_DELAY = 0.06;
    public const double ICON_FLY_SPEED = 500;

    const string PARTICLE = "CoinPartikl";
    const int MOST_ICONS = 5, PARTICLES = 6;

    static Repository repository => Repository.getInstance();

    /// <summary>Calls back when all has arrived, unless the layer goes before.</summary>
    public void showRewards(List<RewardAnimationData> rewards, Action<Event> onComplete, bool boostersUpdated = true)
    {
        addEventListener(COMPLETE, answerOnce);
        showRewards(rewards, completeIfEmpty: true, boostersUpdated);

        void answerOnce(Event @event)
        {
            removeEventListener(COMPLETE, answerOnce);
            onComplete(@event);
        }
    }

    /// <param name="completeIfEmpty">Otherwise whoever shows no rewards calls <see cref="complete"/>.</param>
    /// <param name="boostersUpdated">The player has them already.</param>
    public virtual void showRewards(List<RewardAnimationData> rewardParams, bool completeIfEmpty = true, bool boostersUpdated = true)
    {
        if (parent != layer) layer.addChild(this);
        Delayed.killTweensOf(this);
        alpha = 1;
        repository.dispatchEvent(new UIEvent(UIEvent.FREEZE_PANELS));
        touchable = false;
        _isFlying = true;
        _dialogManager.setWaitScreenVisible(true, withLoader: false, withBackground: false);
        updatePanels(boostersUpdated ? rewardParams : null);

        List<DisplayObject> fading = [];
        var (place, end) = (numChildren, 0f);
        foreach (var reward in rewardParams)
        {
            if (getTarget(reward.name) is not IRewardPanel panel) continue;

            var target = (DisplayObject)panel;
            if (!_visibleTargets.Contains(target))
            {
                fade(target, 1, 0);
                fading.Add(target);
            }
            end = fly(reward, panel.getTargetIcon(), place);
        }
        foreach (var target in fading) fade(target, 0, end);
        if (completeIfEmpty || fading.Count > 0) Delayed.call0(end, complete);
    }

    /// <summary>Ends the flight now.</summary>
    public virtual void complete()
    {
        _isFlying = false;
        disableManualCorrection(false);
        _dialogManager.setWaitScreenVisible(false);
        repository.dispatchEvent(new UIEvent(UIEvent.UNFREEZE_PANELS));
        if (_isShowPanelAlways)
        {
            touchable = true;
            disableBoostersButtons();
        }
        else
        {
            fadeOut();
        }
        dispatchEventWith(COMPLETE);
    }

    public virtual void forceComplete()
    {
        foreach (var flight in (List<BezierAnimator>)[.. _particleAnimations, .. _animations])
        {
            Delayed.killTweensOf(flight);
            flight.displayObject.removeFromParent(true);
        }
        _particleAnimations.Clear();
        _animations.Clear();
        foreach (var panel in children) Delayed.killTweensOf(panel);
        Delayed.killCallsTo(complete);
        complete();
    }

    /// <summary>A pack of coins flies as single coins.</summary>
    public virtual string getOneName(string name) => name == "coins" ? "coin_one" : name;

    /// <returns>When the last of it has arrived, in seconds from now.</returns>
    float fly(RewardAnimationData reward, DisplayObject icon, int place)
    {
        var (start, end) = (middleOf(reward.startDisplayObject), middleOf(icon));
        List<Point> way = [start, BezierAnimator.bend(start, end, 0.25f), end];
        var delay = (float)NEXT_REWARD_DELAY * _animations.Count;
        var texture = _iconsAtlases.getTexture(repository.rewardIconHelper.getIcon(getOneName(reward.name))!)!;
        var (startScale, endScale) = (reward.startDisplayObject.height / texture.height, icon.height / texture.height);

        var (count, duration, width) = (countOf(reward), 0f, 0f);
        for (var i = 0; i < count; i++)
        {
            var image = new Image(texture);
            image.alignPivot("center", "center");
            (image.x, image.y, image.scaleX, image.scaleY) = (start.x, start.y, startScale, startScale);
            addChildAt(image, place);
            width = image.width;

            var flight = new BezierAnimator(image, way);
            if (i == 0) duration = (float)((Point.distance(start, end) / 4 + flight.totalLength) / ICON_FLY_SPEED);
            var isLast = i == count - 1;
            _animations.Add(flight);
            TweenLite.to(flight, duration, new TweenLiteVars().prop("progress", 1).scale(endScale)
                .ease(Linear.easeNone).delay(delay).onComplete(() => completeTween(flight, isLast ? reward : null)));
            delay += (float)(isLast ? NEXT_PARTICLE_DELAY : NEXT_ICON_DELAY);
        }
        for (var i = 0; i < PARTICLES; i++) flyParticle(i, way, place, width, duration, delay);
        return (float)(duration + delay + PARTICLES * NEXT_PARTICLE_DELAY);
    }

    void flyParticle(int number, List<Point> way, int place, float width, float duration, float delay)
    {
        if (AssetManager.common?.createRigwellAnimationClip(PARTICLE) is not { } clip) return;

        addChildAt(clip, place);
        clip.gotoAndPlay(PARTICLE);
        (clip.x, clip.y) = (way[0].x, way[0].y);
        clip.alpha = 1 - 0.1f * number;
        if (clip.width > 0) clip.scaleX = clip.scaleY = clip.alpha * 1.3f * width / clip.width;
        var flight = new BezierAnimator(clip, way);
        flight.alignRotation(true);
        _particleAnimations.Add(flight);
        TweenLite.to(flight, duration, new TweenLiteVars().prop("progress", 1).ease(Linear.easeNone)
            .delay(delay + NEXT_PARTICLE_DELAY * number).onComplete(() => completeParticleTween(flight, clip)));
    }

    void completeTween(BezierAnimator flight, RewardAnimationData? reward)
    {
        _animations.Remove(flight);
        flight.displayObject.removeFromParent(true);
        if (reward != null) repository.soundManager.playSound(soundOf(reward));
        if (reward is { isBooster: true }) updateBooster(reward);
        else if (reward != null) (getTarget(reward.name) as IFreezePanel)?.unfreeze();
        if (_animations.Count == 0) repository.dispatchEvent(new UIEvent(UIEvent.UNFREEZE_PANELS));
    }

    void completeParticleTween(BezierAnimator flight, RigwellAnimationClip clip)
    {
        _particleAnimations.Remove(flight);
        clip.removeFromParent(true);
    }

    Point middleOf(DisplayObject thing)
    {
        var bounds = thing.getBounds(this);
        return new Point(bounds.x + bounds.width / 2, bounds.y + bounds.height / 2);
    }

    static string soundOf(RewardAnimationData reward) => reward.name switch
    {
        Reward.TH_LIFE or Reward.TH_UNLIM_LIFE => Sounds.BUY_HEART,
        _ when reward.isBooster => Sounds.BUY_BOOSTER,
        _ => Sounds.BUY_GOLD,
    };

    static int countOf(RewardAnimationData reward) =>
        reward.count == 0 || reward.name == Reward.TH_UNLIM_LIFE ? 1 : Math.Min(reward.count, MOST_ICONS);

    static void fade(DisplayObject panel, float alpha, float delay) => TweenLite.to(panel, (float)PANEL_FADE_TIME,
        new TweenLiteVars().prop("alpha", alpha).ease(Linear.easeNone).delay(delay));
}
