using pellatrove.quorlin.animation;
using vantex.geom;

namespace pollywink.ui.tree;

/// <summary>A fireball. Where it flies may move meanwhile.</summary>
sealed class Fireball(string key, Func<Point> from, Func<Point> to, RigwellAnimationClip clip)
{
    public readonly string key = key;
    public readonly RigwellAnimationClip clip = clip;
    Point? _start;
    float _progress;

    public float length => Point.distance(_start ??= from(), to());

    /// <summary>The part of its way that lies behind it.</summary>
    public float progress
    {
        get => _progress;
        set
        {
            _progress = value;
            var (start, end) = (_start ??= from(), to());
            (clip.x, clip.y) = (start.x + value * (end.x - start.x), start.y + value * (end.y - start.y));
            // It is drawn flying to the left.
            clip.rotation = MathF.Atan2(end.y - start.y, end.x - start.x) + MathF.PI;
        }
    }
}
