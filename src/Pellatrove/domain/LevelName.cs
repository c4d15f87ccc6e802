using System.Globalization;

namespace pellatrove.domain;

/// <summary>What levels are called on maps, and where one is chosen: "lvl" and the number.</summary>
public static class LevelName
{
    public const string PREFIX = "lvl";

    public static string of(int level) => PREFIX + level.ToString(CultureInfo.InvariantCulture);

    /// <returns>0 for what is no level.</returns>
    public static int numberOf(string? name) =>
        int.TryParse(name?.Replace(PREFIX, null), CultureInfo.InvariantCulture, out var number) ? number : 0;
}
