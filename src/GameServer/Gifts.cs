using System.Globalization;
using System.Text.Json.Nodes;

namespace GameServer;

/// <summary>What the player gets from us: a treat each day, chests on his road now and then, a present when he was away, and letters.</summary>
/// <remarks>
/// What he has taken stands beside his coins, and the game saves both together. So whatever gets lost on the way to the game,
/// or with it, is still there to be taken, and nothing comes twice.
/// </remarks>
/// <param name="rules">How much there is, and how often.</param>
public sealed class Gifts(Player player, JsonObject rules, Func<double> now)
{
    /// <summary>Where the player's data hold this.</summary>
    internal const string Key = "gifts";

    const string Event = "event", Chests = "chests", Expires = "expires", NextEvent = "nextEvent", Letters = "letters", Taken = "takenLetters", Cats = "cats";
    const string Seen = "seen", Comeback = "comeback", ComebackSale = "comebackSale", Sales = "sales";
    const string BonusDay = "bonusDay", BonusCount = "bonusCount";
    const double Day = 24 * 60 * 60 * 1000;

    JsonObject Own => player.Data.Part(Key);
    JsonObject Season => rules.Part(Event);

    // The treat of the day

    /// <summary>One follows the other, however many days lie between them.</summary>
    internal JsonObject Bonus()
    {
        var bonuses = rules.Parts("bonuses").Select(static bonus => bonus.DeepClone()).ToArray();
        var isDue = bonuses.Length > 0 && Own.Text(BonusDay) != player.Today;
        return new JsonObject { ["current"] = isDue ? Own.Integer(BonusCount) % bonuses.Length : -1, ["bonuses"] = new JsonArray(bonuses) };
    }

    internal void TakeBonus()
    {
        var bonus = Bonus();
        if (bonus.Integer("current") < 0) return;

        var treat = bonus.Parts("bonuses").ElementAt(bonus.Integer("current"));
        player.Give(treat.Text("item"), treat.Integer("count"));
        (Own[BonusDay], Own[BonusCount]) = (player.Today, Own.Integer(BonusCount) + 1);
    }

    /// <summary>For developers, who don't wait until it is due.</summary>
    /// <param name="day">Of the treats of the day, from 1; 0 for the next one.</param>
    /// <returns>Whether there is such a thing here.</returns>
    internal bool BringForward(string offer, int day)
    {
        var present = offer switch { "email_special_offer_1" => 0, "email_special_offer_2" => 1, _ => -1 };
        if (offer == "daily_bonus")
        {
            Own.Remove(BonusDay);
            if (day > 0) Own[BonusCount] = day - 1;
            return true;
        }
        if (rules.Parts(Comeback).ElementAtOrDefault(present) is not { } found) return false;

        Own[Comeback] = found.Text("item");
        return true;
    }

    // Chests on the road

    /// <summary>Greets a player who was away, ends an event whose time is over, and begins the next one when it is due.</summary>
    internal void Renew()
    {
        Greet();
        // The clock is or was wrong. That may have ended an event, and nobody waits for the next one because of it.
        if (Own.Number(Seen) > now() + Day) Own.Remove(NextEvent);
        Own[Seen] = now();
        var (length, pause) = (Season.Number("days") * Day, Season.Number("pause") * Day);
        if (Own[Event] is JsonObject running)
        {
            // The clock was set back.
            running[Expires] = double.Min(running.Number(Expires), now() + length);
            if (running.Number(Expires) <= now()) KeepChests(IsWon);
            if (Own.ContainsKey(Event)) return;
        }
        var isPause = Own.Number(NextEvent) > now() && Own.Number(NextEvent) <= now() + length + pause;
        var chests = Season.Parts(Chests).Where(chest => player.Furthest + chest.Integer("ahead") < player.RoadEnd).ToList();
        if (isPause || chests.Count == 0 || player.Furthest < Season.Integer("from")) return;

        Own[NextEvent] = now() + length + pause;
        Own[Event] = new JsonObject { [Expires] = now() + length, [Chests] = new JsonArray([.. chests.Select(PutOnRoad)]) };
    }

    /// <summary>Adds to an answer which chests stand on the road, which are won, which present waits, and what costs less today.</summary>
    internal JsonObject AddTo(JsonObject answer)
    {
        var waiting = new[] { Own[Comeback], rules[ComebackSale] }.OfType<JsonNode>();
        if (player.CanAskFriends) answer["profileType"] = Player.WithFriends;
        answer["specialOffer"] = !Own.ContainsKey(Comeback) ? null : new JsonArray([.. waiting.Select(DescribeOffer)]);
        if (rules.ContainsKey(Sales)) answer["billingAction"] = Sale();
        answer[Chests] = Own[Event] is not JsonObject running ? null : new JsonObject
        {
            ["actionId"] = 1,
            ["actionType"] = Season.Text("type"),
            [Expires] = running.Number(Expires),
            ["items"] = new JsonArray([.. running.Parts(Chests).Select(DescribeChest)]),
        };
        return answer;
    }

    /// <param name="item">What is in the chest, as the shop calls it.</param>
    /// <returns>Whether there was one to be opened.</returns>
    internal bool OpenChest(string item)
    {
        var chests = (Own[Event] as JsonObject)?.Parts(Chests) ?? [];
        if (chests.FirstOrDefault(chest => chest.Text("item") == item && IsWon(chest)) is not { } opened) return false;

        player.Present(item);
        KeepChests(chest => chest != opened);
        return true;
    }

    static JsonNode DescribeOffer(JsonNode item) =>
        new JsonObject { ["actionId"] = 1, ["actionType"] = "ComebackOffer", ["itemId"] = item.DeepClone() };

    JsonNode PutOnRoad(JsonObject chest) => new JsonObject
    {
        ["level"] = player.Furthest + chest.Integer("ahead"), ["stage"] = chest.Integer("stage"), ["item"] = chest.Text("item"),
    };

    JsonNode DescribeChest(JsonObject chest) => new JsonObject
    {
        ["actionId"] = 1,
        ["actionType"] = Season.Text("type"),
        [Expires] = Own.Part(Event).Number(Expires),
        ["itemId"] = chest.Text("item"),
        ["level"] = chest.Integer("level"),
        ["stage"] = chest.Integer("stage"),
        ["canClaimReward"] = IsWon(chest),
    };

    bool IsWon(JsonObject chest) => player.Level(chest.Integer("level"))?.Integer("completed") > 0;

    /// <summary>Takes the other chests off the road. Without any there is no event.</summary>
    void KeepChests(Func<JsonObject, bool> which)
    {
        var running = Own.Part(Event);
        running[Chests] = new JsonArray([.. running.Parts(Chests).Where(which).Select(static chest => chest.DeepClone())]);
        if (!running.Parts(Chests).Any()) Own.Remove(Event);
    }

    // Welcome back

    /// <summary>The longer the player was away, the more there is. It waits until he takes it.</summary>
    void Greet()
    {
        var away = now() - Own.Number(Seen);
        var present = rules.Parts(Comeback).LastOrDefault(present => present.Number("days") * Day <= away);
        if (Own.ContainsKey(Seen) && present != null) Own[Comeback] = present.Text("item");
    }

    internal bool TakePresent(string item)
    {
        if (!Own.ContainsKey(Comeback) || Own.Text(Comeback) != item) return false;

        player.Present(item);
        Own.Remove(Comeback);
        return true;
    }

    // What costs money

    /// <summary>The rules for a game in which nothing does.</summary>
    internal static JsonObject WithoutMoney(JsonObject rules)
    {
        rules.Remove(Sales);
        rules.Remove(ComebackSale);
        return rules;
    }

    /// <summary>Each sale lasts until the next one begins.</summary>
    JsonObject Sale()
    {
        var sales = rules.Parts(Sales).ToList();
        var today = player.Today;
        var next = sales.FindIndex(sale => string.CompareOrdinal(sale.Text("from"), today[5..]) > 0);
        var year = int.Parse(today[..4], CultureInfo.InvariantCulture) + (next < 0 ? 1 : 0);
        var sale = sales[next <= 0 ? ^1 : next - 1];
        return new JsonObject
        {
            ["actionId"] = 1,
            ["actionType"] = sale.Text("type"),
            ["itemId"] = sale.Text("item"),
            [Expires] = Player.Midnight($"{year:0000}-{sales[int.Max(next, 0)].Text("from")}"),
        };
    }

    // Letters

    /// <summary>The letters that the player hasn't opened. Each cat that is home has written one.</summary>
    public IEnumerable<JsonObject> Mails => player.Data.Parts(Letters).Concat(rules.Parts(Cats).Where(IsHome).Select(Write))
        .Where(letter => !TakenLetters.Contains(letter.Integer("mailId")));

    IEnumerable<int> TakenLetters => Own.Parts(Taken).Select(static letter => letter.Integer("mailId"));

    bool IsHome(JsonObject cat) => player.Location(cat.Integer("location"))?.Flag("completed") == true;

    /// <summary>Nobody keeps these letters, so that all who play find them, and their numbers stay: they lie below those of the others.</summary>
    static JsonObject Write(JsonObject cat) => new()
    {
        ["mailId"] = -cat.Integer("location"), ["mailType"] = "Gift", ["giftType"] = cat.Text("item"), ["count"] = cat.Integer("count"),
    };

    /// <summary>Writes to the player. In the letter may lie "count" of what "giftType" says.</summary>
    public void Send(JsonObject letter)
    {
        if (player.Data[Letters] is not JsonArray letters) player.Data[Letters] = letters = [];
        letters.Add(letter);
    }

    internal void SendFromSelf(string gift, int count) => Send(new JsonObject
    {
        ["mailId"] = player.Data.Parts(Letters).Select(static letter => letter.Integer("mailId")).DefaultIfEmpty(0).Max() + 1,
        ["mailType"] = "Gift",
        ["friendId"] = player.SocialId ?? player.Id,
        ["giftType"] = gift,
        ["count"] = count,
        ["expired"] = now() + 7 * Day,
    });

    internal JsonObject TakeLetter(int id)
    {
        var letter = Mails.FirstOrDefault(letter => letter.Integer("mailId") == id) ?? throw new Refusal(Refusal.NoSuchMail, "gone");
        player.Give(letter.Text("giftType"), letter.Integer("count"));
        DropLetter(id);
        return letter;
    }

    internal void DropLetter(int id)
    {
        if (Own[Taken] is not JsonArray taken) Own[Taken] = taken = [];
        taken.Add(new JsonObject { ["mailId"] = id });
    }

    static bool IsFromCat(JsonObject letter) => letter.Integer("mailId") < 0;

    /// <summary>The game knows now what the player has taken.</summary>
    internal void ClearLetters()
    {
        player.Data[Letters] = new JsonArray([.. Mails.Where(static letter => !IsFromCat(letter)).Select(static letter => letter.DeepClone())]);
        if (Own.ContainsKey(Taken)) Own[Taken] = new JsonArray([.. Own.Parts(Taken).Where(IsFromCat).Select(static letter => letter.DeepClone())]);
    }
}
