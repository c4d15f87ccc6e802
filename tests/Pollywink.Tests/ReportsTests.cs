using com.morvane.pellatrove.analytics;
using com.morvane.pellatrove.analytics.gameanalytics.domain;
using injection;
using pellatrove;
using pellatrove.domain;
using pellatrove.domain.answers;
using pellatrove.graphics;
using pellatrove.misc;
using pellatrove.state;
using pellatrove.windows.dialogManager;
using Platform;
using Pollywink.Tests.state;
using vantex.events;
using Xunit;

namespace Pollywink.Tests;

/// <summary>What is told of a player doesn't cost him anything.</summary>
public sealed class ReportsTests : IDisposable
{
    const string QUEUE = AmplitudeTracker.AMPLITUDE_COOKIE_ID + AmplitudeTracker.AMPLITUDE_COOKIE_EVENTS;

    public void Dispose()
    {
        GACore.API_URL = "";
        Trackers.initTrackers();
    }

    [Fact]
    public void A_level_is_won_though_no_service_works()
    {
        using var game = new PlayedGame(prepare: static () =>
        {
            GACore.API_URL = "http://127.0.0.1:9";
            ApplicationConfig.given[ApplicationConfig.ANALYTICS_GAME_KEY] = "gk";
            ApplicationConfig.given[ApplicationConfig.ANALYTICS_SECRET_KEY] = "";
            // Another test may have left a session open.
            SessionManager.endSession(false);
            Host.Settings.SetText(QUEUE, "[NaN");
        });
        Trackers.GAME_ANALYTICS = new BrokenTracker();
        game.setProgress([.. Enumerable.Repeat(3, 11), 0], 1, 2);
        Repository.getInstance().selectedLevel = "lvl12";
        game.states.manualStateRequest(GameState.LEVEL_STATE);
        game.waitUntil(() => game.states.isStateStarted() && game.states.currentState is LevelState);
        Assert.Equal(12, new AmplitudeErrorParams("Broken").level);

        ((LevelState)game.states.currentState!).injector!.Get<IEventDispatcher>().dispatchEvent(new GameEvent(GameEvent.COMPLETE));
        Assert.Equal(DialogList.GAME_WIN, game.waitForDialog().getName());
        game.wait(2);
        Assert.Equal(1, Repository.getInstance().user.findLevel(12)!.completedCnt);

        Trackers.AMPLITUDE.saveOffline();
        Assert.Equal(["Start Session", "LevelStart", "LevelEnd"],
            JsonExtension.jsonToArray(Host.Settings.GetText(QUEUE))!.Cast<ValueMap>().Select(static record => record.text("event_type")));
    }

    sealed class BrokenTracker : GameAnalyticsTracker
    {
        public override void trackDesign(string @event, double value, string? area, double x, double y) => throw new InvalidOperationException(@event);
        public override void trackError(string? message, string severity, string? area, double x, double y) => throw new InvalidOperationException(message);

        public override void trackResource(
            string flowType, string currency, string itemType, string? itemId, double amount, string? area) =>
            throw new InvalidOperationException(itemId);

        public override void trackProgression(string status, List<object?> progression, double value, int attemptNum) =>
            throw new InvalidOperationException(status);
    }
}
