namespace ContentBuild.Clips;

/// <summary>Pictures that move together, ready to be written into a skeleton.</summary>
sealed record Clip(string Name, ClipSource Source, IReadOnlyList<Animation> Animations);
