#if DEBUG
using dorrel.console;
using injection;
using pellatrove;
using pellatrove.domain;
using pellatrove.game;
using pellatrove.game.replay;
using pellatrove.game.selector;
using pellatrove.state;
using pellatrove.windows.dialogManager;
using Platform;
using Pollywink.Tests.state;
using quorlin.events;
using quorlin.platform;
using vantex.geom;
using Xunit;

namespace Pollywink.Tests;

/// <summary>What developers type in the running game.</summary>
public sealed class ConsoleTests : IDisposable
{
    readonly PlayedGame _game = new(prepare: static () => ApplicationConfig.given[ApplicationConfig.ADMIN] = 1);

    public void Dispose() => _game.Dispose();

    [Fact]
    public void LevelsAreWonWithoutPlayingUntilTheGameStartsForAPlayer()
    {
        _game.setProgress([3, 3, 0]);
        play(3);
        type("LT 5");
        _game.waitUntil(() => _game.states is { currentState: MapState } && _game.states.isStateStarted());
        var user = Repository.getInstance().user;
        Assert.Equal([(3, true), (4, true), (5, false)], user.levels.Values.Skip(2).Select(static level => (level.level, level.completed)));

        ApplicationConfig.given[ApplicationConfig.ADMIN] = 0;
        type("restart");
        _game.waitUntil(() => Repository.getInstance().user != user && Repository.getInstance().gameStarted);
        type("lc");
        Assert.Contains("Command doesn't exists: lc", Cc.getAllLog());
    }

    [Fact]
    public void ClicksChangeStonesWhileAKeyIsHeld()
    {
        play(12);
        var level = ((LevelState)_game.states.currentState!).injector!;
        var field = level.Get<GameField>();
        var place = field.selectStones(StoneSelector.MOVABLE, SelectType.ACTIVE_FIELD).Find(static stone => stone.stoneType == StoneType.RED)!;

        Assert.Equal(StoneEffect.SUPER, click(ctrl: true, shift: false).effect);
        Assert.Equal(StoneEffect.SQUARE, click(ctrl: true, shift: true).effect);
        Assert.Equal(StoneType.BLUE, click(ctrl: false, shift: true).stoneType);
        Assert.Equal(StoneType.BLUE, click(ctrl: false, shift: false).stoneType);
        Assert.EndsWith($";5,{place.posX},{place.posY};5,{place.posX},{place.posY};6,{place.posX},{place.posY}", ReplayRecorder.getInstance().record);

        GameStone click(bool ctrl, bool shift)
        {
            Repository.getInstance().stage!.dispatchEvent(new KeyboardEvent(KeyboardEvent.KEY_DOWN, ctrlKey: ctrl, shiftKey: shift));
            Mouse.click(Mouse.middleOf(level, place.posX, place.posY));
            return field.getStone(place.posX, place.posY)!;
        }
    }

    /// <summary>For who has no keyboard.</summary>
    [Fact]
    public void TapsIntoTheLowerCornersChangeWhatClicksDo()
    {
        Host.Resize(1280, 800);
        play(12);
        var level = ((LevelState)_game.states.currentState!).injector!;
        var field = level.Get<GameField>();
        var place = field.selectStones(StoneSelector.MOVABLE, SelectType.ACTIVE_FIELD).Find(static stone => stone.stoneType == StoneType.BLUE)!;
        var (left, right) = (2, Repository.getInstance().stageWidth - 2);

        Assert.Equal(StoneEffect.SUPER, click(left).effect);
        Assert.Equal(StoneType.RED, click(left, right).stoneType);
        Assert.Equal(StoneType.RED, click(right).stoneType);

        GameStone click(params int[] corners)
        {
            foreach (var x in corners) Mouse.click(new Point(x, Repository.getInstance().stageHeight - 2));
            Mouse.click(Mouse.middleOf(level, place.posX, place.posY));
            return field.getStone(place.posX, place.posY)!;
        }
    }

    /// <summary>Then the map can be touched again.</summary>
    [Fact]
    public void OneLevelAfterTheOtherIsOpened()
    {
        _game.setProgress([.. Enumerable.Repeat(3, 12), 0], 1, 2);
        _game.openMap(2);
        type("testPlayLevels 12-13");
        _game.waitUntil(static () => Cc.getAllLog().Contains("finished."));
        Assert.Equal(2, Cc.getAllLog().Split("[OpenLevelsTest]level loaded").Length - 1);
        Assert.DoesNotContain("failed levels", Cc.getAllLog());

        Mouse.click(_game.map.locationView.findLabel(12)!.localToGlobal(new Point(0, 0)));
        _game.wait(1);
        Assert.Contains(DialogList.GAME_START, _game.dialogs);
    }

    static void type(string line) => CommandProcessor.ProcessCommand(line);

    void play(int level)
    {
        type($"playLevel {level}");
        _game.waitUntil(() => _game.states is { currentState: LevelState } && _game.states.isStateStarted());
        _game.wait(3);
    }
}
#endif
