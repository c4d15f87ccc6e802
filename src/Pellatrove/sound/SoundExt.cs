using Platform;

namespace pellatrove.sound;

/// <summary>A loaded sound.</summary>
public class SoundExt(IClip clip)
{
    public readonly IClip clip = clip;

    /// <summary>In seconds.</summary>
    public readonly float soundLength = clip.Seconds;

    public bool isPlaying => false;

    /// <summary>Frees the sound itself. It can't be played any more.</summary>
    public virtual void dispose() => clip.Dispose();
}
