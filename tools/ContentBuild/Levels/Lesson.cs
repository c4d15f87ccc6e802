using System.Text.Json.Nodes;

namespace ContentBuild.Levels;

/// <summary>
/// One thing that the player learns in a level: a move, a look, a tap. What is said meanwhile stands in the texts. Cells are said
/// as in "3,7 3,8".
/// </summary>
sealed record LessonStep
{
    /// <summary>A stone and where it goes: "3,7 down". It must work whatever lies around, so the level gives the stones.</summary>
    public string? Move { get; init; }

    /// <summary>Only has to be read: "goals" for all of them, the name of one goal, or cells.</summary>
    public string? Show { get; init; }

    /// <summary>A booster, to be taken from the panel. One that needs an aim gets it from the taps that follow.</summary>
    public string? Take { get; init; }

    /// <summary>A cell.</summary>
    public string? Tap { get; init; }

    /// <summary>The cells of a stroke over neighbours of one colour.</summary>
    public string? Swipe { get; init; }

    /// <summary>Cells that stay bright besides those that the player touches.</summary>
    public string With { get; init; } = "";

    /// <summary>How many moves the player makes before the lesson goes on.</summary>
    public int Moves { get; init; } = 1;
}

/// <summary>What a level teaches, in order, on its way into the settings of the game.</summary>
sealed class Lesson(int level, LevelSource source)
{
    const string AllGoals = "goals";

    /// <summary>Where the middle of a message is, unless it has to step aside.</summary>
    const int MessageRow = 2;

    static readonly Dictionary<string, (int X, int Y)> _ways = new()
    {
        ["up"] = (0, -1),
        ["down"] = (0, 1),
        ["left"] = (-1, 0),
        ["right"] = (1, 0),
    };

    /// <summary>What the player's boosters are called in lessons, and how many taps they need.</summary>
    static readonly Dictionary<string, (string Name, int Taps)> _boosters = new()
    {
        ["wand"] = ("Wand", 1),
        ["move"] = ("Swap", 2),
        ["paw"] = ("Paw", 0),
    };

    public IReadOnlyList<LessonStep> Steps => source.Lesson;

    /// <summary>The texts that it needs, by their keys.</summary>
    public IEnumerable<string> Texts => Steps.Select((_, place) => $"tutorial_group0_level{level}_action{place + 1}");

    /// <summary>What would keep the player from doing what he is told.</summary>
    public IEnumerable<string> Faults(Board board)
    {
        foreach (var (place, _) in source.KeepColours ? board.Cells.Where(cell => IsMatch(cell.Key, 1, 0) || IsMatch(cell.Key, 0, 1)) : [])
            yield return $"three equal stones at {place} explode before the lesson begins";
        var taps = 0;
        foreach (var (step, number) in Steps.Select(static (step, place) => (step, place + 1)))
        {
            var fault = FaultOf(step, board)
                ?? (taps > 0 && step.Tap == null ? "after a booster that needs an aim, it must say where to \"tap\"" : null);
            if (fault != null)
                yield return $"step {number} of the lesson: {fault}";
            taps = step.Take != null ? _boosters.GetValueOrDefault(step.Take).Taps : Math.Max(0, taps - 1);
        }
        if (taps > 0)
            yield return "the lesson doesn't say where to \"tap\" with its last booster";

        bool IsMatch(Place place, int x, int y) => ColourOf(place) is { } colour
            && ColourOf(new(place.X + x, place.Y + y)) == colour && ColourOf(new(place.X + 2 * x, place.Y + 2 * y)) == colour;

        string? ColourOf(Place place) => board.Has(place) ? Names.Colours.FirstOrDefault(board[place].ContainsKey) : null;
    }

    public JsonObject ToGame()
    {
        var (booster, taps) = ("", new List<Place>());
        var actions = new JsonArray();
        foreach (var step in Steps)
        {
            if (step.Take != null)
                (booster, taps) = (_boosters[step.Take].Taps > 0 ? step.Take : "", []);
            var action = step switch
            {
                { Move: { } move } => Move(move, step),
                { Swipe: { } stroke } => Swipe(Cells(stroke), step),
                { Take: { } taken } => Take(taken),
                { Tap: { } cell } => Tap(Cells(cell)[0], step),
                { Show: { } thing } when GoalSlot(thing) is { } slot => ShowGoal(slot),
                _ => Show(Cells(step.Show!)),
            };
            action["actionId"] = actions.Count + 1;
            if (step.Moves > 1)
                action["dialogData"]!["moves"] = step.Moves;
            actions.Add(action);
        }
        return new()
        {
            ["enable"] = 1,
            ["level"] = level,
            ["data"] = new JsonObject { ["tutorialType"] = "level", ["level"] = level, ["skip"] = true, ["actions"] = actions },
        };

        JsonObject Tap(Place cell, LessonStep step)
        {
            taps.Add(cell);
            var isAimed = booster != "";
            var action = Action(
                !isAimed ? "actionClick" : $"actionBooster{_boosters[booster].Name}{(taps.Count < _boosters[booster].Taps ? "Click" : "Apply")}",
                isAimed ? "Use" : "Tap", [.. Cells(step.With), cell]);
            Free(action, cell, "tap");
            if (isAimed)
                action["booster"] = booster;
            if (isAimed && taps.Count == _boosters[booster].Taps)
                booster = "";
            return action;
        }
    }

    string? FaultOf(LessonStep step, Board board)
    {
        if (new[] { step.Move, step.Show, step.Take, step.Tap, step.Swipe }.Count(static what => what != null) != 1)
            return "it needs one of \"move\", \"show\", \"take\", \"tap\" and \"swipe\"";
        if (step.Take != null)
            return _boosters.ContainsKey(step.Take) ? null : $"there is no booster {step.Take}";
        if (step.Show != null && GoalSlot(step.Show) != null)
            return null;

        var words = step.Move?.Split(' ');
        if (words != null && (words.Length != 2 || !_ways.ContainsKey(words[1])))
            return $"a move is said as \"3,7 down\", not as \"{step.Move}\"";
        if (words != null && !source.KeepColours)
            return "a move needs stones that are always there: \"keepColours\": true, and their colours in the picture of the board";
        foreach (var cell in $"{words?[0] ?? step.Show ?? step.Tap ?? step.Swipe} {step.With}".Split(' ', StringSplitOptions.RemoveEmptyEntries))
        {
            if (!Place.TryParse(cell, out var place))
                return step.Show != null ? $"\"{cell}\" is no cell such as \"3,7\", and no goal of the level" : $"\"{cell}\" is no cell such as \"3,7\"";
            if (!board.Has(place) || board.IsHole(place))
                return $"nothing lies at {cell}";
        }
        return words != null && !board.Has(Target(words)) ? "the move leaves the board" : null;
    }

    // What the game calls it

    JsonObject Move(string move, LessonStep step)
    {
        var words = move.Split(' ');
        var (from, to) = (Cells(words[0])[0], Target(words));
        var action = Action("actionCombination", "Match", [.. Cells(step.With), from, to]);
        Free(action, from, "swipe_" + words[1]);
        Free(action, to);
        return action;
    }

    JsonObject Take(string booster)
    {
        var action = Action($"actionBooster{_boosters[booster].Name}Select", "Take", []);
        action["booster"] = booster;
        return action;
    }

    JsonObject Swipe(IReadOnlyList<Place> stroke, LessonStep step)
    {
        var action = Action("actionSwipe", "Swipe", [.. Cells(step.With), .. stroke]);
        foreach (var cell in stroke)
            Free(action, cell);
        action["helpData"] = new JsonObject { ["stone"] = Cell(stroke[0]), ["stones"] = new JsonArray([.. stroke.Skip(1).Select(Cell)]) };
        return action;
    }

    JsonObject Show(IReadOnlyList<Place> cells)
    {
        // Baskets hang over their entrances.
        var baskets = cells.Where(cell => source.Entrances.Any(entrance => entrance.At == cell)).Select(static cell => cell with { Y = cell.Y - 1 });
        var action = Action("actionCombination", "Look", [.. cells, .. baskets]);
        action["dialogData"]!["buttonCallback"] = "closeDialog";
        return action;
    }

    /// <summary>The goals stand beside the board, and in a high window above it.</summary>
    static JsonObject ShowGoal(int slot) => new()
    {
        ["actionType"] = "actionShowRequirement",
        ["analyticsKey"] = "Goals",
        ["requirement"] = new JsonObject { ["slotId"] = slot },
        ["dialogData"] = new JsonObject
        {
            ["show"] = true,
            ["buttonCallback"] = "closeDialog",
            ["cellX"] = 450,
        },
    };

    /// <param name="seen">Stay bright.</param>
    JsonObject Action(string type, string report, IReadOnlyList<Place> seen)
    {
        var (left, top) = source.Window?.Places[0] is [var x, var y] ? (x, y) : (0, 0);
        var middle = left + ((source.Window?.Width ?? source.Board[0].Length) - 1) / 2f;
        var action = new JsonObject
        {
            ["actionType"] = type,
            ["analyticsKey"] = report,
            ["dialogData"] = new JsonObject { ["show"] = true, ["cellPivot"] = true, ["cellX"] = middle, ["cellY"] = top + MessageRow },
        };
        if (seen.Count > 0)
        {
            action["tutorialPoints"] = new JsonArray([.. seen.Distinct().Select(static place =>
            {
                var cell = Cell(place);
                cell["shoved"] = true;
                return cell;
            })]);
        }
        return action;
    }

    static void Free(JsonObject action, Place place, string? hand = null)
    {
        var cell = action["tutorialPoints"]!.AsArray().Single(cell => ((int)cell!["x"]!, (int)cell["y"]!) == (place.X, place.Y))!;
        cell["unlocked"] = true;
        if (hand != null)
            cell["hand"] = hand;
    }

    static JsonObject Cell(Place place) => new() { ["x"] = place.X, ["y"] = place.Y };

    // What the author has said

    /// <returns>As the game counts it, with -1 for all; none for anything that is no goal.</returns>
    int? GoalSlot(string name) => name == AllGoals ? -1
        : source.Goals.Keys.ToList().IndexOf(name) is >= 0 and var place ? place + 1 : null;

    static Place[] Cells(string cells) =>
        [.. cells.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(static cell => Place.TryParse(cell, out var place) ? place : default)];

    static Place Target(string[] move)
    {
        var (from, way) = (Cells(move[0])[0], _ways[move[1]]);
        return new(from.X + way.X, from.Y + way.Y);
    }
}
