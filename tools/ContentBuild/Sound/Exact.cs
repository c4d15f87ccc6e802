namespace ContentBuild.Sound;

/// <summary>Functions that give the same bits on every machine, unlike the library's sine and powers.</summary>
static class Exact
{
    public static double Sine(double turns)
    {
        var x = turns - Math.Floor(turns + 0.5);
        if (x > 0.25)
            x = 0.5 - x;
        if (x < -0.25)
            x = -0.5 - x;
        x *= 6.283185307179586;
        var s = 1.0;
        for (var k = 18; k > 0; k -= 2)
            s = 1 - s * x * x / (k * (k + 1));
        return s * x;
    }

    public static double Exp2(double x)
    {
        var whole = Math.Floor(x);
        var f = (x - whole) * 0.6931471805599453;
        var s = 1.0;
        for (var k = 16; k > 0; k--)
            s = 1 + s * f / k;
        return Math.ScaleB(s, (int)whole);
    }

    /// <summary>The height at <paramref name="t"/> of a line through [time, value] points, level before the first and after the last.</summary>
    public static double Line(double[][] points, double t)
    {
        var a = points[0];
        if (t <= a[0])
            return a[1];
        foreach (var b in points)
        {
            if (t < b[0])
                return a[1] + (b[1] - a[1]) * (t - a[0]) / (b[0] - a[0]);
            a = b;
        }
        return a[1];
    }
}
