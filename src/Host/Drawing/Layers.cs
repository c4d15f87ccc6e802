namespace Platform;

/// <summary>The drawing layers that painters can name, the lowest first.</summary>
public static class Layers
{
    public static IReadOnlyList<int> Ids { get; } = Enumerable.Range(0, 256).ToArray();
}
