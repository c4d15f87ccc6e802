using pellatrove.domain;
using pellatrove.misc;
using pellatrove.ui.constructor.elements;
using quorlin.display;

namespace pellatrove.quorlin.location;

/// <summary>The button of a level that brings a reward of the season's event, with the time that is left for it.</summary>
public class EventRoadPoint : LocationRoadPoint
{
    public const string STAGE_ANIMATION = "EventChestStage_";

    protected bool _locked = true;
    protected UITextField? _txtTimer;
    protected readonly UserRewardEvent _event = Repository.getInstance().user.chests;

    public override bool isLocked => _locked;

    /// <summary>Shows the time from now on, unless the event has no end.</summary>
    public virtual void setTime()
    {
        if (_event.expires <= 0) return;

        updateTime(0);
        Ticker.getInstance().addListenerSec1(updateTime);
    }

    public virtual void updateTime(float seconds)
    {
        var left = (int)((_event.expires - Repository.getInstance().timeUtil.serverTimeMs) / 1000);
        setTimerText(TimeUtil.formatDynamicDate(left, ApplicationConfig.getInstance().serverLang, true));
    }

    /// <param name="stage">Which of the event's rewards it is.</param>
    public virtual void setStage(int stage) => gotoAndPlay(STAGE_ANIMATION + TextForm.of(stage));

    public virtual Sprite? getTimerTextContainer() => getBoneSlot("timerText") as Sprite;

    /// <summary>Each game writes the time in its own way.</summary>
    public virtual void setTimerText(string text) { }

    /// <summary>The reward covers the stars.</summary>
    public override void setStateStar(int starCount, bool doAnimate, Action? onComplete = null)
    {
        _locked = false;
        onComplete?.Invoke();
    }

    public override void setStateLocked() => _locked = true;

    public override void setStateUnlockedAnimation() => _locked = false;

    public override Sprite? getTextContainer() => getBoneSlot("levelText") as Sprite;

    public override void destroy()
    {
        Ticker.getInstance().removeListenerSec1(updateTime, true);
        base.destroy();
    }
}
