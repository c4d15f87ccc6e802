using System.Runtime.InteropServices;
using System.Threading;
using SDL;
using Silk.NET.OpenGL;
using static SDL.SDL3;

namespace Platform;

/// <summary>The window on the player's screen, or its invisible stand-in, with the OpenGL context that draws into it.</summary>
sealed unsafe partial class SdlWindow : IDisposable
{
    readonly SDL_Window* _window;
    readonly SDL_GLContextState* _context;

    SDL_Cursor* _hand;

    /// <summary>Some desktops forget to maximise a window that has filled the screen from its beginning.</summary>
    bool _maximisesNext;

    SdlWindow(SDL_Window* window, SDL_GLContextState* context)
    {
        _window = window;
        _context = context;
    }

    /// <summary>The connection to a Wayland desktop; 0 elsewhere.</summary>
    static nint Wayland => SDL_GetPointerProperty(SDL_GetGlobalProperties(), SDL_PROP_GLOBAL_VIDEO_WAYLAND_WL_DISPLAY_POINTER, 0);

    internal bool Minimised { get; private set; }

    internal string Clipboard
    {
        get => SDL_GetClipboardText() ?? "";
        set => SDL_SetClipboardText(value);
    }

    /// <summary>Drawn pixels for each unit in which the system reports the pointer.</summary>
    float Density => SDL_GetWindowPixelDensity(_window);

    /// <exception cref="NotSupportedException">No window or no OpenGL 3.3 can be had; the message is for the player.</exception>
    /// <param name="memory">Knows better than <paramref name="width"/> and <paramref name="height"/> how the player wants it.</param>
    internal static SdlWindow Create(string title, int width, int height, bool visible, WindowMemory? memory = null)
    {
        if (!visible && !OperatingSystem.IsWindows() && !OperatingSystem.IsMacOS())
            SDL_SetHint(SDL_HINT_VIDEO_DRIVER, "offscreen");
        Nameplate.Hang(title);
        X11.Listen();
        X11.TakesRefusals = true;
        SDL_SetHint(SDL_HINT_VIDEO_ALLOW_SCREENSAVER, "1");
        if (!SDL_Init(SDL_InitFlags.SDL_INIT_VIDEO))
            throw new NotSupportedException($"The game found no screen to open its window on: {SDL_GetError()}");
        if (Wayland != 0)
            new Thread(WatchDesktop) { IsBackground = true, Name = "desktop" }.Start();

        BeginCall();
        AskForContext();
        var flags = SDL_WindowFlags.SDL_WINDOW_OPENGL | SDL_WindowFlags.SDL_WINDOW_HIGH_PIXEL_DENSITY | SDL_WindowFlags.SDL_WINDOW_HIDDEN
            | (visible ? SDL_WindowFlags.SDL_WINDOW_RESIZABLE : 0);
        var place = memory == null ? null : Recall(memory);
        var window = place == null ? SDL_CreateWindow(title, width, height, flags) : Open(title, place, flags);
        var context = window == null ? null : SDL_GL_CreateContext(window);
        if (context == null)
        {
            var reason = SDL_GetError();
            SDL_DestroyWindow(window);
            SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_VIDEO);
            throw new NotSupportedException(
                $"The game needs OpenGL 3.3, which this computer's graphics driver does not offer. A newer driver may help. ({reason})");
        }
        X11.TakesRefusals = false;
        // Given to a window that is shown, it would end the maximised state, for which Wayland ends the program.
        SDL_SetWindowMinimumSize(window, 320, 240);
        if (visible)
            SDL_ShowWindow(window);
        EndCall();
        return new SdlWindow(window, context) { _maximisesNext = place is { FullScreen: true, Maximised: true } };
    }

    static void AskForContext()
    {
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MAJOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MINOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_PROFILE_MASK, (int)SDL_GLProfile.SDL_GL_CONTEXT_PROFILE_CORE);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_FLAGS, (int)SDL_GLContextFlag.SDL_GL_CONTEXT_FORWARD_COMPATIBLE_FLAG);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_STENCIL_SIZE, 8);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_ALPHA_SIZE, 8);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_DOUBLEBUFFER, 1);
    }

    internal static nint FindFunction(string name) => SDL_GL_GetProcAddress(name);

    /// <summary>Waits for the screen's refresh when presenting, if the driver can; true when that alone keeps about 60 frames a second.</summary>
    internal bool FollowScreen()
    {
        if (!SDL_GL_SetSwapInterval(1))
            return false;
        var mode = SDL_GetCurrentDisplayMode(SDL_GetDisplayForWindow(_window));
        return mode != null && mode->refresh_rate is > 58 and < 62;
    }

    /// <summary>Tells the computer's facts what draws here.</summary>
    internal static void Describe(Computer computer)
    {
        computer.Learn(DeviceFact.GraphicsVendor, AskDriver(StringName.Vendor));
        computer.Learn(DeviceFact.GraphicsName, AskDriver(StringName.Renderer));
        computer.Learn(DeviceFact.GraphicsVersion, AskDriver(StringName.Version));
    }

    static string AskDriver(StringName what)
    {
        var getString = (delegate* unmanaged<StringName, nint>)FindFunction("glGetString");
        return Marshal.PtrToStringUTF8(getString(what)) ?? "";
    }

    /// <summary>Gives the window the picture by which the system shows it.</summary>
    internal void ShowIcon()
    {
        var icon = SDL_LoadPNG(Nameplate.Icon);
        SDL_SetWindowIcon(_window, icon);
        SDL_DestroySurface(icon);
    }

    /// <summary>Brings the window before all others, also a minimised one.</summary>
    internal void Raise()
    {
        // Under X11, SDL would wait until the window is there, and on another workspace it never is.
        if (!X11.Activate(_window) && Minimised && Wayland == 0)
        {
            SDL_RestoreWindow(_window);
            SDL_ShowWindow(_window);
        }
        SDL_RaiseWindow(_window);
    }

    /// <summary>The system's own pictures for the pointer.</summary>
    internal void ShowHand(bool isHand)
    {
        if (_hand == null)
            _hand = SDL_CreateSystemCursor(SDL_SystemCursor.SDL_SYSTEM_CURSOR_POINTER);
        SDL_SetCursor(isHand && _hand != null ? _hand : SDL_GetDefaultCursor());
    }

    internal void Present()
    {
        BeginCall();
        SDL_GL_SwapWindow(_window);
        EndCall();
    }

    internal void Resize(int width, int height)
    {
        var density = Density;
        SDL_SetWindowSize(_window, (int)(width / density), (int)(height / density));
        Sync();
    }

    internal void MeasureSurface()
    {
        int width, height;
        SDL_GetWindowSizeInPixels(_window, &width, &height);
        Surface.Resize(width, height);
        Surface.Dpi = 96 * SDL_GetWindowDisplayScale(_window);
    }

    internal void ListenForText(bool on)
    {
        if (on)
            SDL_StartTextInput(_window);
        else
            SDL_StopTextInput(_window);
    }

    /// <summary>Tells the input method where the player types, so that its list of words stays beside it.</summary>
    internal void PlaceTextInput(Vec2 corner, Vec2 size)
    {
        var density = Density;
        var area = new SDL_Rect
        {
            x = (int)(corner.X / density),
            y = (int)(corner.Y / density),
            w = (int)(size.X / density),
            h = (int)(size.Y / density),
        };
        SDL_SetTextInputArea(_window, &area, 0);
    }

    /// <summary>Takes in all that happened; while the window is minimised, waits a moment for something to happen.</summary>
    internal void ReadEvents()
    {
        SDL_Event e;
        _reads = true;
        for (var wait = Minimised ? 250 : 0; Await(&e, wait); wait = 0)
            Read(e);
        _reads = false;
    }

    void Read(in SDL_Event e)
    {
        switch (e.Type)
        {
            case SDL_EventType.SDL_EVENT_QUIT or SDL_EventType.SDL_EVENT_WINDOW_CLOSE_REQUESTED:
                App.Quit();
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_PIXEL_SIZE_CHANGED or SDL_EventType.SDL_EVENT_WINDOW_DISPLAY_SCALE_CHANGED:
                MeasureSurface();
                break;
            // On macOS a whole program can be hidden.
            case SDL_EventType.SDL_EVENT_WINDOW_MINIMIZED or SDL_EventType.SDL_EVENT_WINDOW_HIDDEN or SDL_EventType.SDL_EVENT_DID_ENTER_BACKGROUND:
            // Wayland says no more than that nobody can see the window.
            case SDL_EventType.SDL_EVENT_WINDOW_OCCLUDED when Wayland != 0:
                Minimise(true);
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_RESTORED or SDL_EventType.SDL_EVENT_WINDOW_MAXIMIZED or SDL_EventType.SDL_EVENT_WINDOW_SHOWN
                or SDL_EventType.SDL_EVENT_DID_ENTER_FOREGROUND:
            // Whoever points at it sees it, whatever the desktop says.
            case SDL_EventType.SDL_EVENT_WINDOW_EXPOSED or SDL_EventType.SDL_EVENT_WINDOW_MOUSE_ENTER when Wayland != 0:
                Minimise(false);
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_LEAVE_FULLSCREEN when _maximisesNext:
                _maximisesNext = false;
                SDL_MaximizeWindow(_window);
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_GAINED:
                App.TellFocused(true);
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_LOST:
                LetGo();
                App.TellFocused(false);
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_MOTION:
                InputQueue.Add(new(InputKind.Move, PointerPlace(e.motion.x, e.motion.y)));
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN when e.button.Button == SDLButton.SDL_BUTTON_LEFT:
                InputQueue.Add(new(InputKind.Press, PointerPlace(e.button.x, e.button.y)));
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP when e.button.Button == SDLButton.SDL_BUTTON_LEFT:
                // A desktop that takes a touch for a gesture of its own says so right after the touch's part as a mouse.
                var isTaken = SDL_HasEvent((uint)SDL_EventType.SDL_EVENT_FINGER_CANCELED);
                InputQueue.Add(new(InputKind.Release, isTaken ? Pointer.Nowhere : PointerPlace(e.button.x, e.button.y)));
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_WHEEL:
                InputQueue.Add(new(InputKind.Wheel, new Vec2(e.wheel.y, 0)));
                break;
            case SDL_EventType.SDL_EVENT_KEY_DOWN or SDL_EventType.SDL_EVENT_KEY_UP:
                ReadKey(e.key);
                break;
            case SDL_EventType.SDL_EVENT_TEXT_INPUT:
                InputQueue.Add(new(InputKind.Text, Text: e.text.GetText() ?? ""));
                break;
            case SDL_EventType.SDL_EVENT_TEXT_EDITING:
                InputQueue.Add(new(InputKind.Composing, Text: e.edit.GetText() ?? ""));
                break;
        }
    }

    Vec2 PointerPlace(float x, float y) => new Vec2(x, y) * Density;

    void Minimise(bool on)
    {
        if (Minimised == on)
            return;
        Minimised = on;
        if (on)
            LetGo();
        App.TellPaused(on);
    }

    /// <summary>Nobody tells when a button that is held now is let go. Where a text is being marked, only its field knows of the button.</summary>
    static void LetGo()
    {
        if (Pointer.Down || TextEntry.Open != null)
            InputQueue.Add(new(InputKind.Release, Pointer.Nowhere));
    }

    void ReadKey(in SDL_KeyboardEvent e)
    {
        if (e.down && SwitchesFullScreen(e))
        {
            if (!e.repeat)
                FullScreen = !FullScreen;
            return;
        }
        var key = KeyOf(e.key);
        if (key == Key.None)
            return;
        var kind = !e.down ? InputKind.KeyUp : e.repeat ? InputKind.KeyRepeat : InputKind.KeyDown;
        var command = OperatingSystem.IsMacOS() ? SDL_Keymod.SDL_KMOD_GUI : SDL_Keymod.SDL_KMOD_CTRL;
        InputQueue.Add(new(kind, Key: key, Control: (e.mod & command) != 0, Shift: (e.mod & SDL_Keymod.SDL_KMOD_SHIFT) != 0));
    }

    /// <summary>A Mac has a menu for that, whose keys work by themselves.</summary>
    static bool SwitchesFullScreen(in SDL_KeyboardEvent e) => !OperatingSystem.IsMacOS()
        && (e.key == SDL_Keycode.SDLK_F11 || (KeyOf(e.key) == Key.Enter && (e.mod & SDL_Keymod.SDL_KMOD_ALT) != 0));

    static Key KeyOf(SDL_Keycode code) => code switch
    {
        SDL_Keycode.SDLK_ESCAPE or SDL_Keycode.SDLK_AC_BACK => Key.Escape,
        SDL_Keycode.SDLK_LCTRL => Key.LeftControl,
        SDL_Keycode.SDLK_RCTRL => Key.RightControl,
        SDL_Keycode.SDLK_LSHIFT => Key.LeftShift,
        SDL_Keycode.SDLK_RSHIFT => Key.RightShift,
        SDL_Keycode.SDLK_RETURN or SDL_Keycode.SDLK_KP_ENTER => Key.Enter,
        SDL_Keycode.SDLK_BACKSPACE => Key.Backspace,
        SDL_Keycode.SDLK_DELETE => Key.Delete,
        SDL_Keycode.SDLK_LEFT => Key.Left,
        SDL_Keycode.SDLK_RIGHT => Key.Right,
        SDL_Keycode.SDLK_UP => Key.Up,
        SDL_Keycode.SDLK_DOWN => Key.Down,
        SDL_Keycode.SDLK_HOME => Key.Home,
        SDL_Keycode.SDLK_END => Key.End,
        SDL_Keycode.SDLK_F1 => Key.F1,
        SDL_Keycode.SDLK_A => Key.A,
        SDL_Keycode.SDLK_C => Key.C,
        SDL_Keycode.SDLK_V => Key.V,
        SDL_Keycode.SDLK_X => Key.X,
        _ => Key.None,
    };

    public void Dispose()
    {
        DrawsWhileHeld = null;
        SDL_DestroyCursor(_hand);
        SDL_GL_DestroyContext(_context);
        SDL_DestroyWindow(_window);
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_VIDEO);
    }
}
