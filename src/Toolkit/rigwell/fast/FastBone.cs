namespace rigwell.fast;

/// <summary>A bone of an armature on screen.</summary>
[NotBuiltYet]
public class FastBone;
