using dorrel.console;
using pellatrove;
using pellatrove.domain;
using pellatrove.misc;
using pellatrove.social;
using pellatrove.state;
using pellatrove.windows.@base;
using vantex.display;
using vantex.events;

namespace com.morvane.pellatrove.analytics;

/// <summary>Reports to the services that count what happens in the game. It never fails, and nobody waits for it.</summary>
public static class Analytics
{
    public const string FLOW_TYPE_SOURCE = "Source";
    public const string FLOW_TYPE_SINK = "Sink";

    public const string ACT_TIMING = "Timing";
    public const string ACT_LOAD = "LoadGame";
    public const string ACT_INIT = "init";
    public const string ACT_INIT_MAIN = "5.preloader complete";
    public const string ACT_INIT_SOCIAL = "6.social user received";
    public const string ACT_INIT_LOADED = "7.game loaded";
    public const string ACT_INIT_COMPLETE = "8.start state (map | tutor)";
    public const string ACT_STATE_LOADED = "9.State loaded";
    public const string ACT_TUTORIAL = "tutorial";

    const string CHANNEL = "Analytics";

    /// <summary>The screen and the dialog in which the player is.</summary>
    public static GameState? currentState;
    public static IDialogWindow? currentDialog;

    /// <summary>The text of the last error that was reported.</summary>
    public static string? lastError;

    /// <summary>Runs a report. What goes wrong in it is logged, and the game goes on.</summary>
    /// <remarks>Whatever the game or its bus calls for the sake of a report runs in this.</remarks>
    public static void safely(Action report)
    {
        try
        {
            report();
        }
        catch (Exception e)
        {
            Cc.errorch(CHANNEL, "A report failed: ", e);
        }
    }

    /// <summary>Only writes the log.</summary>
    public static void track(string category, string action, string? label = null, double value = 0) =>
        Cc.logch(CHANNEL, "google analytics:", category, action, label, value);

    public static void trackDesign(string @event, double value, string? area = null, double x = 0, double y = 0) => safely(() =>
    {
        Cc.logch(CHANNEL, $"Design event:{@event}, value: {TextForm.of(value)},area:{TextForm.of(area)}");
        Trackers.GAME_ANALYTICS.trackDesign(@event, value, area, x, y);
    });

    public static void trackBusiness(string @event, double amount, string? area = null) => safely(() =>
    {
        Cc.logch(CHANNEL, $"Business event:{@event},amount:{TextForm.of(amount)},area:", area);
        Trackers.GAME_ANALYTICS.trackBusiness(@event, amount, area);
    });

    public static void trackError(string? message, string severity, string? area = null, double x = 0, double y = 0)
    {
        lastError = message;
        safely(() =>
        {
            Cc.logch(CHANNEL, $"Error message:{TextForm.of(message)},", "severity:", severity + ",", "area:", area);
            Trackers.GAME_ANALYTICS.trackError(message, severity, area, x, y);
        });
    }

    /// <param name="flowType">Whether the player gains or spends something.</param>
    /// <param name="currency">For what: "Real", "Virtual", "Mail", "Daily" or "Quest".</param>
    public static void trackResource(
        string flowType, string currency, string itemType, string? itemId, double amount, string? area = null) => safely(() =>
    {
        Cc.logch(CHANNEL, "Resource flowType:", flowType, "currency:", currency, "itemType:", itemType, "itemId:", itemId,
            "amount:", amount, "area:", area);
        Trackers.GAME_ANALYTICS.trackResource(flowType, currency, itemType, itemId, amount, area);
    });

    /// <param name="status">"Start", "Complete" or "Fail".</param>
    public static void trackProgression(string status, List<object?> progression, double value = 0, int attemptNum = 0) => safely(() =>
    {
        Cc.logch(CHANNEL, $"Progression status: {status}, progression: [{string.Join(',', progression.Select(TextForm.of))}]"
            + $" value: {TextForm.of(value)} attemptNum {attemptNum}");
        Trackers.GAME_ANALYTICS.trackProgression(status, progression, value, attemptNum);
    });

    /// <summary>Reports who plays.</summary>
    public static void trackUser() => safely(static () =>
    {
        var config = ApplicationConfig.getInstance();
        var user = Repository.getInstance().socialUser ?? new SocialUser();
        var friends = SocialApi.getInstance().appFriendsCount;
        Cc.logch(CHANNEL, $"TrackUser firstSession:{TextForm.of(config.firstSession)}, gender:", $"{user.gender},",
            "year:", $"{user.year},", "friends:", friends);
        Trackers.GAME_ANALYTICS.trackUser(user.gender, user.year, friends, user.userId, config.adCampaign ?? "", config.referrer);
    });

    /// <summary>Reports when the player first changes to the full screen.</summary>
    public static void configureFullscreenAnalitics(IEventDispatcher dispatcher)
    {
        dispatcher.addEventListener(FullScreenEvent.FULL_SCREEN, sendFullScreenAnalytics);
        dispatcher.addEventListener(FullScreenEvent.FULL_SCREEN, logFullScreen);
    }

    public static void logFullScreen(Event @event) =>
        Cc.log("Full screen changed: fullScreen=" + TextForm.of((@event as FullScreenEvent)?.fullScreen == true));

    public static void sendFullScreenAnalytics(Event @event)
    {
        if (@event is not FullScreenEvent { fullScreen: true }) return;
        (@event.target as IEventDispatcher)?.removeEventListener(FullScreenEvent.FULL_SCREEN, sendFullScreenAnalytics);
        trackDesign("Screen:FullScreenHeight:" + TextForm.of((@event.target as Stage)?.fullScreenHeight ?? 0), 1);
    }

    /// <summary>The time in seconds, to the nearest five.</summary>
    public static string loadLabel(double loadTimeMs)
    {
        var seconds = (int)Math.Floor(loadTimeMs / 1000 + 0.5);
        var rest = seconds % 5;
        return padded(seconds - rest + (rest > 2 ? 5 : 0), 4);
    }

    /// <summary>Names the level that the player is to win next.</summary>
    public static string areaLastLv() => areaLevel(Repository.getInstance().user.findLastLevel());

    public static string areaLastLocation() => areaLocation(Repository.getInstance().user.findLastOpenedLocation());

    /// <summary>Names the level that the player has chosen; none without one.</summary>
    public static string? areaSelectedLv() =>
        Repository.getInstance().selectedLevel is { } level ? areaLevel(LevelName.numberOf(level)) : null;

    /// <summary>Names a level, in the group of players that has it.</summary>
    public static string areaLevel(int lv) => $"Group{TextForm.of(ApplicationConfig.getInstance().testAB)}:Level_{padded(lv, 3)}";

    public static string areaLocation(int locId) => "Location_" + padded(locId, 3);

    static string padded(int number, int length) => TextForm.of(number).PadLeft(length, '0');
}
