using Platform;

namespace pellatrove.sound;

/// <summary>A channel whose volume can be faded.</summary>
public record ChanellWrapper(IChannel channel)
{
    public float volume { get => channel.Volume; set => channel.Volume = value; }
}
