using System.Text.Json.Nodes;
using GameServer;
using pellatrove.billing;
using pellatrove.domain;
using pellatrove.domain.answers;
using pellatrove.misc;
using pellatrove.net.methods;
using Platform;
using Xunit;

namespace pellatrove.net;

/// <summary>Long games on bad connections, in which the program is killed now and then.</summary>
public sealed class BadConnectionTests : ShopTestBase
{
    const int ACTIONS = 200;
    const string WAND = "wand", MOVES = "bonusMoves";

    static readonly Mishap[] MISHAPS =
        [Mishap.Error, Mishap.WebPage, Mishap.OneTooFew, Mishap.Broken, Mishap.Empty, Mishap.CutBefore, Mishap.CutAfter, Mishap.Silence];

    /// <summary>What the shop sells for coins.</summary>
    static readonly (string item, int price, Stock content)[] GOODS =
        [("b_wand_3", 15, new(-15, 3, 0)), ("bonusMoves_lot1", 9, new(-9, 0, 1)), ("l_restoreLife_1", 12, new(-12, 0, 0))];

    /// <summary>The best scores that the player has seen, by level.</summary>
    readonly Dictionary<int, int> _seen = [];

    /// <summary>All that the player has had since the last start. Whoever kills the program may lose the last seconds, but nothing else.</summary>
    readonly List<Stock> _past = [];

    /// <summary>What the killed program hadn't saved. If the server knows of it, it comes back with the next connection.</summary>
    readonly List<Stock> _late = [];

    Random _random;

    [Theory]
    [InlineData(113)]
    [InlineData(130)]
    [InlineData(140)]
    [InlineData(149)]
    [InlineData(2056)]
    public void In_the_end_both_sides_know_the_same(int seed)
    {
        _random = new Random(seed);
        open();
        _past.Add(stock);
        for (var action = 0; action < ACTIONS; action++)
        {
            act();
            LivesRestorer.onTimerTick(0);
        }
        server.Recover();
        seconds(60);
        restart();
        LivesRestorer.onTimerTick(0);
        agree();
        restart();
        agree();
        Assert.DoesNotContain(Host.Faults, static fault => fault.Contains("server:"));
    }

    void act()
    {
        switch (_random.Next(14))
        {
            case 0: server.IsThere = !server.IsThere; break;
            case 1: server.Upset(null, MISHAPS[_random.Next(MISHAPS.Length)]); break;
            case 2: seconds(_random.Next(15)); break;
            case 3: clock.now = clock.now.AddMinutes(_random.Next(60)); break;
            case 4: restart(); break;
            case 5 or 6: buy(); break;
            case 7: buyCoins(); break;
            default: play(); break;
        }
    }

    /// <summary>The program is killed and started again. As on the map, what was paid for before comes now.</summary>
    void restart()
    {
        open();
        var last = _past.FindLastIndex(hasCome);
        if (last < 0) Assert.Contains(stock, _past);
        for (var lost = last + 1; lost < _past.Count; lost++) _late.Add(_past[lost] - _past[lost - 1]);
        _late.RemoveAll(static change => change == default);
        if (connector.online && !store.sync.needSync) _late.Clear();
        _past.Clear();
        _past.Add(stock);
        billing.checkForNotFinishedPurchaes();
        until(() => !dialogs.isWaiting);
        expect(default);
    }

    void buy()
    {
        var (item, price, content) = GOODS[_random.Next(GOODS.Length)];
        if (repository.user.currency.coins < price) return;

        var isOver = false;
        billing.buy(repository.billingItemManager.getItemById(item)!, () => isOver = true);
        if (isKilled())
        {
            _past.Add(_past[^1] + content);
            restart();
            return;
        }
        until(() => isOver);
        expect(content);
    }

    void buyCoins()
    {
        var isOver = false;
        billing.buy(repository.billingItemManager.getItemById(PACK)!, end, end);
        until(() => isOver || StandInWindow.Open != null);
        StandInWindow.Open?.Choose(_random.Next(4) > 0 ? "Buy" : "Cancel");
        seconds(FRAME);
        if (isKilled()) restart();
        else until(() => isOver);
        expect(default);

        void end() => isOver = true;
    }

    void play()
    {
        var open = store.levelsArr.OfType<ValueMap>().Select(static level => level.integer("level")).Where(static level => level is < 21 or > 10000).ToList();
        var level = _random.Next(3) == 0 ? open[_random.Next(open.Count)] : open.Where(static level => level < 21).Max();
        if (repository.user.lives.lives < 1) return;

        answerTo(new MethodLevelBegin(level, 0, addLevel: false, sendLevel: false));
        if (_random.Next(3) == 0 && stock.wands > 0) use(level, WAND, new(0, -1, 0));
        if (_random.Next(3) == 0 && stock.moves > 0) use(level, MOVES, new(0, 0, -1));
        var (won, scores) = (_random.Next(4) > 0, _random.Next(5000));
        switch (_random.Next(10))
        {
            case 0:
                restart();
                break;
            case 1:
                repository.user.updateData(answerTo(Methods.makeLevelClose(level)).part("response")!);
                break;
            case 2:
                connector.call(Methods.makeLevelEnd(level, scores, 1, won, 0));
                seconds(_random.NextDouble());
                restart();
                break;
            default:
                end(level, won, 1 + _random.Next(3), scores);
                _seen[level] = int.Max(scores, _seen.GetValueOrDefault(level));
                break;
        }
        expect(default);
    }

    void use(int level, string booster, Stock change)
    {
        repository.user.updateData(answerTo(new MethodLevelBooster(level, booster, delayed: false)).part("response")!);
        expect(change);
    }

    bool isKilled()
    {
        if (_random.Next(4) > 0) return false;
        seconds(_random.NextDouble());
        return true;
    }

    void expect(Stock change)
    {
        if (!hasCome(_past[^1] + change)) Assert.Equal(_past[^1] + change, stock);
        _past.Add(stock);
    }

    /// <summary>Whether the player has just this, or with it some of what comes late. Nobody's coins fall below none.</summary>
    bool hasCome(Stock expected)
    {
        for (var some = 0; some < 1 << _late.Count; some++)
        {
            var come = _late.Where((_, place) => (some >> place & 1) > 0).ToList();
            var sum = come.Aggregate(expected, static (all, late) => all + late);
            if (stock != sum && (stock with { coins = sum.coins } != sum || repository.user.currency.coins > 0 || come.Count == 0)) continue;

            come.ForEach(late => _late.Remove(late));
            return true;
        }
        return false;
    }

    void agree()
    {
        Assert.Equal("ONLINE", connector.mode);
        known.RestoreLives();
        Assert.Equal(known.Levels.Select(describe).Order(), store.levelsArr.OfType<ValueMap>().Select(describe).Order());
        foreach (var (level, scores) in _seen) Assert.True(known.Level(level)!.Integer("scores") >= scores, $"level {level}");
        var user = repository.user;
        var expected = (known.Currency.Integer("coins"), known.Lives.Integer("lives"), known.Boosters.Integer(WAND), known.Boosters.Integer(MOVES));
        Assert.Equal(expected,
            (store.user.getCurrency().integer("coins"), store.user.getLives().integer("lives"),
                store.user.getBoosters().integer(WAND), store.user.getBoosters().integer(MOVES)));
        Assert.Equal(expected, ((int)user.currency.coins, user.lives.lives, user.boosters.wand, user.boosters.bonusMoves));
        Assert.Equal(sales.Select(static sale => sale.Text("receipt")).Order(), receipts.OfType<string>().Order());
        Assert.All(sales, static sale => Assert.True(sale.Flag("isConfirmed")));
    }

    static List<object?> receipts => store.user.getUser().items("purchases") ?? [];

    /// <summary>Without the coins that were paid for with money or came with the end of the bonus location.</summary>
    static Stock stock => new(
        store.user.getCurrency().integer("coins") - 550 * receipts.Count - (store.levels.findLevel(10002)?.integer("completed") > 0 ? 50 : 0),
        store.user.getBoosters().integer(WAND), store.user.getBoosters().integer(MOVES));

    static string describe(JsonObject level) => $"{level.Integer("level")}: {level.Integer("scores")} {level.Integer("star")} {level.Integer("completed")}";

    static string describe(ValueMap level) => $"{level.integer("level")}: {level.integer("scores")} {level.integer("star")} {level.integer("completed")}";

    readonly record struct Stock(int coins, int wands, int moves)
    {
        public static Stock operator -(Stock stock, Stock other) =>
            new(stock.coins - other.coins, stock.wands - other.wands, stock.moves - other.moves);

        public static Stock operator +(Stock stock, Stock change) =>
            new(stock.coins + change.coins, stock.wands + change.wands, stock.moves + change.moves);
    }
}
