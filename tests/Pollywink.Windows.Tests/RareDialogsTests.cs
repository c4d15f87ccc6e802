using System.IO;
using com.morvane.pellatrove.analytics;
using injection;
using pellatrove;
using pellatrove.domain;
using pellatrove.game.fuuu;
using pellatrove.game.requirements;
using pellatrove.localProgress;
using pellatrove.localProgress.user;
using pellatrove.location;
using pellatrove.misc;
using pellatrove.quorlin.images;
using pellatrove.windows;
using pellatrove.windows.appRateDialog;
using pellatrove.windows.dialogItems;
using pellatrove.windows.dialogManager;
using pellatrove.windows.dialogManager.dialogWindowParams;
using pellatrove.windows.gameChangeDialog;
using Platform;
using pollywink.windows;
using Pollywink.Tests.state;
using Xunit;

namespace Pollywink.Tests.windows;

/// <summary>Dialogs that few players ever meet open with something to read, and let them go on.</summary>
public class RareDialogsTests
{
    public static TheoryData<string, string> answers => new()
    {
        { DialogList.BONUS_LOC_COMPLETE_DIALOG, "ButtonOk" },
        { DialogList.BONUS_LOC_OPEN_DIALOG, "ButtonOk" },
        { DialogList.NO_STARS_DIALOG, "ButtonBuy" },
        { DialogList.INSTALL_MOB_DIALOG, "ButtonClose" },
        { DialogList.APP_RATE_DIALOG, "BlockStarsReview.ButtonStarsFive" },
        { DialogList.GAME_CHANGE_DIALOG, "ButtonInstallMain" },
    };

    [Theory]
    [MemberData(nameof(answers))]
    public void Each_closes_by_its_button_its_cross_and_the_Escape_key(string name, string button)
    {
        using var game = begin();
        foreach (var close in new Action[] { () => game.press(button), () => game.press("ButtonClose"), () => game.windows.onEscapeButtonClicked() })
        {
            game.windows.createWindow(name, name switch
            {
                DialogList.BONUS_LOC_COMPLETE_DIALOG => new BonusLocationCompleteParams(1, null),
                DialogList.BONUS_LOC_OPEN_DIALOG => new BonusLocationOpenDialogParams(LocationManager.getLocationById(1)),
                DialogList.NO_STARS_DIALOG => new NoStarsWindowParams(5, 10, 2, null),
                _ => null,
            });
            Assert.NotEmpty(game.waitForDialog().getTextField("PopupCanvas.tfTitle")!.text!);
            close();
            game.waitUntil(() => game.windows.currentWindow() == null && !game.windows.isWaitViewVisible);
        }
        Assert.Empty(Host.Faults);
    }

    [Fact]
    public void Who_closes_the_question_for_stars_four_times_is_left_alone()
    {
        using var game = new PlayedGame(clock: TimeProvider.System);
        var windows = Repository.getInstance().dialogManager;
        for (var day = 1; day <= 4; day++)
        {
            Assert.Equal(0, LocalData.getInstance().getInt("rated"));
            windows.createWindow(DialogList.APP_RATE_DIALOG);
            var dialog = game.waitForDialog();
            Mouse.press(dialog.getElement("PopupCanvas.RateStar_3")!);
            game.waitUntil(() => dialog.getElement("PopupCanvas.BlockWriteReview")!.visible);
            Assert.Equal([true, true, true, false, false], dialog.getContainer("PopupCanvas")!.children.OfType<RateStar>().Select(static star => star.isChecked));
            windows.onEscapeButtonClicked();
            game.waitUntil(() => windows.currentWindow() == null);
            Assert.True(AppRateDialog.getIsShownToday());
        }
        game.waitUntil(static () => LocalData.getInstance().getInt("rated") == 1);
    }

    [Theory]
    [InlineData("moves stone boss_ai ice", 2)]
    [InlineData("stone boss_fight", 0)]
    public void Goals_are_shown_for_a_moment(string goals, int icons)
    {
        using var game = begin();
        var ends = 0;
        game.windows.createWindow(DialogList.GAME_GOAL, new GameGoalWindowParams(() => ends++,
            [.. goals.Split(' ').Select(static type => new LevelRequirement(new ValueMap { ["type"] = type, ["count"] = 5.0 }))]));
        var dialog = game.waitForDialog();
        Assert.Equal(icons, dialog.withAllInside().OfType<RequirementItemWithBack>().Count());
        Assert.Equal(icons == 0, dialog.getElement("PopupCanvas.BossImage")!.visible);
        game.waitUntil(() => game.windows.currentWindow() == null, seconds: 3);
        Assert.Equal(1, ends);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_lost_life_is_seen_before_the_level_can_be_tried_again(bool isTapped)
    {
        using var game = begin();
        var lost = new LevelLoseWindowParams(game.level, sendEndLevel: false, game.level.injector!.Get<FuuuChecker>(), null);
        game.windows.createWindow(DialogList.LOOSE_LIFE_DIALOG, new LooseLifeWindowParams(DialogList.RETRY_DIALOG, lost));
        var dialog = game.waitForDialog();
        if (isTapped) Mouse.press(dialog);
        game.step(isTapped ? 30 : 110);
        Assert.Equal(DialogList.RETRY_DIALOG, game.windows.currentWindow()!.getName());
        game.step(120);
        Assert.Equal(2, game.bus.events.Count(static news => news == DialogEvent.CREATE_DIALOG));
        Assert.Empty(Host.Faults);
    }

    /// <param name="wanted">The game for which the player came.</param>
    [Theory]
    [InlineData(null, "promoted", "new")]
    [InlineData("seen", "seen", "promoted")]
    public void The_other_game_that_matters_most_comes_first(string? wanted, string main, string second)
    {
        using var game = begin();
        GameChangeDialog.showTimesDict = new Dictionary<string, int> { ["seen"] = 1 };
        game.windows.createWindow(DialogList.GAME_CHANGE_DIALOG, new GameChangeWindowParams(wanted, null));
        var dialog = game.waitForDialog();
        Assert.Equal([main, second], new[] { "Big", "Small" }.Select(size => ((ImageLoader)dialog
            .getContainer($"PopupCanvas.Container{size}Promo")!.getChildAt(0)!).key!.Split('/')[^2]));

        Trackers.AMPLITUDE.init([]);
        game.press("ButtonInstallMain");
        Assert.Equal(wanted == null ? 1 : 0, GameChangeDialog.showTimesDict["promoted"]);
        var (_, _, told) = ((MemoryReports)Host.Reports).All.Last(static report => report.What == "GameChange");
        Assert.Equal(main, JsonExtension.jsonToDictionary(told)!["ToGame"]);
    }

    /// <summary>The game saves just when the player goes on to another screen, which closes all dialogs.</summary>
    [Fact]
    public void Who_leaves_a_screen_still_reads_that_the_disk_is_full()
    {
        using var game = new PlayedGame();
        game.setProgress([3, 3], 1);
        game.openMap(1);
        var windows = Repository.getInstance().dialogManager;
        windows.createWindow(DialogList.SETTINGS_DIALOG, top: true);
        game.waitForDialog();
        Host.Folders = new FullDisk(Host.Folders.Saves);
        breakSaving();
        LocalUserDataProcessor.getInstance().flush();
        game.openMap(1);
        Assert.True(windows.isWindowOpened(DialogList.ERROR));
        Assert.False(windows.isWindowOpened(DialogList.ALERT_DIALOG));
    }

    /// <summary>As when the system takes a failing disk for one that can only be read.</summary>
    [Fact]
    public void Who_plays_on_while_nothing_is_saved_any_more_reads_it_once()
    {
        using var game = new PlayedGame();
        game.setProgress([3, 3], 1);
        game.openMap(1);
        var windows = Repository.getInstance().dialogManager;
        breakSaving();
        foreach (var isNews in new[] { true, false })
        {
            LocalUserDataProcessor.getInstance().userChanged = true;
            game.openMap(1);
            Assert.Equal(isNews, windows.isWindowOpened(DialogList.ALERT_DIALOG));
        }
    }

    static void breakSaving()
    {
        Directory.Delete(LocalDataHelper.PATH, recursive: true);
        File.WriteAllText(LocalDataHelper.PATH.TrimEnd('/'), "");
        LocalUserDataProcessor.getInstance().userChanged = true;
    }

    static StartedGame begin()
    {
        var game = new StartedGame(opensDialogs: true, windows: typeof(AllDialogs));
        (GameChangeDialog.showTimesDict, GameChangeDialog.dontShowAgain) = (null, false);
        Host.Store = new NoStore();
        game.play(1);
        ApplicationConfig.getInstance().init(new ValueMap
        {
            ["mobile"] = true, ["lang"] = "en",
            ["relativeGames"] = """{"seen": {"enabled": true}, "off": {"priority": true}, "new": {"enabled": true}, "promoted": {"enabled": true, "priority": true}}""",
        });
        return game;
    }

    sealed class FullDisk(string saves) : Folders(saves), IFolders
    {
        IOException IFolders.Explain(IOException error) => new("The disk is full", error);
    }

    /// <summary>Has those dialogs, too, that this game doesn't open itself.</summary>
    sealed class AllDialogs : PollywinkDialogManager
    {
        public override void initHelper() => _quorlinHelper = new Helper(this);

        sealed class Helper(DialogManager manager) : PollywinkQuorlinDialogManagerHelper(manager)
        {
            public override void registerDialogs()
            {
                base.registerDialogs();
                registerDialog(DialogList.BONUS_LOC_COMPLETE_DIALOG, typeof(BonusLocationCompleteDialog));
                registerDialog(DialogList.BONUS_LOC_OPEN_DIALOG, typeof(BonusLocationOpenDialog));
                registerDialog(DialogList.NO_STARS_DIALOG, typeof(NoStarsDialog));
                registerDialog(DialogList.GAME_GOAL, typeof(GameGoalDialog));
                registerDialog(DialogList.LOOSE_LIFE_DIALOG, typeof(LooseLifeDialog));
            }
        }
    }
}
