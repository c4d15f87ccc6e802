using System.IO;
using SDL;

namespace Platform;

/// <summary>The name and the picture by which the system shows the program: in its taskbar, its sound mixer and its notices.</summary>
static class Nameplate
{
    internal static string Name { get; private set; } = "";

    /// <summary>For those who take a file and no pixels.</summary>
    internal static string Icon { get; } = Path.Combine(AppContext.BaseDirectory, "Assets", "icon.png");

    /// <summary>SDL reads it when it opens the window and the sound.</summary>
    internal static void Hang(string name)
    {
        Name = name;
        SDL3.SDL_SetAppMetadata(name, null, name);
        SDL3.SDL_SetHint(SDL3.SDL_HINT_AUDIO_DEVICE_STREAM_NAME, name);
        SDL3.SDL_SetHint(SDL3.SDL_HINT_AUDIO_DEVICE_APP_ICON_NAME, Icon);
    }
}
