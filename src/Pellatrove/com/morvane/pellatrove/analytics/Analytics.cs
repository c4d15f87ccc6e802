using System;
using pellatrove;

namespace com.morvane.pellatrove.analytics;

/// <summary>Reports to the services that count what happens in the game.</summary>
[NotBuiltYet]
public static class Analytics
{
    public static void trackDesign(string @event, double value, string? area = null)
    {
    }

    /// <summary>Names a level, in the group of players that has it.</summary>
    public static string areaLevel(int lv) =>
        FormattableString.Invariant($"Group{ApplicationConfig.getInstance().testAB}:Level_{lv:000}");
}
