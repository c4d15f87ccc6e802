using Platform;
using quorlin.display;
using vantex.geom;

namespace Walk;

/// <summary>The player's hand. Each movement takes some frames, and gives the seconds until the next.</summary>
static class Mouse
{
    public static IEnumerable<float> Press(DisplayObject? thing) => thing == null ? [] : Click(Sight.MiddleOf(thing));

    public static IEnumerable<float> Click(Point place) => Drag(place, place);

    public static IEnumerable<float> Drag(Point from, Point to) => Draw([from, Between(from, to), to]);

    /// <summary>Presses the button all the way.</summary>
    public static IEnumerable<float> Draw(IReadOnlyList<Point> way)
    {
        Host.Point(way[0].x, way[0].y, false);
        yield return 0;
        foreach (var place in way)
        {
            Host.Point(place.x, place.y, true);
            yield return 0;
        }
        Host.Point(way[^1].x, way[^1].y, false);
        yield return 0.1f;
    }

    static Point Between(Point from, Point to) => new((from.x + to.x) / 2, (from.y + to.y) / 2);
}
