/*
 * Turns passing time into values for a set of tracks, each bound to one number of the target.
 * Prepare has to come first; then Advance counts frames, or AdvanceTo takes the time from a
 * sequence, and both go through MoveTo, which begins the tween once, shows the values and
 * completes it. Show finds the loop and the time within it, and kills the tween when a track
 * throws.
 */
namespace Platform;

/// <summary>Moves numbers of an object to other values within a time, or only lets that time pass.</summary>
public sealed class Tween : Playable
{
    TweenSettings _settings = null!;
    ValueTrack[] _tracks = [];
    double _delayLeft;
    double _moved;
    bool _knowsValues;
    bool _started;

    internal Tween()
    {
    }

    /// <summary>
    /// Keeps a copy of the settings, so later changes to the caller's set don't alter its times and
    /// callbacks. A from-tween reads and writes its values here already, before any delay.
    /// </summary>
    internal Tween Prepare(object target, float seconds, TweenSettings settings, bool isFrom = false)
    {
        ArgumentNullException.ThrowIfNull(target);
        Target = target;
        LoopSeconds = seconds;
        IsFrom = isFrom;
        _settings = settings.Copy();
        _delayLeft = settings.Delay;
        _tracks = TracksFor(settings.Properties);
        if (isFrom)
            Show(0);
        return this;
    }

    public object Target { get; private set; } = null!;
    public int Loops => _settings.Loops;
    public float LoopSeconds { get; private set; }

    /// <summary>All loops together, without the delay before them.</summary>
    public float FullSeconds => LoopSeconds * Loops;

    internal bool IsFrom { get; private set; }
    internal bool IsEmpty => _tracks.Length == 0;
    internal TweenSettings Settings => _settings;

    /// <summary>A placed tween plays as part of its sequence only.</summary>
    internal bool InSequence;

    internal override IEnumerable<object> Targets => [Target];

    internal override bool HasLeft => IsDiscarded || InSequence;

    public override void Kill()
    {
        if (IsDiscarded)
            return;
        IsDiscarded = true;
        if (!IsComplete)
            _settings.OnKill?.Invoke();
    }

    internal override void KillTarget(object target)
    {
        if (Target == target)
            Kill();
    }

    internal override void Advance(float frameSeconds)
    {
        _delayLeft -= frameSeconds;
        if (_delayLeft > 0)
            return;
        // The frame that ends the delay counts only with its rest: 0.02 left and a frame of 0.05
        // give 0.03. Later the whole frame is the smaller one.
        _moved += Math.Min(frameSeconds, -_delayLeft) * _settings.TimeScale;
        MoveTo(_moved);
    }

    /// <summary>Plays on to a time that a sequence counts from the tween's place in it.</summary>
    internal void AdvanceTo(double seconds)
    {
        if (!IsComplete && !IsDiscarded && seconds >= _settings.Delay)
            MoveTo(seconds - _settings.Delay);
    }

    internal override void Rewind()
    {
        // _knowsValues stays set, so a restart runs from the values read the first time, not from
        // where the target is now.
        _delayLeft = _settings.Delay;
        _moved = 0;
        _started = IsComplete = false;
        if (_knowsValues && !IsDiscarded)
            Show(0);
    }

    void MoveTo(double moved)
    {
        if (!_started)
            Begin();
        var full = (double)LoopSeconds * Loops;
        Show(Math.Min(moved, full));
        if (moved < full || IsDiscarded)
            return;

        // The state is set before the callback, so that a Restart from inside it isn't
        // overwritten. A placed tween isn't discarded, or its sequence couldn't play it again.
        IsComplete = true;
        IsDiscarded = _settings.AutoKill && !InSequence;
        Tell(_settings.OnComplete, _settings.OnCompleteWith, _settings.CompleteParameter);
    }

    void Begin()
    {
        _started = true;
        ReadValues();
        Tell(_settings.OnStart, _settings.OnStartWith, _settings.StartParameter);
    }

    void Show(double moved)
    {
        ReadValues();
        // The cap keeps the very end in the last loop: 3 loops of 2 seconds at 6 give loop 2 with
        // 2 elapsed, not loop 3 with 0.
        var loop = LoopSeconds > 0 ? Math.Min((int)(moved / LoopSeconds), Loops - 1) : Loops - 1;
        var elapsed = (float)(moved - loop * (double)LoopSeconds);
        if (_settings.Yoyo && loop % 2 == 1)
            elapsed = LoopSeconds - elapsed;
        try
        {
            for (var i = 0; i < _tracks.Length && !IsDiscarded; i++)
                _tracks[i].DoUpdate(elapsed);
        }
        catch
        {
            // The target can't take its values any more; trying again in every frame would only repeat the failure.
            Kill();
            throw;
        }
    }

    void ReadValues()
    {
        if (_knowsValues)
            return;
        _knowsValues = true;
        foreach (var track in _tracks)
            track.ReadValues();
    }

    ValueTrack[] TracksFor(List<(string Name, ValueTrack Track)> properties)
    {
        var tracks = new List<ValueTrack>(properties.Count);
        foreach (var (name, track) in properties)
        {
            // A name that is unknown or whose type the track doesn't serve is left out silently;
            // with none left, IsEmpty tells the engine.
            if (NamedNumber.Of(Target.GetType(), name) is { } number && track.Serves(number.Type))
                tracks.Add(track.For(this, number));
        }
        return tracks.Count == 0 ? [] : [.. tracks];
    }
}
