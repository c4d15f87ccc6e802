using quorlin.events;
using vantex.errors;

namespace rigwell.events;

/// <summary>The one place where listeners can hear the sounds of all armatures.</summary>
public sealed class SoundEventManager : EventDispatcher
{
    static SoundEventManager? _instance;

    public SoundEventManager()
    {
        if (_instance != null)
            throw new IllegalOperationError("Singleton already constructed!");
        _instance = this;
    }

    public static SoundEventManager getInstance() => _instance ?? new SoundEventManager();
}
