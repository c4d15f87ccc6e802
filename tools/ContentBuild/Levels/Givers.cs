namespace ContentBuild.Levels;

/// <summary>Chests that open after some hits, and throw what they hold onto the board.</summary>
sealed record Chest : IBoardPart
{
    const int MostHits = 3;

    public required Place[] At { get; init; }

    /// <summary>Until it opens, each time anew.</summary>
    public int Hits { get; init; } = 1;

    /// <summary>After how many throws it leaves the board; 0 for never.</summary>
    public int Throws { get; init; } = 1;

    /// <summary>What it holds, and how many stones become that: kinds of stones, effects, or "mark".</summary>
    public required IReadOnlyDictionary<string, int> Gives { get; init; }

    /// <summary>How likely it holds some of these, in percent; all others are sure.</summary>
    public IReadOnlyDictionary<string, int> Chance { get; init; } = new Dictionary<string, int>();

    /// <summary>The levels of blockers among them.</summary>
    public IReadOnlyDictionary<string, int> Levels { get; init; } = new Dictionary<string, int>();

    public IEnumerable<Place> Places => At;
    public IEnumerable<string> Brings => Gives.Keys;

    public IEnumerable<string> Faults(Board board)
    {
        foreach (var hole in At.Where(board.IsHole))
            yield return $"no chest can be in the hole at {hole}";
        if (Hits is < 1 or > MostHits || Throws < 0)
            yield return $"the chest at {At[0]} opens after 1 to {MostHits} hits, and throws once or more; 0 never ends";
        if (Gives.Count == 0 || Gives.Values.Any(static count => count < 1))
            yield return $"the chest at {At[0]} needs something to give, said as {{\"effect_bomb\": 2}}";
        foreach (var stranger in Chance.Keys.Concat(Levels.Keys).Except(Gives.Keys))
            yield return $"the chest at {At[0]} doesn't give {stranger}";
    }

    public void Write(Board board)
    {
        foreach (var place in At)
        {
            board[place]["chest"] = Hits;
            board[place]["chestData"] = new
            {
                levelCount = Hits,
                cycleCount = Throws,
                counts = Gives,
                chance = Gives.Keys.ToDictionary(static what => what, what => Chance.GetValueOrDefault(what, 100)),
                levels = Levels,
            };
        }
    }
}

/// <summary>Flowers whose blossoms are taken by stones of their colours.</summary>
sealed record Flower : IBoardPart
{
    public required Place[] At { get; init; }

    /// <summary>One to three colours; "random_type" for any, "regular_any" for one that is chosen when the level begins.</summary>
    public required string[] Wants { get; init; }

    public IEnumerable<Place> Places => At;

    public IEnumerable<string> Faults(Board board)
    {
        foreach (var hole in At.Where(board.IsHole))
            yield return $"no flower can be in the hole at {hole}";
        if (Wants.Length is 0 or > 3 || Wants.Except(Names.Colours).Except(["random_type", "regular_any"]).Any())
            yield return $"the flower at {At[0]} wants one to three colours, not {string.Join(", ", Wants)}";
    }

    public void Write(Board board)
    {
        foreach (var place in At)
        {
            board[place][$"effect_flower_{Wants.Length}"] = 1;
            board[place]["flowerColorsData"] = new { id = 0, stoneTypes = Wants };
        }
    }
}

/// <summary>A column, which stops blasts until each of its cells has been hit.</summary>
/// <param name="Cells">In a row or one above the other.</param>
sealed record Column(Place[] Cells) : IBoardPart
{
    /// <summary>What may lie on the ground under it.</summary>
    static readonly string[] _ground = ["ice", "puddle", "dropArrow"];

    public IEnumerable<Place> Places => Cells;

    public IEnumerable<string> Faults(Board board)
    {
        var steps = Cells.Zip(Cells.Skip(1), static (a, b) => (b.X - a.X, b.Y - a.Y)).Distinct().ToList();
        if (Cells.Length < 2 || steps.Count != 1 || !Cells[0].IsBeside(Cells[1]))
            yield return $"a column stands on two or more cells in a line: {string.Join(' ', Cells)}";
        foreach (var taken in Cells.Where(place => board.IsHole(place) || board[place].Keys.Except(_ground).Any()))
            yield return $"a column can't stand at {taken}, where something else is";
    }

    public void Write(Board board) => board[Cells[0]]["columnData"] =
        new { color = 0, area = Cells.Skip(1).Select(static place => new { x = place.X, y = place.Y }) };
}
