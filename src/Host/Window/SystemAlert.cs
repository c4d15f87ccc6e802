using System.Text;
using SDL;

namespace Platform;

/// <summary>Shows the system's own message box.</summary>
sealed unsafe class SystemAlert : IAlert
{
    /// <summary>Keeps the box before the game, also where that fills the screen. On Wayland the box may be one of X11, which would take it for its own.</summary>
    static SDL_Window* Owner => SDL3.SDL_GetCurrentVideoDriver() == "wayland" ? null : SDL3.SDL_GL_GetCurrentWindow();

    public bool Ask(string title, string message, string button)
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
                window = Owner,
            };
            int pressed;
            SdlWindow.BeginCall();
            var answered = SDL3.SDL_ShowMessageBox(&box, &pressed);
            SdlWindow.EndCall();
            return answered && pressed == 1;
        }
    }

    static byte[] Terminated(string text) => Encoding.UTF8.GetBytes(text + '\0');
}
