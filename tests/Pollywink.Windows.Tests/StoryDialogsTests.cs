using pellatrove.assets;
using pellatrove.domain;
using pellatrove.domain.scenarios;
using pellatrove.localProgress.user;
using pellatrove.location;
using pellatrove.misc;
using pellatrove.state;
using pellatrove.ui.comix;
using pellatrove.windows.@base;
using pellatrove.windows.dialogManager;
using pellatrove.windows.dialogManager.dialogWindowParams;
using Platform;
using pollywink.location;
using pollywink.state;
using pollywink.ui.tree;
using pollywink.windows;
using Pollywink.Tests.state;
using quorlin;
using quorlin.display;
using Xunit;

namespace Pollywink.Tests.windows;

/// <summary>Who tells the story, how much of it, and how it ends.</summary>
public class StoryDialogsTests
{
    const string START = ScenarioProcessor.LEVEL_SELECT_TRIGGER, END = ScenarioProcessor.LEVEL_COMPLETED_TRIGGER;

    static DialogManager windows => Repository.getInstance().dialogManager;
    static DialogWindowQuorlin dialog => (DialogWindowQuorlin)windows.currentWindow()!;

    /// <summary>Where the player goes on he can't read ahead; elsewhere the whole story is there.</summary>
    [Theory]
    [InlineData(11, null, 1)]
    [InlineData(12, null, 3)]
    [InlineData(13, 1, 2)]
    [InlineData(5, null, 4)]
    public void A_story_is_told_as_far_as_the_player_has_come(int level, int? scene, int chapter)
    {
        using var game = new PlayedGame();
        game.setProgress([.. Enumerable.Repeat(3, 10), 0], 1, 2);
        List<StorylineItem> pages = [item(11, START, 1), item(11, END, 2), item(12, START, 3), item(13, END, 2)];
        var told = 0;
        windows.createWindow(DialogList.STORYLINE_DIALOG, new StorylineWindowParams(
            [.. Enumerable.Reverse(pages)], level, scene is { } number ? pages[number] : null, () => told++));
        game.waitForDialog();
        Assert.Equal($"Chapter {chapter}", dialog.getTextField("PopupCanvas.tfChapter")!.text);
        Assert.False(dialog.getElement("PopupCanvas.ButtonNext")!.visible);

        Mouse.press(dialog.getElement("PopupCanvas.CheckboxShow")!);
        windows.onEscapeButtonClicked();
        game.waitUntil(static () => windows.currentWindow() == null);
        Assert.Equal(1, told);
        Assert.False(Repository.getInstance().user.showStoryline);
        Assert.Empty(Host.Faults);
    }

    /// <summary>Who has won everything can read everything again.</summary>
    [Fact]
    public void The_last_page_of_all_can_be_read_again()
    {
        using var game = new PlayedGame();
        var last = LocationManager.getLastExistingLocation()!;
        game.setProgress([.. Enumerable.Repeat(3, last.levelEnd)], [.. Enumerable.Range(1, last.location)]);
        game.openMap(last.location);
        game.map.showStroryOnClick(last);
        game.waitUntil(static () => windows.currentWindow()?.getName() == DialogList.STORYLINE_DIALOG);
        Assert.Equal("Chapter 2", dialog.getTextField("PopupCanvas.tfChapter")!.text);
    }

    /// <summary>With the last place won, the thief is asked to supper, stays, and the map says that the journey is over.</summary>
    [Fact]
    public void The_story_ends_with_a_supper()
    {
        using var game = new PlayedGame();
        LocationManager.parseLocations([place(1, 1), place(2, 11)]);
        game.setProgress([.. Enumerable.Repeat(3, 20)], 1, 2);
        game.win(20);
        game.openMap(2);
        var seen = new List<string>();
        while (game.states.currentState is MapState)
        {
            game.waitUntil(() => windows.currentWindow() is { opened: true } || game.states.currentState is TreeState);
            if (game.states.currentState is TreeState) break;
            var window = dialog;
            if (seen.LastOrDefault() != window.getName()) seen.Add(window.getName());
            Mouse.press(window.getElement("PopupCanvas.ButtonOk") ?? window.getElement("PopupCanvas.ButtonContinue")!);
            game.step(30);
        }
        Assert.Equal([DialogList.STORYLINE_DIALOG, DialogList.LOCATION_COMPLETE, SupperDialog.NAME], seen);
        game.waitUntil(game.states.isStateStarted);
        var guest = Quorlin.current!.root.withAllInside().OfType<TreeGuest>().Single();
        game.waitUntil(() => guest.width > 1);
        Mouse.press(guest);
        game.waitUntil(static () => windows.currentWindow() is SupperDialog { opened: true });
        game.waitUntil(static () => dialog.getElement("PopupCanvas.ContainerScene") is DisplayObjectContainer { numChildren: 1 });
        windows.onEscapeButtonClicked();
        game.waitUntil(static () => AssetManager.getByName(SupperDialog.GRAPHICS) == null);

        // Whoever leaves the map before he has read it reads it later.
        for (var visit = 0; visit < 2; visit++)
        {
            game.openMap(1);
            game.waitForDialog();
            Assert.Equal("Everyone's home", dialog.getTextField("PopupCanvas.tfTitle")!.text);
        }
        Assert.Empty(Host.Faults);
    }

    /// <summary>The game is closed right after a win, or before its result is saved, and once more while the map shows what that brings.</summary>
    [Theory]
    [InlineData(8, true, DialogList.BOOST_UNLOCK_DIALOG)]
    [InlineData(1, false, DialogList.STORYLINE_DIALOG)]
    [InlineData(10, true, DialogList.STORYLINE_DIALOG, DialogList.LOCATION_COMPLETE)]
    [InlineData(70, true, DialogList.STORYLINE_DIALOG, DialogList.LOCATION_COMPLETE, SupperDialog.NAME)]
    public void What_a_win_brings_waits_for_the_next_start(int level, bool isSaved, params string[] news)
    {
        using var game = new PlayedGame(clock: new Wall());
        for (var won = 1; won < level; won++) Visits.win(game, won);
        if (isSaved) Visits.win(game, level);
        else LocalWin.note(level, scores: 700, star: 2);
        for (var start = 0; start < 2; start++)
        {
            goOn();
            foreach (var dialog in news) game.waitUntil(() => closeAllBut(dialog));
        }
        Visits.closeAll(game);
        goOn();
        game.waitUntil(game.states.isStateStarted);
        for (var frame = 0; frame < 1500; frame++)
        {
            game.step();
            Assert.False(closeAllBut(news[^1]));
        }
        Assert.Empty(Host.Faults);

        void goOn()
        {
            Visits.restart(game);
            Journey.goOn();
        }
        static bool closeAllBut(string name)
        {
            if (windows.currentWindow() is not { opened: true, closed: false } window) return false;
            if (window.getName() != name) windows.onEscapeButtonClicked();
            return window.getName() == name;
        }
    }

    /// <summary>A level waits for its film, but not for one that can't be had.</summary>
    [Theory]
    [InlineData("quorlinLocations/location1/location1.zip", "butterfly", true)]
    [InlineData("quorlinLocations/location1/location1.zip", "nobody", false)]
    [InlineData("quorlinLibs/comix/nothing.zip", "nothing", false)]
    public void A_film_is_always_over_at_some_time(string pack, string clip, bool canBeSeen)
    {
        using var game = new PlayedGame();
        var isOver = false;
        windows.forceCreateWindow(DialogList.COMIX_DIALOG, new ComixDialogParams(new ComixDialogData(clip, clip, pack), () => isOver = true));
        if (canBeSeen)
        {
            game.wait(0.5f);
            Assert.False(isOver);
            game.wait(2);
            Mouse.press(dialog.getElement("ButtonComicsSkip")!);
        }
        game.waitUntil(() => isOver);
        Assert.Null(windows.currentWindow());
        Assert.Empty(Host.Faults);
    }

    static ValueMap place(int number, int first) => new()
    {
        ["location"] = (double)number, ["levelBegin"] = (double)first, ["levelEnd"] = first + 9.0, ["exist"] = true,
    };

    static StorylineItem item(int level, string trigger, int tale) => new() { level = level, trigger = trigger, text = $"tale_location{tale}_start" };
}
