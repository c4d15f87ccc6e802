using System.Collections.Generic;
using Platform;
using quorlin.display;
using vantex.geom;

namespace Walk;

/// <summary>The player's hand. Each movement takes some frames, and gives the seconds until the next.</summary>
static class Mouse
{
    public static IEnumerable<float> Press(DisplayObject? thing) => thing == null ? [] : Click(Sight.MiddleOf(thing));

    public static IEnumerable<float> Click(Point place) => Drag(place, place);

    public static IEnumerable<float> Drag(Point from, Point to)
    {
        Host.Point((float)from.x, (float)from.y, false);
        yield return 0;
        for (var way = 0f; way <= 1; way += 0.5f)
        {
            Host.Point((float)(from.x + (to.x - from.x) * way), (float)(from.y + (to.y - from.y) * way), true);
            yield return 0;
        }
        Host.Point((float)to.x, (float)to.y, false);
        yield return 0.1f;
    }
}
