using SDL;

namespace Platform;

/// <summary>A channel that can be heard. What it ends fades for a moment.</summary>
sealed class DeviceChannel(SDL_AudioDeviceID device) : IChannel, IDisposable
{
    /// <summary>Short sounds, and whatever fades.</summary>
    readonly List<Voice> _short = [];

    Voice? _main;
    float _volume = 1;
    bool _repeats;

    public IClip? Clip { get; set; }
    public bool Loop { get; set; }

    public float Volume
    {
        get => _volume;
        set
        {
            _volume = value;
            _main?.SetVolume(value);
            foreach (var voice in _short)
                voice.SetVolume(value);
        }
    }

    public void Play()
    {
        EndMain();
        _main = Start(Clip, Loop, 1);
        _repeats = Loop;
    }

    public void Stop()
    {
        _repeats = false;
        EndMain();
        _short.ForEach(static v => v.FadeAway());
    }

    public void PlayOnce(IClip clip, float volume = 1)
    {
        _short.RemoveAll(static v => v.DisposeIfEnded());
        if (Start(clip, false, volume * ((clip as Clip)?.NextShare() ?? 1)) is { } voice)
            _short.Add(voice);
    }

    /// <param name="other">What repeats begins anew there; 0 is none.</param>
    internal void MoveTo(SDL_AudioDeviceID other)
    {
        Dispose();
        device = other;
        if (_repeats)
            _main = Start(Clip, true, 1);
    }

    /// <summary>Ends everything at once.</summary>
    public void Dispose()
    {
        EndMain();
        _short.ForEach(static v => v.Dispose());
        _short.Clear();
    }

    void EndMain()
    {
        _short.RemoveAll(static v => v.DisposeIfEnded());
        if (_main == null)
            return;
        _main.FadeAway();
        _short.Add(_main);
        _main = null;
    }

    Voice? Start(IClip? clip, bool loop, float share) =>
        device != 0 && clip is Clip { Samples: { Frames: > 0 } samples } ? new Voice(device, samples, loop, share, _volume) : null;
}
