using System.Text.Json.Nodes;

namespace GameServer;

// The levels and locations to which the player has come. What all players know of a location is a place.
public sealed partial class Player
{
    /// <summary>Levels and locations above are bonuses.</summary>
    const int LastLevel = 10000, LastLocation = 100;

    public IEnumerable<JsonObject> Levels => Data.Parts("levels");
    IEnumerable<JsonObject> Locations => Data.Parts("locations");
    IEnumerable<JsonObject> Places => _settings.Parts("locations");

    /// <summary>The level to which the player has come.</summary>
    internal int Furthest => Levels.Select(static level => level.Integer("level")).Where(static level => level <= LastLevel).Max();

    /// <summary>The first level that isn't there.</summary>
    internal int RoadEnd => Places.Where(static place => place.Flag("exist") && place.Integer("location") <= LastLocation)
        .Select(static place => place.Integer("levelEnd") + 1).DefaultIfEmpty(1).Max();

    internal int Stars => Levels.Sum(static level => level.Integer("star"));

    /// <summary>Of the levels that the player has won.</summary>
    internal int AverageScore =>
        (int)Levels.Where(static level => level.Integer("completed") > 0).Select(static level => level.Integer("scores")).DefaultIfEmpty().Average();

    public JsonObject? Level(int number) => Levels.FirstOrDefault(level => level.Integer("level") == number);

    internal JsonObject? Location(int number) => Locations.FirstOrDefault(location => location.Integer("location") == number);

    JsonObject Place(int number) => Places.First(place => place.Integer("location") == number);

    JsonObject? PlaceOf(int level) => Places.FirstOrDefault(place => place.Integer("levelBegin") <= level && level <= place.Integer("levelEnd"));

    int StarsIn(JsonObject place) => Levels.Where(level => PlaceOf(level.Integer("level")) == place).Sum(static level => level.Integer("star"));

    // A level

    internal void BeginLevel(int number, bool opensLevel)
    {
        if (PlaceOf(number) == null) throw NoSuchLevel(number);
        var level = opensLevel ? OpenLevel(number) : OpenedLevel(number);
        RestoreLives();
        if (_settings.Integer("firstLevelsWithUnlimitedLife") < Furthest) ReserveLife();
        level["attempts"] = level.Integer("attempts") + 1;
    }

    internal JsonObject EndLevel(int number, bool isWon, int scores, int stars)
    {
        // Before the win counts: a chest whose time is over isn't won any more.
        Gifts.Renew();
        var level = OpenedLevel(number);
        var wonBefore = level.Integer("completed") > 0;
        if (isWon) level["completed"] = level.Integer("completed") + 1;
        else if (!wonBefore) level["loseStreak"] = level.Integer("loseStreak") + 1;
        if (!isWon) NoteLostLife(number);
        level["scores"] = int.Max(scores, level.Integer("scores"));
        level["star"] = int.Max(stars, level.Integer("star"));
        level["updated"] = At("yyyy-MM-dd HH:mm:ss");

        var answer = new JsonObject();
        if (isWon) OpenWhatFollows(answer, number, wonBefore);
        RestoreLives();
        SettleReservedLife(!isWon);
        answer["ended"] = level.DeepClone();
        return Gifts.AddTo(Belongings(answer));
    }

    /// <summary>The player has used boosters: the next attempt begins with this step of help.</summary>
    internal void MakeEasier(int number, int step) => OpenedLevel(number)["indexByBoosters"] = step;

    /// <summary>For developers, who haven't won the levels before.</summary>
    internal JsonObject OpenForTest(int number)
    {
        var location = (PlaceOf(number) ?? throw NoSuchLevel(number)).Integer("location");
        var isNew = Location(location) == null;
        var level = OpenLevel(number).DeepClone();
        var answer = new JsonObject { ["openedLv"] = level };
        if (isNew) answer["rewardLocation"] = Opened(location, level);
        return answer;
    }

    static Refusal NoSuchLevel(int number) => new(Refusal.NoSuchLevel, $"There is no level {number}");

    JsonObject OpenedLevel(int number) => Level(number) ?? throw new Refusal(Refusal.LevelNotOpened, $"Level {number} is not open");

    // The way on

    void OpenWhatFollows(JsonObject answer, int level, bool wonBefore)
    {
        var place = PlaceOf(level)!;
        var (location, isLast, isBonus) = (place.Integer("location"), level == place.Integer("levelEnd"), level > LastLevel);
        if (!isLast || !isBonus) answer["openedLv"] = OpenLevel(level + 1).DeepClone();
        if (!isBonus) OpenBonusLocation(answer, place);
        if (!isLast) return;

        OpenLocation(location)["completed"] = true;
        if (isBonus && !wonBefore && place.ContainsKey("rewards"))
        {
            answer["bonusRewards"] = JsonNode.Parse(place.Text("rewards"));
            Reward(place.Text("rewards"));
        }
        if (!isBonus) answer["rewardLocation"] = Opened(location + 1, answer["openedLv"]!);
    }

    /// <summary>A location may have another one beside it, which opens for its stars.</summary>
    void OpenBonusLocation(JsonObject answer, JsonObject place)
    {
        var number = place.Integer("bonusLocation");
        if (number == 0 || Location(number) != null) return;

        var bonus = Place(number);
        if (StarsIn(place) < bonus.Integer("needStars")) return;

        var first = OpenLevel(bonus.Integer("levelBegin"));
        answer["openedBonusLv"] = first.DeepClone();
        answer["rewardBonusLocation"] = Opened(number, first);
    }

    JsonObject Opened(int location, JsonNode level) => new() { ["location"] = OpenLocation(location).DeepClone(), ["level"] = level.DeepClone() };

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

    // On the map

    internal JsonObject ShowCat(int location)
    {
        var shown = OpenedLocation(location);
        shown["catShowed"] = true;
        return shown;
    }

    /// <summary>The letter box of a location opens once, for stars.</summary>
    internal JsonObject OpenMailBox(int number)
    {
        var (location, place) = (OpenedLocation(number), Place(number));
        var box = place.ContainsKey("mailBox") ? JsonNode.Parse(place.Text("mailBox"))!.AsObject() : [];
        if (location.Flag("mailboxRewarded") || !box.ContainsKey("needStars") || StarsIn(place) < box.Integer("needStars"))
            return new JsonObject { ["completed"] = false };

        location["mailboxRewarded"] = true;
        var rewards = box["rewards"] ?? new JsonArray();
        Reward(rewards.ToJsonString());
        return Belongings(new JsonObject { ["completed"] = true, ["reward"] = rewards.DeepClone(), ["location"] = location.DeepClone() });
    }

    JsonObject OpenedLocation(int number) => Location(number) ?? throw new Refusal(Refusal.LocationNotOpened, $"Location {number} is not open");
}
