using pellatrove;
using pellatrove.domain;
using pellatrove.locale;
using pellatrove.misc;
using pellatrove.state;
using pellatrove.ui.components.scroll;
using pellatrove.windows;
using pellatrove.windows.dialogManager;
using Platform;
using Pollywink.Tests.state;
using quorlin.display;
using Xunit;

namespace Pollywink.Tests.windows;

/// <summary>The settings, changed with the mouse.</summary>
public class SettingsTests
{
    [Fact]
    public void Switches_are_kept_and_another_language_is_seen_at_once()
    {
        using var game = new StartedGame(opensDialogs: true);
        Repository.getInstance().setGameConfig(new ValueMap
        {
            ["locations"] = StartedGame.locations, ["languages"] = new ValueMap { ["en"] = "English", ["de"] = "Deutsch" },
        });
        game.play(1);
        game.windows.createWindow(DialogList.SETTINGS_DIALOG);
        game.step(30);
        var dialog = (SettingsDialog)game.windows.currentWindow()!;
        var sound = game.windows.soundManager;
        var wasOn = sound.musicEnable;
        game.press("Checkbox_music");
        Assert.Equal(!wasOn, sound.musicEnable);
        Assert.Equal(wasOn ? 1 : 0, LocalData.getInstance().getInt(LocalData.MUSIC_TOGGLE));

        game.press("ButtonLanguage");
        var languages = (UIGridScrollController)dialog.getElement("PopupCanvas.LanguageChoose.LanguagesContainer")!;
        Mouse.press((DisplayObject)languages.tiles[1]);
        Assert.True(dialog.getElement("PopupCanvas.LanguageChoose")!.visible, "The second of two quick clicks has chosen a language.");
        game.step(30);
        Mouse.press((DisplayObject)languages.tiles[1]);
        game.waitUntil(() => T.currentLang == "de");
        game.step();
        Assert.Equal("Einstellungen", dialog.getTextField("PopupCanvas.tfTitle")!.text);
        Assert.False(dialog.getElement("PopupCanvas.LanguageChoose")!.visible);
        game.windows.onEscapeButtonClicked();
        game.step(30);
        Assert.Null(game.windows.currentWindow());
        Assert.Empty(Host.Faults);
    }

    /// <summary>The system has keys and buttons of its own for it, some of which leave the window's size as it is.</summary>
    [Fact]
    public void They_know_who_else_fills_the_screen_and_the_menu_gives_it_back_before_it_ends_the_game()
    {
        using var game = new PlayedGame();
        game.states.manualStateRequest(GameState.MAIN_MENU);
        game.waitUntil(game.states.isStateStarted);
        var windows = Repository.getInstance().dialogManager;
        windows.createWindow(DialogList.SETTINGS_DIALOG);
        game.wait(1);
        var mode = ((SettingsDialog)windows.currentWindow()!).getTextField("PopupCanvas.tfScreenMode")!;
        Assert.Equal("Full screen", mode.text);
        Host.FullScreen = true;
        game.step();
        Assert.Equal("Window", mode.text);
        Assert.Null(Mouse.findButton("ButtonFullscreenOn"));

        foreach (var (isFull, hasEnded) in new[] { (true, false), (false, false), (false, true) })
        {
            Host.Press(Key.Escape);
            game.wait(1);
            Assert.Equal((isFull, hasEnded), (Host.FullScreen, App.QuitAsked));
        }
        Assert.Empty(Host.Faults);
    }

    [Fact]
    public void The_way_out_of_a_level_asks_first()
    {
        using var game = new StartedGame(opensDialogs: true);
        game.play(1);
        Assert.True(game.states.currentState!.onEscapeButtonClicked());
        game.step(30);
        game.press("ButtonExit");
        game.waitUntil(() => game.windows.currentWindow()?.getName() == DialogList.GAME_PAUSE);
        game.step(30);
        Assert.False(game.windows.isWaitViewVisible);
        Assert.Empty(Host.Faults);
    }

    [Fact]
    public void Who_needs_help_writes_a_letter_that_names_his_log_if_somebody_reads_it()
    {
        using var game = new PlayedGame(clock: TimeProvider.System);
        var windows = Repository.getInstance().dialogManager;
        windows.createWindow(DialogList.SETTINGS_DIALOG);
        game.wait(1);
        Assert.Null(Mouse.findButton("ButtonSupport"));
        windows.closeAll();
        game.wait(1);

        ApplicationConfig.getInstance().updateParameterValue(ApplicationConfig.SUPPORT_EMAIL, "help@example.invalid");
        windows.createWindow(DialogList.SETTINGS_DIALOG);
        game.wait(1);
        Mouse.press(Mouse.findButton("ButtonSupport")!);
        var links = ((MemoryDevice)Host.Device).OpenedLinks;
        game.waitUntil(() => links.Count > 0);
        var letter = Uri.UnescapeDataString(links[0]);
        Assert.StartsWith("mailto:help@example.invalid?", letter);
        Assert.Contains(FileLogExtension.instance.fullLogPath + "\n", letter);
    }
}
