namespace Platform;

/// <summary>What a tween does and how. The tween takes a copy when it is made.</summary>
public sealed class TweenSettings
{
    /// <summary>One of the curves of <see cref="Easing"/>; 0 is linear.</summary>
    public int Ease;

    /// <summary>Seconds before the motion starts. Time scales don't change them.</summary>
    public float Delay;

    public float TimeScale = TweenEngine.DefaultTimeScale;
    public int Loops = 1;

    /// <summary>Every second loop runs backwards.</summary>
    public bool Yoyo;

    /// <summary>Discards the tween when it completes; otherwise it can be restarted until it is killed.</summary>
    public bool AutoKill = true;

    /// <summary>How far back curves shoot over their end.</summary>
    public float Overshoot = 1.70158f;

    /// <summary>The length of one swing of elastic curves as a part of the whole; 0 leaves it to the curve.</summary>
    public float Period;

    /// <summary>For tracks that can do so: cuts values off to whole numbers.</summary>
    public bool PixelPerfect;

    public Action? OnStart;
    public Action<object>? OnStartWith;
    public object? StartParameter;

    public Action? OnComplete;
    public Action<object>? OnCompleteWith;
    public object? CompleteParameter;

    /// <summary>Runs when the tween is killed before it completed.</summary>
    public Action? OnKill;

    internal readonly List<(string Name, ValueTrack Track)> Properties = [];

    /// <summary>Tweens a public number of the target to this value; a name that the target doesn't have is skipped.</summary>
    public void Property(string name, double end) => Property(name, new NumberTrack(end));

    public void Property(string name, ValueTrack track) => Properties.Add((name, track));

    internal TweenSettings Copy() => (TweenSettings)MemberwiseClone();
}
