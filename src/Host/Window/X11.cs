using System.Runtime.InteropServices;
using System.Threading;
using SDL;
using static SDL.SDL3;

namespace Platform;

/// <summary>What SDL doesn't ask of a desktop under X11.</summary>
static unsafe class X11
{
    const int ClientMessage = 33, ForWindowManager = 0x180000, Player = 2;

    // What ends the program at a fault: it says why, and saves nothing.
    static delegate* unmanaged<nint, nint, int> _refuse;
    static delegate* unmanaged<nint, int> _end;

    static int _game;

    /// <summary>Whether the program outlives what a screen refuses, as where the graphics driver is broken. SDL notices what it didn't get, and we can say so.</summary>
    /// <remarks>A program whose window has been taken away is better ended.</remarks>
    internal static bool TakesRefusals { private get; set; }

    /// <summary>From now on the game saves before a fault of the screen ends it. Call this before SDL starts, on the game's own thread.</summary>
    internal static void Listen()
    {
        _game = Environment.CurrentManagedThreadId;
        if (_end != null || !OperatingSystem.IsLinux() || !NativeLibrary.TryLoad("libX11.so.6", out var library))
            return;
        _refuse = ((delegate* unmanaged<delegate* unmanaged<nint, nint, int>, delegate* unmanaged<nint, nint, int>>)
            NativeLibrary.GetExport(library, "XSetErrorHandler"))(&OnRefusal);
        _end = ((delegate* unmanaged<delegate* unmanaged<nint, int>, delegate* unmanaged<nint, int>>)
            NativeLibrary.GetExport(library, "XSetIOErrorHandler"))(&OnEnd);
    }

    [UnmanagedCallersOnly]
    static int OnRefusal(nint display, nint error)
    {
        if (TakesRefusals)
            return 0;
        Save();
        return _refuse(display, error);
    }

    [UnmanagedCallersOnly]
    static int OnEnd(nint display)
    {
        Save();
        return _end(display);
    }

    static void Save()
    {
        // Another thread may have noticed first. The game ends by itself then, unless it waits for the screen or for this thread.
        if (Environment.CurrentManagedThreadId != _game)
        {
            App.Quit();
            SpinWait.SpinUntil(Host.EndHeld, Host.LongestEnd);
        }
        // From here on nobody else saves.
        SdlWindow.EndCall();
        Host.Save();
    }

    /// <summary>Shows the window as if the player had chosen it in the taskbar, also from another workspace.</summary>
    /// <returns>False on other systems.</returns>
    internal static bool Activate(SDL_Window* window)
    {
        var properties = SDL_GetWindowProperties(window);
        var display = SDL_GetPointerProperty(properties, SDL_PROP_WINDOW_X11_DISPLAY_POINTER, 0);
        if (display == 0)
            return false;
        var id = (nint)SDL_GetNumberProperty(properties, SDL_PROP_WINDOW_X11_WINDOW_NUMBER, 0);
        if (XGetWindowProperty(display, id, XInternAtom(display, "_NET_WM_DESKTOP", false), 0, 1, false, 0, out _, out _, out var count, out _, out var workspace) == 0)
        {
            if (count == 1)
                Tell(display, XDefaultRootWindow(display), "_NET_CURRENT_DESKTOP", *workspace);
            XFree(workspace);
        }
        Tell(display, id, "_NET_ACTIVE_WINDOW", Player);
        XFlush(display);
        return true;
    }

    static void Tell(nint display, nint window, string what, nint value)
    {
        var message = new Message { Type = ClientMessage, Window = window, Name = XInternAtom(display, what, false), Format = 32, Value = value };
        XSendEvent(display, XDefaultRootWindow(display), false, ForWindowManager, &message);
    }

    [DllImport("libX11.so.6")]
    static extern nint XDefaultRootWindow(nint display);

    [DllImport("libX11.so.6")]
    static extern nint XInternAtom(nint display, string name, bool onlyIfExists);

    [DllImport("libX11.so.6")]
    static extern int XGetWindowProperty(nint display, nint window, nint name, nint start, nint length, bool delete, nint type,
        out nint actualType, out int format, out nint count, out nint left, out nint* value);

    [DllImport("libX11.so.6")]
    static extern int XFree(void* value);

    [DllImport("libX11.so.6")]
    static extern int XSendEvent(nint display, nint window, bool propagate, nint mask, Message* message);

    [DllImport("libX11.so.6")]
    static extern int XFlush(nint display);

    /// <summary>As long as the largest of X11's events.</summary>
    [StructLayout(LayoutKind.Sequential, Size = 192)]
    struct Message
    {
        public int Type;
        public nint Serial;
        public int Sent;
        public nint Display, Window, Name;
        public int Format;
        public nint Value;
    }
}
