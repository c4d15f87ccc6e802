namespace Platform;

/// <summary>A target's size and the part of the world that it shows.</summary>
readonly struct View(int width, int height, Vec2 centre, float halfHeight, Rgba back)
{
    public readonly int Width = width, Height = height;
    public readonly Vec2 Centre = centre;
    public readonly Vec2 Half = new(halfHeight * width / height, halfHeight);
    public readonly Rgba Back = back;

    /// <summary>How many pixels a unit of the world takes.</summary>
    public float Zoom => Height / (2 * Half.Y);

    /// <summary>Pixels from the top left corner.</summary>
    public Vec2 ToPixels(Vec2 world) => new((world.X - Centre.X + Half.X) * Zoom, (Centre.Y + Half.Y - world.Y) * Zoom);
}
