using System.Collections.Generic;

namespace pellatrove.graphics;

/// <summary>Text fields with points, made before they are needed.</summary>
[NotBuiltYet]
public static class ScoreTextPool
{
    /// <param name="config">How many to have of each text.</param>
    public static void warmUp(Dictionary<string, int> config)
    {
    }
}
