using System;
using System.Collections.Generic;
using System.Globalization;
using System.Linq;
using System.Text.Json.Nodes;
using Platform;

namespace GameServer;

/// <summary>What the server knows of one player, and what happens to it in levels and in the shop.</summary>
public sealed class Player
{
    /// <summary>Levels and locations above are bonuses.</summary>
    const int LastLevel = 10000, LastLocation = 100;

    /// <summary>The receipts of what the player has paid for and owns.</summary>
    const string Purchases = "purchases";

    const string Reserved = "livesReserved", Restored = "livesRestored", UnlimitedUntil = "unlimitedLifeExpirationTime";

    /// <summary>The kind of players who may ask friends for moves.</summary>
    internal const int WithFriends = 42;

    const double Minute = 60 * 1000;

    /// <summary>Nobody has lives without end for longer, unless the clock was wrong when he got them.</summary>
    const double MostUnlimited = 24 * 60 * Minute;

    /// <summary>Of these the game knows better what has happened while it was alone.</summary>
    static readonly string[] OwnedByGame =
        ["currency", "boosters", "lives", "quest", "billingAction", "shopProfileType", "profileType", "shopProfileGroup", "profileGroup"];

    readonly JsonObject _settings;
    readonly Func<double> _now;

    internal Player(string id, JsonObject data, JsonObject settings, JsonObject gifts, Func<double> now)
    {
        (Id, Data, _settings, _now) = (id, data, settings, now);
        Gifts = new Gifts(this, gifts, now);
        foreach (var record in Levels.Concat(data.Parts("locations"))) record.Remove("needSync");
    }

    public string Id { get; }

    /// <summary>As "user.get" answers it.</summary>
    public JsonObject Data { get; }

    /// <summary>What the player gets from us.</summary>
    public Gifts Gifts { get; }

    public IEnumerable<JsonObject> Levels => Data.Parts("levels");
    public JsonObject Lives => Data.Part("lives");
    public JsonObject Currency => Data.Part("currency");
    public JsonObject Boosters => Data.Part("boosters");

    /// <summary>Of all logins: when the answer to one is lost, the game goes on with that of another.</summary>
    internal HashSet<string> Tokens { get; } = [];

    internal string? SocialId { get; set; }

    /// <summary>Who pays gets other offers.</summary>
    internal bool CanAskFriends => SocialId != null && Data[Purchases] is not JsonArray { Count: > 0 };

    /// <summary>The game has saved him itself, and decides whether he may play.</summary>
    internal bool IsAtHome { get; init; }

    internal string Today => At("yyyy-MM-dd");

    /// <summary>The first level that isn't there.</summary>
    internal int RoadEnd => _settings.Parts("locations").Where(static location => location.Flag("exist") && location.Integer("location") <= LastLocation)
        .Select(static location => location.Integer("levelEnd") + 1).DefaultIfEmpty(1).Max();

    internal int Stars => Levels.Sum(static level => level.Integer("star"));

    /// <summary>Of the levels that the player has won.</summary>
    internal int AverageScore =>
        (int)Levels.Where(static level => level.Integer("completed") > 0).Select(static level => level.Integer("scores")).DefaultIfEmpty().Average();

    public JsonObject? Level(int number) => Levels.FirstOrDefault(level => level.Integer("level") == number);

    /// <summary>He has never played.</summary>
    internal Player Begin()
    {
        Lives[Restored] = _now();
        foreach (var record in Levels.Concat(Data.Parts("locations"))) record["added"] = Today;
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

    /// <summary>The maps in which something may have changed.</summary>
    internal JsonObject Belongings(JsonObject? answer = null)
    {
        answer ??= [];
        foreach (var key in new[] { "currency", "boosters", "lives", Purchases, Gifts.Key }.Where(Data.ContainsKey)) answer[key] = Data[key]?.DeepClone();
        return answer;
    }

    /// <summary>A new start of the game: a level that was left with the old one is lost.</summary>
    internal JsonObject Return()
    {
        Settle(isLost: true);
        RestoreLives();
        Lives[UnlimitedUntil] = double.Min(Lives.Number(UnlimitedUntil), _now() + MostUnlimited);
        Gifts.ClearLetters();
        Gifts.Greet();
        Gifts.Renew();
        return Gifts.Offer(Data.DeepClone().AsObject());
    }

    internal void Begin(int number, bool opensLevel)
    {
        if (LocationOf(number) == null) throw new Refusal(Refusal.NoSuchLevel, $"There is no level {number}");
        var level = opensLevel ? OpenLevel(number) : Opened(number);
        RestoreLives();
        if (_settings.Integer("firstLevelsWithUnlimitedLife") < Furthest() && Lives.Number(UnlimitedUntil) <= _now())
        {
            if (Lives.Integer("lives") < 1 && !IsAtHome) throw new Refusal(Refusal.NoLives, "No lives are left");
            Lives[Reserved] = 1;
        }
        level["attempts"] = level.Integer("attempts") + 1;
    }

    /// <summary>For developers, who haven't won the levels before.</summary>
    internal JsonObject OpenForTest(int number)
    {
        if (LocationOf(number) is not { } location) throw new Refusal(Refusal.NoSuchLevel, $"There is no level {number}");

        var isNew = Location(location.Integer("location")) == null;
        var level = OpenLevel(number).DeepClone();
        var answer = new JsonObject { ["openedLv"] = level };
        if (isNew)
            answer["rewardLocation"] = new JsonObject { ["location"] = OpenLocation(location.Integer("location")).DeepClone(), ["level"] = level.DeepClone() };
        return answer;
    }

    internal void EndUnlimitedLives() => Lives[UnlimitedUntil] = 0;

    internal void UseBooster(string name) => Boosters[name] = int.Max(0, Boosters.Integer(name) - 1);

    /// <summary>A level is over.</summary>
    internal JsonObject End(int number, bool isWon, int scores, int stars)
    {
        // Before the win counts: a chest whose time is over isn't won any more.
        Gifts.Renew();
        var level = Opened(number);
        var wonBefore = level.Integer("completed") > 0;
        if (isWon) level["completed"] = level.Integer("completed") + 1;
        else if (!wonBefore) level["loseStreak"] = level.Integer("loseStreak") + 1;
        level["scores"] = int.Max(scores, level.Integer("scores"));
        level["star"] = int.Max(stars, level.Integer("star"));
        level["updated"] = At("yyyy-MM-dd HH:mm:ss");

        var answer = new JsonObject();
        if (isWon) Open(answer, number, wonBefore);
        RestoreLives();
        Settle(!isWon);
        answer["ended"] = level.DeepClone();
        return Gifts.Offer(Belongings(answer));
    }

    internal JsonObject ShowCat(int location)
    {
        var shown = Location(location) ?? throw new Refusal(Refusal.LocationNotOpened, $"Location {location} is not open");
        shown["catShowed"] = true;
        return shown;
    }

    /// <summary>The letter box of a location opens once, for stars.</summary>
    internal JsonObject OpenMailBox(int number)
    {
        var record = Location(number) ?? throw new Refusal(Refusal.LocationNotOpened, $"Location {number} is not open");
        var location = Place(number);
        var box = location.ContainsKey("mailBox") ? JsonNode.Parse(location.Text("mailBox"))!.AsObject() : [];
        if (record.Flag("mailboxRewarded") || !box.ContainsKey("needStars") || StarsIn(location) < box.Integer("needStars"))
            return new JsonObject { ["completed"] = false };

        record["mailboxRewarded"] = true;
        var rewards = box["rewards"] ?? new JsonArray();
        Reward(rewards.ToJsonString());
        return Belongings(new JsonObject { ["completed"] = true, ["reward"] = rewards.DeepClone(), ["location"] = record.DeepClone() });
    }

    /// <summary>What an item of the shop holds, for nothing.</summary>
    internal void Present(string name) => Reward(Item(name).Text("rewards"));

    /// <summary>What the player has paid for in the store, once.</summary>
    internal void Receive(string receipt, string name)
    {
        if (Data[Purchases] is not JsonArray known) Data[Purchases] = known = [];
        if (known.Any(other => (string?)other == receipt)) return;
        known.Add(receipt);
        Present(name);
    }

    internal bool Buy(string name)
    {
        var item = Item(name);
        if (Currency.Number("coins") < item.Number("priceCoins")) return false;
        Currency["coins"] = Currency.Number("coins") - item.Number("priceCoins");
        Reward(item.Text("rewards"));
        return true;
    }

    JsonObject Item(string name) => _settings.Parts("billingItems").FirstOrDefault(item => item.Text("name") == name)
        ?? throw new Refusal(Refusal.NoSuchItem, $"There is no {name}");

    void Reward(string rewards)
    {
        foreach (var reward in JsonNode.Parse(rewards)!.AsArray().Select(static reward => reward!.AsObject()))
            Give(reward.Text("name"), reward.Integer("count") + reward.Integer("extraCount"));
    }

    internal void Give(string name, int count)
    {
        var most = Lives.Integer("maxLives");
        if (name == "coins") Currency["coins"] = Currency.Number("coins") + count;
        else if (name == "restoreLife") Lives["lives"] = most;
        else if (name == "Life") Lives["lives"] = int.Min(most, Lives.Integer("lives") + count);
        else if (name == "unlimitedLives") Lives[UnlimitedUntil] = double.Max(_now(), Lives.Number(UnlimitedUntil)) + count * 1000.0;
        else Boosters[name] = Boosters.Integer(name) + count;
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

    void Open(JsonObject answer, int number, bool wonBefore)
    {
        var location = LocationOf(number)!;
        var (place, isLast, isBonus) = (location.Integer("location"), number == location.Integer("levelEnd"), number > LastLevel);
        if (!isLast || !isBonus) answer["openedLv"] = OpenLevel(number + 1).DeepClone();
        if (!isBonus) OpenBonus(answer, location);
        if (!isLast) return;

        OpenLocation(place)["completed"] = true;
        if (isBonus && !wonBefore && location.ContainsKey("rewards"))
        {
            answer["bonusRewards"] = JsonNode.Parse(location.Text("rewards"));
            Reward(location.Text("rewards"));
        }
        if (!isBonus)
            answer["rewardLocation"] = new JsonObject { ["location"] = OpenLocation(place + 1).DeepClone(), ["level"] = answer["openedLv"]!.DeepClone() };
    }

    void OpenBonus(JsonObject answer, JsonObject location)
    {
        var number = location.Integer("bonusLocation");
        if (number == 0 || Location(number) != null) return;

        var bonus = Place(number);
        if (StarsIn(location) < bonus.Integer("needStars")) return;

        var first = OpenLevel(bonus.Integer("levelBegin"));
        answer["openedBonusLv"] = first.DeepClone();
        answer["rewardBonusLocation"] = new JsonObject { ["location"] = OpenLocation(number).DeepClone(), ["level"] = first.DeepClone() };
    }

    JsonObject Opened(int number) => Level(number) ?? throw new Refusal(Refusal.LevelNotOpened, $"Level {number} is not open");

    internal JsonObject? Location(int number) => Data.Parts("locations").FirstOrDefault(location => location.Integer("location") == number);

    JsonObject OpenLevel(int number) => Level(number) ?? Add("levels", new JsonObject
    {
        ["level"] = number, ["scores"] = 0, ["star"] = 0, ["completed"] = 0, ["attempts"] = 0, ["loseStreak"] = 0, ["indexByBoosters"] = -1,
        ["rewards"] = null, ["bonus"] = number > LastLevel, ["updated"] = "", ["added"] = Today,
    });

    JsonObject OpenLocation(int number) => Location(number) ?? Add("locations", new JsonObject
    {
        ["location"] = number, ["opened"] = true, ["completed"] = false, ["bonus"] = number > LastLocation, ["catShowed"] = false,
        ["showed"] = false, ["mailboxRewarded"] = false, ["reqLv"] = null, ["coins"] = 0, ["medal"] = 0, ["lastRestoreTime"] = 0,
        ["updated"] = "", ["added"] = Today, ["addedMs"] = _now(),
    });

    JsonObject Add(string list, JsonObject record)
    {
        if (Data[list] is not JsonArray records) Data[list] = records = [];
        records.Add(record);
        return record;
    }

    /// <summary>What all players know of a location.</summary>
    JsonObject Place(int number) => _settings.Parts("locations").First(location => location.Integer("location") == number);

    int StarsIn(JsonObject location) =>
        Levels.Where(level => LocationOf(level.Integer("level")) == location).Sum(static level => level.Integer("star"));

    JsonObject? LocationOf(int level) => _settings.Parts("locations")
        .FirstOrDefault(location => location.Integer("levelBegin") <= level && level <= location.Integer("levelEnd"));

    /// <summary>The level to which the player has come.</summary>
    internal int Furthest() => Levels.Select(static level => level.Integer("level")).Where(static level => level <= LastLevel).Max();

    /// <summary>Gives lives back that were due since somebody last asked.</summary>
    public void RestoreLives()
    {
        var missing = Lives.Integer("maxLives") - Lives.Integer("lives");
        var delay = _settings.Number("restoreDelaySec") * 1000;
        // The clock was set back: nobody waits longer for it.
        if (Lives.Number(Restored) > _now() + Minute) Lives[Restored] = _now();
        var restored = (int)((_now() - Lives.Number(Restored)) / delay);
        if (missing < 1 || restored < 1) return;

        Lives["lives"] = Lives.Integer("lives") + int.Min(missing, restored);
        Lives[Restored] = Lives.Number(Restored) + restored * delay;
    }

    /// <summary>Decides about the life that was kept back when the level began.</summary>
    void Settle(bool isLost)
    {
        var lives = Lives.Integer("lives");
        if (isLost && Lives.Integer(Reserved) > 0)
        {
            Lives["lives"] = int.Max(0, lives - 1);
            if (lives == Lives.Integer("maxLives")) Lives[Restored] = _now();
        }
        Lives[Reserved] = 0;
    }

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
