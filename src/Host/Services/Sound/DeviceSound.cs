using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using System.Threading.Tasks;
using SDL;

namespace Platform;

/// <summary>The computer's loudspeakers.</summary>
public sealed unsafe class DeviceSound : ISound
{
    /// <summary>Milliseconds for a device to end. One that stands still, as if another program had taken it, would never do so.</summary>
    const int LongestEnd = 1000;

    readonly SDL_AudioDeviceID _device;
    readonly List<DeviceChannel> _channels = [];

    /// <summary>Those of the last scene, which may still fade.</summary>
    readonly List<DeviceChannel> _stopped = [];

    DeviceSound(SDL_AudioDeviceID device) => _device = device;

    /// <summary>Sound that can be heard, or a silent one when there is no device for it.</summary>
    public static ISound OpenOrSilent()
    {
        // 12 thousandths of a second instead of 23 until a sound is heard.
        SDL3.SDL_SetHint(SDL3.SDL_HINT_AUDIO_DEVICE_SAMPLE_FRAMES, "512");
        if (SDL3.SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO))
        {
            var device = SDL3.SDL_OpenAudioDevice(SDL3.SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, null);
            if (device != 0)
            {
                SDL3.SDL_SetAudioPostmixCallback(device, &Soften, 0);
                return new DeviceSound(device);
            }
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
        Release(_stopped);
        var channel = new DeviceChannel(_device);
        _channels.Add(channel);
        return channel;
    }

    public void StopAll()
    {
        _channels.ForEach(static c => c.Stop());
        _stopped.AddRange(_channels);
        _channels.Clear();
    }

    public void Dispose()
    {
        Release(_stopped);
        Release(_channels);
        if (Task.Run(() => SDL3.SDL_CloseAudioDevice(_device)).Wait(LongestEnd))
            SDL3.SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
    }

    static void Release(List<DeviceChannel> channels)
    {
        channels.ForEach(static c => c.Dispose());
        channels.Clear();
    }

    /// <summary>Bends what is too loud instead of cutting it off. Called on the sound thread.</summary>
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void Soften(nint unused, SDL_AudioSpec* format, float* samples, int bytes)
    {
        const float Straight = 0.7f, Room = 1 - Straight;
        foreach (ref var sample in new Span<float>(samples, bytes / sizeof(float)))
        {
            var over = MathF.Abs(sample) - Straight;
            if (over > 0)
                sample = MathF.CopySign(Straight + Room * over / (over + Room), sample);
        }
    }
}
