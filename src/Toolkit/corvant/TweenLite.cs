using corvant.data;
using Platform;

namespace corvant;

/// <summary>The handle of a running tween, and the way to start one. Dropping the handle doesn't stop the tween.</summary>
public partial class TweenLite
{
    /// <summary>Null when the target had nothing to tween; such a handle does nothing.</summary>
    public Tween? tween;

    /// <summary>False once the tween has completed; killing doesn't change it.</summary>
    public bool _active => tween is { IsComplete: false };

    public bool active => _active;

    /// <summary>Seconds of all loops together, without the start delay.</summary>
    public float _totalDuration => tween?.FullSeconds ?? 0;

    public float totalDuration => _totalDuration;
    public object? target => tween?.Target;

    /// <summary>Moves properties of the target from their present values to those of <paramref name="vars"/>.</summary>
    public static TweenLite to(object target, float duration, TweenLiteVars vars)
    {
        ArgumentNullException.ThrowIfNull(vars);
        return new TweenLite { tween = TweenEngine.To(target, duration, vars.GetTweenParams()) };
    }

    /// <summary>Sets properties to the values of <paramref name="vars"/> at once and moves them back to what they were.</summary>
    public static TweenLite from(object target, float duration, TweenLiteVars vars)
    {
        ArgumentNullException.ThrowIfNull(vars);
        return new TweenLite { tween = TweenEngine.From(target, duration, vars.GetTweenParams()) };
    }

    /// <summary>Stops every tween of the target, without completion. The last two arguments are ignored.</summary>
    public static void killTweensOf(object? target, bool onlyActive = false, object? vars = null)
    {
        if (target != null)
            TweenEngine.KillTarget(target);
    }

    /// <summary>Stops every tween, timeline and delayed call.</summary>
    public static void killAll()
    {
        TweenEngine.KillAll();
        _delayedCalls.Clear();
    }

    /// <summary>The speed of what is made from now on: parameter sets and timelines. Delayed calls never change theirs.</summary>
    public static float globalTimeScale(float value) => TweenEngine.DefaultTimeScale = value;

    /// <summary>Stops the tween without its completion callback; the arguments are ignored.</summary>
    public void kill(object? vars = null, object? target = null) => tween?.Kill();

    public void pause() => tween?.Pause();

    public void resume() => tween?.Play();

    /// <summary>Plays again from the start delay on; no effect on a tween that has ended.</summary>
    public void restart() => tween?.Restart();
}
