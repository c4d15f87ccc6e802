using rigwell.fast;

namespace rigwell.core;

/// <summary>An armature whose animations can be recorded and played back from the record.</summary>
public interface ICacheableArmature : IArmature
{
    bool enableCache { get; set; }

    /// <summary>Switched off, its events are dropped.</summary>
    bool enableEventDispatch { get; set; }

    Dictionary<string, FastSlot> getSlotDic();

    /// <summary>While it is recorded, what is on screen stays as it is.</summary>
    void cacheGeneratorMode(bool flag);
}
