using System.Runtime.InteropServices;
using SDL;

namespace Platform;

/// <summary>The terminal from which the program is started.</summary>
public static unsafe class Terminal
{
    const int Output = -11, Error = -12, Parent = -1, NothingThere = 0;

    /// <summary>Windows keeps it from programs with a window, unless they ask.</summary>
    public static void Join()
    {
        if (!OperatingSystem.IsWindows())
            return;
        // What goes into a file or a pipe is to go there still.
        var given = new[] { Output, Error }.Select(static which => (which, handle: GetStdHandle(which)))
            .Where(static one => GetFileType(one.handle) != NothingThere).ToList();
        if (AttachConsole(Parent))
            given.ForEach(static one => SetStdHandle(one.which, one.handle));
    }

    /// <summary>On Linux, libraries complain in it of what they look for in vain before SDL finds another way. Call it before SDL starts.</summary>
    internal static void HushLibraries()
    {
        if (!OperatingSystem.IsLinux())
            return;
        SDL3.SDL_setenv_unsafe("PIPEWIRE_DEBUG", "0", 0);
        // Without this folder there is no Wayland.
        if (Environment.GetEnvironmentVariable("XDG_RUNTIME_DIR") == null)
            SDL3.SDL_SetHint(SDL3.SDL_HINT_VIDEO_DRIVER, "x11");
        if (NativeLibrary.TryLoad("libasound.so.2", out var alsa) && NativeLibrary.TryGetExport(alsa, "snd_lib_error_set_handler", out var listen))
            ((delegate* unmanaged<delegate* unmanaged<void>, int>)listen)(&Ignore);
    }

    [UnmanagedCallersOnly]
    static void Ignore()
    {
    }

    [DllImport("kernel32")]
    static extern nint GetStdHandle(int which);

    [DllImport("kernel32")]
    static extern bool SetStdHandle(int which, nint handle);

    [DllImport("kernel32")]
    static extern int GetFileType(nint handle);

    [DllImport("kernel32")]
    static extern bool AttachConsole(int process);
}
