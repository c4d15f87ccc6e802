using System;

namespace Platform;

/// <summary>The camera: which part of the world the surface shows.</summary>
public static class Eye
{
    /// <summary>Half the height of what is seen, in the world's units.</summary>
    public static float HalfHeight { get; set; }

    /// <summary>The world's point in the middle of the surface.</summary>
    public static Vec3 Place { get; set; }

    /// <summary>The colour behind everything.</summary>
    public static Rgba Back { get; set; } = Rgba.Black;

    /// <param name="pointer">In the surface's pixels from the bottom left.</param>
    public static Vec2 ToWorld(Vec2 pointer) => throw new NotImplementedException();
}
