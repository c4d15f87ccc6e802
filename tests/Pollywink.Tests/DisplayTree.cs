using quorlin.display;

namespace Pollywink.Tests;

/// <summary>Finds things wherever they lie on the screen.</summary>
static class DisplayTree
{
    /// <summary>In drawing order, also what can't be seen.</summary>
    public static IEnumerable<DisplayObject> withAllInside(this DisplayObject thing) =>
        ((thing as DisplayObjectContainer)?.children ?? []).SelectMany(withAllInside).Prepend(thing);
}
