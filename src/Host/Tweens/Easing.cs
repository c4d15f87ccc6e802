namespace Platform;

/// <summary>The part of the way done at a time between 0 and 1.</summary>
public delegate float EaseCurve(float time, float overshoot, float period);

/// <summary>
/// The curves of motion by number: 0 is linear, then three for each kind (in, out, in-out):
/// sine 1, quadratic 4, cubic 7, quartic 10, elastic 22, back 25.
/// </summary>
public static class Easing
{
    static readonly EaseCurve?[] _curves = new EaseCurve?[28];

    static Easing()
    {
        _curves[0] = static (t, _, _) => t;
        Add(1, static (t, _, _) => 1 - MathF.Cos(t * MathF.PI / 2));
        Add(4, static (t, _, _) => t * t);
        Add(7, static (t, _, _) => t * t * t);
        Add(10, static (t, _, _) => t * t * t * t);
        Add(22, Elastic);
        Add(25, static (t, overshoot, _) => t * t * ((overshoot + 1) * t - overshoot));
        // By custom the halves of this one shoot over further, or hardly anything would be seen of it.
        _curves[27] = InOut(static (t, overshoot, _) => t * t * ((overshoot * 1.525f + 1) * t - overshoot * 1.525f));
    }

    public static EaseCurve Curve(int ease) =>
        (uint)ease < _curves.Length && _curves[ease] is { } curve ? curve
            : throw new ArgumentOutOfRangeException(nameof(ease), ease, "There is no such ease.");

    static void Add(int first, EaseCurve curve)
    {
        _curves[first] = curve;
        _curves[first + 1] = (t, overshoot, period) => 1 - curve(1 - t, overshoot, period);
        _curves[first + 2] = InOut(curve);
    }

    static EaseCurve InOut(EaseCurve curve) => (t, overshoot, period) => t < 0.5f
        ? curve(2 * t, overshoot, period) / 2
        : 1 - curve(2 - 2 * t, overshoot, period) / 2;

    static float Elastic(float t, float overshoot, float period)
    {
        var swing = period > 0 ? period : 0.3f;
        return -MathF.Pow(2, 10 * (t - 1)) * MathF.Sin((t - 1 - swing / 4) * 2 * MathF.PI / swing);
    }
}
