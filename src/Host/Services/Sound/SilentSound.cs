namespace Platform;

/// <summary>Sound that nobody hears: for a computer without a sound device, and for tests, which can look what would play.</summary>
public sealed class SilentSound : ISound
{
    public List<SilentChannel> Channels { get; } = [];
    public bool Paused { get; set; }

    public IChannel NewChannel()
    {
        var channel = new SilentChannel();
        Channels.Add(channel);
        return channel;
    }

    public void StopAll()
    {
        Channels.ForEach(static c => c.Stop());
        Channels.Clear();
    }

    public void Dispose() { }
}
