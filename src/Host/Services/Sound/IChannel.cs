namespace Platform;

/// <summary>A place from which sound comes: one clip that can repeat, and any number of short ones over it.</summary>
public interface IChannel
{
    IClip? Clip { set; }

    /// <summary>Takes effect at the next <see cref="Play"/>.</summary>
    bool Loop { set; }

    /// <summary>0 to 1, for everything that the channel plays.</summary>
    float Volume { get; set; }

    /// <summary>Plays the clip from its beginning.</summary>
    void Play();

    void Stop();

    void PlayOnce(IClip clip, float volume = 1);
}
