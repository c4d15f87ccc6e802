using System.Threading;
using dorrel.console;
using GameServer;
using pellatrove.domain;
using pellatrove.domain.answers;
using pellatrove.localProgress.user;
using pellatrove.misc;
using pellatrove.net.methods;
using Platform;
using Xunit;

namespace pellatrove.net;

/// <summary>The server that lives in the game: what it gives stays with the player, whatever happens to the computer.</summary>
public sealed class HomeServerTests : OnlineTestBase
{
    const string HOME = "http://home", CHEST = "chest";
    const int KILLS = 100, COINS = 20, WANDS = 3, WAND_PRICE = 5, BONUS = 7, IN_CHEST = 100, LIVES = 5;

    readonly Disk _disk;

    public HomeServerTests()
    {
        Host.Shipped = _disk = new Disk(shipped);
        connectTo(home(), HOME);
    }

    static ValueMap gifts => store.userData!.part("gifts") ?? [];
    static (int days, int chests, int levels) progress =>
        (gifts.integer("bonusCount"), count("paw"), store.levelsArr.OfType<ValueMap>().Count(static level => level.integer("completed") > 0));

    /// <summary>Some of them come between two files of one save.</summary>
    [Fact]
    public void Kills_take_nothing_from_the_player_and_double_nothing()
    {
        var random = new Random(27);
        start();
        var saved = progress;
        for (var kill = 0; kill < KILLS; kill++)
        {
            _disk.lastsFor(random.Next(100));
            try
            {
                start();
                while (true)
                {
                    live(random);
                    if (random.Next(3) == 0) store.flush();
                    if (store is { userChanged: false, levelsChanged: false } && _disk.isThere) saved = progress;
                }
            }
            catch (Exception) when (!_disk.isThere)
            {
                // The program is gone, and whatever it hadn't written.
            }
            _disk.lastsFor(int.MaxValue - 1);
            start();
            var now = progress;
            Assert.True(now.days >= saved.days && now.chests >= saved.chests && now.levels >= saved.levels, $"kill {kill}: {saved} became {now}");
            Assert.Equal(COINS + BONUS * now.days + IN_CHEST * now.chests, coins + WAND_PRICE * (count("wand") - WANDS));
            Assert.InRange(repository.user.lives.lives, 0, LIVES);
            saved = now;
        }
        Assert.True(saved is { days: > 2, chests: > 0, levels: > 5 }, saved.ToString());
    }

    /// <summary>The game is killed while the board still plays itself out, and once more when it has just started.</summary>
    [Fact]
    public void A_level_is_won_before_its_dialog_comes()
    {
        start();
        for (var level = 1; level <= 11; level++) playOnline(level, won: true);
        answerTo(new MethodLevelBegin(12, 0, addLevel: false, sendLevel: false));
        LocalWin.note(12, scores: 700, star: 2);
        foreach (var _ in new[] { 1, 2 })
        {
            start();
            var level = repository.user.findLevel(12)!;
            Assert.Equal((1, 700, 2, LIVES), (level.completedCnt, level.scores, level.star, repository.user.lives.lives));
        }
    }

    [Fact]
    public void A_clock_that_jumps_costs_nothing()
    {
        start();
        for (var level = 1; level <= 11; level++) playOnline(level, won: true);
        take(Methods.makeClaimDailyBonusReward());
        take(Methods.useSpecialOffer(CHEST));
        playOnline(12, won: false);
        Assert.Equal((COINS + BONUS + IN_CHEST, LIVES - 1), (coins, repository.user.lives.lives));

        foreach (var years in new[] { 1, -1 })
        {
            store.flush();
            clock.now = clock.now.AddYears(years);
            start();
            Assert.Equal((11, 12), (progress.levels, repository.user.findLastLevel()));
            Assert.InRange(repository.user.chests.expires, TimeUtil.localTime, TimeUtil.localTime + TimeSpan.FromDays(1).TotalMilliseconds);
            take(Methods.makeClaimDailyBonusReward());
            Assert.Equal(LIVES, repository.user.lives.lives);
            playOnline(12, won: false);
            clock.now = clock.now.AddMinutes(31);
            LivesRestorer.onTimerTick(0);
            Assert.Equal(LIVES, repository.user.lives.lives);
        }
        Assert.Equal(COINS + 3 * BONUS + IN_CHEST, coins);
    }

    /// <summary>As after an empty battery. At the next start it is right again.</summary>
    [Theory, InlineData(-20000), InlineData(-5), InlineData(1.5), InlineData(4000)]
    public void One_start_with_a_wrong_clock_takes_no_chests_off_the_road(double days)
    {
        start();
        for (var level = 1; level <= 2; level++) playOnline(level, won: true);
        foreach (var wrong in new[] { days, -days })
        {
            store.flush();
            clock.now = clock.now.AddDays(wrong);
            start();
        }
        Assert.True(repository.user.chests.available);
    }

    /// <summary>The game notices by itself what time brings. An answer that still says the old would tell the player again and again that his unlimited lives are over.</summary>
    [Fact]
    public void An_answer_says_what_time_has_changed()
    {
        start();
        for (var level = 1; level <= 11; level++) playOnline(level, won: true);
        playOnline(12, won: false);
        store.user.addUnlimitedLives(60);
        store.flush();
        start();
        Assert.True(repository.user.lives.hasUnlimitedLife);
        clock.now = clock.now.AddMinutes(31);
        foreach (var _ in new[] { 1, 2 }) LivesRestorer.onTimerTick(0);
        Assert.Equal((false, LIVES), (repository.user.lives.hasUnlimitedLife, repository.user.lives.lives));
        take(Methods.makeClaimDailyBonusReward());
        Assert.Equal((false, LIVES), (repository.user.lives.hasUnlimitedLife, repository.user.lives.lives));
    }

    /// <summary>The server hears of most levels seconds after they have begun.</summary>
    [Fact]
    public void A_level_costs_nothing_that_begins_while_lives_are_unlimited()
    {
        start();
        for (var level = 1; level <= 11; level++) playOnline(level, won: true);
        store.user.addUnlimitedLives(60);
        store.flush();
        start();
        seconds(58);
        answerTo(new MethodLevelBegin(12, 0, addLevel: false, sendLevel: false));
        seconds(5);
        end(12, won: false);
        Assert.Equal(LIVES, repository.user.lives.lives);
    }

    /// <summary>Whether he comes from a game that had none, from a save of last week, or from one that says nothing of gifts.</summary>
    [Fact]
    public void A_player_without_a_server_keeps_all_he_has()
    {
        Host.Web = new MemoryWeb();
        seconds(15);
        boot();
        for (var level = 1; level <= 3; level++) playOnline(level, won: true, stars: 2);
        take(Methods.makeBuyItem("b_wand_3", "map_state", 0, 4, 1));
        Assert.False(connector.online);
        store.flush();

        start();
        Assert.True(connector.online);
        Assert.Equal((3, COINS - 15, WANDS + 3), (progress.levels, coins, count("wand")));
        Assert.Equal(2, repository.user.getLevelStar(3));
        take(Methods.makeClaimDailyBonusReward());
        store.user.getUser().Remove("gifts");
        store.userChanged = true;
        store.flush();

        start();
        take(Methods.makeClaimDailyBonusReward());
        Assert.Equal((3, COINS - 15 + 2 * BONUS), (progress.levels, coins));
    }

    [Fact]
    public void Who_was_away_finds_a_present_that_waits_until_he_takes_it()
    {
        start();
        playOnline(1, won: true);
        foreach (var (days, isWaiting) in new[] { (3, false), (3, false), (5, true), (1, true) })
        {
            store.flush();
            clock.now = clock.now.AddDays(days);
            start();
            Assert.Equal(isWaiting ? "ComebackOffer b_wand_3" : "", presents);
        }
        take(Methods.useSpecialOffer("b_wand_3"));
        take(Methods.useSpecialOffer("b_wand_3"));
        Assert.Equal((2 * WANDS, ""), (count("wand"), presents));
        store.flush();
        start();
        Assert.Equal((2 * WANDS, ""), (count("wand"), presents));
    }

    [Fact]
    public void Who_comes_back_to_a_level_finds_his_present_behind_it()
    {
        start();
        playOnline(1, won: true);
        answerTo(new MethodLevelBegin(2, 0, addLevel: false, sendLevel: false));
        clock.now = clock.now.AddDays(5);
        end(2, won: true);
        Assert.Equal("ComebackOffer b_wand_3", presents);
    }

    /// <summary>Also to who had brought it home before cats could write.</summary>
    [Fact]
    public void A_cat_that_is_home_has_written_once()
    {
        start();
        for (var level = 1; level <= 9; level++) playOnline(level, won: true);
        Assert.Empty(letters());
        playOnline(10, won: true);
        foreach (var _ in new[] { 1, 2 })
        {
            Assert.Equal("wand", Assert.Single(letters()).text("giftType"));
            store.flush();
            start();
        }
        take(Methods.makeMailTake(letters()[0].integer("mailId"), null, ""));
        store.flush();
        start();
        Assert.Equal((0, WANDS + 1), (letters().Count, count("wand")));

        List<ValueMap> letters() => [.. answerTo(Methods.makeMailCheck(delayed: false)).items("response")!.OfType<ValueMap>()];
    }

    /// <summary>Nobody reads it here, but the player can add it to a letter.</summary>
    [Fact]
    public void The_log_of_an_error_stays_on_the_computer()
    {
        start();
        FileLogExtension.instance.init();
        try
        {
            JSCallbackManagerNative.sendLog("err");
            seconds(1);
            start();
            seconds(1);
            Assert.True(NativeAppHelper.hasOldLog());
            Assert.True(connector.online);
        }
        finally
        {
            NativeAppHelper.deleteOldErrorLog();
            Cc.file = null;
        }
    }

    /// <summary>The game plays on as it did before there was one.</summary>
    [Fact]
    public void A_server_that_fails_is_not_missed()
    {
        start();
        playOnline(1, won: true);
        Host.Web = new Prompt(new HomeServer(new MemoryWeb(), HOME, static () => throw new InvalidOperationException("broken"), static () => null));
        playOnline(2, won: true);
        Assert.False(connector.online);
        store.flush();
        start();
        Assert.Equal((2, 3), (progress.levels, repository.user.findLastLevel()));
    }

    static string presents => string.Join(", ", repository.user.specialOffer?.data.Select(static offer => $"{offer.actionType} {offer.item}") ?? []);
    static int coins => store.user.getCurrency().integer("coins");
    static int count(string booster) => store.user.getBoosters().integer(booster);

    static Prompt home() => new(new HomeServer(
        new MemoryWeb(), HOME,
        static () => new ServerData { Key = KEY, Settings = SETTINGS, NewPlayer = NEW_PLAYER, Gifts = GIFTS, File = static _ => "{}"u8.ToArray() },
        static () => store.writeLocalData()));

    /// <summary>The server ends and begins with the game.</summary>
    new void start()
    {
        Host.Web = home();
        lookForServer();
        boot();
    }

    /// <summary>Does what a player does, and lets time pass.</summary>
    void live(Random random)
    {
        var level = repository.user.findLastLevel();
        switch (random.Next(6))
        {
            case 0:
                if (answerTo(Methods.makeGetDailyBonusInfo()).part("response")!.integer("current") >= 0) take(Methods.makeClaimDailyBonusReward());
                break;
            case 1 or 2:
                if (repository.user.lives.lives > 0) playOnline(level, won: random.Next(4) == 0);
                break;
            case 3:
                if (repository.user.chests.getRewardsCanClaim()?.Count > 0) take(Methods.useSpecialOffer(CHEST));
                break;
            case 4:
                if (coins >= 15) take(Methods.makeBuyItem("b_wand_3", "map_state", 0, level, 1));
                break;
            case 5:
                clock.now = clock.now.AddHours(random.Next(20));
                seconds(random.Next(5));
                break;
        }
    }

    void take(Method method) => repository.user.updateData(answerTo(method).part("response"));

    protected override void wait()
    {
        if (_disk is { isThere: false }) throw new InvalidOperationException("killed");
        // Files are read instead.
        if (!connector.online) Thread.Sleep(1);
    }

    /// <summary>The program stops when it wants to write once too often: every file bears a digest that is made with the key.</summary>
    sealed class Disk(IShippedFiles files) : IShippedFiles
    {
        int _left = int.MaxValue;

        public bool isThere => _left > 0;

        public void lastsFor(int writes) => _left = writes + 1;

        public string? Text(string path)
        {
            if (path == "integrityKey" && _left < int.MaxValue && --_left <= 0) throw new InvalidOperationException("killed");
            return files.Text(path);
        }

        public byte[]? Bytes(string path) => files.Bytes(path);
        public Picture? Picture(string path) => files.Picture(path);
        public IClip? Sound(string path) => files.Sound(path);
        public void Expect(string path) => files.Expect(path);
        public ShippedLoad Begin(string path) => files.Begin(path);
    }

    /// <summary>Every answer takes the same number of frames.</summary>
    sealed class Prompt(IWeb web) : IWeb
    {
        public IWebCall Get(string url) => done(web.Get(url));
        public IWebCall Post(string url, byte[] body, IDictionary<string, string>? headers = null) => done(web.Post(url, body, headers));
        public IWebCall PostForm(string url, WebForm form) => done(web.PostForm(url, form));

        static IWebCall done(IWebCall call)
        {
            SpinWait.SpinUntil(() => call.Done);
            return call;
        }
    }
}
