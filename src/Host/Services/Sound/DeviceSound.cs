using System.Collections.Generic;
using SDL;

namespace Platform;

/// <summary>The computer's loudspeakers.</summary>
public sealed unsafe class DeviceSound : ISound
{
    readonly SDL_AudioDeviceID _device;
    readonly List<DeviceChannel> _channels = [];

    DeviceSound(SDL_AudioDeviceID device) => _device = device;

    /// <summary>Sound that can be heard, or a silent one when there is no device for it.</summary>
    public static ISound OpenOrSilent()
    {
        if (SDL3.SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO))
        {
            var device = SDL3.SDL_OpenAudioDevice(SDL3.SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, null);
            if (device != 0)
                return new DeviceSound(device);
            SDL3.SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
        }
        Host.Log.Write(LogKind.Info, $"The game is silent: {SDL3.SDL_GetError()}");
        return new SilentSound();
    }

    public bool Paused
    {
        set
        {
            if (value)
                SDL3.SDL_PauseAudioDevice(_device);
            else
                SDL3.SDL_ResumeAudioDevice(_device);
        }
    }

    public IChannel NewChannel()
    {
        var channel = new DeviceChannel(_device);
        _channels.Add(channel);
        return channel;
    }

    public void StopAll() => _channels.ForEach(static c => c.Stop());

    public void Dispose()
    {
        StopAll();
        SDL3.SDL_CloseAudioDevice(_device);
        SDL3.SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
    }
}
