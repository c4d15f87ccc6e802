using System.Text.Json.Serialization;

namespace ContentBuild.Levels;

/// <summary>All platforms of a level.</summary>
sealed record Platforms(IReadOnlyList<Platform> List) : IBoardPart
{
    public IEnumerable<Place> Places => List.SelectMany(static platform => platform.Cells.Concat(platform.Path));

    public IEnumerable<string> Faults(Board board)
    {
        var covered = List.SelectMany(static platform => platform.Cells).ToList();
        foreach (var twice in covered.GroupBy(static place => place).Where(static places => places.Count() > 1))
            yield return $"two platforms share {twice.Key}";
        foreach (var hole in covered.Where(board.IsHole))
            yield return $"the platform at {hole} has no cell there";
        foreach (var fault in List.SelectMany(platform => platform.Faults(place => board.Has(place) && (board.IsHole(place) || covered.Contains(place)))))
            yield return fault;
    }

    public void Write(Board board)
    {
        foreach (var (index, platform) in List.Index())
            board[platform.Cells[0]]["platformData"] = platform.ToGame(index + 1);
        foreach (var column in List.SelectMany(static platform => platform.Covered()).GroupBy(static place => place.X))
            LetStonesEnterAt(board, column.MinBy(static place => place.Y));
    }

    /// <summary>Whoever comes to the top of a column gets the stones that enter there; without a platform, they fall on.</summary>
    static void LetStonesEnterAt(Board board, Place top)
    {
        var entrance = board.Cells.FirstOrDefault(cell => cell.Key.X == top.X && cell.Value.ContainsKey("dropArrow"));
        if (entrance.Value != null && entrance.Key.Y <= top.Y)
            return;
        entrance.Value?.Remove("dropArrow");
        board[top]["dropArrow"] = "regular";
    }
}

/// <summary>Cells that travel together over holes, with all that lies on them.</summary>
sealed record Platform
{
    static readonly Dictionary<string, int> _ways = new()
    {
        ["once"] = 1, ["back"] = 2, ["round"] = 3, ["clockwise"] = 4, ["anticlockwise"] = 5,
    };

    static readonly Dictionary<string, string> _loads = new()
    {
        ["entrances"] = "moveDrop", ["teleports"] = "moveTeleport", ["ghosts"] = "moveGhostSpawn", ["runes"] = "moveRuneOut",
        ["climbers"] = "moveClimbSpawn", ["climbEnds"] = "moveClimbEnd", ["clinches"] = "moveClinch",
    };

    /// <summary>Where it is at first. It may turn around the first one.</summary>
    public required Place[] Cells { get; init; }

    /// <summary>Where the first cell goes, step by step.</summary>
    public Place[] Path { get; init; } = [];

    /// <summary>"once" to the end of its path, "back" and forth, "round" and round; "clockwise" or "anticlockwise" it turns.</summary>
    public string Way { get; init; } = "back";

    /// <summary>After how many moves it goes on. Several take turns.</summary>
    public int[] Every { get; init; } = [1];

    /// <summary>The same on its way back; without any, the first ones hold there, too.</summary>
    public int[] EveryBack { get; init; } = [];

    /// <summary>The number of the buttons and levers that move it, instead of moves.</summary>
    public int Button { get; init; }

    /// <summary>It moves when something explodes on it, instead.</summary>
    public bool WhenHit { get; init; }

    /// <summary>Steps at a time.</summary>
    public int Speed { get; init; } = 1;

    /// <summary>It waits for other platforms in its way.</summary>
    public bool GivesWay { get; init; }

    /// <summary>What of its places it takes along: "entrances", "teleports" and so on. All else stays.</summary>
    public string[] Carries { get; init; } = [];

    bool Turns => Way.EndsWith("clockwise");

    /// <param name="canCross">Whether platforms can be at a place.</param>
    public IEnumerable<string> Faults(Func<Place, bool> canCross)
    {
        if (Cells.Length == 0)
        {
            yield return "a platform needs cells";
            yield break;
        }
        if (!_ways.ContainsKey(Way))
            yield return $"the platform at {Cells[0]} can't go \"{Way}\"";
        if (Turns == Path.Length > 0)
            yield return $"the platform at {Cells[0]} needs a path, or else turns without one";
        if (Every.Concat(EveryBack).Append(Speed).Any(static number => number < 1) || Every.Length == 0 || Turns && Speed > 1)
            yield return $"the platform at {Cells[0]} moves after one move or more, by one step or more; turning ones by one";
        foreach (var load in Carries.Where(static load => !_loads.ContainsKey(load)))
            yield return $"the platform at {Cells[0]} can't carry \"{load}\"";
        foreach (var barred in Covered().Where(place => !canCross(place)))
            yield return $"the platform at {Cells[0]} comes to {barred}, where no hole is";
    }

    /// <summary>Every place where one of its cells may be.</summary>
    public IEnumerable<Place> Covered() => Turns
        ? Enumerable.Range(0, 4).SelectMany(quarters => Cells.Select(cell => Turn(cell, quarters)))
        : Path.Prepend(Cells[0]).SelectMany(step => Cells.Select(cell => new Place(
            cell.X + step.X - Cells[0].X, cell.Y + step.Y - Cells[0].Y)));

    Place Turn(Place cell, int quarters)
    {
        var (x, y) = (cell.X - Cells[0].X, cell.Y - Cells[0].Y);
        for (; quarters > 0; quarters--)
            (x, y) = (-y, x);
        return new(Cells[0].X + x, Cells[0].Y + y);
    }

    /// <param name="number">Of two that want to go to the same place, the one with the lower number goes.</param>
    public object ToGame(int number)
    {
        var data = new Dictionary<string, object>
        {
            ["id"] = Button > 0 ? Button : number,
            ["typeActivation"] = Button > 0 ? 2 : WhenHit ? 3 : 1,
            ["typeMove"] = _ways[Way],
            ["speed"] = Speed,
            ["period"] = Every,
            ["backwardPeriod"] = EveryBack,
            ["collision"] = GivesWay,
            ["path"] = Path.Select(Position),
            ["union"] = Cells.Skip(1).Select(Position),
            ["glowed"] = Button > 0,
        };
        foreach (var load in Carries)
            data[_loads[load]] = true;
        return data;

        static object Position(Place place) => new { x = place.X, y = place.Y };
    }
}

/// <summary>A button or a lever beside which stones must explode before it moves its platforms and belts.</summary>
sealed record Trigger : IBoardPart
{
    public required Place At { get; init; }

    /// <summary>The number that its platforms and belts have, too.</summary>
    public int Button { get; init; } = 1;

    /// <summary>Such as "red 3", or "random_type 3" for stones of any colour. A lever begins anew after the last one.</summary>
    public required string[] After { get; init; }

    [JsonIgnore]
    public bool IsLever { get; init; }

    IEnumerable<(string Stones, int Count)> Tasks =>
        After.Select(static task => task.Split(' ') is [var stones, var count] && int.TryParse(count, out var number) ? (stones, number) : ("", 0));

    public IEnumerable<Place> Places => [At];

    public IEnumerable<string> Faults(Board board)
    {
        if (board.IsHole(At))
            yield return $"no button can be in the hole at {At}";
        if (After.Length == 0 || Tasks.Any(static task => task.Count < 1 || !Names.Colours.Append("random_type").Contains(task.Stones)))
            yield return $"the button at {At} waits for stones, said as \"red 3\"";
    }

    public void Write(Board board)
    {
        board[At][IsLever ? "platform_lever" : "platform_btn"] = 1;
        board[At]["platformTriggerData"] = new
        {
            id = Button,
            stoneTypes = Tasks.Select(static task => new { stoneType = task.Stones, count = task.Count }),
        };
    }
}
