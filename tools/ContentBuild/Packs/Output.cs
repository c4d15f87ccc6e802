namespace ContentBuild.Packs;

/// <summary>A finished file.</summary>
readonly record struct Output(string Path, byte[] Bytes);
