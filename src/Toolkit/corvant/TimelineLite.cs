using Marrish.Qarvel;
using Platform;

namespace corvant;

/// <summary>Plays tweens and callbacks on one time axis as one animation, from the call of <see cref="play"/> on.</summary>
public class TimelineLite
{
    protected TweenSequence _sequnce = QarvelPool.getSequenceFromPool();

    public TimelineLite(object? prms = null)
    {
    }

    /// <summary>True unless set: the timeline can't be restarted once it has completed.</summary>
    public bool autoKillOnComplete { set => _sequnce.AutoKill = value; }

    /// <summary>Places a tween at the end, with room for all of its loops.</summary>
    public TweenLite append(TweenLite value)
    {
        if (value.tween is not { } tween)
            return value;
        _sequnce.Append(tween);
        _sequnce.AppendGap((tween.Loops - 1) * (double)tween.LoopSeconds);
        return value;
    }

    public TweenLite add(TweenLite value) => append(value);

    /// <summary>Places a tween or delayed call so many seconds after the start, beside what is there.</summary>
    public TweenLite insert(TweenLite value, float offset)
    {
        _sequnce.Insert(offset, value.tween);
        return value;
    }

    public TimelineLite addCallback(Action f, float offset)
    {
        _sequnce.InsertCall(offset, f);
        return this;
    }

    /// <summary>Everything placed so far starts later.</summary>
    public void delay(float delay) => _sequnce.PrependGap(delay);

    public void play() => _sequnce.Play();

    /// <summary>Stops the timeline for good, without its completion callback.</summary>
    public void kill() => _sequnce.Kill();

    /// <summary>Leaves the timeline empty and waiting, ready to be filled again.</summary>
    public void clear() => _sequnce.Clear();

    /// <summary>The length in seconds.</summary>
    public float duration() => _sequnce.Seconds;

    public void timeScale(float scale) => _sequnce.TimeScale = scale;

    public void restart() => _sequnce.Restart();

    /// <summary>The arguments are ignored.</summary>
    public object? restart(bool includeDelay, bool suppressEvents)
    {
        restart();
        return null;
    }

    /// <summary>Runs when everything placed has run, and then the one with a parameter does not.</summary>
    public void onComplete(Action onComplete) => _sequnce.OnComplete = onComplete;

    public void onCompleteWParams<T>(Action<T> onComplete, T param) =>
        (_sequnce.OnCompleteWith, _sequnce.CompleteParameter) = (p => onComplete((T)p), param);

    /// <summary>Has no effect: only the tweens in it are eased.</summary>
    public void ease(object ease)
    {
    }
}
