using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using dorrel.console;
using pellatrove.domain.answers;
using pellatrove.localProgress.user;
using pellatrove.misc;
using pellatrove.net;
using Platform;

namespace pellatrove.domain;

/// <summary>Writes the times that the server would write, when the game makes the player's data itself.</summary>
/// <remarks>Times are milliseconds of the server's time; one below 0 means now.</remarks>
public static class UserLocalTimestamp
{
    const string CHANNEL = "UserLocalTimestamp :: ";

    public static double now => Repository.getInstance().timeUtil.serverTimeMs;

    /// <summary>The time as it is kept, in whole milliseconds.</summary>
    public static double wholeTime(double timeMs) => Math.Floor((timeMs < 0 ? now : timeMs) + 0.5);

    public static string getMysqlDateFromTimestamp(double timeMs) => format(timeMs, "yyyy-MM-dd");

    public static string getMysqlDateTimeFromTimestamp(double timeMs) => format(timeMs, "yyyy-MM-dd HH:mm:ss");

    public static bool updateLevelAdded(ValueMap? data, double timeMs)
    {
        if (isNull(data, nameof(updateLevelAdded))) return false;
        data["added"] = getMysqlDateFromTimestamp(timeMs);
        return true;
    }

    public static bool updateLocationAdded(ValueMap? data, double timeMs)
    {
        if (isNull(data, nameof(updateLocationAdded))) return false;
        var (added, addedMs) = (getMysqlDateFromTimestamp(timeMs), wholeTime(timeMs));
        Cc.log($"{CHANNEL}updateLocationAdded : #{data.text("location")} : {data.text("added")} => {added}, {data.text("addedMs")} => {TextForm.of(addedMs)}");
        (data["added"], data["addedMs"]) = (added, addedMs);
        return true;
    }

    /// <param name="data">The player, or an answer that holds him.</param>
    public static bool updateAllLevelsAdded(ValueMap? data, double timeMs) =>
        updateAll(data, "levels", timeMs, updateLevelAdded, nameof(updateAllLevelsAdded));

    /// <param name="data">The player, or an answer that holds him.</param>
    public static bool updateAllLocationsAdded(ValueMap? data, double timeMs) =>
        updateAll(data, "locations", timeMs, updateLocationAdded, nameof(updateAllLocationsAdded));

    /// <param name="data">The lives, the player, or an answer that holds him.</param>
    public static void updateLivesRestored(ValueMap? data, double timeMs)
    {
        if (isNull(data, nameof(updateLivesRestored))) return;
        var target = data.response() ?? data;
        if (!target.ContainsKey("livesRestored")) target = target.part("lives") ?? target;
        var restored = wholeTime(timeMs);
        Cc.log($"{CHANNEL}updateLivesRestored : {TextForm.of(target.number("livesRestored") / 1000)} => {TextForm.of(restored / 1000)}");
        target["livesRestored"] = restored;
    }

    /// <summary>Lives that came back go into the game's own copy of the player too.</summary>
    public static void tryAddLifeToLocalProcessor(int restoredAmount, double timeMs)
    {
        if (ApplicationConfig.getInstance().isMobile)
            LocalUserDataProcessor.getInstance().user.addRestoredLives(restoredAmount, timeMs);
    }

    /// <summary>When unlimited lives end, after the clock may have been changed.</summary>
    public static double checkUnlimitedLives(double end) =>
        ApplicationConfig.getInstance().isMobile ? LocalUserDataProcessor.getInstance().user.endOfUnlimitedLives() : end;

    public static void tryRemoveUnlimLifeFromLocalProcessor()
    {
        if (ApplicationConfig.getInstance().isMobile)
            LocalUserDataProcessor.getInstance().user.setUnlimitedLifeExpirationTimer(0);
    }

    /// <summary>In the player's own time zone.</summary>
    static string format(double timeMs, string form)
    {
        var time = DateTimeOffset.FromUnixTimeMilliseconds((long)(timeMs < 0 ? now : timeMs));
        return TimeZoneInfo.ConvertTime(time, Host.Time.LocalTimeZone).ToString(form, CultureInfo.InvariantCulture);
    }

    static bool updateAll(ValueMap? data, string key, double timeMs, Func<ValueMap?, double, bool> update, string caller)
    {
        if (isNull(data, caller)) return false;
        if ((data.response() ?? data).items(key) is { } items)
            return items.Count(item => update(item as ValueMap, timeMs)) > 0;
        Cc.error($"{CHANNEL}{caller} : no {key} found in `data`!");
        return false;
    }

    static bool isNull([NotNullWhen(false)] ValueMap? data, string caller)
    {
        if (data == null) Cc.error($"{CHANNEL}{caller} : param `data` is null!");
        return data == null;
    }
}
