/*
 * Switches game reports on or off and passes them to GameAnalytics. configure works out the switch
 * from the settings, then starts the service with a build name and a player id; if that throws,
 * the switch goes off. The overridden report methods look at this one static switch and hand their
 * values on. The general track method isn't overridden, so such reports end in the empty base
 * method.
 */
using com.morvane.pellatrove.analytics.gameanalytics;
using com.morvane.pellatrove.analytics.gameanalytics.domain;
using dorrel.console;
using pellatrove;
using pellatrove.domain;
using pellatrove.misc;
using pellatrove.social;
using vantex.events;

namespace com.morvane.pellatrove.analytics;

/// <summary>Reports how the game is played.</summary>
public class GameAnalyticsTracker : Tracker
{
    public const string MODE_QA = "QA";
    public const string MODE_DEV = "DEV";
    public const string MODE_PROD = "PROD";

    const string CHANNEL = "GameAnalytics";

    /// <summary>
    /// Static, so it outlives the tracker objects that Trackers makes anew. It is true until
    /// configure has run, so a report sent earlier is passed on.
    /// </summary>
    public static bool enabled = true;

    /// <summary>Decides whether this player is reported on. The game's makers are not, unless they test just that.</summary>
    /// <remarks>Without an address or a key nobody is, and nothing is kept on the device.</remarks>
    public static void configure()
    {
        var config = ApplicationConfig.getInstance();
        // An admin passes only in QA or DEV mode, any other player in every mode. An admin in
        // PROD, for instance, gives false even when both keys are there.
        enabled = (!config.isAdmin || config.mode is MODE_QA or MODE_DEV) && GACore.API_URL != ""
            && !string.IsNullOrEmpty(config.analyticsSecretKey) && !string.IsNullOrEmpty(config.analyticsGameKey);
        if (!enabled) return;
        try
        {
            // The system or network name goes before the id, so that equal numbers from two
            // platforms don't become one player.
            var userId = Repository.getInstance().isMobile
                ? PlatformInfo.getOs() + TextForm.of(config.userId)
                : TextForm.of(config.network) + SocialApi.getInstance().currentUserId;
            // Version 1.4 in test group 2 gives "1.4_group2", which lets reports be split by test
            // group.
            var build = $"{TextForm.of(config.version)}_group{TextForm.of(config.testAB)}";
            GameAnalytics.init(config.analyticsSecretKey, config.analyticsGameKey, build, config.token, userId);
            GameAnalytics.getLogEvents(onLogEvent);
        }
        catch (Exception e)
        {
            // The failure stops here, and the switch keeps later reports from reaching a service
            // that didn't start.
            enabled = false;
            Cc.errorch(CHANNEL, "The game goes on without reports: ", e);
        }
    }

    static void onLogEvent(Event @event) => Cc.logch(CHANNEL, ((GALogEvent)@event).text);

    public override void trackUser(int gender, int year, int friends, string? facebookId, string installCampaign, string? referrer)
    {
        if (enabled) GameAnalytics.newUserEvent(gender, year, friends, facebookId, installCampaign, referrer);
    }

    public override void trackDesign(string @event, double value, string? area, double x, double y)
    {
        if (enabled) GameAnalytics.newDesignEvent(@event, value, area, x, y, 0);
    }

    public override void trackBusiness(string @event, double amount, string? area)
    {
        // The cast drops the fraction, so 99.9 is reported as 99. The currency is fixed, so
        // callers must give the amount in roubles.
        if (enabled) GameAnalytics.newBusinessEvent(@event, (int)amount, "RUB", area, 0, 0, 0);
    }

    public override void trackError(string? message, string severity, string? area, double x, double y)
    {
        if (enabled) GameAnalytics.newErrorEvent(message, severity, area, x, y, 0);
    }

    public override void trackResource(
        string flowType, string currency, string itemType, string? itemId, double amount, string? area)
    {
        if (enabled) GameAnalytics.newResourceEvent(flowType, currency, itemType, itemId, amount, area);
    }

    public override void trackProgression(string status, List<object?> progression, double value, int attemptNum)
    {
        if (enabled) GameAnalytics.newProgressionEvent(status, progression, value, attemptNum);
    }
}
