using System.Diagnostics;
using System.Runtime.InteropServices;
using System.Threading;
using SDL;
using static SDL.SDL3;

namespace Platform;

// Calls in which the game waits for the desktop or the player.
sealed unsafe partial class SdlWindow
{
    /// <summary>In milliseconds. Only a message that the player reads takes longer, and a desktop that has ended, but no picture on a busy computer.</summary>
    const int LongestCall = 3000;

    const long Taken = -1;

    /// <summary>When the present call began; 0 while there is none.</summary>
    static long _called;

    /// <summary>The game waits in such a call and can't end by itself.</summary>
    static bool IsHeld => Volatile.Read(ref _called) is > 0 and var since && Stopwatch.GetElapsedTime(since).TotalMilliseconds > LongestCall;

    internal static void BeginCall() => Volatile.Write(ref _called, Stopwatch.GetTimestamp());

    internal static void EndCall()
    {
        // Whoever has taken the game is saving it.
        if (Interlocked.Exchange(ref _called, 0) == Taken)
            Thread.Sleep(Timeout.Infinite);
    }

    /// <summary>Takes a held game from its own thread, which never comes back from the call then. So the caller can save it and disturbs no frame.</summary>
    internal static bool TryTake()
    {
        var since = Volatile.Read(ref _called);
        return IsHeld && Interlocked.CompareExchange(ref _called, Taken, since) == since;
    }

    static bool Await(SDL_Event* e, int milliseconds)
    {
        BeginCall();
        var any = SDL_WaitEventTimeout(e, milliseconds);
        EndCall();
        return any;
    }

    void Sync()
    {
        BeginCall();
        SDL_SyncWindow(_window);
        EndCall();
    }

    /// <summary>
    /// SDL and what draws the window's frame may wait for a Wayland desktop's events for ever: when it has ended, and when
    /// another thread has taken in the last of them. Its answer to us wakes all who wait.
    /// </summary>
    static void WatchDesktop()
    {
        var answers = wl_display_create_queue(Wayland);
        while (!IsHeld || Wayland == 0 || wl_display_roundtrip_queue(Wayland, answers) >= 0 || !Host.EndHeld())
            Thread.Sleep(1000);
    }

    [DllImport("libwayland-client.so.0")]
    static extern nint wl_display_create_queue(nint display);

    [DllImport("libwayland-client.so.0")]
    static extern int wl_display_roundtrip_queue(nint display, nint queue);
}
