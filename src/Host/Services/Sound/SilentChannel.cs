namespace Platform;

/// <summary>A channel that only remembers what it was told.</summary>
public sealed class SilentChannel : IChannel
{
    /// <summary>Told of every short sound and its volume.</summary>
    public event Action<IClip, float>? PlayedOnce;

    public IClip? Clip { get; set; }
    public bool Loop { get; set; }
    public float Volume { get; set; } = 1;

    /// <summary>Started and not stopped; nobody notices the clip's end.</summary>
    public bool Playing { get; private set; }

    public void Play() => Playing = Clip != null;

    public void Stop() => Playing = false;

    public void PlayOnce(IClip clip, float volume = 1) => PlayedOnce?.Invoke(clip, volume);
}
