using Platform;

namespace Marrish.Qarvel;

/// <summary>Where parameter builders get their parameter sets; each is new.</summary>
public static class QarvelPrmsPool
{
    public static TweenSettings getFromPool() => new();
}
