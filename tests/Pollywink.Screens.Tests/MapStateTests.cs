using pellatrove.domain;
using pellatrove.misc;
using pellatrove.quorlin.location;
using pellatrove.state;
using pellatrove.ui.map;
using pellatrove.windows.dialogManager;
using pellatrove.windows.dialogManager.dialogWindowParams;
using Platform;
using vantex.geom;
using Xunit;

namespace Pollywink.Tests.state;

public class MapStateTests
{
    [Theory]
    [InlineData(850, 640, 580, 522)]
    [InlineData(640, 960, 320, 784)]
    public void PointsTellTheStarsOfTheirLevels(int width, int height, float x, float y)
    {
        using var game = new PlayedGame(width: width, height: height);
        game.setProgress([1, 2, 3, 0], 1);
        game.openMap(1);
        var points = Enumerable.Range(1, 5).Select(level => point(game, level)).ToList();
        Assert.Equal(
            ["bronzeStarEnd", "silverStarEnd", "goldStarEnd", "unlockedAnimation", "locked"],
            points.Select(static p => p.getCurrentState()));
        Assert.Equal(points[3].totalTime, points[3].currentTime, 0.02);
        var place = points[3].localToGlobal(new Point(0, 0));
        Assert.Equal(x, place.x, 1f);
        Assert.Equal(y, place.y, 1f);
    }

    /// <summary>A reward of the season's event hides a level's point.</summary>
    [Fact]
    public void AfterAnEventPlayedLevelsShowTheirStarsAgain()
    {
        using var game = new PlayedGame();
        game.setProgress([1, 2, 3, 0], chestAt(2), 1);
        game.openMap(1);
        Assert.Equal("EventChestStage_1", game.map.locationView.findLabelEvent(2)!.getCurrentState());
        Assert.Null(game.map.locationView.findLabel(2));
        game.wait(2);
        Assert.NotNull(game.map.locationView.findLabelEvent(2));
        game.map.locationView.removeRewardEventLabel(2);
        Assert.Equal("silverStarEnd", point(game, 2).getCurrentState());
    }

    [Fact]
    public void OnTheFirstVisitTheThiefClosesTheChests()
    {
        using var game = new PlayedGame();
        game.setProgress([3, 3, 3, 3, 3, 3, 3, 0]);
        game.openMap(1);
        Assert.Equal("open open open", chests(game));
        Assert.NotNull(avatars(game).getAvatar("adminId"));
        game.waitUntil(() => Repository.getInstance().user.findLocation(1)!.locationShowed);
        game.waitUntil(() => chests(game) == "closed closed closed");
        game.waitUntil(() => !Repository.getInstance().dialogManager.isWaitViewVisible);
        game.drag(1);
        game.wait(2);
        Assert.Equal("closed closed closed", chests(game));
        Assert.Equal(1, steps(game, "onCompleteAvatar"));

        game.setProgress([3, 3, 3, 3, 3, 3, 3, 2, 0], chestAt(8, isWon: true), 1);
        game.win(8);
        game.openMap(1);
        game.waitForDialog();
        Assert.Equal("closed closed closed", chests(game));
        game.waitUntil(() =>
        {
            Repository.getInstance().dialogManager.onEscapeButtonClicked();
            return chests(game) == "open closed closed";
        });
        game.wait(3);
        Assert.Equal(2, steps(game, "onCompleteAvatar"));
        Assert.Empty(Host.Faults);
    }

    [Fact]
    public void AfterAWonLevelThePlayerWalksToTheNextWhichOpensByItself()
    {
        using var game = new PlayedGame();
        game.setProgress([3, 3, 3, 3, 3, 3, 3, 3, 2, 0], 1);
        game.win(9);
        game.openMap(1);
        game.step(2);
        Assert.Equal(("silverStar", "locked"), (point(game, 9).getCurrentState(), point(game, 10).getCurrentState()));
        game.wait(5);
        Assert.Equal(("silverStarEnd", "unlockedAnimation"), (point(game, 9).getCurrentState(), point(game, 10).getCurrentState()));
        var place = game.map.getHolderPoint(10, true)!;
        var avatar = avatars(game).getAvatar("adminId")!;
        Assert.Equal((place.x, place.y), (avatar.x, avatar.y));

        game.drag(4);
        game.wait(2.9f);
        Assert.DoesNotContain(DialogList.GAME_START, game.dialogs);
        game.wait(0.2f);
        game.wait(4);
        Assert.Single(game.dialogs, DialogList.GAME_START);

        // Closed, it opens again by a tap on the level, where the player stands.
        Repository.getInstance().dialogManager.onEscapeButtonClicked();
        game.wait(1);
        Mouse.press(point(game, 10));
        Assert.Equal(2, game.dialogs.Count(static dialog => dialog == DialogList.GAME_START));
        Assert.Empty(Host.Faults);
    }

    [Fact]
    public void TheLastLevelOfTheFirstLocationLeadsToTheTree()
    {
        using var game = new PlayedGame();
        game.setProgress([3, 3, 3, 3, 3, 3, 3, 3, 3, 1], 1);
        game.win(10);
        game.states.addState(typeof(Tree));
        game.openMap(1);
        var windows = Repository.getInstance().dialogManager;
        foreach (var dialog in new[] { DialogList.STORYLINE_DIALOG, DialogList.LOCATION_COMPLETE })
        {
            game.waitUntil(() => windows.currentWindow() is { opened: true } window && window.getName() == dialog);
            windows.onEscapeButtonClicked();
        }
        game.waitUntil(() => game.states.currentState is Tree);
        Assert.Equal([DialogList.STORYLINE_DIALOG, DialogList.LOCATION_COMPLETE], game.dialogs);
    }

    /// <summary>Nobody may be kept out of the map by one of its steps.</summary>
    [Fact]
    public void TheMapIsUnlockedWhateverItsStepsDo()
    {
        using var game = new PlayedGame();
        var dialogs = Repository.getInstance().dialogManager;
        List<string> news = [];
        var show = new MapShow(dialogs, () => news.Add("unlocked"))
        {
            answersTwice, { answersTwice, false }, throws, opensDialog, never, last,
        };
        show.start();
        Assert.Equal(["dialog"], news);

        // The dialog closes, and nobody goes on.
        game.wait(MapShow.PATIENCE + 1);
        Assert.Equal(["dialog"], news);
        dialogs.closeAll();
        game.wait(1);
        show.dialogClosed();
        game.step(2);
        Assert.Equal(["dialog", "never"], news);

        // What a step without dialogs does goes on when somebody else's dialog closes.
        show.dialogClosed();
        game.wait(1);
        Assert.Equal(["dialog", "never"], news);
        game.wait(MapShow.PATIENCE);
        Assert.Equal(["dialog", "never", "last", "unlocked"], news);
        Assert.Equal(3, Host.Faults.Count());

        static void answersTwice(Action done)
        {
            done();
            done();
        }

        static void throws() => throw new InvalidOperationException("A step");
        void opensDialog(Action done)
        {
            news.Add("dialog");
            dialogs.createWindow(DialogList.ALERT_DIALOG, new AlertDialogParams { message = "?", textOk = "!" });
        }

        void never(Action done) => news.Add("never");
        void last() => news.Add("last");
    }

    /// <summary>Whatever the window does, everything that is due comes once, and then the map is the player's.</summary>
    [Fact]
    public void TheFirstVisitBearsAnotherSizeOfTheWindowAtAnyTime()
    {
        using var game = new PlayedGame();
        game.setProgress([3, 3, 3, 3, 3, 3, 3, 0]);
        game.openMap(1);
        (int, int)[] sizes = [(1280, 800), (640, 960), (850, 640)];
        for (var i = 0; i < 100; i++)
        {
            var (width, height) = sizes[i % sizes.Length];
            Repository.getInstance().resizer.resize(width, height);
            game.wait(0.1f);
        }
        game.wait(5);
        Assert.Equal("closed closed closed", chests(game));
        Assert.Equal([DialogList.GAME_START], game.dialogs);
        Assert.False(Repository.getInstance().dialogManager.isWaitViewVisible);
        Assert.Equal(0.8f, Repository.getInstance().soundManager.soundPlayblack.mMusicVolume, 0.01f);
        Assert.Empty(Host.Faults);
    }

    sealed class Tree : GameState
    {
        public const string STATE_NAME = TREE_STATE;

        public override string stateName => STATE_NAME;
    }

    [Theory]
    [InlineData(0, false, DialogList.SHOP_LIFE)]
    [InlineData(0, true, DialogList.GAME_START)]
    [InlineData(1, false, DialogList.GAME_START)]
    public void ATapOnALevelNeedsALife(int lives, bool isUnlimited, string dialog)
    {
        using var game = new PlayedGame();
        game.setProgress([1, 2, 3, 0], new ValueMap
        {
            ["lives"] = new ValueMap
            {
                ["lives"] = (double)lives, ["maxLives"] = 5.0, ["livesRestored"] = TimeUtil.localTime,
                ["unlimitedLifeExpirationTime"] = isUnlimited ? TimeUtil.localTime + 600_000 : 0,
            },
        }, 1);
        game.openMap(1);
        game.wait(1.5f);
        tap(game, 5);
        Assert.Empty(game.dialogs);
        tap(game, 2);
        Assert.Equal([dialog], game.dialogs);
    }

    /// <summary>The level that opens by itself sends a player to the shop only once, and nobody who gets a life in the dialog in which he is.</summary>
    [Theory]
    [InlineData(DialogList.SHOP_LIFE, 1, 0, null)]
    [InlineData(DialogList.SHOP_LIFE, 9, 0, null)]
    [InlineData(DialogList.SHOP_LIFE, 5, 1, DialogList.GAME_START)]
    [InlineData(DialogList.MAIL_DIALOG, 9, 1, DialogList.GAME_START)]
    public void TheShopOfLivesOpensOnce(string dialog, int seconds, int got, string? then)
    {
        using var game = new PlayedGame();
        game.setProgress([1, 2, 3, 0], new ValueMap
        {
            ["lives"] = new ValueMap { ["lives"] = 0.0, ["maxLives"] = 5.0, ["livesRestored"] = TimeUtil.localTime },
        }, 1);
        game.openMap(1);
        game.wait(2);
        Repository.getInstance().dialogManager.createWindow(dialog, top: true);
        game.wait(seconds);
        Repository.getInstance().user.lives.addLives(got, TimeUtil.localTime);
        Repository.getInstance().dialogManager.closeWindow(dialog);
        game.wait(9);
        Assert.Equal(then == null ? [dialog] : [dialog, then], game.dialogs);
    }

    /// <summary>A reward of the season's event.</summary>
    static ValueMap chestAt(int level, bool isWon = false) => new()
    {
        ["chests"] = new ValueMap
        {
            ["actionId"] = 1.0, ["actionType"] = "SpringChest",
            ["items"] = new List<object?>
            {
                new ValueMap { ["itemId"] = "b_paw_1", ["level"] = (double)level, ["stage"] = 1.0, ["canClaimReward"] = isWon },
            },
        },
    };

    static void tap(PlayedGame game, int level) => Mouse.click(point(game, level).localToGlobal(new Point(0, 0)));

    static LocationRoadPoint point(PlayedGame game, int level) => game.map.locationView.findLabel(level)!;

    static AvatarsLayer avatars(PlayedGame game) =>
        game.map.locationsContainer.scrollContainer.children.OfType<AvatarsLayer>().Single();

    /// <summary>Those of the levels 8 to 10.</summary>
    static string chests(PlayedGame game) => string.Join(' ', Enumerable.Range(8, 3).Select(level =>
        (isSeen(game, $"{level}"), isSeen(game, $"{level}_old")) switch
        {
            (true, false) => "open",
            (false, true) => "closed",
            _ => "changing",
        }));

    static bool isSeen(PlayedGame game, string chest) => game.map.locationView.getRewardClip(chest)!.visible;

    static int steps(PlayedGame game, string name) =>
        dorrel.console.Cc.getAllLog().Split('\n').Count(line => line.Contains(name));
}
