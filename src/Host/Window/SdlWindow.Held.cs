using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Platform;

// What happens while the player holds the window by its frame or title bar.
sealed unsafe partial class SdlWindow
{
    static Action? _drawsWhileHeld;

    /// <summary>The system is being asked for events, and nobody is in the midst of a frame.</summary>
    static bool _reads;

    /// <summary>Shows a frame. Windows and macOS don't go on with the program until the player lets go, but ask for each picture.</summary>
    internal Action? DrawsWhileHeld
    {
        set
        {
            _drawsWhileHeld = value;
            SDL_RemoveEventWatch(&Watch, 0);
            if (value != null)
                SDL_AddEventWatch(&Watch, 0);
        }
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static SDLBool Watch(nint unused, SDL_Event* e)
    {
        if (e->Type != SDL_EventType.SDL_EVENT_WINDOW_EXPOSED || e->window.data1 == 0 || !_reads)
            return true;
        _reads = false;
        _drawsWhileHeld?.Invoke();
        _reads = true;
        return true;
    }
}
