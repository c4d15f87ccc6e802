/*
 * Plays a level once for each of GAMES consecutive seeds from SEED on, and prints how the games
 * ended. Each lost game is played again with its seed on a second reading of the level that has
 * more moves. The exit code is 0 after a report, 1 for a caught level or content fault, 2 for
 * wrong arguments.
 */
using System.Globalization;
using ContentBuild;
using LevelPlay;
using pellatrove.game.requirements;
using pellatrove.location;

// Shows how hard a level is, by playing it many times.
if (args is not [var file, var gamesText, var seedText]
    || !int.TryParse(gamesText, out var count) || count < 1 || !int.TryParse(seedText, out var seed) || seed < 0)
{
    Console.Error.WriteLine("LevelPlay FILE GAMES SEED   plays a level many times and prints wins, losses for good, moves left and scores");
    return 2;
}

// Who loses even with so many more has not lost for want of moves.
const int Many = 15;

try
{
    var level = LevelReader.Read(file);
    var games = Enumerable.Range(seed, count).Select(each => LevelFileException.naming(file, () => Game.Play(level, each))).ToList();
    var won = games.FindAll(game => game.IsWon);
    // Read afresh, so that the added moves stay out of the level used above.
    var longer = LevelReader.Read(file);
    longer.requirements.Find(static goal => goal.getType() == RequirementTypes.MOVES)!.count += Many;
    var hopeless = Enumerable.Range(0, count).Count(each => !games[each].IsWon && !Game.Play(longer, seed + each).IsWon);
    Print("won", Share(won.Count));
    Print("lost for good", Share(hopeless));
    // Spread fails on an empty list, and there may be no wins.
    if (won.Count > 0)
    {
        Print("moves left", Spread(won.Select(game => game.MovesLeft)));
        Print("winning scores", Spread(won.Select(game => game.Score)));
        var stars = level.starsData;
        Print("stars", $"{Stars(stars.bronze)} one, {Stars(stars.silver)} two, {Stars(stars.gold)} three");
    }
    Print("all scores", Spread(games.Select(game => game.Score)));
    return 0;

    FormattableString Share(int some) => $"{some} of {count} games, {100.0 * some / count:0.#} %";
    // The counts overlap: a win counts for each score that it reaches.
    int Stars(int score) => won.Count(game => game.Score >= score);
}
catch (Exception fault) when (fault is LevelFileException or ContentException)
{
    Console.Error.WriteLine(fault.Message);
    return 1;
}

// Numbers stay unformatted until here, so 12.5 has a point in any locale.
static void Print(string what, FormattableString value) =>
    Console.WriteLine($"{what,-15} {value.ToString(CultureInfo.InvariantCulture)}");

static FormattableString Spread(IEnumerable<int> values)
{
    var sorted = values.Order().ToList();
    // Of 5 values, 5 / 2 picks index 2, the middle one.
    return $"{sorted[0]} to {sorted[^1]}, half of them above {sorted[sorted.Count / 2]}";
}
