using System.Text;
using System.Threading.Tasks;
using SDL;

namespace Platform;

/// <summary>Shows the system's own message box.</summary>
sealed unsafe class SystemAlert : IAlert
{
    /// <summary>Keeps the box before the game, also where that fills the screen. On Wayland the box may be one of X11, which would take it for its own.</summary>
    static SDL_Window* Owner => SDL3.SDL_GetCurrentVideoDriver() == "wayland" ? null : SDL3.SDL_GL_GetCurrentWindow();

    public bool Ask(string title, string message, string button)
    {
        var owner = Owner;
        // Other systems want the thread of the owner.
        if (!OperatingSystem.IsLinux())
            return Show((nint)owner, title, message, button);
        var answer = Task.Run(() => Show((nint)owner, title, message, button));
        while (!answer.Wait(100))
        {
            // The end of the desktop doesn't wait for the player.
            if (App.QuitAsked)
                return false;
        }
        return answer.Result;
    }

    static bool Show(nint owner, string title, string message, string button)
    {
        fixed (byte* titleText = Terminated(title), messageText = Terminated(message), buttonText = Terminated(button))
        {
            var choice = new SDL_MessageBoxButtonData
            {
                flags = SDL_MessageBoxButtonFlags.SDL_MESSAGEBOX_BUTTON_RETURNKEY_DEFAULT, buttonID = 1, text = buttonText,
            };
            var box = new SDL_MessageBoxData
            {
                flags = SDL_MessageBoxFlags.SDL_MESSAGEBOX_ERROR, title = titleText, message = messageText, numbuttons = 1, buttons = &choice,
                window = (SDL_Window*)owner,
            };
            int pressed;
            return SDL3.SDL_ShowMessageBox(&box, &pressed) && pressed == 1;
        }
    }

    static byte[] Terminated(string text) => Encoding.UTF8.GetBytes(text + '\0');
}
