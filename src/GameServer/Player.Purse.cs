using System.Text.Json.Nodes;

namespace GameServer;

// The player's lives, coins and boosters, and what he buys.
public sealed partial class Player
{
    /// <summary>The receipts of what the player has paid for and owns.</summary>
    const string Purchases = "purchases";

    const string Reserved = "livesReserved", Restored = "livesRestored", UnlimitedUntil = "unlimitedLifeExpirationTime";

    const double Minute = 60 * 1000;

    /// <summary>Nobody has lives without end for longer, unless the clock was wrong when he got them.</summary>
    const double MostUnlimited = 24 * 60 * Minute;

    public JsonObject Lives => Data.Part("lives");
    public JsonObject Currency => Data.Part("currency");
    public JsonObject Boosters => Data.Part("boosters");

    /// <summary>The maps in which something may have changed.</summary>
    internal JsonObject Belongings(JsonObject? answer = null)
    {
        // The game has noticed by itself what time has brought, and told the player.
        RestoreLives();
        if (Lives.Number(UnlimitedUntil) <= _now()) EndUnlimitedLives();
        answer ??= [];
        foreach (var key in new[] { "currency", "boosters", "lives", Purchases, Gifts.Key }.Where(Data.ContainsKey)) answer[key] = Data[key]?.DeepClone();
        return answer;
    }

    // Lives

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

    /// <summary>Keeps a life back when a level begins.</summary>
    void ReserveLife()
    {
        if (Lives.Number(UnlimitedUntil) > _now()) return;
        if (Lives.Integer("lives") < 1 && !IsAtHome) throw new Refusal(Refusal.NoLives, "No lives are left");
        Lives[Reserved] = 1;
    }

    /// <summary>Decides about the life that was kept back.</summary>
    void SettleReservedLife(bool isLost)
    {
        var lives = Lives.Integer("lives");
        if (isLost && Lives.Integer(Reserved) > 0)
        {
            Lives["lives"] = int.Max(0, lives - 1);
            if (lives == Lives.Integer("maxLives")) Lives[Restored] = _now();
        }
        Lives[Reserved] = 0;
    }

    /// <summary>For reports: where the player has lost his first life, and where all.</summary>
    void NoteLostLife(int level)
    {
        Data.TryAdd("levelFirstLifeLost", level);
        if (Lives.Integer("lives") > 1) return;
        Data.TryAdd("levelFirstAllLivesLost", level);
        Data.TryAdd("levelFirstTotalDie", level);
    }

    void LimitUnlimitedLives() => Lives[UnlimitedUntil] = double.Min(Lives.Number(UnlimitedUntil), _now() + MostUnlimited);

    internal void EndUnlimitedLives() => Lives[UnlimitedUntil] = 0;

    // Boosters and the shop

    internal void UseBooster(string name) => Boosters[name] = int.Max(0, Boosters.Integer(name) - 1);

    internal bool Buy(string name)
    {
        var item = Item(name);
        if (Currency.Number("coins") < item.Number("priceCoins")) return false;
        Currency["coins"] = Currency.Number("coins") - item.Number("priceCoins");
        Reward(item.Text("rewards"));
        return true;
    }

    /// <summary>What the player has paid for in the store, once.</summary>
    internal void Receive(string receipt, string name)
    {
        if (Data[Purchases] is not JsonArray known) Data[Purchases] = known = [];
        if (known.Any(other => (string?)other == receipt)) return;
        known.Add(receipt);
        Present(name);
    }

    /// <summary>What an item of the shop holds, for nothing.</summary>
    internal void Present(string name) => Reward(Item(name).Text("rewards"));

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
}
