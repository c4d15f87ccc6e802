namespace Platform;

/// <summary>A screen as the system measures its windows: in points on Wayland and macOS, in pixels elsewhere.</summary>
/// <param name="Scale">The length of a point. It is 2 where the system asks its programs to draw everything twice as large.</param>
readonly record struct Screen(int X, int Y, int Width, int Height, float Scale);
