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
    readonly ReadOnlyMemory<byte> _samples;
    readonly float _share;
    GCHandle _self;
    int _next;

    /// <param name="share">Of the channel's volume.</param>
    public Voice(SDL_AudioDeviceID device, Clip clip, bool loop, float share, float volume)
    {
        (_samples, _share) = (clip.Samples, share);
        var format = new SDL_AudioSpec { format = SDL_AudioFormat.SDL_AUDIO_S16LE, channels = clip.Channels, freq = clip.Rate };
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
            SDL3.SDL_FlushAudioStream(_stream);
        }
        SDL3.SDL_BindAudioStream(device, _stream);
    }

    public void SetVolume(float volume) => SDL3.SDL_SetAudioStreamGain(_stream, Math.Max(0, _share * volume));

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
