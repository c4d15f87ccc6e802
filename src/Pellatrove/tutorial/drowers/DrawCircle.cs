using pellatrove.tutorial.blockerData;
using quorlin.display;

namespace pellatrove.tutorial.drowers;

/// <summary>Dims all but a circle around a thing, which grows with the thing.</summary>
/// <param name="x">The middle, from the origin of the thing.</param>
public class DrawCircle(DisplayObject sprite, int x, int y, int radius) : DrawMultiCircle([new(sprite, x, y, radius)])
{
    protected override float radiusOf(CircleBlockerData circle) =>
        place(circle.sprite, circle.x + circle.radius, circle.y).x - place(circle.sprite, circle.x, circle.y).x;
}
