using vantex.geom;

namespace quorlin.events;

/// <summary>The window has a new size, which is also the event's data.</summary>
public class ResizeEvent(string type, int width, int height) : Event(type, false, new Point(width, height))
{
    public int width { get; } = width;
    public int height { get; } = height;
}
