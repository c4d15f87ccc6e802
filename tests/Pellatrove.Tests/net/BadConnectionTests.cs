using System;
using System.Collections.Generic;
using System.Linq;
using System.Text.Json.Nodes;
using GameServer;
using pellatrove.domain;
using pellatrove.domain.answers;
using pellatrove.misc;
using pellatrove.net.methods;
using Platform;
using Xunit;

namespace pellatrove.net;

/// <summary>Long games on bad connections, in which the program is killed now and then.</summary>
public sealed class BadConnectionTests : ServerTestBase
{
    const int ACTIONS = 150;

    static readonly Mishap[] MISHAPS =
        [Mishap.Error, Mishap.WebPage, Mishap.OneTooFew, Mishap.Broken, Mishap.Empty, Mishap.CutBefore, Mishap.CutAfter, Mishap.Silence];

    /// <summary>The best scores that the player has seen, by level.</summary>
    readonly Dictionary<int, int> _seen = [];

    Random _random;

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    [InlineData(4)]
    public void In_the_end_both_sides_know_the_same(int seed)
    {
        _random = new Random(seed);
        boot();
        for (var action = 0; action < ACTIONS; action++)
        {
            act();
            LivesRestorer.onTimerTick(0);
        }
        server.Recover();
        seconds(60);
        LivesRestorer.onTimerTick(0);
        agree();
        boot();
        agree();
        Assert.DoesNotContain(Host.Faults, static fault => fault.Contains("server:"));
    }

    void act()
    {
        switch (_random.Next(12))
        {
            case 0: server.IsThere = !server.IsThere; break;
            case 1: server.Upset(null, MISHAPS[_random.Next(MISHAPS.Length)]); break;
            case 2: seconds(_random.Next(15)); break;
            case 3: clock.now = clock.now.AddMinutes(_random.Next(60)); break;
            case 4: boot(); break;
            case 5: buy(); break;
            default: play(); break;
        }
    }

    void buy()
    {
        if (repository.user.currency.coins < 15) return;
        if (answerTo(Methods.makeBuyItem("b_wand_3", "map_state", 0, 1, 1)).part("response") is { } bought) repository.user.updateData(bought);
    }

    void play()
    {
        var open = store.levelsArr.OfType<ValueMap>().Select(static level => level.integer("level")).Where(static level => level is < 21 or > 10000).ToList();
        var level = _random.Next(3) == 0 ? open[_random.Next(open.Count)] : open.Where(static level => level < 21).Max();
        if (repository.user.lives.lives < 1) return;

        answerTo(new MethodLevelBegin(level, 0, addLevel: false, sendLevel: false));
        if (_random.Next(3) == 0) repository.user.updateData(answerTo(new MethodLevelBooster(level, "wand", delayed: false)).part("response")!);
        var (won, scores) = (_random.Next(4) > 0, _random.Next(5000));
        switch (_random.Next(10))
        {
            case 0:
                boot();
                break;
            case 1:
                repository.user.updateData(answerTo(Methods.makeLevelClose(level)).part("response")!);
                break;
            case 2:
                connector.call(Methods.makeLevelEnd(level, scores, 1, won, 0));
                seconds(_random.NextDouble());
                boot();
                break;
            default:
                end(level, won, 1 + _random.Next(3), scores);
                _seen[level] = int.Max(scores, _seen.GetValueOrDefault(level));
                break;
        }
    }

    void agree()
    {
        Assert.Equal("ONLINE", connector.mode);
        known.RestoreLives();
        Assert.Equal(known.Levels.Select(describe).Order(), store.levelsArr.OfType<ValueMap>().Select(describe).Order());
        foreach (var (level, scores) in _seen) Assert.True(known.Level(level)!.Integer("scores") >= scores, $"level {level}");
        Assert.Equal(
            (known.Currency.Integer("coins"), known.Lives.Integer("lives"), known.Boosters.Integer("wand")),
            (store.user.getCurrency().integer("coins"), store.user.getLives().integer("lives"), store.user.getBoosters().integer("wand")));
        Assert.Equal(
            (known.Currency.Integer("coins"), known.Lives.Integer("lives"), known.Boosters.Integer("wand")),
            (repository.user.currency.coins, repository.user.lives.lives, repository.user.boosters.wand));
    }

    static string describe(JsonObject level) => $"{level.Integer("level")}: {level.Integer("scores")} {level.Integer("star")} {level.Integer("completed")}";

    static string describe(ValueMap level) => $"{level.integer("level")}: {level.integer("scores")} {level.integer("star")} {level.integer("completed")}";
}
