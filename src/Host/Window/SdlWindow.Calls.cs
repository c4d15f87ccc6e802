using System.Diagnostics;
using System.Runtime.InteropServices;
using System.Threading;
using SDL;
using static SDL.SDL3;

namespace Platform;

// Calls in which the game waits for the desktop.
sealed unsafe partial class SdlWindow
{
    /// <summary>Milliseconds after which nobody comes back from a desktop that has ended.</summary>
    const int LongestCall = 1000;

    /// <summary>When the present call began; 0 while there is none.</summary>
    static long _called;

    /// <summary>The game has been waiting for so long that it would do so for ever, if nobody is there any more.</summary>
    internal static bool IsHeld => Volatile.Read(ref _called) is not 0 and var since && Stopwatch.GetElapsedTime(since).TotalMilliseconds > LongestCall;

    static void BeginCall() => Volatile.Write(ref _called, Stopwatch.GetTimestamp());

    static void EndCall() => Volatile.Write(ref _called, 0);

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
            Thread.Sleep(LongestCall);
        Host.SaveForGood();
        Environment.Exit(1);
    }

    [DllImport("libwayland-client.so.0")]
    static extern int wl_display_get_error(nint display);
}
