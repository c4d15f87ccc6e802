namespace vantex.events;

/// <summary>Tells that the window entered or left full-screen mode.</summary>
public class FullScreenEvent : Event
{
    public const string FULL_SCREEN = "fullScreen";
    public const string FULL_SCREEN_INTERACTIVE_ACCEPTED = "fullScreenInteractiveAccepted";

    public bool fullScreen;
    public bool interactive;

    public FullScreenEvent(string type, bool bubbles = false, bool cancelable = false, bool fullScreen = false,
        bool interactive = false)
        : base(type, bubbles, cancelable)
    {
        this.fullScreen = fullScreen;
        this.interactive = interactive;
    }

    public override Event clone() => new FullScreenEvent(type, bubbles, cancelable, fullScreen, interactive);

    public override string toString() =>
        $"[FullScreenEvent fullScreen={yesNo(fullScreen)} interactive={yesNo(interactive)}]";
}
