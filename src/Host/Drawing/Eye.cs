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

    /// <summary>Units of the world for each pixel: exactly one, also on odd heights, whose half is rounded down.</summary>
    internal static float UnitsPerPixel => HalfHeight == Surface.Height / 2 ? 1 : 2 * HalfHeight / Surface.Height;

    internal static View View => ViewOn(Surface.Width, Surface.Height);

    /// <summary>The same part of the world on a target of another size.</summary>
    internal static View ViewOn(int width, int height) =>
        new(width, height, new Vec2(Place.X, Place.Y), Surface.Height * 0.5f * UnitsPerPixel, Back);

    /// <param name="pointer">In the surface's pixels from the top left, as <see cref="Pointer.Place"/> has it.</param>
    public static Vec2 ToWorld(Vec2 pointer) => new(
        Place.X + (pointer.X - Surface.Width * 0.5f) * UnitsPerPixel,
        Place.Y - (pointer.Y - Surface.Height * 0.5f) * UnitsPerPixel);
}
