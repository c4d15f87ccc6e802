using Platform;

namespace pellatrove.sound;

/// <summary>A loaded sound.</summary>
public class SoundExt(IClip clip)
{
    public readonly IClip clip = clip;

    /// <summary>In seconds.</summary>
    public readonly float soundLength = clip.Seconds;

    public bool isPlaying => false;

    /// <summary>The sound is gone: it must be loaded anew.</summary>
    public bool isDisposed { get; private set; }

    public virtual void dispose()
    {
        isDisposed = true;
        clip.Dispose();
    }
}
