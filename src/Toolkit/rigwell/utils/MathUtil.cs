namespace rigwell.utils;

/// <summary>The easing of key frames.</summary>
public static class MathUtil
{
    /// <param name="easing">From -1 (slow start) over 0 (even) to 1 (slow end), and on to 2 (slow at both ends).</param>
    public static float getEaseValue(float value, float easing) => easing switch
    {
        > 1 => blend(value, (float)(0.5 * (1 - Math.Cos(value * Math.PI))), easing - 1),
        > 0 => blend(value, 1 - (1 - value) * (1 - value), easing),
        < 0 => blend(value, value * value, -easing),
        _ => value,
    };

    static float blend(float value, float eased, float share) => (eased - value) * share + value;
}
