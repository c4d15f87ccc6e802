using System.Collections.Generic;
using Platform;

namespace pellatrove.sound;

/// <summary>Plays the sounds and the music of the game.</summary>
[NotBuiltYet]
public class SoundManager
{
    /// <summary>Seconds within which a sound is played only once, however many things ask for it.</summary>
    const double PLAY_INTERVAL = 0.05;

    static readonly string[] FOLDERS =
        ["Embed/sound/field_core_sounds/", "Embed/sound/common_data_sounds/", "Embed/sound/map_core_sounds/"];

    readonly Dictionary<string, IClip?> _clips = [];
    readonly Dictionary<string, double> _played = [];
    IChannel? _channel;

    public virtual void playSound(string id)
    {
        if (_played.TryGetValue(id, out var last) && Clock.SinceStart - last < PLAY_INTERVAL && Clock.SinceStart >= last) return;

        _played[id] = Clock.SinceStart;
        if (!_clips.TryGetValue(id, out var clip)) _clips[id] = clip = load(id);
        if (clip != null) (_channel ??= Host.Sound.NewChannel()).PlayOnce(clip);
    }

    public virtual void playMusic(string id)
    {
    }

    public virtual void stopMusic(string id, bool fade)
    {
    }

    static IClip? load(string id)
    {
        foreach (var folder in FOLDERS)
            if (Host.Shipped.Sound(folder + id) is { } clip) return clip;
        return null;
    }
}
