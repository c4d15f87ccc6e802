using SDL;
using static SDL.SDL3;

namespace Platform;

/// <summary>An OpenGL context that shares the window's pictures, for another thread. It has an invisible window of its own.</summary>
sealed unsafe class SideContext : IDisposable
{
    readonly SDL_Window* _window;
    readonly SDL_GLContextState* _context;

    SideContext(SDL_Window* window, SDL_GLContextState* context)
    {
        _window = window;
        _context = context;
    }

    /// <summary>The context that is current stays so. Null when the driver can't share.</summary>
    public static SideContext? TryCreate()
    {
        var mainWindow = SDL_GL_GetCurrentWindow();
        var mainContext = SDL_GL_GetCurrentContext();
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_SHARE_WITH_CURRENT_CONTEXT, 1);
        var window = SDL_CreateWindow("", 1, 1, SDL_WindowFlags.SDL_WINDOW_OPENGL | SDL_WindowFlags.SDL_WINDOW_HIDDEN);
        var context = window == null ? null : SDL_GL_CreateContext(window);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_SHARE_WITH_CURRENT_CONTEXT, 0);
        SDL_GL_MakeCurrent(mainWindow, mainContext);
        if (context != null)
            return new SideContext(window, context);
        SDL_DestroyWindow(window);
        return null;
    }

    /// <summary>From now on the calling thread uses this context.</summary>
    public bool Enter() => SDL_GL_MakeCurrent(_window, _context);

    /// <summary>The thread is done with the graphics library, which may be gone before the system has ended the thread.</summary>
    public void Leave()
    {
        SDL_GL_MakeCurrent(null, null);
        // Else the thread's end would call the library once more.
        var release = (delegate* unmanaged<uint>)SDL_EGL_GetProcAddress("eglReleaseThread");
        if (release != null)
            release();
    }

    public void Dispose()
    {
        SDL_GL_DestroyContext(_context);
        SDL_DestroyWindow(_window);
    }
}
