using Marrish.Qarvel;

namespace Platform;

/// <summary>Plays tweens and sequences of them, a step each frame.</summary>
public static class TweenEngine
{
    static readonly List<Playable> _playing = [];

    /// <summary>The speed of every parameter set and sequence made from now on; those made before keep theirs.</summary>
    public static float DefaultTimeScale { get; set; } = 1;

    /// <summary>Told of every exception of a callback. With nobody listening it ends <see cref="Advance(float)"/>.</summary>
    public static event Action<Exception>? Failed;

    /// <summary>What is moved at present, also by sequences that play.</summary>
    public static IEnumerable<object> Targets =>
        _playing.Where(static playable => !playable.HasLeft).SelectMany(static playable => playable.Targets).Distinct();

    /// <summary>Starts a tween from the values that the target has when the motion starts.</summary>
    /// <param name="allowEmpty">Also makes a tween that only lasts its time; otherwise null when nothing can be tweened.</param>
    public static Tween? To(object target, float seconds, TweenSettings settings, bool allowEmpty = false) =>
        Start(QarvelPool.getTweenFromPool().Prepare(target, seconds, settings), allowEmpty);

    /// <summary>Applies the given values at once and starts a tween back to the present ones.</summary>
    public static Tween? From(object target, float seconds, TweenSettings settings, bool allowEmpty = false) =>
        Start(QarvelPool.getTweenFromPool().Prepare(target, seconds, settings, isFrom: true), allowEmpty);

    /// <summary>Kills every tween of this object, also those in sequences that play; the sequences keep their length.</summary>
    public static void KillTarget(object target)
    {
        for (var i = 0; i < _playing.Count; i++)
            _playing[i].KillTarget(target);
    }

    public static void KillAll()
    {
        for (var i = 0; i < _playing.Count; i++)
            _playing[i].Kill();
    }

    /// <summary>Moves everything on by a frame. What a callback starts moves in the next frame for the first time.</summary>
    public static void Advance(float frameSeconds)
    {
        var count = _playing.Count;
        for (var i = 0; i < count; i++)
            Advance(_playing[i], frameSeconds);
        DropEnded();
    }

    internal static void Add(Playable playable)
    {
        if (playable.IsListed)
            return;
        playable.IsListed = true;
        _playing.Add(playable);
    }

    internal static void Reset()
    {
        KillAll();
        DropEnded();
        DefaultTimeScale = 1;
        Failed = null;
    }

    static Tween? Start(Tween tween, bool allowEmpty)
    {
        if (tween.IsEmpty && !allowEmpty)
            return null;
        Add(tween);
        return tween;
    }

    static void Advance(Playable playable, float frameSeconds)
    {
        try
        {
            if (playable.Moves)
                playable.Advance(frameSeconds);
        }
        catch (Exception e) when (Failed != null)
        {
            Failed(e);
        }
    }

    static void DropEnded()
    {
        var kept = 0;
        for (var i = 0; i < _playing.Count; i++)
        {
            var playable = _playing[i];
            playable.IsListed = !playable.HasLeft;
            if (playable.IsListed)
                _playing[kept++] = playable;
        }
        _playing.RemoveRange(kept, _playing.Count - kept);
    }
}
