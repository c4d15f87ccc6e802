using quorlin.display;
using vantex.geom;

namespace pellatrove.tutorial.blockerData;

/// <summary>A circular hole in the dimmed screen of a lesson.</summary>
/// <param name="x">The middle, from the origin of the thing.</param>
public class CircleBlockerData(DisplayObject sprite, int x, int y, int radius, string? handDirection = null)
{
    /// <summary>What a hand does there; none for no hand.</summary>
    public string? handDirection = handDirection;

    public DisplayObject sprite = sprite;
    public int radius = radius;

    /// <summary>The middle on the stage, when it was last drawn.</summary>
    public Point global = new(0, 0);

    public int x = x, y = y;
}
