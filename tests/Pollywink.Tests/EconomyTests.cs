/*
 * Plays through all existing levels against the game server in memory, at a steady pace and with a
 * clock that the test moves on by itself. Each simulated day claims the daily gifts, wins some
 * levels with one star and opens their chests. What the player then owns, valued in coins, is
 * compared with the price of an average rescue.
 */
using System.Text.Json.Nodes;
using GameServer;
using pellatrove.net.apiconnector;
using Platform;
using Xunit;

namespace Pollywink.Tests;

/// <summary>How much help a player can afford who takes a month for the levels.</summary>
public sealed class EconomyTests : IDisposable
{
    /// <summary>
    /// About 2.33: days 1, 2 and 3 end after levels 2, 4 and 7, as the limit is day * LevelsADay.
    /// </summary>
    const double LevelsADay = 70 / 30.0;

    readonly ServerData _data = ServerData.Read(Host.Shipped);
    readonly Game _game;
    DateTimeOffset _now = new(2026, 12, 30, 18, 0, 0, TimeSpan.Zero);

    public EconomyTests()
    {
        // The server asks this function for the time, so changing _now moves its clock, too.
        _game = new Game(_data, () => (_now - DateTimeOffset.UnixEpoch).TotalMilliseconds, static () => "");
        _game.MoveIn(null);
    }

    /// <summary>What he begins with isn't counted: it goes while he learns.</summary>
    [Fact]
    public void Treats_and_chests_pay_for_a_rescue_at_every_third_level()
    {
        var settings = JsonValues.Parse(_data.Settings).Part("response");
        var levels = settings.Parts("locations").Where(static place => place.Flag("exist")).Max(static place => place.Integer("levelEnd"));
        double price(string item) => settings.Parts("billingItems").Single(other => other.Text("name") == item).Number("priceCoins");
        // Boosters are valued in coins by their shop price; the wand comes from an offer named for
        // three, hence the division.
        var worth = new Dictionary<string, double> { ["wand"] = price("b_wand_3") / 3, ["paw"] = price("b_paw_1"), ["move"] = price("b_move_1") };
        var rescue = new[] { price("bonusMoves_lot1"), price("l_restoreLife_1"), worth["wand"], worth["paw"], worth["move"] }.Average();

        // Taken before the first day, so that only what is earned afterwards counts.
        var start = wealth();
        for (var (day, level) = (1, 1); level <= levels; day++)
        {
            ask("user.get");
            ask("user.claimBonusReward");
            for (; level <= levels && level <= day * LevelsADay; level++)
            {
                ask("level.begin", ("lv", $"{level}"));
                // The signature is made from the same level, score, star and completion as are
                // sent, so a change to one must be made in both.
                var chests = ask("level.end", ("lv", $"{level}"), ("scores", "1"), ("star", "1"), ("completed", "True"),
                    ("sig", SignatureUtil.make(level, 1, 1, "True"))).Part("chests");
                foreach (var chest in chests.Parts("items").Where(static chest => chest.Flag("canClaimReward")))
                    ask("billing.useSpecialOffer", ("item", chest.Text("itemId")));
            }
            _now = _now.AddDays(1);
        }
        // Between 0.25 and 0.4 rescues a level; one at every third level would be 0.33.
        Assert.InRange((wealth() - start) / rescue / levels, 1 / 4.0, 1 / 2.5);

        double wealth()
        {
            var player = ask("user.getCustomParams");
            return player.Part("currency").Number("coins") + worth.Sum(booster => player.Part("boosters").Number(booster.Key) * booster.Value);
        }
    }

    public void Dispose() => Host.Reset();

    JsonObject ask(string call, params (string Name, string Value)[] values)
    {
        var answer = _game.Answer(ServerRequest.Of("/m3api/api/" + call, values.ToDictionary(static value => value.Name, static value => value.Value)));
        // An answer without a response fails at once with its whole text, instead of as a null
        // somewhere later.
        return answer[0]["response"]?.AsObject() ?? throw new InvalidOperationException(answer[0].ToJsonString());
    }
}
