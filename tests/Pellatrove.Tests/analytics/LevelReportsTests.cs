/*
 * Plays small levels without a window and checks what the two trackers are told of them. The
 * constructor puts a listener in place of each tracker; both write into the static _told in the
 * order of the calls, and the second also keeps the properties of each event in _levels. A test
 * opens a board, sends analytics events through the level's own dispatcher or lets a swap raise
 * them, then compares the lists. Since trackers, lists and CategoryLevels are static, they have to
 * be set before and put back after each test.
 */
using com.morvane.pellatrove.analytics.commands;
using injection;
using pellatrove;
using pellatrove.domain;
using pellatrove.game;
using pellatrove.game.headless;
using pellatrove.misc;
using vantex.events;
using Xunit;

namespace com.morvane.pellatrove.analytics;

/// <summary>What the services are told of a level.</summary>
public sealed class LevelReportsTests : PlayerTestBase
{
    const string BOARD = "BPYGR\nRYPYR\nRBBPB\nGYRBG\nRGGRR";

    static readonly List<string> _told = [];
    static readonly Dictionary<string, ValueMap> _levels = [];

    public LevelReportsTests()
    {
        // xUnit makes a new object for each test, but static lists stay filled, so they are
        // emptied before the listeners can write again.
        _told.Clear();
        _levels.Clear();
        (Trackers.GAME_ANALYTICS, Trackers.AMPLITUDE) = (new Listener(), new LevelListener());
        player("""
            {"lives":{"lives":5,"maxLives":5},"locations":[{"location":1,"opened":true}],
             "levels":[{"level":5,"loseStreak":2,"attempts":7}]}
            """);
        repository.currentLevel = 5;
    }

    public override void Dispose()
    {
        // The trackers are static; without this the listeners would go on hearing what later tests
        // do.
        Trackers.initTrackers();
        CategoryLevels.clear();
        base.Dispose();
    }

    [Fact]
    public void A_level_that_is_left_tells_what_was_done_in_it()
    {
        // The goals give five moves and ask for six red stones. One swap leaves 4 moves and takes
        // three of the six, hence the Goal of 0.5 below.
        using var played = open(BOARD, "5, red 6");
        send(played, AnalyticsEvent.START_LEVEL);
        Assert.Equal(["Start Location_001 Group0:Level_005 0", "Levels:Start 1", "Life 1", "LevelStart"], _told);
        played.level.findHint();
        played.swap("2,3", Direction.BOTTOM);

        // Only the reports of leaving are of interest from here on; the start was compared above.
        _told.Clear();
        send(played, AnalyticsEvent.CLOSE_LEVEL, false);
        Assert.Equal(["Energy:LoseOne 1", "Levels:Over:Exit 1", "Fail Location_001 Group0:Level_005 150", "LevelEnd"], _told);
        var end = _levels["LevelEnd"];
        // The keys are joined in a fixed order, so the string reads as pairs: Result quit, Goal
        // 0.5, MovesLeft 4 and so on. Attempt is 8 because the player's data held 7 attempts
        // before this one.
        Assert.Equal("quit 0.5 4 0 4 8 150", string.Join(' ', new[] { "Result", "Goal", "MovesLeft", "MovesBeforeGoal", "LivesLeft", "Attempt", "Score" }
            .Select(key => TextForm.of(end[key]))));
        Assert.Equal([6], (List<int>)end["AvailableMovesList"]!);
        Assert.Equal(5, repository.user.levelFirstLifeLost);
    }

    /// <summary>
    /// In the first case one swap brings the three red stones and the level is won by itself. In
    /// the second the only move is spent with three of six red and too few points, so the test has
    /// to send the failure. The fraction in goal only tells a win from a loss here; it isn't
    /// compared with the report.
    /// </summary>
    [Theory]
    [InlineData("8, red 3", "Levels:Over:FirstTime 3, Levels:LoseStreak 3, Levels:Over:Win:WithBoosters 3, LevelEnd", 1)]
    [InlineData("1, red 6, scores 5000", "Levels:Over:Lose:WithBoosters 1, Levels:LoseReason:Points 1, LevelEnd", 0.5)]
    public void The_end_of_a_level_tells_how_it_came(string goals, string some, double goal)
    {
        using var played = open(BOARD, goals);
        CategoryLevels.boosterUsed = true;
        played.swap("2,3", Direction.BOTTOM);
        if (goal < 1) send(played, AnalyticsEvent.FAIL_LEVEL, true);
        // Intersect keeps the order of _told, so the expected reports must all have come and in
        // this order, while others between them are ignored.
        Assert.Equal(some.Split(", "), _told.Intersect(some.Split(", ")));
        Assert.Equal(goal == 1 ? "win" : "loss", _levels["LevelEnd"]["Result"]);
        Assert.Equal(goal == 1 ? null : true, _levels["LevelEnd"]["FuuFactor"]);
    }

    /// <summary>The combinations of a move are counted just before they explode.</summary>
    [Fact]
    public void Reports_change_nothing_in_the_game_even_when_all_of_them_fail()
    {
        const string bonuses = "\n2,3 effect_super\n0,0 effect_square\n4,4 effect_horizontal";
        var usual = play(static _ => { });
        // Were nothing reported in the usual game, the comparisons below would prove nothing.
        Assert.NotEmpty(_told);
        Assert.Equal(usual, play(static played =>
        {
            // Each command is unbound from each event type, four pairs in all, so it doesn't
            // matter here which belongs to which.
            foreach (var command in new[] { typeof(AnaliticsCombinationsCommand), typeof(AnaliticsSquaresActivatedCommand) })
                foreach (var type in new[] { AnalyticsEvent.COMBINATIONS_TO_ANALITICS, AnalyticsEvent.SQUARES_TO_ANALITICS })
                    played.level.get<IEventCommandMap>().Unbind(type, command);
        }));
        (Trackers.GAME_ANALYTICS, Trackers.AMPLITUDE) = (null!, null!);
        // With null in place of the trackers a call on them throws, and the game must still take
        // the same course.
        Assert.Equal(usual, play(static _ => { }));

        static string play(Action<PlayedLevel> prepare)
        {
            using var played = open(BOARD + bonuses, "9, red 40");
            prepare(played);
            var boards = new List<string>();
            // The hint chooses the moves, so equal boards lead to equal games. It ends with the
            // level or when no hint is left.
            while (played.level.end == 0 && played.level.findHint() is { } move)
            {
                played.swap($"{move.stone.posX},{move.stone.posY}", move.direction!);
                // The state after each move is kept, so that a game that strays and comes to the
                // same end is noticed, too.
                boards.Add($"{played.rows} {played.legend} {played.level.counter}");
            }
            return string.Join('\n', boards);
        }
    }

    static PlayedLevel open(string board, string goals)
    {
        var played = new PlayedLevel(board, goals);
        played.level.get<IInjector>().MapValue(new DataSources());
        return played;
    }

    static void send(PlayedLevel played, string type, object? data = null) =>
        played.level.get<IEventDispatcher>().dispatchEvent(new AnalyticsEvent(type, data));

    sealed class Listener : GameAnalyticsTracker
    {
        public override void trackDesign(string @event, double value, string? area, double x, double y) => _told.Add($"{@event} {TextForm.of(value)}");

        public override void trackResource(
            string flowType, string currency, string itemType, string? itemId, double amount, string? area) =>
            _told.Add($"{itemId} {TextForm.of(amount)}");

        /// <summary>
        /// Gives lines such as "Start Location_001 Group0:Level_005 0": the status, the progression
        /// parts and the value. The attempt number is left out.
        /// </summary>
        public override void trackProgression(string status, List<object?> progression, double value, int attemptNum) =>
            _told.Add($"{status} {string.Join(' ', progression)} {TextForm.of(value)}");
    }

    sealed class LevelListener : AmplitudeTracker
    {
        public override void trackAmplitude(string eventName, ValueMap? properties = null)
        {
            _told.Add(eventName);
            // A later event of the same name replaces the earlier one.
            _levels[eventName] = properties!;
        }
    }
}
