using dorrel.console;
using pellatrove;
using pellatrove.domain;
using pellatrove.domain.mails;
using pellatrove.game;
using pellatrove.graphics;
using pellatrove.misc;
using pellatrove.net;
using pellatrove.social;
using pellatrove.state;
using pellatrove.ui.constructor.elements;
using pellatrove.ui.map;
using pellatrove.windows;
using pellatrove.windows.dialogManager;
using pellatrove.windows.dialogManager.dialogWindowParams;
using pellatrove.windows.friendsListDialog;
using pellatrove.windows.mailDialog;
using pellatrove.windows.prefailDialog;
using Platform;
using Pollywink.Tests.state;
using quorlin.display;
using Xunit;
using static Pollywink.Tests.state.Visits;

namespace Pollywink.Tests.windows;

/// <summary>Letters of the game itself, and what friends ask of each other and give.</summary>
public sealed class LettersTests
{
    const string TAKE = "ButtonAsk", INVITE = "PopupCanvas.NoMailBlock.ButtonInvite", SEND = "PopupCanvas.ButtonSend";

    static MailManager mails => MailManager.getInstance();
    static TestNetwork network => (TestNetwork)Host.Network;
    static List<MailDialogTile> letters => [.. window.withAllInside().OfType<MailDialogTile>()];

    [Fact]
    public void A_cat_that_has_come_home_sends_a_present()
    {
        using var game = new PlayedGame(clock: new Wall());
        for (var level = 1; level <= 10; level++) win(game, level);
        game.setProgress([.. Enumerable.Repeat(3, 10)], 1);
        game.win(10);
        game.openMap(1);
        game.waitUntil(static () =>
        {
            dialogs.onEscapeButtonClicked();
            return mails.hasNewMail();
        });

        game.setProgress([.. Enumerable.Repeat(3, 10), 0], 1, 2);
        var wands = user.boosters.wand;
        openMap(game, 2);
        Mouse.press(Mouse.findButton("ButtonMail")!);
        meet(game, DialogList.MAIL_DIALOG);
        game.waitUntil(static () => letters.Count == 1);
        Assert.Equal(("The cats ", "x 1", ""), (text("tfPlayerName"), text("SendItem.tfCount"), text("tfTimer")));
        var web = Host.Web;
        Host.Web = new MemoryWeb();
        game.waitUntil(static () => !ApiConnector.getInstance().online);
        Mouse.press(letters[0].getElement(TAKE)!);
        meet(game, DialogList.CONNECT_DIALOG);
        leave(game, DialogList.MAIL_DIALOG);
        Host.Web = web;
        game.waitUntil(static () => ApiConnector.getInstance().online);
        Mouse.press(letters[0].getElement(TAKE)!);
        game.waitUntil(static () => letters.Count == 0);
        Assert.Equal(wands + 1, user.boosters.wand);
        Assert.False(window.getElement(INVITE)!.visible);

        static string text(string element) => letters[0].getTextField(element)!.text!;
    }

    [Fact]
    public void Friends_are_asked_for_lives()
    {
        using var game = enter("Polly");
        SocialApi.getInstance().openFriendListDialog(new FriendsListParams { requestId = Reward.TH_LIFE });
        meet(game, DialogList.FRIENDS_SEND_LIVES_DIALOG);
        Assert.Equal(["Mia", "Otto"], names());
        Mouse.press(window.getElement(SEND)!);
        game.answer("Cancel");
        Assert.Equal((2, 0), (names().Length, chosen()));
        Assert.Empty(calls("mail.sendRequest"));

        Mouse.press(window.getElement("PopupCanvas.CheckboxShare")!);
        Mouse.press(window.getElement(SEND)!);
        game.answer("Send");
        Assert.Equal(("2001,2002", """{"fb_ref":"ask", "social_id":"1001"}"""), Assert.Single(network.Requests));
        Assert.Single(calls("mail.sendRequest"));
        Assert.Equal((true, 0), (window.opened, names().Length));

        // The others don't play yet.
        Mouse.press(window.getElement("PopupCanvas.ButtonAllFriends")!);
        game.step();
        Assert.Equal(["Ida", "Finn"], names());
        search("");
        Assert.Equal(2, chosen());
        search("N tE");
        Assert.Equal(["Finn"], names());
        Assert.Equal((0, false), (chosen(), ((UICheckBox)window.getElement("PopupCanvas.CheckboxShare")!).@checked));

        void search(string name)
        {
            Mouse.press(window.getElement("PopupCanvas.tfSearchInput")!);
            Host.Type(name);
            Host.Press(Key.Enter);
            game.step(2);
        }

        static FriendsListItemAbstract[] friends() => [.. window.withAllInside().OfType<FriendsListItemAbstract>()];
        static string[] names() => [.. friends().Select(static friend => friend.user.firstName!)];
        static int chosen() => friends().Count(static friend => friend.getSelected());
    }

    /// <summary>But not two.</summary>
    [Fact]
    public void A_tap_on_a_friend_on_the_map_sends_a_life()
    {
        using var game = enter("Polly");
        LocalData.getInstance().setInt("map_hints_told", 2);
        openMap(game, 1);
        var avatars = game.map.locationsContainer.scrollContainer.children.OfType<AvatarsLayer>().Single();
        var friend = avatars.addAvatar("2001", "", isFriend: true, lifeAvailable: true, avatarType: 3);
        var place = game.map.getHolderPoint(2, true)!;
        (friend.x, friend.y) = (place.x, place.y);
        foreach (var (choice, lives) in new[] { ("Cancel", 0), ("Send", 1) })
        {
            Mouse.press(friend);
            game.answer(choice);
            Assert.Equal((lives, lives == 0), (calls("mail.sendGift").Count, friend.canSendLife()));
        }
        Mouse.press(friend);
        game.wait(1);
        Assert.Null(StandInWindow.Open);
        Assert.Equal("2001", Assert.Single(network.Requests).To);
    }

    /// <summary>Whoever was not sent one gets none with the next friend's.</summary>
    [Fact]
    public void A_friend_beside_the_goals_of_a_level_is_sent_a_life()
    {
        using var game = enter("Polly");
        win(game, 1);
        dialogs.createWindow(DialogList.GAME_START, new LevelStartWindowParams(null!, 1, null, null, [], null));
        meet(game, DialogList.GAME_START);
        game.waitUntil(static () => lives().Length == 2);
        game.wait(1);
        foreach (var (friend, choice) in new[] { (0, "Cancel"), (1, "Send") })
        {
            Mouse.press(lives()[friend]);
            game.answer(choice);
        }
        game.waitUntil(static () => lives().Length == 1);
        Assert.Equal("2002", Assert.Single(network.Requests).To);
        Assert.Single(calls("mail.sendGift"));
    }

    [Fact]
    public void Who_overtakes_a_friend_can_tell_him()
    {
        using var game = enter("Polly");
        win(game, 1);
        user.findLevel(1)!.scores = 3000;
        Repository.getInstance().selectedLevel = "lvl1";
        game.states.manualStateRequest(GameState.LEVEL_STATE);
        game.waitUntil(game.states.isStateStarted);
        var level = (LevelState)game.states.currentState!;
        level.getCounter().setCounterValue(LevelCounter.SCORES, 5000);
        Repository.getInstance().eventDispatcher.dispatchEvent(new GameEvent(GameEvent.COMPLETE));
        meet(game, DialogList.GAME_WIN);
        game.wait(1);
        Mouse.press(window.getElement("PopupCanvas.ButtonClose")!);
        meet(game, DialogList.BEST_RESULT_DIALOG);
        Assert.Equal(("Otto", "4000"), (text("tfNameLooser"), text("tfScore")));

        Mouse.press(window.getElement("PopupCanvas.ButtonShare")!);
        game.waitUntil(static () => StandInWindow.Open != null);
        Assert.Same(level, game.states.currentState);
        StandInWindow.Open!.Choose("Share");
        game.waitUntil(() => game.states.isStateStarted() && game.states.currentState != level);
        Assert.Single(network.Posts);

        static string text(string element) => window.getTextField("PopupCanvas." + element)!.text!;
    }

    [Fact]
    public void A_friend_helps_out_with_moves()
    {
        using var game = enter("Polly");
        win(game, 1);
        Repository.getInstance().selectedLevel = "lvl1";
        game.states.manualStateRequest(GameState.LEVEL_STATE, null);
        game.waitUntil(game.states.isStateStarted);
        var level = (LevelState)game.states.currentState!;
        game.wait(5);
        level.getCounter().setCounterValue(LevelCounter.HAS_MOVES, 1);
        Mouse.move(level.injector!);
        meet(game, DialogList.GAME_LOSE);
        game.wait(1);
        Mouse.press(window.withAllInside().OfType<ItemAskMoves>().Single());
        game.answer("Send");
        game.waitUntil(() => level.getCounter().getValue(LevelCounter.HAS_MOVES) == 4);
        Assert.Equal("moves", System.Text.Json.Nodes.JsonNode.Parse(Assert.Single(network.Requests).Data)!["fb_ref"]!.ToString());
    }

    [Fact]
    public void There_is_room_for_one_life_and_an_answer_survives_a_new_list()
    {
        using var game = enter("Polly");
        user.lives.parse(new ValueMap { ["lives"] = 4.0, ["maxLives"] = 5.0, ["livesRestored"] = TimeUtil.localTime });
        dialogs.createWindow(DialogList.MAIL_DIALOG, top: true);
        meet(game, DialogList.MAIL_DIALOG);
        game.wait(1);
        receive("""
            {"mailId":1,"mailType":"Gift","giftType":"Life","count":1},{"mailId":2,"mailType":"Gift","giftType":"Life","count":1},
            {"mailId":3,"mailType":"Request","giftType":"Life","friendId":"2001","friendDbId":"9"},{"mailId":4,"mailType":"Request","giftType":"hat","friendId":"2001"}
            """);
        Assert.Equal([true, true, true, false], canPress());
        var web = Host.Web;
        // The server needs long for its answer.
        Host.Web = new MemoryWeb { Answer = static (_, _) => new MemoryWebCall { Done = false } };
        Mouse.press(letters[0].getElement(TAKE)!);
        game.wait(4);
        Assert.Equal([false, true, false], canPress());

        Host.Web = web;
        Mouse.press(letters[1].getElement(TAKE)!);
        game.waitUntil(static () => StandInWindow.Open != null);
        receive("""{"mailId":3,"mailType":"Request","giftType":"Life","friendId":"2001","friendDbId":"9"}""");
        StandInWindow.Open!.Choose("Send");
        game.waitUntil(() => calls("mail.sendResponse").Count > 0);

        static void receive(string letters) =>
            mails.checkMailCallback((ValueMap)JsonExtension.jsonToDictionary($$"""{"response":[{{letters}}]}""")!);
        static List<bool> canPress() => letters.ConvertAll(static letter => ((UIButton)letter.getElement(TAKE)!).enabled);
    }

    /// <summary>The buttons that send one.</summary>
    static DisplayObject[] lives() => [.. window.withAllInside().OfType<FriendTopItem>()
        .Select(static friend => friend.getElement("ButtonLifesIcon")!).Where(static button => button.visible)];

    static PlayedGame enter(string account)
    {
        var game = new PlayedGame(clock: new Wall(), prepare: static () =>
        {
            Host.Network = new TestNetwork();
            // Or the game asks for more at every start.
            ApplicationConfig.given[ApplicationConfig.APP_INSTALLED] = true;
        });
        game.setProgress([3, 3, 0], 1);
        openMap(game, 1);
        SocialApi.getInstance().login();
        game.answer(account);
        game.waitUntil(static () => Repository.getInstance().fbStatus == SocialNetworkStatus.SYNC_COMPLETE);
        // The map begins anew with what the account brings.
        game.waitUntil(game.states.isStateStarted);
        return game;
    }

    static void openMap(PlayedGame game, int location)
    {
        game.openMap(location);
        closeAll(game);
    }

    static List<string> calls(string name) => [.. Cc.getAllLog().Split('\n').Where(line => line.Contains("call:") && line.Contains(name))];
}
