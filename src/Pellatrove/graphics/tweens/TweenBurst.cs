using corvant.data;
using quorlin.display;
using vantex.geom;

namespace pellatrove.graphics.tweens;

/// <summary>What was seen of a stone stays for a moment, and grows and shrinks until it bursts.</summary>
/// <param name="sizes">At least two, which it takes one after another in equal steps.</param>
public class TweenBurst(float seconds, params float[] sizes) : PooledThrow
{
    public float progress
    {
        get;
        set
        {
            field = value;
            var step = Math.Min((int)(value * (sizes.Length - 1)), sizes.Length - 2);
            var part = value * (sizes.Length - 1) - step;
            _gfx!.scaleX = _gfx.scaleY = float.Lerp(sizes[step], sizes[step + 1], part * part * (3 - 2 * part));
        }
    }

    public override void start(
        DisplayObject target, Point pointFrom, Point pointTo, Action? explosionCallback, object? tweenData = null)
    {
        take(target, pointFrom, explosionCallback);
        _duration = seconds;
        fly(this, seconds, new TweenLiteVars().prop(nameof(progress), 1));
    }
}
