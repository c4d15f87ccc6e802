namespace ContentBuild.Levels;

/// <summary>What the ghosts of a level do. They appear in cells with "ghostSpawn".</summary>
sealed record Ghosts : IBoardPart
{
    const string Haunted = "ghostSpawn";

    /// <summary>What they may look for, with its number in the game.</summary>
    static readonly Dictionary<string, int> _targets = new()
    {
        ["red"] = 1, ["orange"] = 2, ["yellow"] = 3, ["green"] = 4, ["blue"] = 5, ["purple"] = 6, ["pink"] = 7, ["craft"] = 8,
        ["line"] = 10, ["bomb"] = 11, ["super"] = 12, ["swipe"] = 13, ["square"] = 14, ["key"] = 15, ["climb"] = 16, ["energy"] = 17,
        ["mark"] = 18, ["puddle"] = 19, ["ice"] = 20, ["cellColor"] = 21, ["ink"] = 22, ["road"] = 23, ["poster"] = 24,
    };

    /// <summary>Haunted cells besides those of the board's picture.</summary>
    public Place[] At { get; init; } = [];

    /// <summary>How many there are at a time. 0 leaves those of the board.</summary>
    public int OnField { get; init; }

    /// <summary>After how many moves they change their places. 0 lets them stay.</summary>
    public int Every { get; init; }

    /// <summary>How many come in all. 0 is without end.</summary>
    public int Count { get; init; }

    /// <summary>Kinds of stones, bonuses and layers in whose place they like to appear.</summary>
    public IReadOnlyList<string> Seek { get; init; } = [];

    public IEnumerable<Place> Places => At;

    public IEnumerable<string> Brings => ["ghost"];

    public IEnumerable<string> Faults(Board board)
    {
        if (OnField < 0 || Every < 0 || Count < 0)
            yield return "ghosts can't be fewer than none";
        if (At.Length == 0 && !board.Cells.Any(static cell => cell.Value.ContainsKey(Haunted)))
            yield return "its ghosts need cells to haunt";
        foreach (var hole in At.Where(board.IsHole))
            yield return $"no ghost can appear in the hole at {hole}";
        foreach (var unknown in Seek.Where(static target => !_targets.ContainsKey(target)))
            yield return $"ghosts can't look for {unknown}, but for {string.Join(", ", _targets.Keys)}";
    }

    public void Write(Board board)
    {
        foreach (var place in At)
            board[place][Haunted] = 1;
    }

    /// <summary>As the game names it.</summary>
    public object ToGame() => new
    {
        period = Every,
        onFieldCount = OnField,
        levelCount = Count,
        targets = string.Join(',', Seek.Select(static target => _targets[target])),
    };
}
