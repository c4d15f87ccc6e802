namespace ContentBuild;

/// <summary>A fault in the sources: one line that says where it is and what is wrong.</summary>
public sealed class ContentException(string place, string fault) : Exception($"{place}: {fault}");
