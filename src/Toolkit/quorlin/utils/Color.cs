/*
 * Takes packed colour numbers apart by shifting the wanted byte down and cutting off the rest, and
 * builds the host's colour values from the parts. The alpha of those values comes only from the
 * separate argument, so bits above the red are ignored there.
 */
using Platform;

namespace quorlin.utils;

/// <summary>Named colours as 0xRRGGBB, and the host's forms of such a colour with an alpha from 0 to 1.</summary>
public static class Color
{
    public const uint WHITE = 0xFFFFFF;
    public const uint SILVER = 0xC0C0C0;
    public const uint GRAY = 0x808080;
    public const uint BLACK = 0x000000;
    public const uint RED = 0xFF0000;
    public const uint MAROON = 0x800000;
    public const uint YELLOW = 0xFFFF00;
    public const uint OLIVE = 0x808000;
    public const uint LIME = 0x00FF00;
    public const uint GREEN = 0x008000;
    public const uint AQUA = 0x00FFFF;
    public const uint TEAL = 0x008080;
    public const uint BLUE = 0x0000FF;
    public const uint NAVY = 0x000080;
    public const uint FUCHSIA = 0xFF00FF;
    public const uint PURPLE = 0x800080;

    /// <param name="color">As 0xAARRGGBB.</param>
    public static byte getAlpha(uint color) => (byte)(color >> 24);

    /// <summary>
    /// The cast keeps the lowest eight bits: 0xFF8040 shifted by 16 is 0xFF, and shifted by 8 for
    /// the green it is 0xFF80, cut to 0x80.
    /// </summary>
    public static byte getRed(uint color) => (byte)(color >> 16);

    public static byte getGreen(uint color) => (byte)(color >> 8);

    public static byte getBlue(uint color) => (byte)color;

    public static Rgba toEngineColor(uint color, float alpha) =>
        new(getRed(color) / 255f, getGreen(color) / 255f, getBlue(color) / 255f, alpha);

    /// <summary>
    /// Expects an alpha from 0 to 1 and drops the fraction: 0.5 gives 127.5, stored as 127.
    /// </summary>
    public static Rgba8 toEngineColor32(uint color, float alpha) =>
        new(getRed(color), getGreen(color), getBlue(color), (byte)(int)(alpha * 255));
}
