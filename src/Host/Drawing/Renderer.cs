using System;

namespace Platform;

/// <summary>Draws the scene's tree.</summary>
public static class Renderer
{
    /// <summary>Set once the window's context is current. Pictures made for an earlier device turn blank.</summary>
    public static IDrawDevice Device { get; set; } = new NullDevice();

    /// <summary>The size of what is drawn into, in pixels.</summary>
    public static void Resize(int width, int height) => throw new NotImplementedException();

    /// <summary>Draws one frame; the caller presents it.</summary>
    public static void DrawFrame() => throw new NotImplementedException();

    /// <summary>What <see cref="DrawFrame"/> would draw now, a line for each painter, then the number of draw calls.</summary>
    public static string Listing() => throw new NotImplementedException();

    /// <summary>The frame that was just drawn, as a PNG without transparency. Call before presenting.</summary>
    public static byte[] FrameAsPng() => throw new NotImplementedException();

    /// <summary>Removes all nodes and goes back to the first state, keeping the device.</summary>
    public static void Reset() => throw new NotImplementedException();
}
