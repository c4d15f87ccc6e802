using Platform;

namespace pellatrove.sound;

/// <summary>A channel whose volume can be faded.</summary>
public class ChanellWrapper(IChannel channel)
{
    public readonly IChannel channel = channel;

    public float volume { get => channel.Volume; set => channel.Volume = value; }
}
