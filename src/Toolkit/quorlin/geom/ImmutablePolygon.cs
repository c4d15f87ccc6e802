using vantex.errors;
using vantex.geom;

namespace quorlin.geom;

/// <summary>A shape that stays as it was made.</summary>
public class ImmutablePolygon(params Point[] vertices) : Polygon(vertices)
{
    public override void setVertex(int index, float x, float y) => refuse();

    public override void addVertices(params Point[] vertices) => refuse();

    void refuse() => throw new IllegalOperationError($"{GetType().Name} can't be changed");
}

public class Rectangle(float x, float y, float width, float height)
    : ImmutablePolygon(new(x, y), new(x + width, y), new(x + width, y + height), new(x, y + height));

/// <param name="x">Of the middle.</param>
/// <param name="numSides">-1 for as many as make it look round.</param>
public class Ellipse(float x, float y, float radiusX, float radiusY, int numSides = -1)
    : ImmutablePolygon(corners(x, y, radiusX, radiusY, numSides < 0 ? sidesFor(radiusX + radiusY) : numSides))
{
    /// <summary>Always a multiple of four, so that the shape is as wide and high as it should be.</summary>
    static int sidesFor(float size) => 4 * Math.Clamp((int)(size / 10), 2, 16);

    static Point[] corners(float x, float y, float radiusX, float radiusY, int count) =>
    [
        .. Enumerable.Range(0, count).Select(i => MathF.SinCos(MathF.Tau * i / count))
            .Select(turn => new Point(x + radiusX * turn.Cos, y + radiusY * turn.Sin)),
    ];
}
