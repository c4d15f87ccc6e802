namespace quorlin.events;

/// <summary>The wheel was turned, or scrolling by wheel is switched on or off.</summary>
public class WheelEvent(string type, bool bubbles = false, int delta = 0) : Event(type, bubbles)
{
    public const string SCROLL_ENABLE = "scroll_enable";
    public const string SCROLL_DISABLE = "scroll_disable";

    /// <summary>Notches, positive away from the player.</summary>
    public int delta { get; } = delta;
}
