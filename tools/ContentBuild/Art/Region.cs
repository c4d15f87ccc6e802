namespace ContentBuild.Art;

/// <summary>Where a picture lies in its atlas, in units of the design.</summary>
readonly record struct Region(string Name, int X, int Y, int Width, int Height);
