using System.Text.Json.Nodes;

namespace ContentBuild.Levels;

/// <summary>A boss who gives up when the player has done enough for some of the goals.</summary>
sealed record Boss
{
    /// <summary>The game's numbers for what he can throw, by levels.</summary>
    static readonly Dictionary<string, int[]> _blockers = new()
    {
        ["net"] = [1, 2],
        ["plate"] = [3, 4, 5, 6, 7],
        ["swirl"] = [14, 37],
        ["amber"] = [15, 16, 17, 18, 19, 20],
        ["water"] = [21, 26],
        ["ice"] = [22, 23, 36],
        ["sand"] = [24, 25],
        ["inkwell"] = [27, 28, 29],
        ["ink"] = [30],
        ["inkElement"] = [31, 32],
        ["flower"] = [33, 34, 35],
    };

    /// <summary>How much he bears.</summary>
    public required int Health { get; init; }

    /// <summary>The goals that hurt him, and how much each piece takes off his health.</summary>
    public required IReadOnlyDictionary<string, int> Hurts { get; init; }

    /// <summary>What he throws, with its level, such as "plate 2"; none for nothing.</summary>
    public string? Throws { get; init; }

    /// <summary>How many at a time, and every how many moves.</summary>
    public int Count { get; init; } = 2;
    public int Every { get; init; } = 3;

    /// <summary>Who takes so many percent off his health in the move of a throw is spared.</summary>
    public int Spares { get; init; } = 15;

    public IEnumerable<string> Faults(IReadOnlyDictionary<string, int> goals)
    {
        foreach (var stranger in Hurts.Keys.Except(goals.Keys))
            yield return $"{stranger} hurts the boss, but is no goal";
        if (Health < 1 || Hurts.Sum(task => task.Value * goals.GetValueOrDefault(task.Key)) < Health)
            yield return $"all that hurts the boss takes less than his health of {Health}";
        if (Throws != null && Thrown() == 0)
            yield return $"a boss can't throw \"{Throws}\", but {string.Join(", ", _blockers.Select(static b => $"{b.Key} 1 to {b.Value.Length}"))}";
        if (Count < 1 || Every < 1)
            yield return "a boss throws at least one blocker at a time, and every move at most";
    }

    public JsonObject ToGoal() => new()
    {
        ["type"] = "boss_fight",
        ["count"] = Health,
        ["bossSettings"] = new JsonObject { ["idSpawn"] = Thrown(), ["countSpawn"] = Count, ["moveSpawn"] = Every, ["percentSpawn"] = Spares },
    };

    int Thrown() => Throws?.Split(' ') is [var what, var level] && int.TryParse(level, out var number)
        ? _blockers.GetValueOrDefault(what)?.ElementAtOrDefault(number - 1) ?? 0
        : 0;
}

/// <summary>
/// An opponent who moves in turn with the player. He has the same goals, only that he paints dark what the player paints light,
/// and whoever reaches them first wins.
/// </summary>
static class Rival
{
    /// <summary>How he plays: at random, or always the best move that he sees.</summary>
    public static readonly string[] Ways = ["careless", "careful"];

    const string Light = "light", Dark = "dark";

    public static IEnumerable<string> Faults(string way, IReadOnlyDictionary<string, int> playersGoals)
    {
        if (!Ways.Contains(way))
            yield return $"a rival plays {string.Join(" or ", Ways)}, not {way}";
        if (playersGoals.ContainsKey(Dark))
            yield return "dark paint belongs to the rival, so it is no goal of the player";
    }

    /// <param name="playersGoals">With their counts.</param>
    public static JsonObject ToGoal(string way, IReadOnlyDictionary<string, int> playersGoals)
    {
        var isCareful = way == Ways[1];
        return new JsonObject
        {
            ["type"] = "boss_ai",
            ["count"] = playersGoals.Values.Sum(),
            ["bossSettings"] = new JsonObject
            {
                ["requirements"] = new JsonArray(
                    [.. playersGoals.Select(static goal => Level.Goal(goal.Key == Light ? Dark : goal.Key, goal.Value))]),
                ["testData"] = new JsonObject { ["ckQueue"] = isCareful, ["ckPriority"] = isCareful },
            },
        };
    }
}
