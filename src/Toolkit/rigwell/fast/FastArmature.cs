namespace rigwell.fast;

/// <summary>A skeleton on screen.</summary>
[NotBuiltYet]
public class FastArmature;
