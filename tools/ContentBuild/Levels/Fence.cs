namespace ContentBuild.Levels;

/// <summary>A fence at some sides of a cell, over which no stone can be swapped.</summary>
sealed record Fence : IBoardPart
{
    const string Cell = "swapblocksData";

    /// <summary>Milliseconds for a way of one pixel; longer ways take less for each.</summary>
    const int Slowness = 65;

    static readonly string[] _sides = ["top", "bottom", "left", "right"];
    static readonly Dictionary<string, int> _ways = new() { ["once"] = 1, ["back"] = 2, ["round"] = 3 };

    public required Place At { get; init; }

    /// <summary>"top", "bottom", "left", "right".</summary>
    public required string[] Sides { get; init; }

    /// <summary>Where it goes, cell by cell; without any, it stays.</summary>
    public Place[] Path { get; init; } = [];

    /// <summary>"once" to the end of its path, "back" and forth, or "round" and round.</summary>
    public string Way { get; init; } = "back";

    /// <summary>After how many moves it goes on. Several take turns.</summary>
    public int[] Every { get; init; } = [1];

    /// <summary>The same on its way back; without any, the first ones hold there, too.</summary>
    public int[] EveryBack { get; init; } = [];

    /// <summary>Cells at a time.</summary>
    public int Speed { get; init; } = 1;

    public IEnumerable<Place> Places => Path.Prepend(At);

    public IEnumerable<string> Faults(Board board)
    {
        foreach (var hole in Places.Where(board.IsHole))
            yield return $"the fence at {At} can't stand in the hole at {hole}";
        if (Sides.Length == 0 || Sides.Except(_sides).Any())
            yield return $"the fence at {At} needs sides: {string.Join(", ", _sides)}";
        if (!_ways.ContainsKey(Way))
            yield return $"the fence at {At} can't go \"{Way}\"";
        if (Every.Length == 0 || Every.Concat(EveryBack).Append(Speed).Any(static number => number < 1))
            yield return $"the fence at {At} moves after one move or more, by one cell or more";
    }

    public void Write(Board board)
    {
        if (!board[At].TryGetValue(Cell, out var others))
            board[At][Cell] = others = new Dictionary<string, List<object>> { ["swapblocks"] = [] };
        ((Dictionary<string, List<object>>)others)["swapblocks"].Add(new
        {
            movable = Path.Length > 0,
            typeActivation = 1,
            typeMove = _ways[Way],
            distance = Speed,
            speedTime = Slowness,
            period = Every,
            backwardPeriod = EveryBack,
            conformation = Sides.Select(static side => side.ToUpperInvariant()),
            path = Path.Select(static place => new { x = place.X, y = place.Y }),
        });
    }
}
