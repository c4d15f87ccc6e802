/*
 * Copies, compares and subtracts colours by their four multipliers, and holds one shared neutral
 * colour; nothing else in a ColorTransformLite is looked at.
 */
using rigwell.objects;

namespace rigwell.utils;

/// <summary>Compares and subtracts colours.</summary>
public static class ColorTransformUtil
{
    /// <summary>Changes nothing. Not to be written to.</summary>
    public static readonly ColorTransformLite originalColor = new();

    /// <summary>
    /// Gives a separate object, which may be changed even when the source is originalColor.
    /// </summary>
    public static ColorTransformLite cloneColor(ColorTransformLite color) => new()
    {
        alphaMultiplier = color.alphaMultiplier,
        redMultiplier = color.redMultiplier,
        greenMultiplier = color.greenMultiplier,
        blueMultiplier = color.blueMultiplier,
    };

    /// <summary>
    /// Compares exactly, without tolerance, so values that differ only by rounding count as
    /// different.
    /// </summary>
    public static bool isEqual(ColorTransformLite color1, ColorTransformLite color2) =>
        color1.alphaMultiplier == color2.alphaMultiplier
        && color1.redMultiplier == color2.redMultiplier
        && color1.greenMultiplier == color2.greenMultiplier
        && color1.blueMultiplier == color2.blueMultiplier;

    /// <summary>
    /// Each channel is read before it is written, so the result may be one of the two inputs.
    /// Values aren't clamped: 0.5 minus 1 gives -0.5.
    /// </summary>
    public static void minus(ColorTransformLite color1, ColorTransformLite color2, ColorTransformLite @out)
    {
        @out.alphaMultiplier = color1.alphaMultiplier - color2.alphaMultiplier;
        @out.redMultiplier = color1.redMultiplier - color2.redMultiplier;
        @out.greenMultiplier = color1.greenMultiplier - color2.greenMultiplier;
        @out.blueMultiplier = color1.blueMultiplier - color2.blueMultiplier;
    }
}
