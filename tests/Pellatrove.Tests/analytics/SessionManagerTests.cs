/*
 * Drives the static SessionManager through starts, pauses and ends on a clock moved by hand, then
 * reads the reports from the settings, where the tracker keeps its unsent events. Each started
 * session adds one record and each finished one another, so the tests find them by position: 0 and
 * 1 belong to the first session, 2 and 3 to the second. A pause that the player returns from adds
 * none.
 */
using pellatrove.domain;
using pellatrove.domain.answers;
using pellatrove.misc;
using pellatrove.ui;
using Platform;
using vantex.events;
using Xunit;

namespace com.morvane.pellatrove.analytics;

/// <summary>Without a connection, so that the reports lie in the queue.</summary>
public sealed class SessionManagerTests : PlayerTestBase
{
    public SessionManagerTests()
    {
        // Another test may have left a session open.
        SessionManager.endSession(false);
        // Comes after the session is ended, so that a report of that old session is deleted with
        // the rest and the queue starts at 0.
        Host.Settings.DeleteAll();
        player("""{"lives":{"lives":3},"levels":[{"level":1}],"locations":[{"location":1,"opened":true}]}""");
        Trackers.initTrackers();
        Trackers.AMPLITUDE.init([]);
        turn(upright: false);
    }

    /// <summary>
    /// Reads and parses the settings anew at each access, so it shows the events queued up to that
    /// moment, oldest first.
    /// </summary>
    static List<ValueMap> queue =>
        [.. JsonExtension.jsonToArray(Host.Settings.GetText(AmplitudeTracker.AMPLITUDE_COOKIE_ID + AmplitudeTracker.AMPLITUDE_COOKIE_EVENTS))!
            .Cast<ValueMap>().Select(static record => record.part("event_properties")!)];

    public override void Dispose()
    {
        SessionManager.endSession(false);
        Trackers.initTrackers();
        base.Dispose();
    }

    [Fact]
    public void Sessions_are_as_long_as_the_player_was_there()
    {
        SessionManager.startSession();
        wait(10);
        turn(upright: true);
        // The only upright stretch: 37 seconds of the 100 that count (10 + 37 + 13 before the
        // pause, 40 after it). The 20 seconds of the pause are left out.
        wait(37);
        turn(upright: false);
        wait(13);
        SessionManager.endSession(true);
        wait(20);
        SessionManager.onReturnToGame();
        wait(40);
        SessionManager.endSession(false);
        wait(5400);
        SessionManager.startSession();
        SessionManager.endSession(false);

        var (first, end, second) = (queue[0], queue[1], queue[2]);
        Assert.Equal((1, false), (first.integer("SessionNum"), first.ContainsKey("RestTime")));
        // 37 percent are told as 35, so the share isn't given to the exact percent.
        Assert.Equal((100, 35, 1), (end.integer("SessionLength"), end.integer("PortraitOrientation"), end.integer("FirstSession")));
        // The rest is told in whole hours: 5400 seconds are one and a half and give 1.
        Assert.Equal((2, 1), (second.integer("SessionNum"), second.integer("RestTime")));
        Assert.False(queue[3].ContainsKey("FirstSession"));
    }

    [Fact]
    public void Windows_may_be_turned_after_a_pause()
    {
        SessionManager.startSession();
        SessionManager.endSession(true);
        SessionManager.onReturnToGame();
        // The turn comes after the return without any time passed before it, so all 10 seconds are
        // upright. The share would fall below 100 if turns were no longer heard after a pause.
        turn(upright: true);
        wait(10);
        SessionManager.endSession(false);

        Assert.Equal(100, queue[1].integer("PortraitOrientation"));
    }

    [Fact]
    public void Sessions_that_ended_in_a_long_pause_tell_only_of_themselves()
    {
        // 2001 characters, read back from three properties. The letters differ, so parts that are
        // missing or in the wrong order show when joined.
        var replay = new string('a', 1000) + new string('b', 1000) + "c";
        SessionManager.startSession();
        SessionManager.sendErrorForSessionEnd("old", "", "", 3);
        SessionManager.endSession(true);
        SessionManager.endSession(false);

        SessionManager.startSession();
        SessionManager.sendReplayForSessionEnd(replay);
        wait(60);
        SessionManager.endSession(true);
        wait(14401);
        // Nobody returned, so this closes the paused session. Its length stays at the 60 seconds
        // before the pause, and the next rest counts from the pause, too: 14401 seconds give 4
        // hours.
        SessionManager.checkLastSessionPaused();
        SessionManager.startSession();
        SessionManager.endSession(false);

        Assert.Equal("old", queue[1]["ErrorList"]);
        Assert.False(queue[3].ContainsKey("ErrorList"));
        Assert.Equal(60, queue[3].integer("SessionLength"));
        Assert.Equal(replay, $"{queue[3]["Replay_1"]}{queue[3]["Replay_2"]}{queue[3]["Replay_3"]}");
        Assert.Equal(4, queue[4].integer("RestTime"));
    }

    /// <summary>
    /// Numbers that differ between equal errors are taken out of the details: 12 becomes X and the
    /// long 1700000000123 becomes Y. The "#2" after the type goes as well, while the message itself
    /// stays whole.
    /// </summary>
    [Theory]
    [InlineData("TypeError#2 => level 12 failed at 1700000000123", "TypeError", "level X failed at Y")]
    [InlineData("[Exception... \"Broken\" at 5", "Broken", "")]
    [InlineData("Error: Bad value {\nat Board: 5", "Error", "Bad value")]
    [InlineData("stackTrace:Sand at 3:4:5", "Sand at 3", "4")]
    [InlineData("Nothing", "Nothing", "")]
    public void Equal_errors_have_equal_parts(string message, string type, string details)
    {
        var parts = new AmplitudeErrorParams(message);

        Assert.Equal((message, type, details, 0), (parts.message, parts.type, parts.details, parts.level));
    }

    void wait(int seconds) => clock.now = clock.now.AddSeconds(seconds);

    static void turn(bool upright)
    {
        (repository.stageWidth, repository.stageHeight) = upright ? (480, 800) : (800, 480);
        // The new size alone is not enough; the event is what tells the listeners of the turn.
        repository.resizer.dispatchEvent(new Event(GameResizer.GAME_RESIZE_EVENT));
    }
}
