/*
 * Holds a colour as four floats, so that particle code can add, subtract and scale it over time.
 * The operators don't clamp; the range is enforced on the way to bytes, which toArgb and toRgb
 * also pass through.
 */
using Platform;
using quorlin.utils;

namespace quorlin.particles;

/// <summary>A colour whose parts go from 0 to 1, and may leave that range while they change.</summary>
public struct ColorArgb(float red, float green, float blue, float alpha)
{
    public float red = red, green = green, blue = blue, alpha = alpha;

    /// <param name="color">As 0xRRGGBB.</param>
    public static ColorArgb fromRgb(uint color) => fromArgb(color | 0xFF000000);

    /// <param name="color">As 0xAARRGGBB.</param>
    public static ColorArgb fromArgb(uint color) =>
        new(Color.getRed(color) / 255f, Color.getGreen(color) / 255f, Color.getBlue(color) / 255f, Color.getAlpha(color) / 255f);

    public static ColorArgb operator +(ColorArgb a, ColorArgb b) =>
        new(a.red + b.red, a.green + b.green, a.blue + b.blue, a.alpha + b.alpha);

    /// <summary>
    /// Alpha is subtracted like the other parts, so a difference of two opaque colours has alpha 0.
    /// </summary>
    public static ColorArgb operator -(ColorArgb a, ColorArgb b) => a + b * -1;

    public static ColorArgb operator *(ColorArgb a, float by) => new(a.red * by, a.green * by, a.blue * by, a.alpha * by);

    public readonly uint toRgb() => toArgb() & 0xFFFFFF;

    public readonly uint toArgb()
    {
        var color = toEngineColor32();
        // The bytes widen to int before the shift, so an alpha of 128 or more makes the number
        // negative until the cast to uint.
        return (uint)(color.A << 24 | color.R << 16 | color.G << 8 | color.B);
    }

    public readonly Rgba8 toEngineColor32() => new(toByte(red), toByte(green), toByte(blue), toByte(alpha));

    /// <summary>
    /// Cuts off the fraction: 0.5 gives 127, and 1.2 counts as 1 and gives 255.
    /// </summary>
    static byte toByte(float part) => (byte)(Math.Clamp(part, 0, 1) * 255);
}
