using Platform;

namespace quorlin.diagnostics;

/// <summary>Measures where nodes bring points.</summary>
public static class TransformExtension
{
    /// <returns>The point through the node's transform, moved on by where the parent's brings it.</returns>
    public static Vec2 LocalTransformPoint(this Node transform, Vec2 point) =>
        transform.ToWorld(point) + (transform.Parent?.ToWorld(point) ?? default);
}
