using injection;
using pellatrove.domain;
using pellatrove.ui.constructor.elements;
using quorlin.text;
using vantex.events;

namespace pellatrove.ui.menu;

/// <summary>Leads to an offer, counts the time that is left, and goes when that is over.</summary>
public abstract class CountdownButton : UIButton
{
    [Element("tfTimer")] protected TextField? tfTimer;

    protected readonly Repository _repository = Repository.getInstance();

    /// <summary>The time of the server at which the offer ends, in milliseconds; 0 when it stays.</summary>
    protected abstract double expires { get; }

    protected abstract bool isOffered { get; }

    public override void onUIInitialized()
    {
        base.onUIInitialized();
        _repository.addEventListener(UserEvent.UPDATED, updateUserHandler);
    }

    public virtual void updateUserHandler(Event @event) => update();

    public virtual void update()
    {
        updateTime(0);
        if (visible && expires > 0) Ticker.getInstance().addListenerSec1(updateTime);
    }

    public virtual void updateTime(float time)
    {
        var isCounting = expires > 0;
        var seconds = isCounting ? (int)((expires - _repository.timeUtil.serverTimeMs) / 1000) : 0;
        tfTimer?.visible = isCounting;
        visible = isOffered && (!isCounting || seconds > 0);
        if (visible) tfTimer?.text = getFomatedTime(seconds);
        else Ticker.getInstance().removeListenerSec1(updateTime, true);
    }

    public virtual string getFomatedTime(int seconds) =>
        TimeUtil.formatDynamicDate(seconds, ApplicationConfig.getInstance().serverLang);

    public override void onDesrtoying()
    {
        Ticker.getInstance().removeListenerSec1(updateTime, true);
        _repository.removeEventListener(UserEvent.UPDATED, updateUserHandler);
        base.onDesrtoying();
    }
}
