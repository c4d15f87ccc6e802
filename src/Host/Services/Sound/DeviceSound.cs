using System.Diagnostics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using System.Threading;
using System.Threading.Tasks;
using SDL;

namespace Platform;

/// <summary>The computer's loudspeakers.</summary>
public sealed unsafe class DeviceSound : ISound
{
    /// <summary>Milliseconds for a device to end. One that stands still, as if another program had taken it, would never do so.</summary>
    const int LongestEnd = 1000;

    /// <summary>Milliseconds to wait for silence. A device that has ended never comes to it.</summary>
    const int LongestFade = 100;

    const double SecondsBetweenLooks = 1;

    /// <summary>How loud everything is, and what the next samples lead to: a sudden end or beginning would click.</summary>
    static volatile float _loudness = 1, _wanted = 1;

    readonly List<DeviceChannel> _channels = [];

    /// <summary>Those of the last scene, which may still fade.</summary>
    readonly List<DeviceChannel> _stopped = [];

    /// <summary>0 while there is none.</summary>
    SDL_AudioDeviceID _device;

    long _looked = Stopwatch.GetTimestamp();

    /// <summary>The last look found the sound server ended.</summary>
    bool _wasAlone;

    /// <summary>Sound that is heard as soon as there is a device for it, or a silent one when the system has no sound.</summary>
    public static ISound OpenOrSilent()
    {
        // 12 thousandths of a second instead of 23 until a sound is heard.
        SDL3.SDL_SetHint(SDL3.SDL_HINT_AUDIO_DEVICE_SAMPLE_FRAMES, "512");
        var sound = new DeviceSound();
        var works = SDL3.SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
        if (!works || !sound.Open())
            Host.Log.Write(LogKind.Info, $"The game is silent: {SDL3.SDL_GetError()}");
        return works ? sound : new SilentSound();
    }

    public bool Paused
    {
        private get;
        set
        {
            field = value;
            if (value)
            {
                FadeAway();
                SDL3.SDL_PauseAudioDevice(_device);
            }
            else
            {
                _wanted = 1;
                SDL3.SDL_ResumeAudioDevice(_device);
            }
        }
    }

    /// <summary>Takes the first device that is plugged in, and the sound server that follows one which has ended. The rest SDL does.</summary>
    internal void Follow()
    {
        if (Stopwatch.GetElapsedTime(_looked).TotalSeconds < SecondsBetweenLooks)
            return;
        _looked = Stopwatch.GetTimestamp();
        using var devices = SDL3.SDL_GetAudioPlaybackDevices();
        var isAlone = devices?.Count == 0 && _device != 0 && SDL3.SDL_GetCurrentAudioDriver() is "pulseaudio" or "pipewire";
        if (devices == null)
            SDL3.SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
        else if (devices.Count > 0 && _device == 0)
            Open();
        // In the next frames SDL still looks at the devices that it has lost. Taken away before, they would crash it.
        else if (isAlone && _wasAlone)
            LeaveServer();
        _wasAlone = isAlone;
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
        FadeAway();
        Release(_stopped);
        Release(_channels);
        if (Task.Run(() => SDL3.SDL_CloseAudioDevice(_device)).Wait(LongestEnd))
            SDL3.SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
    }

    bool Open()
    {
        _device = SDL3.SDL_OpenAudioDevice(SDL3.SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, null);
        if (_device == 0)
            return false;
        (_loudness, _wanted) = (0, Paused ? 0 : 1);
        SDL3.SDL_SetAudioPostmixCallback(_device, &Soften, 0);
        if (Paused)
            SDL3.SDL_PauseAudioDevice(_device);
        _channels.ForEach(c => c.MoveTo(_device));
        return true;
    }

    void LeaveServer()
    {
        // Another way to the loudspeakers would keep the next server from them.
        SDL3.SDL_SetHint(SDL3.SDL_HINT_AUDIO_DRIVER, SDL3.SDL_GetCurrentAudioDriver());
        Release(_stopped);
        _channels.ForEach(static c => c.MoveTo(0));
        SDL3.SDL_CloseAudioDevice(_device);
        SDL3.SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
        _device = 0;
    }

    void FadeAway()
    {
        _wanted = 0;
        if (_device != 0)
            SpinWait.SpinUntil(static () => _loudness == 0, LongestFade);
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
        var all = new Span<float>(samples, bytes / sizeof(float));
        var (loudness, wanted) = (_loudness, _wanted);
        var change = (wanted - loudness) / all.Length;
        foreach (ref var sample in all)
        {
            sample *= loudness += change;
            var over = MathF.Abs(sample) - Straight;
            if (over > 0)
                sample = MathF.CopySign(Straight + Room * over / (over + Room), sample);
        }
        _loudness = wanted;
    }
}
