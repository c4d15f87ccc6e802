using System.Text.Json.Nodes;
using GameServer;
using pellatrove.domain;
using pellatrove.domain.answers;
using pellatrove.misc;
using pellatrove.net.methods;
using Platform;
using Xunit;

namespace pellatrove.net;

/// <summary>A server whose answers lack values, or have others than they should.</summary>
public sealed class DamagedAnswersTests : ServerTestBase
{
    const int ACTIONS = 25, LEVELS = 3;

    static readonly string[] NONSENSE = ["null", "[]", "{}", "\"x\"", "-1", "1e300", "true"];

    Random _random;

    [Theory]
    [InlineData(1)]
    [InlineData(10)]
    [InlineData(14)]
    [InlineData(1066)]
    public void Nonsense_stops_no_game_and_takes_nothing_from_the_player(int seed)
    {
        _random = new Random(seed);
        boot();
        for (var level = 1; level <= LEVELS; level++) playOnline(level, won: true, stars: 2);

        server.Damage = damage;
        for (var action = 0; action < ACTIONS; action++)
        {
            if (!repository.gameStarted || _random.Next(5) == 0) begin();
            seconds(3);
            if (repository.gameStarted) act();
        }
        Assert.DoesNotContain(((MemoryLog)Host.Log).Entries, static entry => entry.Kind == LogKind.Exception);

        server.Damage = null;
        seconds(20);
        boot();
        seconds(10);
        for (var level = 1; level <= LEVELS; level++)
            Assert.Equal((2, 2), (int.Min(2, repository.user.getLevelStar(level)), int.Min(2, known.Level(level)!.Integer("star"))));
    }

    void act()
    {
        var level = 1 + _random.Next(LEVELS + 1);
        connector.call(new MethodLevelBegin(level, 0, addLevel: false, sendLevel: false));
        connector.call(Methods.makeLevelEnd(level, 500, 1, _random.Next(2) == 0, 0), takeOver);
        connector.call(Methods.makeMailCheck(delayed: false));
        connector.call(Methods.makeBuyItem("b_wand_3", "map_state", 0, 1, 1), takeOver);
        connector.call(Methods.makeUserUpdate(), takeOver);
        seconds(4);
        LivesRestorer.onTimerTick(0);
    }

    static void takeOver(ValueMap answer)
    {
        if (answer.part("response") is { } news) repository.user.updateData(news);
    }

    /// <summary>Changes one value in every third answer. Without the right token the game would be another player's.</summary>
    string damage(string text)
    {
        var answer = JsonNode.Parse(text)!;
        if (_random.Next(3) > 0) return text;

        var places = partsOf(answer).OfType<JsonObject>().SelectMany(static part => part.Select(entry => (part, entry.Key)))
            .Where(static place => place.Key != "token").ToList();
        var (part, key) = places[_random.Next(places.Count)];
        if (_random.Next(3) == 0) part.Remove(key);
        else part[key] = JsonNode.Parse(NONSENSE[_random.Next(NONSENSE.Length)]);
        return answer.ToJsonString();
    }

    static IEnumerable<JsonNode> partsOf(JsonNode? node) => node switch
    {
        JsonObject map => map.SelectMany(static entry => partsOf(entry.Value)).Prepend(map),
        JsonArray list => list.SelectMany(partsOf),
        _ => [],
    };
}
