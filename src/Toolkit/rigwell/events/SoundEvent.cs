using quorlin.events;

namespace rigwell.events;

/// <summary>An animation asks for a sound.</summary>
public class SoundEvent(string type, bool cancelable = false) : Event(type, false, cancelable)
{
    public const string SOUND = "sound";

    public string sound;
}
