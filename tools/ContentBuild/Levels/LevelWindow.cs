namespace ContentBuild.Levels;

/// <summary>The part of a large board that is seen and played at a time.</summary>
sealed record LevelWindow
{
    /// <summary>What the window can follow, and the game's word for it.</summary>
    static readonly Dictionary<string, string> _modes = new()
    {
        ["goals"] = "default", ["tasks"] = "trigger", ["runes"] = "rune", ["travellers"] = "motion", ["climbers"] = "climb",
    };

    /// <summary>In cells.</summary>
    public required int Width { get; init; }
    public required int Height { get; init; }

    /// <summary>The column and row of the upper left cell at each place, in the order of the game.</summary>
    public required int[][] Places { get; init; }

    /// <summary>Why it goes on: "goals" are done where it stands, "tasks" are, or "runes", "travellers" or "climbers" are elsewhere.</summary>
    public string Follows { get; init; } = "goals";

    /// <summary>What has to be done at each place before it goes on to the next, in the words of goals.</summary>
    public IReadOnlyDictionary<string, int>[] Tasks { get; init; } = [];

    /// <summary>Whether blockers that are left are blown up before it goes on.</summary>
    public bool Clears { get; init; }

    public string? Fault(int boardWidth, int boardHeight) =>
        Width < 1 || Height < 1 || Places.Length == 0 || Places.Any(place => !IsOnBoard(place, boardWidth, boardHeight))
            ? "all places of the window must lie on the board"
            : !_modes.ContainsKey(Follows) ? $"a window can follow {string.Join(", ", _modes.Keys)}, but not {Follows}"
            : Tasks.Length != (Follows == "tasks" ? Places.Length - 1 : 0) ? "a window that follows tasks, and no other, has them for each place but the last"
            : null;

    /// <summary>The game names the cell in the middle, and begins with a flight over all places.</summary>
    public object ToCameras() => new
    {
        mode = _modes[Follows],
        levelPreview = true,
        cameras = Places.Select((place, i) => new
        {
            posX = place[0] + Width / 2,
            posY = place[1] + Height / 2,
            destroyBlockers = Clears,
            requirements = (i > 0 && i <= Tasks.Length ? Tasks[i - 1] : new Dictionary<string, int>())
                .Select(static task => new { requirement = Level.Goal(task.Key, task.Value) }),
        }),
    };

    bool IsOnBoard(int[] place, int boardWidth, int boardHeight) =>
        place is [>= 0 and var x, >= 0 and var y] && x + Width <= boardWidth && y + Height <= boardHeight;
}
