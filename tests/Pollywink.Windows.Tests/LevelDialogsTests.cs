using pellatrove.domain;
using pellatrove.graphics;
using pellatrove.misc;
using pellatrove.state;
using pellatrove.windows;
using pellatrove.windows.dialogManager;
using pellatrove.windows.dialogManager.dialogWindowParams;
using Platform;
using pollywink.state;
using Pollywink.Tests.state;
using Xunit;

namespace Pollywink.Tests.windows;

/// <summary>The dialogs around a level, pressed as a player does.</summary>
public class LevelDialogsTests
{
    [Fact]
    public void A_hard_level_begins_and_ends_like_others()
    {
        using var game = new StartedGame(opensDialogs: true);
        game.states.addState(typeof(HardLevel));
        game.states.manualStateRequest(GameState.MAP_STATE);
        game.waitUntil(game.states.isStateStarted);
        Repository.getInstance().selectedLevel = "lvl1";
        game.windows.createWindow(DialogList.GAME_START_HARD, new LevelStartWindowParams(
            null!, 1, () => game.states.manualStateRequest(GameState.LEVEL_STATE), null, [], null));
        game.step(40);
        game.press("ButtonPlay");
        game.waitUntil(() => game.states.isStateStarted() && game.states.currentState is HardLevel);
        // The dialog has closed behind the picture of the loading.
        Assert.Null(game.windows.currentWindow());

        game.bus.dispatchEvent(new GameEvent(GameEvent.COMPLETE));
        Assert.Equal(DialogList.GAME_WIN_HARD, game.waitForDialog().getName());
        game.step(60);
        Assert.False(game.windows.isWaitViewVisible);
        game.press("ButtonPlay");
        game.windows.onEscapeButtonClicked();
        game.waitUntil(game.states.isStateStarted);
        Assert.Equal(2, game.level.getLevel());
        Assert.Null(game.windows.currentWindow());
        Assert.Equal("level_won", Repository.getInstance().levelResult.result);
        Assert.Equal(2, Repository.getInstance().user.findLastLevel());

        // The second win of a level leads to the map.
        game.play(1);
        game.bus.dispatchEvent(new GameEvent(GameEvent.COMPLETE));
        game.waitForDialog();
        game.step(60);
        game.press("ButtonClose");
        game.waitUntil(game.states.isStateStarted);
        Assert.Equal(GameState.MAP_STATE, game.states.currentState!.stateName);
        game.step(60);
        Assert.Equal(0, pellatrove.ApplicationLayers.getInstance().clickBlocker.numChildren);
        Assert.Empty(Host.Faults);
    }

    [Fact]
    public void A_level_goes_on_after_a_break_or_is_given_up()
    {
        using var game = new StartedGame(opensDialogs: true);
        game.play(1);
        var level = game.level;
        foreach (var goOn in new Action[] { () => game.press("ButtonContinue"), () => game.windows.onEscapeButtonClicked() })
        {
            level.openPauseWindow();
            game.step(30);
            Assert.False(game.windows.isWaitViewVisible);
            goOn();
            game.step(30);
            Assert.Null(game.windows.currentWindow());
            Assert.Same(level, game.states.currentState);
        }

        var result = Repository.getInstance().levelResult;
        result.result = "level_won";
        string? toldToMap = null;
        game.bus.addEventListener(StateEvent.STATE_SWITCHED, _ => toldToMap = result.result);
        level.openPauseWindow();
        game.step(30);
        game.press("ButtonExit");
        game.waitUntil(() => game.states.isStateStarted() && game.states.currentState != level);
        Assert.Equal(GameState.MAP_STATE, game.states.currentState!.stateName);
        Assert.Equal("level_quit", toldToMap);
        game.step(30);
        Assert.False(game.windows.isWaitViewVisible);
        Assert.Empty(Host.Faults);
    }

    /// <summary>Only a win leads beginners on to the next level.</summary>
    [Theory]
    [InlineData(DialogList.GAME_PAUSE, "ButtonExit")]
    [InlineData(DialogList.RETRY_DIALOG, "ButtonClose")]
    public void Who_leaves_a_level_that_he_had_won_before_comes_to_the_map(string dialog, string button)
    {
        using var game = new StartedGame(opensDialogs: true);
        game.play(1);
        game.bus.dispatchEvent(new GameEvent(GameEvent.COMPLETE));
        game.waitForDialog();
        game.press("ButtonPlay");
        game.waitUntil(() => game.states.isStateStarted() && game.level.getLevel() == 2);

        game.play(1);
        var level = game.level;
        if (dialog == DialogList.GAME_PAUSE) level.openPauseWindow();
        else game.bus.dispatchEvent(new GameEvent(GameEvent.LOSE));
        Assert.Equal(dialog, game.waitForDialog().getName());
        game.press(button);
        game.waitUntil(() => game.states.isStateStarted() && game.states.currentState != level);
        Assert.Equal(GameState.MAP_STATE, game.states.currentState!.stateName);
        Assert.Empty(Host.Faults);
    }

    /// <summary>The board still plays itself out, which is no reason to lose.</summary>
    [Fact]
    public void A_won_level_cant_be_given_up()
    {
        using var game = new StartedGame(opensDialogs: true);
        game.win();
        game.level.openPauseWindow();
        game.step(30);
        game.press("ButtonExit");
        game.waitUntil(() => game.windows.currentWindow()?.getName() == DialogList.GAME_WIN);
        game.waitUntil(() => Repository.getInstance().user.findLastLevel() == 2);
        Assert.Empty(Host.Faults);
    }

    /// <summary>Unlimited lives are a time, not a number.</summary>
    [Theory]
    [InlineData(0, 0, false)]
    [InlineData(0, 60000, true)]
    [InlineData(1, 0, true)]
    public void Only_who_has_a_life_can_begin(double lives, double unlimited, bool begins)
    {
        using var game = new StartedGame(opensDialogs: true);
        game.states.manualStateRequest(GameState.MAP_STATE);
        game.waitUntil(game.states.isStateStarted);
        Repository.getInstance().user.lives.parse(
            new ValueMap { ["lives"] = lives, ["maxLives"] = 5.0, ["unlimitedLifeExpirationTime"] = unlimited });
        var begun = false;
        game.windows.createWindow(DialogList.GAME_START, new LevelStartWindowParams(null!, 1, () => begun = true, null, [], null));
        game.step(40);
        game.press("ButtonPlay");
        game.step(30);
        Assert.Equal((begins, !begins), (begun, game.windows.isWindowOpened(DialogList.SHOP_LIFE)));
        Assert.Empty(Host.Faults);
    }

    [Theory]
    [InlineData("de", "Katzenfreund", "KATZENFREUND")]
    [InlineData("tr", "Kedi dostu", "KEDİ DOSTU")]
    public void The_player_stands_beside_his_score_with_his_whole_name(string language, string name, string expected)
    {
        using var game = new StartedGame(opensDialogs: true, language: language);
        game.play(1);
        var result = new FriendTopItem(FriendsTopPanel.TYPE_DEFAULT);
        Repository.getInstance().socialUser!.firstName = name;
        result.setContent(Repository.getInstance().socialUser!.userId);
        Assert.Equal(expected, result.getTextField("tfPlayerName")!.text);
    }

    class HardLevel : PollywinkLevelState
    {
        public new const string STATE_NAME = LEVEL_STATE;

        public override void levelBeginResponse(ValueMap data)
        {
            base.levelBeginResponse(data);
            _dataSources.hardLevel = true;
        }
    }
}
