using System.Collections.Generic;
using SDL;

namespace Platform;

/// <summary>A channel that can be heard.</summary>
sealed class DeviceChannel(SDL_AudioDeviceID device) : IChannel
{
    readonly List<Voice> _short = [];
    Voice? _main;
    float _volume = 1;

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
        _main?.Dispose();
        _main = Start(Clip, Loop, 1);
    }

    public void Stop()
    {
        _main?.Dispose();
        _main = null;
        _short.ForEach(static v => v.Dispose());
        _short.Clear();
    }

    public void PlayOnce(IClip clip, float volume = 1)
    {
        _short.RemoveAll(static v => v.DisposeIfEnded());
        if (Start(clip, false, volume) is { } voice)
            _short.Add(voice);
    }

    Voice? Start(IClip? clip, bool loop, float share) =>
        clip is Clip { Samples.IsEmpty: false } sound ? new Voice(device, sound, loop, share, _volume) : null;
}
