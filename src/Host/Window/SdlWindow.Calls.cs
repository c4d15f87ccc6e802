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

    /// <summary>When the present call began; 0 while there is none.</summary>
    static long _called;

    /// <summary>The game waits in such a call and can't end by itself. Whoever else ends it has to save, and disturbs no frame.</summary>
    internal static bool IsHeld => Volatile.Read(ref _called) is not 0 and var since && Stopwatch.GetElapsedTime(since).TotalMilliseconds > LongestCall;

    internal static void BeginCall() => Volatile.Write(ref _called, Stopwatch.GetTimestamp());

    internal static void EndCall() => Volatile.Write(ref _called, 0);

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

    /// <summary>When a Wayland desktop has ended, SDL and what draws the window's frame may look for its events for ever.</summary>
    void WatchDesktop()
    {
        while (!IsHeld || wl_display_get_error(_wayland) == 0)
            Thread.Sleep(1000);
        Host.EndHeld();
    }

    [DllImport("libwayland-client.so.0")]
    static extern int wl_display_get_error(nint display);
}
