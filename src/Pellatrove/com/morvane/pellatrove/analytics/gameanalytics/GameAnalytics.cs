/*
 * Holds one GACore and hands each call on to it. init has to come first: until then the core is
 * null, so records and listeners are dropped without an error, and the getters give null or false.
 * Only the sending interval can be set earlier, as it is a static field of GACore.
 */
using com.morvane.pellatrove.analytics.gameanalytics.domain;
using com.morvane.pellatrove.analytics.gameanalytics.utils;
using vantex.events;

namespace com.morvane.pellatrove.analytics.gameanalytics;

/// <summary>The way to the one client. Before <see cref="init"/> it takes no records.</summary>
public static class GameAnalytics
{
    static GACore? core;

    public static string? getSessionId => core?.getSessionId;
    public static string? getVersion => core?.getVersion;
    public static string? getUserId => core?.getUserId;
    public static bool isInitialized => core?.isInitialized == true;

    /// <summary>In seconds.</summary>
    public static int DATA_SEND_INTERVAL { set => GACore.SEND_INTERVAL = value; }

    public static bool DEBUG_MODE
    {
        get => core?.DEBUG_MODE == true;
        // Does nothing before init. What the core logs during init is therefore kept there, and
        // reaches the listeners once this is switched on.
        set => core?.DEBUG_MODE = value;
    }

    /// <exception cref="vantex.errors.Error">A key or another text is missing.</exception>
    public static void init(string? secretKey, string? gameKey, string? gameBuild, string? sessionId, string? userId)
    {
        // The field is set before the client starts, so if a missing text makes init throw, the
        // new client stays here with isInitialized false.
        core = new GACore(new GADeviceUtil());
        core.init(secretKey, gameKey, gameBuild, sessionId, userId);
    }

    /// <summary>
    /// Add the listener after init but before switching DEBUG_MODE on, since the switch is what
    /// sends the lines kept so far.
    /// </summary>
    public static void getLogEvents(Action<Event> callback) => core?.addEventListener(GALogEvent.LOG, callback);

    public static void newDesignEvent(string eventId, double value, string? area, double x, double y, double z) =>
        core?.newDesignEvent(eventId, value, area, x, y, z);

    public static void newBusinessEvent(string eventId, int amount, string currency, string? area, double x, double y, double z) =>
        core?.newBusinessEvent(eventId, amount, currency, area, x, y, z);

    public static void newUserEvent(
        int gender, int birthYear, int friends, string? facebookId, string? installCampaign, string? referrer) =>
        core?.newUserEvent(gender, birthYear, friends, facebookId, installCampaign, referrer);

    public static void newResourceEvent(
        string flowType, string currency, string itemType, string? itemId, double amount, string? area) =>
        core?.newResourceEvent(flowType, currency, itemType, itemId, amount, area);

    public static void newProgressionEvent(string status, List<object?> progression, double value, int attemptNum) =>
        core?.newProgressionEvent(status, progression, value, attemptNum);

    public static void newErrorEvent(string? message, string severity, string? area, double x, double y, double z) =>
        core?.newErrorEvent(message, severity, area, x, y, z);

    public static void endRequests() => core?.endRequests();
    public static void sendData() => core?.sendData();
    public static void deleteAllEvents() => core?.deleteAllEvents();
    /// <summary>
    /// The core stays in the field, so isInitialized is still true afterwards.
    /// </summary>
    public static void destroy() => core?.destroy();
}
