namespace ContentBuild.Clips;

/// <summary>A movement as its author describes it: pictures from the lowest to the highest.</summary>
record Movement
{
    public IReadOnlyList<Part> Parts { get; init; } = [];

    /// <summary>Degrees by which all of it is turned around its middle.</summary>
    public float Turned { get; init; }

    /// <summary>Seconds of one round of an endless movement.</summary>
    public float? Loop { get; init; }

    /// <summary>Seconds of a movement that ends; without it, as long as its tracks.</summary>
    public float? Time { get; init; }
}
