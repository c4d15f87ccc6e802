using System.Text.Json;

namespace ContentBuild.Levels;

/// <summary>All ways of a level on which stones climb.</summary>
/// <param name="Rule">How stones learn it.</param>
sealed record Climbs(IReadOnlyList<Climb> List, IReadOnlyDictionary<string, JsonElement>? Rule) : IBoardPart
{
    public IEnumerable<Place> Places => List.SelectMany(static climb => climb.Beside.Append(climb.From).Append(climb.To));

    public IEnumerable<string> Faults(Board board)
    {
        if (List.Count > 0 && Rule == null)
            yield return "nothing in \"falls\" says how many stones \"climb\"";
        if (Rule != null && !Rule.ContainsKey("onField") && !Rule.ContainsKey("period"))
            yield return "\"climb\" needs \"onField\" or a \"period\", or all stones at the start learn it";
        foreach (var climb in List.Where(static climb => climb.From.X != climb.To.X || climb.From.Y <= climb.To.Y))
            yield return $"nobody climbs straight up from {climb.From} to {climb.To}";
        foreach (var hole in Places.Where(board.IsHole))
            yield return $"nobody can climb from or to the hole at {hole}";
        var ends = List.SelectMany(static climb => new[] { climb.From, climb.To });
        foreach (var twice in ends.GroupBy(static place => place).Where(static places => places.Count() > 1))
            yield return $"two climbs share {twice.Key}";
    }

    public void Write(Board board)
    {
        foreach (var climb in List)
        {
            var beside = climb.Beside.Select(static place => new { x = place.X, y = place.Y });
            board[climb.From]["climbData"] = new { type = 1, area = beside };
            board[climb.To]["climbData"] = new { type = 2, visible = true };
        }
    }
}

/// <summary>Where stones learn to climb, and where they leave the board.</summary>
sealed record Climb
{
    public required Place From { get; init; }
    public required Place To { get; init; }

    /// <summary>Other cells in which they may learn it.</summary>
    public Place[] Beside { get; init; } = [];
}
