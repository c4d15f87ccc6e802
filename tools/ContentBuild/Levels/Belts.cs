namespace ContentBuild.Levels;

/// <summary>All belts of a level.</summary>
sealed record Belts(IReadOnlyList<Belt> List) : IBoardPart
{
    public IEnumerable<Place> Places => List.SelectMany(static belt => belt.Path);

    public IEnumerable<string> Faults(Board board)
    {
        foreach (var twice in Places.GroupBy(static place => place).Where(static places => places.Count() > 1))
            yield return $"two belts, or two parts of one, share {twice.Key}";
        foreach (var hole in Places.Where(board.IsHole))
            yield return $"no belt can cross the hole at {hole}";
        foreach (var fault in List.SelectMany(static belt => belt.Faults()))
            yield return fault;
    }

    public void Write(Board board)
    {
        foreach (var (index, belt) in List.Index())
            belt.Write(board, index + 1);
    }
}

/// <summary>A belt over cells, which carries on all that lies on them.</summary>
sealed record Belt
{
    static readonly Dictionary<string, string> _loads = new()
    {
        ["entrances"] = "moveDrop", ["ghosts"] = "moveGhostSpawn", ["climbers"] = "moveClimbSpawn", ["clinches"] = "moveClinch",
    };

    /// <summary>Its cells, in the order in which it runs. After the last comes the first.</summary>
    public required Place[] Path { get; init; }

    /// <summary>After how many moves it runs.</summary>
    public int Every { get; init; } = 1;

    /// <summary>The number of the buttons and levers that move it, instead of moves.</summary>
    public int Button { get; init; }

    /// <summary>It moves when something explodes on it, instead.</summary>
    public bool WhenHit { get; init; }

    /// <summary>Cells at a time.</summary>
    public int Speed { get; init; } = 1;

    /// <summary>What of its places it takes along: "entrances", "ghosts" and so on. All else stays.</summary>
    public string[] Carries { get; init; } = [];

    /// <summary>Whether stones come to the cell through a portal.</summary>
    bool IsExit(int index) =>
        Path.Length == 2 && index == 0 || !Path[index].IsBeside(Path[(index + Path.Length - 1) % Path.Length]);

    public IEnumerable<string> Faults()
    {
        if (Path.Length < 2)
        {
            yield return "a belt needs two cells or more";
            yield break;
        }
        if (Every < 1 || Speed < 1)
            yield return $"the belt at {Path[0]} moves after one move or more, by one cell or more";
        foreach (var load in Carries.Where(static load => !_loads.ContainsKey(load)))
            yield return $"the belt at {Path[0]} can't carry \"{load}\"";
        foreach (var lonely in Path.Where((_, i) => IsExit(i) && IsExit((i + 1) % Path.Length)))
            yield return $"the belt has no neighbour of {lonely}";
    }

    /// <param name="number">Belts with lower ones move first.</param>
    public void Write(Board board, int number)
    {
        // The game takes the first portal for an exit.
        var first = Enumerable.Range(0, Path.Length).FirstOrDefault(IsExit);
        var path = Path.Skip(first).Concat(Path.Take(first));
        var ends = path.Where(place => Array.IndexOf(Path, place) is var i && (IsExit(i) || IsExit((i + 1) % Path.Length)));
        var data = new Dictionary<string, object>
        {
            ["id"] = Button > 0 ? Button : number,
            ["typeActivation"] = Button > 0 ? 2 : WhenHit ? 3 : 1,
            ["speed"] = Speed,
            ["period"] = Every,
            ["path"] = path.Skip(1).Select(Position),
            ["portals"] = ends.Select(Position),
            ["glowed"] = Button > 0,
        };
        foreach (var load in Carries)
            data[_loads[load]] = true;
        board[Path[first]]["conveyorData"] = data;

        static object Position(Place place) => new { x = place.X, y = place.Y };
    }
}
