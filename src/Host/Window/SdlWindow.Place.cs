using SDL;
using static SDL.SDL3;

namespace Platform;

// Where the window lies.
sealed unsafe partial class SdlWindow
{
    internal bool FullScreen
    {
        get => Has(SDL_WindowFlags.SDL_WINDOW_FULLSCREEN);
        set
        {
            // Older title bars of Wayland forget their height when a maximised window leaves the full screen. They are dead then, or the desktop ends the program.
            if (value && Has(SDL_WindowFlags.SDL_WINDOW_MAXIMIZED) && Wayland != 0)
            {
                SDL_RestoreWindow(_window);
                Sync();
                _maximisesNext = true;
            }
            SDL_SetWindowFullscreen(_window, value);
        }
    }

    bool Has(SDL_WindowFlags flag) => (SDL_GetWindowFlags(_window) & flag) != 0;

    /// <summary>How the window lies now.</summary>
    /// <param name="before">Tells to which place it goes back, if it is maximised, fills the screen or can't be seen.</param>
    internal WindowPlace PlaceAfter(WindowPlace before)
    {
        if (Minimised)
            return before;
        var screen = ScreenOf(SDL_GetDisplayForWindow(_window));
        if (FullScreen)
            return before with { Screen = screen, FullScreen = true };
        if (Has(SDL_WindowFlags.SDL_WINDOW_MAXIMIZED))
            return before with { Screen = screen, FullScreen = false, Maximised = true };
        int x, y, width, height;
        SDL_GetWindowPosition(_window, &x, &y);
        SDL_GetWindowSize(_window, &width, &height);
        return new WindowPlace(width, height) { Screen = screen, X = x - screen.X, Y = y - screen.Y };
    }

    static WindowPlace Recall(WindowMemory memory)
    {
        using var displays = SDL_GetDisplays()!;
        var (screens, places) = (new List<Screen>(), new List<WindowPlace>());
        for (var i = 0; i < displays.Count; i++)
        {
            SDL_Rect room;
            SDL_GetDisplayUsableBounds(displays[i], &room);
            screens.Add(ScreenOf(displays[i]));
            places.Add(WindowPlace.First(screens[i], room.w, room.h));
        }
        // Wayland opens a window where it likes. So it has to suit every screen, and not only the main one.
        return memory.Recall(screens, SDL_GetCurrentVideoDriver() == "wayland" ? places.MinBy(static place => place.Width)! : places[0]);
    }

    static Screen ScreenOf(SDL_DisplayID display)
    {
        SDL_Rect bounds;
        SDL_GetDisplayBounds(display, &bounds);
        return new Screen(bounds.x, bounds.y, bounds.w, bounds.h, SDL_GetDisplayContentScale(display));
    }

    static SDL_Window* Open(string title, WindowPlace place, SDL_WindowFlags flags)
    {
        if (place.FullScreen)
            flags |= SDL_WindowFlags.SDL_WINDOW_FULLSCREEN;
        else if (place.Maximised)
            flags |= SDL_WindowFlags.SDL_WINDOW_MAXIMIZED;
        var wanted = SDL_CreateProperties();
        SDL_SetStringProperty(wanted, SDL_PROP_WINDOW_CREATE_TITLE_STRING, title);
        SDL_SetNumberProperty(wanted, SDL_PROP_WINDOW_CREATE_X_NUMBER, place.X + place.Screen.X ?? (int)SDL_WINDOWPOS_CENTERED);
        SDL_SetNumberProperty(wanted, SDL_PROP_WINDOW_CREATE_Y_NUMBER, place.Y + place.Screen.Y ?? (int)SDL_WINDOWPOS_CENTERED);
        SDL_SetNumberProperty(wanted, SDL_PROP_WINDOW_CREATE_WIDTH_NUMBER, place.Width);
        SDL_SetNumberProperty(wanted, SDL_PROP_WINDOW_CREATE_HEIGHT_NUMBER, place.Height);
        SDL_SetNumberProperty(wanted, SDL_PROP_WINDOW_CREATE_FLAGS_NUMBER, (long)flags);
        var window = SDL_CreateWindowWithProperties(wanted);
        SDL_DestroyProperties(wanted);
        return window;
    }
}
