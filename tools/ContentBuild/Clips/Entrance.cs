namespace ContentBuild.Clips;

/// <summary>How things appear that then stay: shared by all clips that name it.</summary>
sealed record Entrance
{
    public required float Time { get; init; }

    /// <summary>Of the whole picture.</summary>
    public required Track Scale { get; init; }

    public IReadOnlyList<Part> Below { get; init; } = [];
    public IReadOnlyList<Part> Above { get; init; } = [];
}
