using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Platform;

/// <summary>What SDL doesn't ask of a desktop under X11.</summary>
static unsafe class X11
{
    const int ClientMessage = 33, ForWindowManager = 0x180000, Player = 2;

    static delegate* unmanaged<nint, nint, int> _endProgram;
    static bool _takesRefusals;

    /// <summary>Whether the program outlives what a screen refuses, as where the graphics driver is broken. SDL notices what it didn't get, and we can say so.</summary>
    /// <remarks>Set it before SDL starts. A program whose window has been taken away is better ended.</remarks>
    internal static bool TakesRefusals
    {
        set
        {
            _takesRefusals = value;
            if (_endProgram == null && OperatingSystem.IsLinux()
                && NativeLibrary.TryLoad("libX11.so.6", out var library) && NativeLibrary.TryGetExport(library, "XSetErrorHandler", out var listen))
                _endProgram = ((delegate* unmanaged<delegate* unmanaged<nint, nint, int>, delegate* unmanaged<nint, nint, int>>)listen)(&OnRefusal);
        }
    }

    [UnmanagedCallersOnly]
    static int OnRefusal(nint display, nint error) => _takesRefusals ? 0 : _endProgram(display, error);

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
