using System.IO;
using System.Text.Json.Nodes;
using GameServer;
using pellatrove.domain;
using pellatrove.game.data;
using pellatrove.misc;
using pellatrove.net;
using pellatrove.net.methods;
using pellatrove.social.fb;
using pellatrove.windows;
using pellatrove.windows.dialogManager;
using pellatrove.windows.dialogManager.dialogWindowParams;
using Platform;
using vantex.display;
using Xunit;

namespace pellatrove.social;

/// <summary>A player with an account in the test network.</summary>
public sealed class NetworkTests : ServerTestBase
{
    const string PEOPLE = """
        [{"hours":12,"me":{"id":"1001","first_name":"Amalia","last_name":"Test","picture":{"data":{"url":"me.jpg"}}},
          "friends":[{"id":"2001","first_name":"Mirabel","installed":true},{"id":"2002","installed":true,"picture":{"data":{"url":"2.jpg"}}},"odd",{}],
          "invitable_friends":[{"id":"2002"},{"id":"3002"}]}]
        """;

    readonly List<string> _events = [];
    readonly List<JsonObject> _asked = [];
    readonly Dialogs _dialogs = new();

    GameInitScenario _scenario = null!;

    public NetworkTests()
    {
        shipped.Add("testNetwork.json", PEOPLE);
        Host.Network = new TestNetwork();
        server.Asked += request => _asked.AddRange(request.Calls);
        // Or the game asks for more at every start.
        ApplicationConfig.given[ApplicationConfig.APP_INSTALLED] = true;
    }

    static ISocialApi social => SocialApi.getInstance();
    static TestNetwork network => (TestNetwork)Host.Network;

    public override void Dispose()
    {
        ApplicationConfig.given.Remove(ApplicationConfig.APP_INSTALLED);
        store.flush();
        var files = Directory.EnumerateFiles(Host.Folders.Saves, "*", SearchOption.AllDirectories).Select(File.ReadAllText);
        var (written, secret) = (string.Join('\n', [log, .. files]), Host.Network.Token?.Text ?? "no token");
        UserRepository.unregisterAllUsers();
        base.Dispose();
        foreach (var word in new[] { secret, "Amalia", "Mirabel" }) Assert.DoesNotContain(word, written);
    }

    [Fact]
    public void Accounts_are_tied_once_and_known_at_the_next_start()
    {
        launch();
        logIn("Amalia");
        Assert.Equal("loginChanged loginChanged meReceived friendsReceived loginChanged updateAvatars", string.Join(' ', _events));
        Assert.Equal(SocialNetworkStatus.SYNC_COMPLETE, repository.fbStatus);
        Assert.Equal(["user.setSocialId", "user.sync"], calls("user.setSocialId", "user.sync"));
        Assert.Equal(("Amalia", "FB"), (repository.socialUser!.firstName, social.network));
        Assert.Equal(["2001", "2002"], social.getAppFriends());
        Assert.Equal(["3002"], social.getNotAppFriendsInfo().ConvertAll(static friend => friend.userId));
        Assert.Equal(["2.jpg"], social.getFriendsUrls(10));

        Host.Network = new TestNetwork();
        launch();
        seconds(3);
        Assert.Null(StandInWindow.Open);
        Assert.True(network.Token!.Until > clock.now.AddDays(1), "The login ends soon");
        Assert.Equal(("Amalia", SocialNetworkStatus.SYNC_COMPLETE), (repository.socialUser!.firstName, repository.fbStatus));
    }

    [Theory]
    [InlineData("Fail")]
    [InlineData("Leave")]
    [InlineData("Amalia", true)]
    public void A_refused_login_leaves_a_stranger(string choice, bool hasChangedHisMind = false)
    {
        launch();
        social.login();
        if (hasChangedHisMind) social.cancelLogin();
        StandInWindow.Open!.Choose(choice);
        seconds(8);
        Assert.Equal((false, false, "mobile"), (social.isLoginedIn, social.isLoginingIn, social.network));
        Assert.Equal("adminId", repository.socialUser!.userId);
        Assert.Empty(calls("user.setSocialId"));
    }

    /// <summary>The account has another game on the server.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_player_with_two_games_keeps_the_one_he_wants(bool wantsOther)
    {
        server.Add("1001", 12);
        launch();
        logIn("Amalia");
        var question = (AccountSyncDialogParams)_dialogs.opened[DialogList.ACCOUNT_SYNC_DIALOG]!;
        Assert.Equal((12, true, "Amalia"), (question.user!.level, question.isWarning, question.user.firstName));

        (wantsOther ? question.onOk : question.onCancel)!();
        _scenario.reload();
        seconds(3);
        Assert.Equal((wantsOther ? 12 : 1, wantsOther), (repository.user.findLastLevel(), social.isLoginedIn));
    }

    /// <summary>The account is tied as soon as the network answers, which may be before the first screen.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Only_a_game_that_has_started_says_that_the_server_is_away(bool hasStarted)
    {
        launch();
        server.IsThere = false;
        seconds(12);
        _dialogs.opened.Clear();
        repository.gameStarted = hasStarted;
        connector.call(new MethodUserSetSocialId("1001", null));
        seconds(1);
        Assert.Equal(hasStarted, _dialogs.opened.ContainsKey(DialogList.CONNECT_DIALOG));
    }

    [Fact]
    public void Two_computers_with_one_account_have_the_same_game()
    {
        launch();
        logIn("Amalia");
        var device = (MemoryDevice)Host.Device;
        var (first, player) = (device.Id, ApplicationConfig.getInstance().userId);

        device.Id = "another";
        launch();
        logIn("Amalia");
        ((AccountSyncDialogParams)_dialogs.opened[DialogList.ACCOUNT_SYNC_DIALOG]!).onOk!();
        _scenario.reload();
        seconds(3);
        playOnline(1, won: true);
        foreach (var place in new[] { first, "another" })
        {
            device.Id = place;
            launch();
            Assert.Equal((player, 2), (ApplicationConfig.getInstance().userId, repository.user.findLastLevel()));
        }
    }

    /// <summary>Neither game gets what is the other's, though the connection breaks.</summary>
    [Theory]
    [InlineData("mobile.login")]
    [InlineData("user.get")]
    public void A_change_that_is_cut_off_leaves_both_games_as_they_were(string call)
    {
        server.Add("1001", 12);
        launch();
        playOnline(1, won: true);
        logIn("Amalia");
        ((AccountSyncDialogParams)_dialogs.opened[DialogList.ACCOUNT_SYNC_DIALOG]!).onOk!();
        server.Upset(call, Mishap.CutAfter);
        _scenario.reload();
        seconds(3);
        Assert.True(_dialogs.opened.ContainsKey(DialogList.CONNECT_DIALOG));
        foreach (var _ in new[] { "when the connection is back", "at the next start" })
        {
            seconds(10);
            Assert.Equal(2, repository.user.findLastLevel());
            Assert.Equal([2, 13], server.Players.Values.Select(static player => player.Levels.Count()).Order());
            launch();
        }
    }

    [Theory]
    [InlineData("later")]
    [InlineData(null)]
    public void An_account_that_the_server_does_not_take_is_logged_out(string? result)
    {
        launch();
        if (result == null) server.Refuse("user.setSocialId", 502, "Not now");
        else server.Damage = text => text.Replace("\"result\":\"ok\"", $"\"result\":\"{result}\"");
        logIn("Amalia");
        Assert.Equal((false, SocialNetworkStatus.DISCONNECTED), (social.isLoginedIn, repository.fbStatus));
        Assert.True(connector.online);
    }

    [Theory]
    [InlineData("loginChanged")]
    [InlineData("meReceived")]
    public void What_arrives_after_the_player_has_left_means_nothing(string moment)
    {
        launch();
        social.login();
        StandInWindow.Open!.Choose("Amalia");
        _events.Clear();
        until(() => _events.Contains(moment));
        social.logout();
        seconds(3);
        Assert.Equal("adminId", repository.socialUser!.userId);
        Assert.Empty(UserRepository.allUsers());
    }

    [Fact]
    public void Friends_are_asked_and_told()
    {
        launch();
        logIn("Amalia");
        _events.Clear();
        foreach (var choice in new[] { "Send", "Cancel", "Fail" })
        {
            social.showRequestBox("2001,2002", "Help!", "", "ask");
            StandInWindow.Open!.Choose(choice);
            seconds(1);
        }
        Assert.Equal("onRequestSuccess:2001,2002 onRequestFail: onRequestFail:", string.Join(' ', _events));
        Assert.Equal(("2001,2002", """{"fb_ref":"ask", "social_id":"1001"}"""), Assert.Single(network.Requests));

        _events.Clear();
        foreach (var choice in new[] { "Share", "Cancel" })
        {
            social.wallPost(new PostingItem("Dill's pond (1)! & more", "a.jpg"), "post_location");
            StandInWindow.Open!.Choose(choice);
            seconds(1);
        }
        Assert.Equal("postSuccess postCanceled", string.Join(' ', _events));
        Assert.Contains("&desc=Dill's%20pond%20(1)!%20%26%20more&img=a.jpg&ref=post_location_1001&", Assert.Single(network.Posts).Link);

        social.postStory("games.plays", "game", "A & B", "text", "", "st_level", explicitly: true);
        seconds(1);
        Assert.Contains("?title=A%20%26%20B&", Assert.Single(network.Stories).Form["game"]);
    }

    [Fact]
    public void The_link_that_has_led_to_the_game_is_reported_once()
    {
        Host.Network = new TestNetwork { Link = "game://open?ref=mia=2&campaign=spring" };
        launch();
        _scenario.reload();
        seconds(6);
        foreach (var name in new[] { "user.setInstallRefParams", "user.setReturnRefParams" })
        {
            var call = Assert.Single(_asked, call => call.Text("command") == name);
            Assert.Equal(("mia", "spring"), (call.Text("ref"), call.Text("campaign")));
        }
    }

    /// <summary>A level is told on the wall, with another picture each time. A story waits until the player has allowed it.</summary>
    [Fact]
    public void Friends_hear_of_what_the_player_has_achieved()
    {
        launch();
        logIn("Amalia");
        var level = new UserLevel(new ValueMap { ["level"] = 12.0 });
        foreach (var _ in new[] { 1, 2 })
        {
            Postings.getInstance().postWinLevel(level, 1234567, "", StarLevel.GOLD, bossLevel: false);
            StandInWindow.Open!.Choose("Share");
            seconds(1);
        }
        Assert.Equal(2, network.Posts.DistinctBy(static post => post.Picture).Count());

        StoryUtils.questComplete();
        Assert.Empty(network.Stories);
        StandInWindow.Open!.Choose("Allow");
        seconds(1);
        Assert.Contains("&img=quest_complete.jpg&ref=st_quest_1001&explicitly=true", Assert.Single(network.Stories).Form["victory"]);
        Postings.getInstance().postWinLevel(level, 1234567, "", StarLevel.GOLD, bossLevel: true);
        seconds(1);
        Assert.Contains("img=bossLevelComplete", network.Stories[1].Form["victory"]);
        Assert.Equal(["999", "1 234 567"], new[] { 999, 1234567 }.Select(StoryUtils.addDelimiterToNumber));
    }

    void launch()
    {
        _scenario = begin();
        repository.dialogManager = _dialogs;
        social.configure(null, new Sprite());
        repository.setSocialUser(new SocialUser("adminId"));
        until(() => repository.gameStarted);
        SocialLoginManager.initilize();
        seconds(1);
        _events.Clear();
        foreach (var type in new[]
        {
            SocialEvent.LOGIN_CHANGED, SocialEvent.ME_RECEIVED, SocialEvent.FRIENDS_RECEIVED, SocialEvent.UPDATE_AVATARS,
            SocialEvent.WALL_POST_SUCCESS, SocialEvent.WALL_POST_CANCELED,
        })
            social.addEventListener(type, @event => _events.Add(@event.type));
        foreach (var type in new[] { SocialEvent.FRIEND_REQUEST_SUCCESS, SocialEvent.FRIEND_REQUEST_FAIL })
            social.addEventListener(type, @event => _events.Add($"{@event.type}:{string.Join(',', ((SocialEvent)@event).users ?? [])}"));
    }

    void logIn(string choice)
    {
        social.login();
        StandInWindow.Open!.Choose(choice);
        seconds(8);
    }

    string[] calls(params string[] names) => [.. _asked.Select(static call => call.Text("command")).Where(names.Contains)];

    sealed class Dialogs : TestDialogs
    {
        public readonly Dictionary<string, DialogWindowParams?> opened = [];

        public override void createWindow(string name, DialogWindowParams? param = null, bool top = false) => opened[name] = param;
    }
}
