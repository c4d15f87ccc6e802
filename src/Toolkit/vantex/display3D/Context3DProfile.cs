namespace vantex.display3D;

/// <summary>Names of graphics profiles.</summary>
public static class Context3DProfile
{
    public const string BASELINE = "baseline";
    public const string BASELINE_CONSTRAINED = "baselineConstrained";
}
