using Platform;
using vantex.geom;

namespace quorlin.platform;

/// <summary>Tells which part of the screen nothing covers.</summary>
public static class GetSaveBounds
{
    /// <summary>All of it: windows have neither notches nor round corners.</summary>
    public static Rectangle GetSafeArea() => new(0, 0, Surface.Width, Surface.Height);
}
