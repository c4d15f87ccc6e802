using quorlin.display;
using vantex.geom;

namespace pellatrove.tutorial.drowers;

/// <summary>Dims all but a part of the interface.</summary>
/// <param name="bounds">From the origin of the thing.</param>
public class DrawBlockerForUI(DisplayObject sprite, Rectangle bounds) : DrowerBase
{
    /// <summary>Of a corner, as a share of the shorter side.</summary>
    const float RADIUS = 0.25f;

    public override void render()
    {
        _viewBlocker.reset();
        var hole = between(place(sprite, bounds.x, bounds.y), place(sprite, bounds.right, bounds.bottom));
        dimAround(hole);
        foreach (var corner in CORNERS) soften(hole, RADIUS * MathF.Min(hole.width, hole.height), corner);
    }
}
