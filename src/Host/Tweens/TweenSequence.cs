namespace Platform;

/// <summary>Tweens and calls on one time axis, played as one. It is made empty and waits for <see cref="Play"/>.</summary>
public sealed class TweenSequence : Playable
{
    readonly List<(double Start, Tween Tween)> _items = [];
    double _position;
    double _seconds;
    int _run;

    public TweenSequence() => Pause();

    public float TimeScale = TweenEngine.DefaultTimeScale;

    /// <summary>Discards the sequence when it completes; otherwise it can be restarted until it is killed.</summary>
    public bool AutoKill = true;

    public Action? OnComplete;
    public Action<object>? OnCompleteWith;
    public object? CompleteParameter;

    /// <summary>The length, each tween counted with one loop. Completion waits for those that play on after it.</summary>
    public float Seconds => (float)_seconds;

    public void Append(Tween tween) => Insert(_seconds, tween);

    public void AppendGap(double seconds) => _seconds += seconds;

    /// <summary>Everything placed so far starts later.</summary>
    public void PrependGap(double seconds)
    {
        for (var i = 0; i < _items.Count; i++)
            _items[i] = (_items[i].Start + seconds, _items[i].Tween);
        _seconds += seconds;
    }

    internal override IEnumerable<object> Targets => _items.Select(static item => item.Tween.Target);

    /// <summary>Places a tween beside what is there; null only makes the sequence last until that time.</summary>
    public void Insert(double at, Tween? tween)
    {
        _seconds = Math.Max(_seconds, at + (tween?.LoopSeconds ?? 0));
        if (tween is { HasLeft: false })
            Place(at, tween);
    }

    /// <summary>Runs a call at a time, also at one past the end; the length stays.</summary>
    public void InsertCall(double at, Action call) =>
        Place(at, new Tween().Prepare(call, 0, new TweenSettings { OnComplete = call }));

    /// <summary>Kills everything placed and leaves the sequence empty and waiting, even when it had been discarded.</summary>
    public void Clear()
    {
        KillItems();
        _items.Clear();
        _position = _seconds = 0;
        IsComplete = IsDiscarded = false;
        Pause();
    }

    public override void Play()
    {
        base.Play();
        if (!IsDiscarded)
            TweenEngine.Add(this);
    }

    public override void Kill()
    {
        IsDiscarded = true;
        KillItems();
    }

    internal override void KillTarget(object target)
    {
        for (var i = 0; i < _items.Count; i++)
            _items[i].Tween.KillTarget(target);
    }

    internal override void Advance(float frameSeconds)
    {
        _position += frameSeconds * TimeScale;
        var run = _run;
        // Callbacks may add items, pause, clear, restart or kill; an item told the same time twice does nothing.
        for (var i = 0; i < _items.Count && _items[i].Start <= _position; i++)
        {
            _items[i].Tween.AdvanceTo(_position - _items[i].Start);
            if (run != _run || IsPaused)
                return;
        }
        if (_position >= _seconds && _items.TrueForAll(static item => item.Tween.IsComplete || item.Tween.IsDiscarded))
            Complete();
    }

    internal override void Rewind()
    {
        _run++;
        _position = 0;
        IsComplete = false;
        // Backwards, so that the first of several tweens of one number has the last word.
        for (var i = _items.Count - 1; i >= 0; i--)
            _items[i].Tween.Rewind();
    }

    void Place(double at, Tween tween)
    {
        tween.InSequence = true;
        var place = _items.Count;
        while (place > 0 && _items[place - 1].Start > at)
            place--;
        _items.Insert(place, (at, tween));
    }

    void Complete()
    {
        IsComplete = true;
        IsDiscarded = AutoKill;
        Tell(OnComplete, OnCompleteWith, CompleteParameter);
    }

    void KillItems()
    {
        _run++;
        for (var i = 0; i < _items.Count; i++)
            _items[i].Tween.Kill();
    }
}
