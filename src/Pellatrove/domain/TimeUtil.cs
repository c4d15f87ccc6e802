using dorrel.console;
using pellatrove.domain.answers;
using pellatrove.locale;
using pellatrove.misc;
using Platform;

namespace pellatrove.domain;

/// <summary>The server's time, by which all timers of the game go, and the texts of countdowns.</summary>
public class TimeUtil
{
    public const string T_DOMAIN = "timeUnit";
    public const string T_DAYS = "days";
    public const string T_HOURS = "hours";
    public const string T_MINUTES = "minutes";
    public const string T_SECONDS = "seconds";
    public const string T_MINUTES_SHORT = "minute_short";

    // The texts for one, few and many.
    public static readonly List<string> DAYS = ["day", "day_genitive", "day_genitive_plural"];
    public static readonly List<string> HOURS = ["hour", "hour_genitive", "hour_genitive_plural"];
    public static readonly List<string> MINUTES = ["minute", "minute_genitive", "minute_genitive_plural"];
    public static readonly List<string> SECONDS = ["second", "second_genitive", "second_genitive_plural"];

    const string CHANNEL = "TimeDiff";
    const string SAVED_DIFF = "timeDiff";

    /// <summary>The end of the calendar.</summary>
    static readonly double LATEST = (DateTimeOffset.MaxValue.AddYears(-1) - DateTimeOffset.UnixEpoch).TotalMilliseconds;

    protected double _diffWithServerTimeMs;

    /// <summary>How far the server's clock is ahead of the device's.</summary>
    public virtual double diffWithServerTimeMs => _diffWithServerTimeMs;

    /// <summary>Milliseconds since 1970, as all times here.</summary>
    public virtual double serverTimeMs => localTime + diffWithServerTimeMs;

    /// <summary>The device's time.</summary>
    public static double localTime => (Host.Time.GetUtcNow() - DateTimeOffset.UnixEpoch).TotalMilliseconds;

    public static double localTimeSeconds => localTime / 1000;

    public static double getUTCTime() => localTime;

    /// <param name="response">What the server answers when it is asked for its time; an answer of the game itself has "local".</param>
    public virtual void setDiffWithServerTimeMs(ValueMap response)
    {
        if (response.ContainsKey("local"))
        {
            _diffWithServerTimeMs = LocalData.getInstance().getInt(SAVED_DIFF);
            Cc.logch(CHANNEL, "with local: " + TextForm.of(_diffWithServerTimeMs));
            return;
        }
        var serverTime = response.number("serverTime");
        if (!isTime(serverTime)) return;

        var now = localTime;
        Cc.logch(CHANNEL, $"time sync: server time:{TextForm.of(serverTime)} request duration:{TextForm.of(now - response.number("clientTime"))}");
        _diffWithServerTimeMs = serverTime - now;
        LocalData.getInstance().setInt(SAVED_DIFF, (int)_diffWithServerTimeMs);
        Cc.logch(CHANNEL, "with server: " + TextForm.of(_diffWithServerTimeMs));
    }

    /// <summary>Every answer brings the server's time. The one with the shortest way is the best, so the clock only goes forward.</summary>
    public virtual void updateWithServerTimeMs(double newServerTime)
    {
        var diff = newServerTime - localTime;
        if (_diffWithServerTimeMs >= diff || !isTime(newServerTime)) return;

        _diffWithServerTimeMs = diff;
        Cc.logch(CHANNEL, "time sync: server time: " + TextForm.of(newServerTime));
        Cc.logch(CHANNEL, "with server: " + TextForm.of(diff));
    }

    public static int secToMinutes(int seconds) => seconds / 60;

    public static int secToHours(int seconds) => seconds / 3600;

    public static int secToDays(int seconds) => secToHours(seconds) / 24;

    /// <summary>The two largest units of a countdown.</summary>
    /// <param name="lang">The language; none for English.</param>
    public static string formatDynamicDate(int seconds, string? lang, bool @short = false)
    {
        var separator = lang == "ja" ? " " : @short ? ":" : " : ";
        (int amount, string unit)[] parts =
        [
            (secToDays(seconds), T_DAYS), (secToHours(seconds) % 24, T_HOURS),
            (secToMinutes(seconds) % 60, T_MINUTES), (seconds % 60, T_SECONDS),
        ];
        for (var i = 0; i < 3; i++)
            if (parts[i].amount >= 1) return text(i) + separator + text(i + 1);
        return text(3);

        string text(int part) => $"{parts[part].amount}{unitText(parts[part].unit)}";
    }

    public static string formatDynamicDateNumbers(int seconds) =>
        $"{secToHours(seconds):00}:{secToMinutes(seconds) % 60:00}:{seconds % 60:00}";

    /// <param name="compact">Leaves out the hours when there are none.</param>
    public static string formatHMS(int seconds, bool compact = false)
    {
        List<string> parts = [];
        addTimeItem(parts, seconds / 3600, compact);
        addTimeItem(parts, seconds % 3600 / 60);
        addTimeItem(parts, seconds % 60);
        return string.Join(':', parts);
    }

    /// <param name="compact">Leaves out a leading 0.</param>
    public static void addTimeItem(List<string> array, int value, bool compact = false)
    {
        if (!compact || value >= 1 || array.Count > 0) array.Add(normalizeTimeItem(value));
    }

    public static string normalizeTimeItem(int value) => TextForm.of(value).PadLeft(2, '0');

    /// <summary>Hours or minutes, as "1.5 minutes".</summary>
    public static string secondToStringShort(int seconds) => seconds < 3600
        ? $"{TextForm.of(seconds / 60.0)} {unitText(T_MINUTES)}"
        : $"{TextForm.of(seconds / 3600.0)} {unitText(T_HOURS)}";

    /// <summary>Whole hours or minutes.</summary>
    public static string secondToString(int seconds, bool isShortMinutes = false, bool isShortHours = false) => seconds < 3600
        ? amountText(seconds / 60, MINUTES, isShortMinutes ? T_MINUTES_SHORT : null)
        : amountText(seconds / 3600, HOURS, isShortHours ? T_HOURS : null);

    /// <param name="variants">The texts for one, few and many.</param>
    public static string choosePluralKey(int amount, List<string> variants) => (amount % 10, amount % 100) switch
    {
        (1, not 11) => variants[0],
        (2 or 3 or 4, < 10 or > 19) => variants[1],
        _ => variants[2],
    };

    public static bool isDaysEqual(DateTime date1, DateTime date2) => date1.Date == date2.Date;

    /// <summary>A server in trouble may send anything, and no level could end at a time that is none.</summary>
    static bool isTime(double milliseconds) => milliseconds > 0 && milliseconds < LATEST;

    static string amountText(int amount, List<string> variants, string? shortUnit) => shortUnit != null
        ? amount + unitText(shortUnit)
        : $"{amount} {unitText(choosePluralKey(amount, variants))}";

    static string unitText(string key) => T.domainText(T_DOMAIN, key);
}
