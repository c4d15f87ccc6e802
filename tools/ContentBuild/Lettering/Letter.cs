using System.Text.Json;

namespace ContentBuild.Lettering;

/// <summary>A letter's pen strokes, and other letters that stand in it, each with its name and its place.</summary>
sealed record Letter
{
    public required float Advance { get; init; }
    public IReadOnlyList<float[][]> Strokes { get; init; } = [];
    public IReadOnlyList<JsonElement[]> Parts { get; init; } = [];
}
