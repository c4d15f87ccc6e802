using pellatrove.domain;
using pellatrove.domain.mails;
using pellatrove.domain.top;
using pellatrove.location;
using pellatrove.misc;
using pellatrove.tutorial.steps;
using pellatrove.ui.components.scroll;
using pellatrove.ui.constructor.elements;
using pellatrove.windows.dialogManager;
using pellatrove.windows.mapMenuDialog;
using pellatrove.windows.mapMenuDialog.tabs;
using Platform;
using pollywink.sibling;
using Pollywink.Tests.state;
using quenby.ui;
using quenby.windows.dialogItems;
using quenby.windows.dialogManager;
using quenby.windows.mapMenuDialog;
using quorlin.display;
using Xunit;

namespace Pollywink.Tests;

/// <summary>The menu of the sibling's map, used with the mouse.</summary>
public sealed class MapMenuTests : IDisposable
{
    /// <summary>The first place lacks a star, the second one is half done.</summary>
    static readonly int[] STARS = [2, 3, 3, 3, 3, 3, 3, 3, 3, 3, 3, 3, 1, 0];

    readonly PlayedGame _game = new(clock: TimeProvider.System, prepare: SiblingGame.choose);

    public MapMenuTests()
    {
        _game.setProgress(STARS, new ValueMap
        {
            ["leaderboardQuest"] = new ValueMap { ["tasks"] = new List<object?> { prize(10), prize(50) } },
        }, 1, 2);
        _game.openMap(2);

        // All that the map has to say to who comes, and at last the level that opens by itself.
        _game.waitUntil(static () =>
        {
            var isLast = windows.isWindowOpened(DialogList.GAME_START);
            windows.closeAll();
            return isLast;
        });
        _game.wait(1);
    }

    static DialogManager windows => Repository.getInstance().dialogManager;

    static QuenbyMapMenuDialog? menu => windows.currentWindow() as QuenbyMapMenuDialog;

    static DisplayObjectContainer page => (DisplayObjectContainer)menu!.getContainer("PopupCanvas.ContainerSettingsBlock")!.getChildAt(0);

    static UIGridScrollController list => (UIGridScrollController)element("ContainerItems");

    [Fact]
    public void EachButtonOpensItsPageAndCloses()
    {
        press(_game.map.uiContainer!, "MainMenu.ButtonMailMap");
        Assert.Equal("Mail", title);
        foreach (var (button, expected) in new[]
        {
            ("ButtonLeadMap", "Leaderboard"), ("ButtonMap", "All the places"), ("ButtonSettings", "Settings"), ("ButtonQuestsMap", "Settings"),
        })
        {
            press(menu!, "PopupCanvas." + button);
            Assert.Equal(expected, title);
        }

        // The languages belong to the settings, whose button leads back.
        press(page, "ButtonLanguage");
        Assert.NotNull(page.getChildByName("tfTitle_second"));
        press(menu!, "PopupCanvas.ButtonSettings");
        Assert.Null(page.getChildByName("tfTitle_second"));

        TutorialMapDialogConstructor.tutorialStarted = true;
        Assert.True(windows.onEscapeButtonClicked());
        _game.wait(1);
        Assert.NotNull(menu);
        TutorialMapDialogConstructor.tutorialStarted = false;

        press(menu!, "PopupCanvas.ButtonSettings");
        Assert.Null(windows.currentWindow());
        Mouse.press(_game.map.locationView.findLabel(13)!);
        _game.wait(1);
        Assert.True(windows.isWindowOpened(DialogList.GAME_START));
        Assert.Empty(Host.Faults);
    }

    [Theory]
    [InlineData(2, -3, "up"), InlineData(0, -1, "down"), InlineData(0, 0, "")]
    public void AnArrowTellsHowThePlayerHasMoved(int amongFriends, int amongAll, string expected)
    {
        var button = (UILeaderboardButton)((UIElement)_game.map.uiContainer!).getElement("MainMenu.ButtonLeadMap")!;
        LeaderboardTopHelper.getInstance().completeLoad(changes(amongAll));
        GameTopHelper.getInstance().completeLoad(changes(amongFriends));
        var seen = new[] { ("up", "IconRankUp"), ("down", "IconRankDown") }.Where(arrow => button.getChildByName(arrow.Item2)!.visible);
        Assert.Equal(expected, string.Concat(seen.Select(static arrow => arrow.Item1)));

        static ValueMap changes(int places) => new() { ["response"] = new ValueMap { ["positionChanges"] = (double)places } };
    }

    /// <summary>One prize stands below the tenth place, the other waits for a place that nobody has yet.</summary>
    [Fact]
    public void PrizesStandBelowThePlacesThatEarnThem()
    {
        open(QuenbyMapMenuDialog.RATING);
        LeaderboardTopHelper.getInstance().completeLoad(new ValueMap
        {
            ["response"] = new ValueMap { ["leaderboard"] = Enumerable.Range(1, 40).Select(place).ToList(), ["userInfo"] = place(17) },
        });
        menu!.getLeaderboardTab()!.selectTab(true);
        Assert.Equal([10, 41, 42], list.tiles.Index().Where(static tile => tile.Item is not LeaderboardItemContainer).Select(static tile => tile.Index));
        menu.getLeaderboardTab()!.scrollToRevardItem();
        Assert.Equal(10 * 80 - 215, list.currentPosition.y);

        Mouse.press(element("PlayerPosition"));
        _game.wait(0.5f);
        Assert.Equal(17 * 80 + 40, list.currentPosition.y + list.currentPosition.height / 2, 1f);
        Assert.Empty(Host.Faults);

        static object? place(int number) => new ValueMap { ["socialId"] = $"{number}", ["user"] = "Ann", ["position"] = (double)number };
    }

    [Fact]
    public void PlacesTellWhatThePlayerHasWonThere()
    {
        open(QuenbyMapMenuDialog.MAP);
        Assert.Equal(["29/30", "7/30", "0/30"], texts("tfStarsCount").Take(3));
        Assert.Equal([true, true, false], items().Take(3).Select(static item => item.getChildByName("ButtonPlay")!.visible));

        // Rows are used again for other places.
        list.setPosition(0, 1000, false);
        list.setPosition(0, 0, false);
        Assert.Equal(["Levels 1 - 10", "Levels 11 - 20"], texts("tfLevel").Take(2));

        windows.closeAll();
        _game.wait(1);
        open(QuenbyMapMenuDialog.MAP, new OverviewTabParams(openBonus: true));
        Assert.Equal("After levels 1 - 10", Assert.Single(texts("tfTtitle")));
        Assert.Empty(Host.Faults);

        static IEnumerable<DisplayObjectContainer> items() => list.tiles.Cast<DisplayObjectContainer>()
            .Where(static tile => tile.numChildren > 0).Select(static tile => (DisplayObjectContainer)tile.getChildAt(0));

        static IEnumerable<string?> texts(string name) =>
            items().Select(item => (item.getChildByName(name) as quorlin.text.TextField)?.text);
    }

    [Fact]
    public void LevelsOpenAlsoWhereAHandPointsAtThem()
    {
        _game.map.showEarnStars(LocationManager.getLocationById(1));
        _game.wait(1);
        Mouse.press(_game.map.locationView.findLabel(1)!);
        _game.wait(1);
        Assert.True(windows.isWindowOpened(DialogList.GAME_START));
    }

    [Fact]
    public void LettersStayWhereTheyAreWhileAPresentFliesOut()
    {
        var isLoaded = false;
        MailManager.getInstance().addEventListener(MailManager.MAIL_LOAD_COMPLETE, _ => isLoaded = true);
        open(QuenbyMapMenuDialog.MAIL);
        _game.waitUntil(() => isLoaded);
        arrive(("Gift", "Life"), ("Gift", "coins"), ("Request", "Life"), ("Request", "Boost"));
        Assert.Equal([false, true, true, false], list.tiles.Select(static tile => ((UIElement)tile).getButton("ButtonAsk")!.enabled));

        ((pellatrove.windows.mailDialog.IMailListController)page).showRewards([new RewardAnimationData("coin_one", (DisplayObject)list.tiles[1], 5)]);
        arrive(("Gift", "Life"));
        Assert.Equal(4, list.tiles.Count);
        _game.wait(5);
        Assert.Single(list.tiles);
        Assert.False(MailManager.getInstance().hasNewMail());

        arrive();
        Assert.True(element("NoMailBlock").visible);
        Assert.Empty(Host.Faults);
    }

    static string title => ((quorlin.text.TextField)element("tfTitle")).text!;

    static DisplayObject element(string path) => ((UIElement)page).getElement(path)!;

    static ValueMap prize(int place) => new()
    {
        ["id"] = (double)place, ["need"] = (double)place, ["rewards"] = """[{"name":"coins","count":50}]""",
    };

    static void arrive(params (string Type, string Gift)[] letters) => MailManager.getInstance().checkMailCallback(new ValueMap
    {
        ["response"] = letters.Select(static (letter, i) => (object?)new ValueMap
        {
            ["mailId"] = (double)i, ["mailType"] = letter.Type, ["giftType"] = letter.Gift, ["count"] = 1.0,
        }).ToList(),
    });

    void open(string tab, MapMenuTabParams? @params = null)
    {
        windows.createWindow(QuenbyDialogList.MAP_MENU_DIALOG, new MapMenuDialogParams(tab) { tabParams = @params });
        _game.wait(1);
    }

    void press(DisplayObjectContainer where, string button)
    {
        Mouse.press(((UIElement)where).getElement(button)!);
        _game.wait(1);
    }

    public void Dispose() => _game.Dispose();
}
