using System.Diagnostics;
using SDL;

namespace Platform;

/// <summary>Keeps the frames at an even distance and measures how long each took.</summary>
sealed class Pace(bool followsScreen)
{
    /// <summary>After a long halt the game goes on where it was, instead of jumping ahead.</summary>
    const float LongestStep = 1 / 4f;

    long _last = Stopwatch.GetTimestamp();
    long _mark = Stopwatch.GetTimestamp();

    /// <summary>Waits until the next frame is due; gives the seconds since the last one.</summary>
    internal float WaitForFrame()
    {
        // When presenting waits for a screen of about 60 frames a second, this clock only guards against a driver that doesn't.
        var length = Stopwatch.Frequency / (Surface.TargetRate + (followsScreen ? 5 : 0));
        var now = Stopwatch.GetTimestamp();
        _mark = Math.Max(_mark + length, now - length);
        if (_mark > now)
            SDL3.SDL_DelayPrecise((ulong)((_mark - now) * (1e9 / Stopwatch.Frequency)));

        now = Stopwatch.GetTimestamp();
        var seconds = (float)((now - _last) / (double)Stopwatch.Frequency);
        _last = now;
        return Math.Min(seconds, LongestStep);
    }

    /// <summary>The time until now belongs to no frame.</summary>
    internal void Restart() => _last = _mark = Stopwatch.GetTimestamp();
}
