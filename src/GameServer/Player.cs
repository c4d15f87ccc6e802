using System.Globalization;
using System.Text.Json.Nodes;
using Platform;

namespace GameServer;

/// <summary>What the server knows of one player.</summary>
public sealed partial class Player
{
    /// <summary>The kind of players who may ask friends for moves.</summary>
    internal const int WithFriends = 42;

    /// <summary>Of these the game knows better what has happened while it was alone.</summary>
    static readonly string[] OwnedByGame =
        ["currency", "boosters", "lives", "quest", "billingAction", "shopProfileType", "profileType", "shopProfileGroup", "profileGroup"];

    readonly JsonObject _settings;
    readonly Func<double> _now;

    internal Player(string id, JsonObject data, JsonObject settings, JsonObject gifts, Func<double> now)
    {
        (Id, Data, _settings, _now) = (id, data, settings, now);
        Gifts = new Gifts(this, gifts, now);
        foreach (var record in Levels.Concat(Locations)) record.Remove("needSync");
    }

    public string Id { get; }

    /// <summary>As "user.get" answers it.</summary>
    public JsonObject Data { get; }

    /// <summary>What the player gets from us.</summary>
    public Gifts Gifts { get; }

    /// <summary>Of all logins: when the answer to one is lost, the game goes on with that of another.</summary>
    internal HashSet<string> Tokens { get; } = [];

    internal string? SocialId { get; set; }

    /// <summary>Who pays gets other offers.</summary>
    internal bool CanAskFriends => SocialId != null && Data[Purchases] is not JsonArray { Count: > 0 };

    /// <summary>The game has saved him itself, and decides whether he may play.</summary>
    internal bool IsAtHome { get; init; }

    internal string Today => At("yyyy-MM-dd");

    /// <summary>He has never played.</summary>
    internal Player BeginAnew()
    {
        Lives[Restored] = _now();
        foreach (var record in Levels.Concat(Locations)) record["added"] = Today;
        return this;
    }

    /// <summary>Is like another one from now on, or like a new one.</summary>
    internal void Become(JsonObject other)
    {
        var copy = other.DeepClone().AsObject();
        Data.Clear();
        foreach (var (key, value) in copy.ToList())
        {
            copy.Remove(key);
            Data[key] = value;
        }
    }

    /// <summary>A new start of the game: a level that was left with the old one is lost.</summary>
    internal JsonObject Return()
    {
        SettleReservedLife(isLost: true);
        RestoreLives();
        LimitUnlimitedLives();
        Gifts.ClearLetters();
        Gifts.Renew();
        return Gifts.AddTo(Data.DeepClone().AsObject());
    }

    /// <summary>Takes over what was done without the server.</summary>
    /// <returns>What the game lacks.</returns>
    internal JsonObject Sync(JsonObject news)
    {
        foreach (var key in OwnedByGame.Where(news.ContainsKey)) Data[key] = news[key]?.DeepClone();
        // The game's coins hold just these.
        if (news.ContainsKey("currency"))
        {
            Data[Purchases] = news[Purchases]?.DeepClone() ?? new JsonArray();
            Data[Gifts.Key] = news[Gifts.Key]?.DeepClone();
        }
        var (levels, locations) = (Merge("level", news, Level, OpenLevel), Merge("location", news, Location, OpenLocation));
        if (IsAtHome) return [];

        var diff = new JsonObject { ["levels"] = levels, ["locations"] = locations };
        return news.ContainsKey("currency") ? diff : Belongings(diff);
    }

    JsonArray Merge(string kind, JsonObject news, Func<int, JsonObject?> find, Func<int, JsonObject> open)
    {
        foreach (var record in news.Parts(kind + "s"))
        {
            var known = find(record.Integer(kind)) ?? open(record.Integer(kind));
            foreach (var (key, value) in record)
                if (known[key] == null || IsBetter(record, known, key)) known[key] = value?.DeepClone();
        }
        var sent = news.Parts(kind + "s").ToList();
        return [.. Data.Parts(kind + "s").Where(known => !sent.Exists(other => JsonNode.DeepEquals(other, known))).Select(static known => known.DeepClone())];
    }

    static bool IsBetter(JsonObject record, JsonObject known, string key) => key is "added" or "updated"
        ? string.CompareOrdinal(record.Text(key), known.Text(key)) > 0
        : record.Number(key) > known.Number(key);

    /// <summary>When that day begins, in milliseconds.</summary>
    internal static double Midnight(string day)
    {
        var time = DateTime.ParseExact(day, "yyyy-MM-dd", CultureInfo.InvariantCulture);
        return new DateTimeOffset(time, Host.Time.LocalTimeZone.GetUtcOffset(time)).ToUnixTimeMilliseconds();
    }

    /// <summary>By the clock on the player's wall.</summary>
    string At(string form) => TimeZoneInfo.ConvertTime(DateTimeOffset.FromUnixTimeMilliseconds((long)_now()), Host.Time.LocalTimeZone)
        .ToString(form, CultureInfo.InvariantCulture);
}
