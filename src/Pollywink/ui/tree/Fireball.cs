using pellatrove.quorlin.animation;
using quorlin.display;

namespace pollywink.ui.tree;

/// <summary>A fireball on its way to a target, or back from it.</summary>
sealed class Fireball(string key, DisplayObject target, RigwellAnimationClip clip)
{
    public readonly string key = key;
    public readonly DisplayObject target = target;
    public readonly RigwellAnimationClip clip = clip;

    /// <summary>It has left.</summary>
    public bool isFlying;
}
