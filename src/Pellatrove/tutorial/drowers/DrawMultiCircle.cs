using pellatrove.tutorial.blockerData;
using vantex.geom;

namespace pellatrove.tutorial.drowers;

/// <summary>Dims all but circles around things. Touches pass through the corners around them, too.</summary>
public class DrawMultiCircle(List<CircleBlockerData> list) : DrowerBase
{
    public override void render()
    {
        _viewBlocker.reset();
        var holes = list.Select(squareAround).ToList();
        dimAround(holes);
        foreach (var hole in holes)
            foreach (var corner in CORNERS) soften(hole, hole.width / 2, corner);
    }

    /// <summary>On the screen.</summary>
    protected virtual float radiusOf(CircleBlockerData circle) => circle.radius * _viewBlocker.scaleX;

    Rectangle squareAround(CircleBlockerData circle)
    {
        circle.global = circle.sprite.localToGlobal(new Point(circle.x, circle.y));
        var centre = _viewBlocker.globalToLocal(circle.global);
        var radius = MathF.Round(radiusOf(circle));
        return new Rectangle(MathF.Round(centre.x) - radius, MathF.Round(centre.y) - radius, 2 * radius, 2 * radius);
    }
}
