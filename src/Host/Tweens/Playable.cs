namespace Platform;

/// <summary>What <see cref="TweenEngine"/> plays: a tween, or a sequence of tweens.</summary>
public abstract class Playable
{
    /// <summary>True once it has played to its end, false again after a restart.</summary>
    public bool IsComplete { get; protected set; }

    /// <summary>Killed, or complete without being kept: nothing moves it any more.</summary>
    public bool IsDiscarded { get; protected set; }

    internal bool IsListed;
    internal virtual bool HasLeft => IsDiscarded;
    internal abstract IEnumerable<object> Targets { get; }
    internal bool Moves => !IsPaused && !IsComplete && !HasLeft;

    protected bool IsPaused { get; private set; }

    public void Pause() => IsPaused = true;

    public virtual void Play() => IsPaused = false;

    /// <summary>Plays again from the start, its delay included; no effect once it has been discarded.</summary>
    public void Restart()
    {
        if (HasLeft)
            return;
        Rewind();
        Play();
    }

    /// <summary>Stops it for good, without its completion callback.</summary>
    public abstract void Kill();

    internal abstract void KillTarget(object target);

    internal abstract void Advance(float frameSeconds);

    internal abstract void Rewind();

    /// <summary>The plain callback wins over the one with a parameter.</summary>
    protected static void Tell(Action? plain, Action<object>? withParameter, object? parameter)
    {
        if ((plain ?? (Delegate?)withParameter) is not { } callback)
            return;
        var place = FrameTimes.Enter(callback);
        if (plain != null)
            plain();
        else
            withParameter!(parameter!);
        FrameTimes.Leave(place);
    }
}
