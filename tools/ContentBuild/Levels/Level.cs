using System.IO;
using System.Text.Json;
using System.Text.Json.Nodes;

namespace ContentBuild.Levels;

/// <summary>A level, ready to be checked and written.</summary>
sealed class Level
{
    const int MostGoals = 4;

    /// <summary>With three, a move on a usual board sets off hundreds of matches.</summary>
    const int FewestColours = 4;

    /// <summary>Two bonuses that are swapped with each other.</summary>
    static readonly string[] _pairs =
    [
        "lineLine", "lineBomb", "lineSquare", "lineSuper", "bombBomb", "bombSquare", "bombSuper", "squareSquare", "squareSuper", "superSuper",
    ];

    /// <summary>What authors call a goal, and the game's words for it. Any other goal is the name of a kind of stones.</summary>
    static readonly Dictionary<string, object> _goals = new(_pairs.Select(static pair => KeyValuePair.Create<string, object>(pair, new { type = "bonus_bonus", subType = pair })))
    {
        ["ice"] = new { type = "ice" },
        ["puddle"] = new { type = "puddle" },
        ["fish"] = new { type = "fish" },
        ["mark"] = new { type = "mark" },
        ["scores"] = new { type = "scores" },
        ["water"] = new { type = "water" },
        ["flower"] = new { type = "flower_levels" },
        ["column"] = new { type = "column" },
        ["poster"] = new { type = "poster" },
        ["light"] = new { type = "cell_color", subType = "colorCell1" },
        ["dark"] = new { type = "cell_color", subType = "colorCell2" },
        ["net"] = new { type = "blocker", subType = "destroyNet" },
        ["amber"] = new { type = "blocker", subType = "destroyAmber" },
        ["sand"] = new { type = "blocker", subType = "destroySand" },
        ["ink"] = new { type = "ink_element" },
        ["effect_milk_2"] = new { type = "milk", subType = "effect_milk_2" },
        ["effect_milk_3"] = new { type = "milk", subType = "effect_milk_3" },
        ["line"] = new { type = "bonus", subType = "line", effects = Ids("effect_horizontal", "effect_vertical") },
        ["bomb"] = new { type = "bonus", subType = "bomb", effects = Ids("effect_bomb") },
        ["square"] = new { type = "bonus", subType = "square", effects = Ids("effect_square") },
        ["super"] = new { type = "bonus", subType = "super", effects = Ids("effect_super") },
        ["diagonal_cross"] = new { type = "bonus", subType = "diagonal", effects = Ids("effect_diagonal_cross") },
        ["swipe"] = new { type = "bonus", subType = "swipe", effects = Ids("effect_swipe") },
        ["ice_cream"] = new { type = "bonus", subType = "iceCream", effects = Ids("effect_ice_cream") },
        ["energy"] = new { type = "bonus", subType = "energy", effects = Ids("effect_energy") },
        ["climb"] = new { type = "bonus", subType = "climb", effects = Ids("effect_climb") },
        ["key"] = new { type = "bonus", subType = "key", effects = Ids("effect_key") },
    };

    /// <summary>The goals about what spreads, with the game's words for it on a cell.</summary>
    static readonly Dictionary<string, string> _spreading = new() { ["sand"] = "sandLevel", ["water"] = "water", ["ink"] = "ink" };

    /// <summary>Stones of any colour that carry something.</summary>
    static readonly string[] _ofAnyColour = ["energy", "key", "climb", "diagonal_cross"];

    readonly LevelSource _source;
    readonly IReadOnlyDictionary<string, IReadOnlyDictionary<string, JsonElement>> _legend;

    Level(string file, LevelSource source, IReadOnlyDictionary<string, IReadOnlyDictionary<string, JsonElement>> legend) =>
        (File, _source, _legend) = (file, source, legend);

    public string File { get; }
    public int Number => int.TryParse(Path.GetFileNameWithoutExtension(File), out var number)
        ? number
        : throw new ContentException(File, "a level's file is called by its number");
    public int Background => _source.Background;

    /// <summary>None where nothing is taught.</summary>
    public Lesson? Lesson => _source.Lesson.Count > 0 ? new(Number, _source) : null;

    /// <summary>The kinds of things that its cells hold, in the game's words.</summary>
    public IEnumerable<string> CellKeys => Build().Cells.SelectMany(static c => c.Value.Keys).Concat(LevelSource.KindsOf(_source.Falls))
        .Concat(_source.Parts().SelectMany(static part => part.Brings)).Distinct();

    /// <summary>How many hits the strongest blocker of a kind takes.</summary>
    public int MostHits(string kind) =>
        Build().Cells.Max(cell => int.TryParse(cell.Value.GetValueOrDefault(kind)?.ToString(), out var hits) ? hits : 1);

    /// <summary>All that its file names: kinds of things on the board, and what moves or waits there.</summary>
    public IEnumerable<string> Words => CellKeys.Concat(JsonFile.Read<JsonObject>(File).Select(static part => part.Key));

    int Width => _source.Board[0].Length;

    public static Level Read(string file, IReadOnlyDictionary<string, IReadOnlyDictionary<string, JsonElement>> legend) =>
        new(file, JsonFile.Read<LevelSource>(file), legend);

    /// <summary>What would keep a player from playing it, or the game from showing it.</summary>
    public IEnumerable<string> Faults()
    {
        if (_source.Board.Length == 0 || _source.Board.Any(row => row.Length != Width || row == ""))
            return ["the rows of the board must have the same length"];
        var unknown = string.Concat(_source.Board).Distinct().Where(c => Find(c) == null).ToList();
        return unknown.Count > 0 ? unknown.Select(static c => $"the legend does not explain '{c}'") : FaultsOf();

        IEnumerable<string> FaultsOf() =>
            Check().ToList() is { Count: > 0 } faults || (faults = [.. _source.Parts().SelectMany(part => part.Faults(Draw()))]).Count > 0
                ? faults
                : CheckGoals().Concat(Lesson?.Faults(Draw()) ?? []);

        IEnumerable<string> CheckGoals() =>
            _source.Goals.Keys.Concat(_source.Window?.Tasks.SelectMany(static task => task.Keys) ?? [])
                .Where(g => !_goals.ContainsKey(g) && !Names.Colours.Contains(g) && !CellKeys.Contains(g))
                .Select(static goal => $"there is nothing called {goal} to collect");

        IEnumerable<string> Check()
        {
            if (_source.Moves < 1)
                yield return "it needs at least one move";
            if (_source.Colours < FewestColours || _source.Colours > Names.Colours.Count)
                yield return $"it needs {FewestColours} to {Names.Colours.Count} colours";
            if (_source.Stars is not [> 0, _, _] || _source.Stars[0] >= _source.Stars[1] || _source.Stars[1] >= _source.Stars[2])
                yield return "the three scores for stars must rise from above 0";
            if (_source.Goals.Count is 0 or > MostGoals || _source.Goals.Values.Any(static count => count < 1))
                yield return $"it needs one to {MostGoals} goals, each with a count";
            foreach (var colour in _source.Goals.Keys.Where(g => Names.Colours.Skip(_source.Colours).Contains(g) && !CellKeys.Contains(g)))
                yield return $"no {colour} stones fall, but they are a goal";
            if (_source is { Inkwells: { Every: < 1 } or { Cells: < 1 } } or { Horns: { After: < 1 } or { Takes: < 1 } })
                yield return "the numbers of inkwells and horns begin at 1";
            if (_source.Goals.Count == MostGoals && (_source.Boss != null || _source.Rival != null))
                yield return "whom the player has to beat takes the place of the last goal";
            foreach (var fight in _source.Boss?.Faults(_source.Goals.ToDictionary(static goal => goal.Key, CertainOf)) ?? [])
                yield return fight;
            foreach (var fight in _source.Rival == null ? [] : Rival.Faults(_source.Rival, _source.Goals))
                yield return fight;
            if (_source.Window?.Fault(Width, _source.Board.Length) is { } fault)
                yield return fault;
            foreach (var place in _source.Parts().SelectMany(static p => p.Places).Where(p => !IsOnBoard(p)))
                yield return $"the board has no cell {place}";
        }
    }

    /// <summary>How much of a goal the player is sure to reach. What spreads may be gone before it does.</summary>
    int CertainOf(KeyValuePair<string, int> goal) => _spreading.TryGetValue(goal.Key, out var kind)
        ? Math.Min(goal.Value, Draw().Cells.Count(cell => cell.Value.ContainsKey(kind)))
        : goal.Value;

    public string ToJson()
    {
        var board = Build();
        var level = new Dictionary<string, object>
        {
            ["schema"] = new
            {
                width = Width,
                height = _source.Board.Length,
                activeWidth = _source.Window?.Width ?? Width,
                activeHeight = _source.Window?.Height ?? _source.Board.Length,
                cells = board.Cells.Select(static c => new { x = c.Key.X, y = c.Key.Y, cfg = c.Value }),
            },
            ["balance"] = Balance(),
            ["requirements"] = Requirements(),
            ["stars"] = new { bronze = _source.Stars[0], silver = _source.Stars[1], gold = _source.Stars[2] },
            ["img"] = _source.Background,
            ["saveColor"] = _source.KeepColours,
            ["evilHand"] = false,
            ["levelVersion"] = 1,
        };
        if (_source.Window is { } window)
            level["cameras"] = window.ToCameras();
        if (_source.Inkwells is { } inkwells)
            level["inkwell"] = inkwells.ToGame();
        if (_source.Horns is { } horns)
            level["horn"] = horns.ToGame();
        if (_source.Ghosts is { } ghosts)
            level["ghost"] = ghosts.ToGame();
        foreach (var (key, value) in _source.More)
            level[key] = value;
        return JsonSerializer.Serialize(level);
    }

    object Balance()
    {
        var colours = Names.Colours.Take(_source.Colours).Select(c => Rule(c, []));
        return new
        {
            stones = colours.Concat(Rules(_source.Falls, runes: false)).Concat(Guests()),
            runes = new { runes = Rules(_source.Falls, runes: true) },
            specialArrows = _source.Entrances.ToDictionary(static entrance => entrance.Name, entrance => new
            {
                stones = Rules(entrance.Falls, runes: false).Select(Show),
                runes = new { runes = Rules(entrance.Falls, runes: true).Select(Show) },
            }),
            eases = Eases(),
        };

        // Whoever keeps losing a level gets fewer stones of colours that nothing wants, or more of those that only baskets bring.
        // Bonuses that have to meet would only be blown up sooner, an opponent would gain as much, and shells have no colour.
        object Eases()
        {
            var fallen = Names.Colours.Take(_source.Colours).ToList();
            var brought = _source.Goals.Keys.Intersect(Names.Colours.Except(fallen)).ToList();
            var idle = fallen.Except(_source.Goals.Keys).Except(_source.Flowers.SelectMany(static flower => flower.Wants))
                .Take(_source.Colours > FewestColours ? 2 : 1).ToList();
            return _source.Goals.Keys.Any(_pairs.Contains) || _source.Rival != null || _source.Falls.ContainsKey("craft") ? new { }
                : brought.Count > 0 ? Steps(brought, 150, 200)
                : idle.Count > 0 ? Steps(idle, 60, 30)
                : new { };
        }

        // After three lost games, and after six.
        static object Steps(IReadOnlyList<string> colours, int first, int second)
        {
            return new { low = Ease(3, first), medium = Ease(6, second) };

            object Ease(int lost, int percent) =>
                new { r = lost, c1 = percent, c2 = colours.Count > 1 ? percent : 100, t1 = colours[0], t2 = colours.ElementAtOrDefault(1), sm = 1 };
        }

        // With the fewest colours, one blast after the other would follow a won game for more than a minute.
        IEnumerable<Dictionary<string, object>> Guests() => _source.Colours > FewestColours
            ? []
            : Names.Colours.Skip(_source.Colours).Select(static c => new Dictionary<string, object> { ["type"] = c, ["bonusStateOnly"] = true });

        IEnumerable<Dictionary<string, object>> Rules(
            IReadOnlyDictionary<string, IReadOnlyDictionary<string, JsonElement>> falls, bool runes) =>
            falls.Where(f => IsRune(f.Key) == runes).Select(f => Rule(f.Key, f.Value));

        static Dictionary<string, object> Show(Dictionary<string, object> rule)
        {
            rule.TryAdd("displayArt", 1);
            return rule;
        }

        Dictionary<string, object> Rule(string what, IEnumerable<KeyValuePair<string, JsonElement>> words)
        {
            var rule = words.ToDictionary(static w => w.Key, static w => (object)w.Value);
            if (_ofAnyColour.Contains(what))
            {
                rule["effect"] = "effect_" + what;
                rule.TryAdd("rndColors", string.Join(';', Names.Colours.Take(_source.Colours)));
                rule.TryAdd("type", "random_type");
            }
            rule.TryAdd("type", what);
            return rule;
        }
    }

    bool IsOnBoard(Place place) => place is { X: >= 0, Y: >= 0 } && place.X < Width && place.Y < _source.Board.Length;

    /// <summary>The board as the game gets it.</summary>
    Board Build()
    {
        var board = Draw();
        foreach (var part in _source.Parts())
            part.Write(board);
        return board;
    }

    /// <summary>The board as its picture shows it.</summary>
    Board Draw()
    {
        var board = new Board(Width, _source.Board.Length, place => Find(_source.Board[place.Y][place.X])!
            .ToDictionary(static a => a.Key, static a => (object)a.Value));
        // New stones enter at the top of each column; they cross holes on their way down.
        foreach (var column in board.Cells.Where(static c => !c.Value.ContainsKey("unused")).GroupBy(static c => c.Key.X))
            column.First().Value.TryAdd("dropArrow", "regular");
        return board;
    }

    IEnumerable<JsonObject> Requirements()
    {
        yield return new() { ["type"] = "moves", ["count"] = _source.Moves };
        var goals = _source.Goals.Select(static goal => Goal(goal.Key, goal.Value)).ToList();
        foreach (var (what, damage) in _source.Boss?.Hurts ?? new Dictionary<string, int>())
            goals[_source.Goals.Keys.ToList().IndexOf(what)]["damage"] = damage;
        foreach (var goal in goals)
            yield return goal;
        if (_source.Boss != null)
            yield return _source.Boss.ToGoal();
        if (_source.Rival != null)
            yield return Rival.ToGoal(_source.Rival, _source.Goals);
    }

    /// <summary>As the game names it.</summary>
    public static JsonObject Goal(string what, int count)
    {
        var goal = JsonSerializer.SerializeToNode(
            _goals.GetValueOrDefault(what) ?? new { type = IsRune(what) ? "rune" : "stone", stone = what })!.AsObject();
        goal["count"] = count;
        return goal;
    }

    static object[] Ids(params string[] effects) => [.. effects.Select(static effect => new { id = effect })];

    static bool IsRune(string what) => what.StartsWith("rune_");

    IReadOnlyDictionary<string, JsonElement>? Find(char character) =>
        _source.Legend.GetValueOrDefault(character.ToString()) ?? _legend.GetValueOrDefault(character.ToString());
}
