using pellatrove.misc;

namespace pellatrove.game.requirements;

/// <summary>Goals and counters, as short as a table needs them.</summary>
static class Goals
{
    /// <summary>Reads a goal from its record, with ' for ".</summary>
    public static LevelRequirement goal(string json)
    {
        var record = JsonExtension.jsonToDictionary($"{{{json}}}".Replace('\'', '"'))!;
        if (record["area"] is ValueMap area) record["area"] = Area.fromObj(area);
        return new LevelRequirement(record);
    }

    public static List<LevelRequirement> goals(string list) => [.. System.Linq.Enumerable.Select(list.Split("; "), goal)];

    /// <summary>Enters counts such as "red 3, ice 1".</summary>
    public static void set(this LevelCounter counter, string counts)
    {
        foreach (var count in counts.Split(", ", System.StringSplitOptions.RemoveEmptyEntries))
            counter.setCounterValue(count.Split(' ')[0], int.Parse(count.Split(' ')[1]));
    }
}
