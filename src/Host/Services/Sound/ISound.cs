namespace Platform;

/// <summary>What can be heard: channels, all mixed together.</summary>
public interface ISound : IDisposable
{
    /// <summary>Holds everything where it is, and lets it go on.</summary>
    bool Paused { set; }

    IChannel NewChannel();

    /// <summary>Silences every channel for good, for a scene that is about to be replaced.</summary>
    void StopAll();
}
