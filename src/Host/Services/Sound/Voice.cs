using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SDL;

namespace Platform;

/// <summary>One clip that is playing: a stream of its own, which the device mixes with all others.</summary>
sealed unsafe class Voice : IDisposable
{
    // A good third of a second: enough for the sound thread to wait out a pause of the garbage collector.
    const int AheadBytes = 64 * 1024;

    /// <summary>Samples on their way to the stream.</summary>
    [ThreadStatic]
    static short[]? _slice;

    readonly SDL_AudioStream* _stream;
    readonly float _share;
    readonly SDL_AudioSpec _format;
    readonly int _frameBytes;
    Samples? _samples;
    GCHandle _self;

    /// <summary>The first frame that isn't in the stream yet.</summary>
    int _next;

    bool _fades;

    /// <param name="share">Of the channel's volume.</param>
    public Voice(SDL_AudioDeviceID device, Samples samples, bool loop, float share, float volume)
    {
        (_samples, _share) = (samples, share);
        var format = _format = new SDL_AudioSpec { format = SDL_AudioFormat.SDL_AUDIO_S16LE, channels = samples.Channels, freq = samples.Rate };
        _stream = SDL3.SDL_CreateAudioStream(&format, &format);
        _frameBytes = samples.Channels * sizeof(short);
        SetVolume(volume);
        if (loop)
        {
            _self = GCHandle.Alloc(this);
            SDL3.SDL_SetAudioStreamGetCallback(_stream, &Refill, GCHandle.ToIntPtr(_self));
        }
        else
        {
            PutNext(samples, samples.Frames);
            SDL3.SDL_FlushAudioStream(_stream);
        }
        SDL3.SDL_BindAudioStream(device, _stream);
    }

    public void SetVolume(float volume) => SDL3.SDL_SetAudioStreamGain(_stream, Math.Max(0, _share * volume));

    /// <summary>Ends soon, without the click of a sudden end.</summary>
    public void FadeAway()
    {
        const float Seconds = 0.15f;
        if (_fades)
            return;
        _fades = true;
        SDL3.SDL_LockAudioStream(_stream);
        SDL3.SDL_SetAudioStreamGetCallback(_stream, null, 0);
        var queued = SDL3.SDL_GetAudioStreamQueued(_stream);
        if (queued > 0)
            ReplaceRest(_samples!, queued / _frameBytes, (int)(Seconds * _format.freq));
        SDL3.SDL_UnlockAudioStream(_stream);

        // The stream has a copy of the rest, and a music is large.
        _samples = null;
    }

    void ReplaceRest(Samples samples, int queued, int length)
    {
        // A repeating clip may lie in the queue several times.
        var at = (_next - queued) % samples.Frames;
        if (at < 0)
            at += samples.Frames;
        var tail = new short[(_self.IsAllocated ? length : Math.Min(length, samples.Frames - at)) * samples.Channels];
        samples.Read(at, tail);
        for (var i = 0; i < tail.Length; i++)
            tail[i] = (short)(tail[i] * (1 - (float)i / tail.Length));
        SDL3.SDL_ClearAudioStream(_stream);
        Put(tail);
        SDL3.SDL_FlushAudioStream(_stream);
    }

    public bool DisposeIfEnded()
    {
        if (SDL3.SDL_GetAudioStreamAvailable(_stream) > 0)
            return false;
        Dispose();
        return true;
    }

    /// <summary>Once only: the stream is gone afterwards.</summary>
    public void Dispose()
    {
        SDL3.SDL_DestroyAudioStream(_stream);
        if (_self.IsAllocated)
            _self.Free();
    }

    /// <summary>Called on the sound thread whenever a repeating clip runs short.</summary>
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void Refill(nint self, SDL_AudioStream* stream, int needed, int total)
    {
        var voice = (Voice)GCHandle.FromIntPtr(self).Target!;
        if (needed > 0 && voice._samples is { } samples)
            voice.PutNext(samples, Math.Max(needed, AheadBytes) / voice._frameBytes);
    }

    void PutNext(Samples samples, int frames)
    {
        var slice = _slice ??= new short[8 * 1024];
        while (frames > 0)
        {
            var part = slice.AsSpan(0, Math.Min(frames, slice.Length / samples.Channels) * samples.Channels);
            samples.Read(_next, part);
            Put(part);
            frames -= part.Length / samples.Channels;
            _next = (_next + part.Length / samples.Channels) % samples.Frames;
        }
    }

    void Put(ReadOnlySpan<short> samples)
    {
        fixed (short* start = samples)
            SDL3.SDL_PutAudioStreamData(_stream, (nint)start, samples.Length * sizeof(short));
    }
}
