using System;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SDL;

namespace Platform;

/// <summary>One clip that is playing: a stream of its own, which the device mixes with all others.</summary>
sealed unsafe class Voice : IDisposable
{
    // A good third of a second: enough for the sound thread to wait out a pause of the garbage collector.
    const int AheadBytes = 64 * 1024;

    readonly SDL_AudioStream* _stream;
    readonly float _share;
    readonly SDL_AudioSpec _format;
    ReadOnlyMemory<byte> _samples;
    GCHandle _self;
    int _next;
    bool _fades;

    /// <param name="share">Of the channel's volume.</param>
    public Voice(SDL_AudioDeviceID device, Clip clip, bool loop, float share, float volume)
    {
        (_samples, _share) = (clip.Samples, share);
        var format = _format = new SDL_AudioSpec { format = SDL_AudioFormat.SDL_AUDIO_S16LE, channels = clip.Channels, freq = clip.Rate };
        _stream = SDL3.SDL_CreateAudioStream(&format, &format);
        SetVolume(volume);
        if (loop)
        {
            _self = GCHandle.Alloc(this);
            SDL3.SDL_SetAudioStreamGetCallback(_stream, &Refill, GCHandle.ToIntPtr(_self));
        }
        else
        {
            Put(_samples.Span);
            _next = _samples.Length;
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
            ReplaceRest(queued, (int)(Seconds * _format.freq) * _format.channels);
        SDL3.SDL_UnlockAudioStream(_stream);

        // The stream has a copy of the rest, and a music is large.
        _samples = default;
    }

    void ReplaceRest(int queued, int length)
    {
        var samples = MemoryMarshal.Cast<byte, short>(_samples.Span);
        // A repeating clip may lie in the queue several times.
        var at = (_next - queued) / sizeof(short) % samples.Length;
        if (at < 0)
            at += samples.Length;
        var tail = new short[_self.IsAllocated ? length : Math.Min(length, samples.Length - at)];
        for (var i = 0; i < tail.Length; i++)
            tail[i] = (short)(samples[(at + i) % samples.Length] * (1 - (float)i / tail.Length));
        SDL3.SDL_ClearAudioStream(_stream);
        Put(MemoryMarshal.AsBytes(tail.AsSpan()));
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
        if (needed > 0)
            ((Voice)GCHandle.FromIntPtr(self).Target!).PutNext(Math.Max(needed, AheadBytes));
    }

    void PutNext(int count)
    {
        while (count > 0)
        {
            var part = _samples.Span.Slice(_next, Math.Min(count, _samples.Length - _next));
            Put(part);
            count -= part.Length;
            _next = (_next + part.Length) % _samples.Length;
        }
    }

    void Put(ReadOnlySpan<byte> samples)
    {
        fixed (byte* start = samples)
            SDL3.SDL_PutAudioStreamData(_stream, (nint)start, samples.Length);
    }
}
