namespace quorlin.events;

/// <summary>A new frame begins.</summary>
public class EnterFrameEvent(string type, float passedTime, bool bubbles = false) : Event(type, bubbles)
{
    /// <summary>Seconds since the last frame.</summary>
    public float passedTime { get; } = passedTime;
}
