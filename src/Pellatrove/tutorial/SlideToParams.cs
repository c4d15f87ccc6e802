using quorlin.display;

namespace pellatrove.tutorial;

/// <summary>A slide of the pointing hand.</summary>
/// <param name="delay">Its seconds.</param>
public class SlideToParams(double delay, DisplayObject target, int x = 0, int y = 0)
{
    public readonly double delay = delay;
    public readonly DisplayObject target = target;
    public readonly int x = x, y = y;
}
