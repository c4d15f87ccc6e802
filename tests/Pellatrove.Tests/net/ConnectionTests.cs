using GameServer;
using pellatrove.domain.answers;
using pellatrove.misc;
using pellatrove.net.methods;
using pellatrove.windows;
using pellatrove.windows.dialogManager;
using Platform;
using Xunit;

namespace pellatrove.net;

/// <summary>What happens when the server fails, or can't be reached.</summary>
public sealed class ConnectionTests : ServerTestBase
{
    [Theory]
    [InlineData(Mishap.Error, "OFFLINE_SERVER_ERROR")]
    [InlineData(Mishap.WebPage, "OFFLINE_SERVER_ERROR")]
    [InlineData(Mishap.NoResponse, "OFFLINE_SERVER_ERROR")]
    [InlineData(Mishap.OneTooFew, "OFFLINE_SERVER_ERROR")]
    [InlineData(Mishap.Broken, "OFFLINE_NETWORK_ERROR")]
    [InlineData(Mishap.Empty, "OFFLINE_NETWORK_ERROR")]
    [InlineData(Mishap.CutBefore, "OFFLINE_NETWORK_ERROR")]
    [InlineData(Mishap.CutAfter, "OFFLINE_NETWORK_ERROR")]
    [InlineData(Mishap.Silence, "OFFLINE_NETWORK_ERROR")]
    [InlineData(Mishap.AsMap, "ONLINE")]
    [InlineData(Mishap.Packed, "ONLINE")]
    public void A_win_counts_once_whatever_the_server_does(Mishap mishap, string mode)
    {
        boot();
        var dialogs = new Dialogs();
        repository.dialogManager = dialogs;
        server.Upset("level.end", mishap);
        Assert.Equal(2, playOnline(1, won: true, stars: 2, scores: 1500).part("openedLv")!.integer("level"));
        Assert.Equal(mode, connector.mode);
        if (mode != "ONLINE")
        {
            Assert.Equal("no_internet", answerTo(Methods.makeMailTake(7, "1", "9")).part("error")!.text("message"));
            Assert.Equal(["ConnectDialog"], dialogs.opened);
            received();
            seconds(5.5);
            Assert.Empty(server.Requests);
            seconds(1);
            var sync = server.Requests[0].Calls[0];
            Assert.Equal("user.sync", sync.Text("command"));
            Assert.Equal([1, 2], sync.Part("data").Parts("levels").Select(static level => level.Integer("level")));
            Assert.DoesNotContain("needSync", sync.ToJsonString());
        }
        Assert.Equal("ONLINE", connector.mode);
        Assert.False(store.sync.needSync);
        Assert.Equal((1500, 2, 1), result(known.Level(1)!));
        Assert.NotNull(known.Level(2));
        Assert.Equal((1500, 2, 1), (repository.user.findLevel(1)!.scores, repository.user.getLevelStar(1), repository.user.findLevel(1)!.completedCnt));
    }

    [Fact]
    public void A_refused_call_stops_neither_the_game_nor_the_others_of_its_batch()
    {
        boot();
        server.Refuse("mail.check", 490, "gone");
        ValueMap? mails = null;
        connector.call(Methods.makeMailCheck(delayed: true), answer => mails = answer);
        seconds(FRAME);
        end(1, won: true, stars: 3);
        Assert.Equal(490, mails!.part("error")!.integer("code"));
        Assert.Equal(3, known.Level(1)!.Integer("star"));

        server.Refuse("device.log", 512, "full");
        Assert.Equal(512, answerTo(new MethodSendDeviceLog("support")).part("error")!.integer("code"));
        Assert.Equal("ONLINE", connector.mode);
        Assert.Empty(Host.Faults);
    }

    /// <summary>The server's clock is a little behind, and the player has waited for this life.</summary>
    [Fact]
    public void A_level_that_the_server_doesnt_let_begin_goes_on()
    {
        boot();
        playUpTo(12);
        server.Refuse("level.begin", 430, "No lives are left");
        playOnline(13, won: true, stars: 2);
        seconds(5);
        Assert.Equal((2, 5), (known.Level(13)!.Integer("star"), known.Lives.Integer("lives")));
        Assert.Equal("ONLINE", connector.mode);
        Assert.Empty(Host.Faults);
    }

    [Fact]
    public void Who_can_bear_an_error_gets_it()
    {
        boot();
        server.Refuse("user.setSocialId", 502, "late");
        ValueMap? error = null;
        connector.callEditor(new MethodUserSetSocialId("1001", null), null, answer => error = answer);
        seconds(1);
        Assert.Equal(502, error!.part("error")!.integer("code"));
        Assert.Empty(Host.Faults);
    }

    [Theory]
    [InlineData("flash_reload", false)]
    [InlineData("static_reload", true)]
    public void A_newer_game_is_announced(string word, bool isAnswered)
    {
        boot();
        var dialogs = new Dialogs();
        repository.dialogManager = dialogs;
        // The player waits for new locations.
        playUpTo(11);
        server.Say("user.getCustomParams", word);
        var answers = 0;
        connector.call(Methods.makeUserUpdate(), _ => answers++);
        seconds(1);
        Assert.Equal(isAnswered ? 1 : 0, answers);
        Assert.Equal(["PopupGameUpdate"], dialogs.opened);
        Assert.False(connector.isWaiting);
    }

    [Fact]
    public void Progress_of_both_sides_comes_together()
    {
        boot();
        server.IsThere = false;
        seconds(12);
        Assert.Equal("OFFLINE", connector.mode);
        playOnline(1, won: true, stars: 1);
        // Meanwhile the player plays on another device.
        known.Level(1)!["star"] = 3;

        received();
        server.IsThere = true;
        seconds(5);
        Assert.Equal("user.sync", received());
        Assert.Equal((3, 100), (repository.user.getLevelStar(1), repository.user.findLevel(1)!.scores));
        Assert.Equal((100, 3, 1), result(known.Level(1)!));
    }

    [Fact]
    public void The_first_connection_brings_a_login_and_then_the_player()
    {
        server.IsThere = false;
        seconds(12);
        boot();
        playOnline(1, won: true);
        Assert.Empty(server.Players);

        server.IsThere = true;
        seconds(7);
        Assert.Equal("mobile.login | user.getCustomParams | user.sync", received());
        Assert.Equal((100, 1, 1), result(known.Level(1)!));
        Assert.True(connector.hasToken());
    }

    /// <summary>The server fails just when the game brings what was done offline, and recovers before it gives the player out.</summary>
    [Fact]
    public void A_busy_server_takes_no_progress_back()
    {
        server.IsThere = false;
        seconds(12);
        boot();
        for (var level = 1; level <= 5; level++) playOnline(level, won: true);
        server.IsThere = true;
        seconds(7);
        server.IsThere = false;
        seconds(12);
        playOnline(5, won: true, stars: 3);
        connector.lockModeChange(10);
        server.IsThere = true;
        seconds(5);
        server.Upset("user.sync", Mishap.Error);
        server.Upset("static_files.json", Mishap.Late);
        received();
        begin();
        seconds(8);
        server.GoOn();
        until(() => repository.gameStarted);
        Assert.Equal(3, repository.user.getLevelStar(5));
        Assert.Equal(3, known.Level(5)!.Integer("star"));
        var calls = received().Split(' ').ToList();
        Assert.Equal(2, calls.Count(static call => call == "user.sync"));
        Assert.True(calls.LastIndexOf("user.sync") < calls.IndexOf("user.get"));
    }

    /// <summary>Whatever the server has against his progress: the player plays on, and keeps it.</summary>
    [Fact]
    public void A_server_that_refuses_the_progress_keeps_nobody_from_playing()
    {
        boot();
        server.IsThere = false;
        seconds(12);
        playOnline(1, won: true, stars: 3);
        var isRefused = true;
        server.Asked += request =>
        {
            if (isRefused && request.CallNames.Contains("user.sync")) server.Refuse("user.sync", 419, "strange");
        };
        connector.lockModeChange(10);
        server.IsThere = true;
        seconds(5);
        received();
        boot();
        Assert.StartsWith("mobile.login | user.sync", received());
        Assert.Equal(3, repository.user.getLevelStar(1));
        playOnline(2, won: true);
        seconds(7);
        Assert.StartsWith("mobile.login | user.sync", received());
        Assert.Empty(Host.Faults);

        isRefused = false;
        seconds(7);
        Assert.Equal("ONLINE", connector.mode);
        Assert.Equal((3, 1), (known.Level(1)!.Integer("star"), known.Level(2)!.Integer("star")));
    }

    /// <summary>Whatever happens to the server's memory or to the files on the device: nobody loses levels, coins or boosters.</summary>
    [Theory]
    [InlineData("the server has forgotten the player", 6)]
    [InlineData("another device", 6)]
    [InlineData("no settings", 7)]
    [InlineData("no save", 6)]
    [InlineData("an old save", 6)]
    public void Progress_outlives(string loss, int reached)
    {
        boot();
        playUpTo(5);
        known.Currency["coins"] = 500;
        if (loss != "an old save") boot();
        var isOffline = loss.StartsWith("no ") || loss == "an old save";
        if (isOffline)
        {
            server.IsThere = false;
            seconds(12);
        }
        if (loss == "no settings") playOnline(6, won: true);
        store.flush();
        if (loss == "the server has forgotten the player") ((Dictionary<string, Player>)server.Players).Clear();
        if (loss == "another device") ((MemoryDevice)Host.Device).Id = "another";
        if (loss == "no settings") Host.Settings.DeleteAll();
        if (loss == "no save") store.clearLocalUser();
        boot();
        // Something is spent before the connection is there.
        answerTo(new MethodLevelBooster(1, "wand", delayed: false));
        connector.lockModeChange(0);
        server.IsThere = true;
        seconds(20);
        var player = server.Players.Values.Last();
        Assert.Equal((reached, 500), (player.Levels.Count(), player.Currency.Integer("coins")));
        Assert.Equal((reached, 500), (repository.user.findLastLevel(), repository.user.currency.coins));
        Assert.InRange(player.Boosters.Integer("wand"), 2, 3);
        Assert.False(store.sync.needSync);
    }

    /// <summary>Somebody plays with the files of another player. What he does there is his own.</summary>
    [Fact]
    public void A_save_from_another_computer_brings_nobody_into_that_account()
    {
        boot();
        playUpTo(3);
        boot();
        server.IsThere = false;
        seconds(12);
        ((MemoryDevice)Host.Device).Id = "another";
        boot();
        playOnline(4, won: true);
        server.IsThere = true;
        seconds(20);
        Assert.Equal([4, 5], server.Players.Values.Select(static player => player.Levels.Count()));
    }

    [Fact]
    public void The_player_hears_nothing_of_a_sync_that_has_to_wait()
    {
        boot();
        server.IsThere = false;
        seconds(12);
        answerTo(new MethodLevelBooster(1, "wand", delayed: false));
        var dialogs = new Dialogs();
        repository.dialogManager = dialogs;
        Assert.True(store.sync.mustAsk);
        connector.bringProgress();
        seconds(1);
        Assert.Empty(dialogs.opened);
    }

    /// <summary>A developer has ended it, and started it again. What waits for the player waits on.</summary>
    [Fact]
    public void A_server_that_forgets_the_player_while_he_plays_takes_nothing_from_him()
    {
        boot();
        for (var level = 1; level <= 10; level++) playOnline(level, won: true);
        (known.Currency["coins"], known.Boosters["wand"]) = (500, 9);
        boot();
        var before = belongings();
        Assert.NotEmpty(repository.user.chests.getRewardsCanClaim()!);
        ((Dictionary<string, Player>)server.Players).Clear();
        answerTo(Methods.makeUserUpdate());
        seconds(30);
        boot();
        Assert.Equal(before, belongings());
        Assert.NotEmpty(repository.user.chests.getRewardsCanClaim()!);
        ((List<string>)server.Faults).Clear();

        string belongings() => $"{repository.user.findLastLevel()} {store.user.getCurrency().integer("coins")} {store.user.getBoosters().integer("wand")}";
    }

    [Fact]
    public void Another_player_gets_nothing_of_the_last_one()
    {
        var start = begin();
        until(() => repository.gameStarted);
        store.sync.setLocalChanged(true);
        received();
        start.reload();
        seconds(1);
        Assert.Equal("mobile.login | config.game mail.check user.getSocialInfo user.get", received());
    }

    [Fact]
    public void A_win_that_waits_for_its_turn_is_saved_when_the_game_is_closed()
    {
        boot();
        server.Upset("user.getCustomParams", Mishap.Silence);
        connector.call(Methods.makeUserUpdate());
        seconds(1);
        connector.call(Methods.makeLevelEnd(1, 1500, 2, completed: true, 0));
        seconds(1);
        repository.saveProgress();
        boot();
        Assert.Equal((1500, 2), (repository.user.findLevel(1)!.scores, repository.user.getLevelStar(1)));
        Assert.Equal((1500, 2, 1), result(known.Level(1)!));
    }

    /// <summary>Whether the server refuses the win itself, or says before that the game is too old.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_win_that_the_server_hasnt_confirmed_is_brought_again(bool isRefused)
    {
        boot();
        repository.dialogManager = new Dialogs();
        if (isRefused) server.Refuse("level.end", 501, "busy");
        else server.Say("mail.check", "flash_reload");
        connector.call(Methods.makeMailCheck(delayed: true));
        seconds(FRAME);
        connector.call(Methods.makeLevelEnd(1, 1500, 2, completed: true, 0));
        seconds(1);
        repository.saveProgress();
        Assert.True(store.sync.needSync);

        boot();
        Assert.Equal((1500, 2, 1), result(known.Level(1)!));
        Assert.Equal(2, repository.user.getLevelStar(1));
    }

    void playUpTo(int level)
    {
        for (var each = 1; each <= level; each++) playOnline(each, won: true);
    }

    static (int scores, int stars, int wins) result(System.Text.Json.Nodes.JsonObject level) =>
        (level.Integer("scores"), level.Integer("star"), level.Integer("completed"));

    sealed class Dialogs : TestDialogs
    {
        public readonly List<string> opened = [];

        public override void createWindow(string name, DialogWindowParams? param = null, bool top = false) => opened.Add(name);
    }
}
