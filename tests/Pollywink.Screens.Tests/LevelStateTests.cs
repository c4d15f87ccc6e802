using System.IO;
using System.IO.Compression;
using injection;
using pellatrove;
using pellatrove.assets;
using pellatrove.booster;
using pellatrove.domain;
using pellatrove.game;
using pellatrove.graphics;
using pellatrove.graphics.layers;
using pellatrove.loader;
using pellatrove.localProgress.user;
using pellatrove.location;
using pellatrove.misc;
using pellatrove.quorlin;
using pellatrove.sound;
using pellatrove.state;
using pellatrove.windows.dialogManager;
using pellatrove.windows.dialogManager.dialogWindowParams;
using Platform;
using quorlin.display;
using Xunit;

namespace Pollywink.Tests.state;

public class LevelStateTests
{
    [Fact]
    public void AWonLevelLeadsToTheNextAndTheOthersToTheMap()
    {
        using var game = new StartedGame();
        game.play(1);
        var dialog = playToTheEnd(game);
        while (dialog.windowName != game.level.getWinDialogName())
        {
            game.level.replayState();
            game.waitUntil(game.states.isStateStarted);
            dialog = playToTheEnd(game);
        }
        Assert.True(dialog.top);
        var won = Assert.IsType<LevelWinWindowParams>(dialog.windowParam);
        Assert.True(won.finalScore > 0);

        Repository.getInstance().levelResult.win(Repository.getInstance().user, answer);
        won.state.finishState();
        game.waitUntil(game.states.isStateStarted);
        Assert.Equal(2, game.level.getLevel());
        Assert.NotSame(won.state, game.level);

        game.level.finishState();
        game.waitUntil(game.states.isStateStarted);
        Assert.Equal(GameState.MAP_STATE, game.states.currentState!.stateName);
        Assert.Equal(1, game.states.currentState.data!.location!.location);
        Assert.Empty(Host.Faults);
    }

    /// <summary>The server's, to the first level's win.</summary>
    static ValueMap answer => new() { ["ended"] = new ValueMap { ["level"] = 1.0, ["completed"] = 1.0 }, ["openedLv"] = new ValueMap { ["level"] = 2.0 } };

    static DialogQueueNode playToTheEnd(StartedGame game)
    {
        game.dialogs.opened.Clear();
        while (game.dialogs.opened.Count == 0)
        {
            game.move();
            game.waitUntil(() => game.field.active || game.dialogs.opened.Count > 0);
            game.step(30);
        }
        return Assert.Single(game.dialogs.opened);
    }

    [Fact]
    public void WhoeverTriesAgainAtOnceNoLongerHearsThatHeHasLost()
    {
        using var game = new StartedGame();
        game.play(1);
        var sounds = Repository.getInstance().soundManager;
        sounds.init();
        sounds.playMusic(Sounds.gamePlayTheme(1), muteChange: true);
        sounds.playJingle(Sounds.LOSE_JINGLE);
        game.step(30);
        Assert.Equal((true, 0), (sounds.hasPlayingOneOfSoundsNow([Sounds.LOSE_JINGLE]), sounds.soundPlayblack.mMusicVolume));

        game.level.replayState();
        game.waitUntil(game.states.isStateStarted);
        Assert.Equal((false, 0.8f), (sounds.hasPlayingOneOfSoundsNow([Sounds.LOSE_JINGLE]), sounds.soundPlayblack.mMusicVolume));
    }

    /// <summary>A mouse that only passes by is no touch.</summary>
    [Fact]
    public void WhoeverCantWaitForTheFirstStonesTouchesTheBoard()
    {
        using var game = new StartedGame();
        EnterFrameHelper.sendsHover = true;
        game.play(1);
        var stone = game.level.injector!.Get<StoneLayer>().getWrapperFast(4, 4)!;
        var place = game.level.injector!.Get<CellsLayer>().getPoint(4, 4).y;
        foreach (var (x, isDown) in new[] { (400, false), (410, false), (410, true) })
        {
            Assert.True(stone.y < place);
            Host.Point(x, 300, isDown);
            game.step();
        }
        Assert.Equal(place, stone.y);
    }

    /// <summary>The picture is loaded after the level that names it.</summary>
    [Fact]
    public void EachPlaceHasItsOwnBackground()
    {
        using var game = new StartedGame();
        LocationManager.parseLocations(
            [.. StartedGame.locations, new ValueMap { ["location"] = 3.0, ["levelBegin"] = 21.0, ["levelEnd"] = 30.0, ["exist"] = true }]);
        game.play(27);
        Assert.Equal(4, game.level.injector!.Get<DataSources>().backgroundId);
    }

    /// <summary>The usual one stands in for it, and the old board still shows that while the new one loads.</summary>
    [Fact]
    public void ALevelWithoutItsBackgroundCanBeBegunAgain()
    {
        using var game = new StartedGame();
        Repository.getInstance().selectedLevel = "lvl1";
        foreach (var begin in new Action[] { () => game.states.manualStateRequest(GameState.LEVEL_STATE), () => game.level.replayState() })
        {
            begin();
            var level = game.level;
            level.addEventListener(GameState.COMPLETE_LOAD_SERVER_DATA, _ => level.dataSources.backgroundId = 99, priority: 1);
            game.waitUntil(game.states.isStateStarted);
        }
    }

    /// <summary>Everything that it needs is there already. Dialogs of the old level may still be open.</summary>
    [Fact]
    public void TheNextLevelBeginsWhenTheOldOneIsCovered()
    {
        using var game = new StartedGame();
        game.play(1);
        game.states.manualStateRequest(GameState.LEVEL_STATE);
        game.waitUntil(() => game.level.initialized);
        Assert.Equal(1, ApplicationLayers.getInstance().stateLoaderLayer.getChildAt(0).alpha);
    }

    /// <summary>All screens share a bus and a clock.</summary>
    [Fact]
    public void NothingOfALevelIsLeftAfterIt()
    {
        using var game = new StartedGame();
        for (var frames = 0; frames <= 60; frames += 6)
        {
            game.play(1);
            var left = game.level;
            game.move();
            game.step(frames);
            left.finishState();
            game.waitUntil(game.states.isStateStarted);
            game.bus.events.Clear();
            game.step(120);
            Assert.True(game.bus.events.Count == 0, $"Left after {frames} frames: {string.Join(' ', game.bus.events)}");
            Assert.Null(left.getGameField());
            Assert.Equal(0, ApplicationLayers.getInstance().fieldLayer.numChildren);
            Assert.Equal(0, ApplicationLayers.getInstance().uiLayer.numChildren);
            Assert.Equal(0, ApplicationLayers.getInstance().clickBlocker.numChildren);
            Assert.Equal(0, ApplicationLayers.getInstance().stateLoaderLayer.numChildren);
        }
        Assert.Empty(Host.Faults);
    }

    /// <summary>The board ends with everything that the end of the aiming begins.</summary>
    [Fact]
    public void ALevelCanBeLeftWhileThePlayerAims()
    {
        using var game = new StartedGame();
        game.play(1);
        game.waitUntil(() => game.field.active);
        var boosters = game.level.injector!.Get<BoosterController>();
        boosters.testBooster = "test";
        boosters.boosterActivate("wand");
        Assert.True(boosters.isHandler());
        var marker = game.level.injector!.Get<SelectedLayer>();

        game.level.finishState();
        game.waitUntil(game.states.isStateStarted);
        Assert.False(boosters.isHandler());
        Assert.Equal(0, marker.numChildren);
        Assert.Empty(Host.Faults);
    }

    /// <summary>Only a player who has run out of moves can buy some.</summary>
    [Theory]
    [InlineData(GameField.LEVEL_STATUS_LOST, "GameLoseTemplate")]
    [InlineData(GameField.LEVEL_STATUS_NO_MOVES, "RetryDialog")]
    [InlineData(GameField.LEVEL_STATUS_BOSS_WIN, "RetryDialog")]
    public void ALostLevelIsShownAfterAMoment(int status, string dialog)
    {
        using var game = new StartedGame();
        game.play(1);
        game.bus.dispatchEvent(new GameEvent(GameEvent.FAIL, status));
        game.step(29);
        Assert.Empty(game.dialogs.opened);
        game.step(5);
        Assert.Equal(dialog, Assert.Single(game.dialogs.opened).windowName);

        // The lost board is still there while the next one loads.
        game.bus.dispatchEvent(new GameEvent(GameEvent.FAIL, status));
        game.step(25);
        game.level.replayState();
        game.waitUntil(game.states.isStateStarted);
        game.step(60);
        Assert.Single(game.dialogs.opened);
        Assert.True(game.level.data!.reload);
        Assert.Empty(Host.Faults);
    }

    /// <summary>A missing level, and what the shared loader tells a level that was given up.</summary>
    [Fact]
    public void ALevelThatCantBeginLeadsToTheMap()
    {
        using var game = new StartedGame();
        Repository.getInstance().selectedLevel = "lvl19";
        game.states.manualStateRequest(GameState.LEVEL_STATE);
        var givenUp = game.level;
        game.waitUntil(game.states.isStateStarted);
        Assert.Equal(GameState.MAP_STATE, game.states.currentState!.stateName);

        givenUp.onLevelsLibComplete(null);
        game.step(10);
        Assert.True(game.states.isStateStarted());
        Assert.False(CoreLoader.getInstance()!.loader.hasEventListener(CoreResourceLoader.COMPLETE));
        Assert.Contains("level.begin", Assert.Single(Host.Faults));
    }

    /// <summary>It costs neither a life nor an attempt.</summary>
    [Fact]
    public void ADamagedLevelIsNotBegun()
    {
        using var game = new StartedGame();
        var archive = new MemoryStream();
        using (var zip = new ZipArchive(archive, ZipArchiveMode.Create, leaveOpen: true))
        using (var level = new StreamWriter(zip.CreateEntry("level_1_ab0.xml").Open()))
            level.Write(new string('x', 100));
        AssetManager.addAssets(new LevelsManager().getLibForLocation(1), new ZipAssetWrapper(archive.ToArray()));
        var before = JsonExtension.toJson(LocalUserDataProcessor.getInstance().levels.findLevel(1));
        Repository.getInstance().selectedLevel = "lvl1";
        game.states.manualStateRequest(GameState.LEVEL_STATE);
        Patience.Until(game.states.isStateStarted, () => game.step(), frames: 100);
        Assert.Equal(GameState.MAP_STATE, game.states.currentState!.stateName);
        Assert.Equal(before, JsonExtension.toJson(LocalUserDataProcessor.getInstance().levels.findLevel(1)));
        Assert.Contains("hash", Assert.Single(Host.Faults));
    }

    /// <summary>What follows the winning move takes a while, and brings more points. The game may end meanwhile.</summary>
    [Fact]
    public void AWonLevelCountsThoughItsDialogHasntCome()
    {
        using var game = new StartedGame();
        game.play(1);
        Assert.Null(LocalWin.report());

        game.win();
        var atFirst = noted();
        game.waitUntil(() => noted() > atFirst);
        Assert.Empty(game.dialogs.opened);
        Assert.Equal(game.level.getCounter().getValue(LevelCounter.SCORES), noted());

        static int? noted() => LocalWin.report()!.@params!.scores;
    }

    /// <summary>The next level would begin when the scene ends.</summary>
    [Fact]
    public void ASceneThatCantBeShownDoesntHoldThePlayer()
    {
        using var game = new StartedGame();
        var scene = new ValueMap { ["level"] = 1.0, ["trigger"] = "level_complete", ["translationId"] = "a" };
        Repository.getInstance().setGameConfig(
            new ValueMap { ["locations"] = StartedGame.locations, ["storyTexts"] = new List<object?> { scene } });
        game.play(1);
        var user = Repository.getInstance().user;
        Repository.getInstance().levelResult.win(user, answer);
        user.showStoryline = true;
        game.level.finishState();
        game.waitUntil(game.states.isStateStarted);
        Assert.Equal(2, game.level.getLevel());
        Assert.Empty(Host.Faults);
    }

    [Fact]
    public void ALevelKnowsHowLongItLastsAndWhereItLies()
    {
        using var game = new StartedGame();
        var clock = new Wall();
        Host.Time = clock;
        game.play(1);
        clock.now = clock.now.AddSeconds(2.9);
        Assert.Equal(2, game.level.secondsFromStart());
        Assert.Equal(1024, game.level.stateBounds.width);

        // The next one lies there, too, as far as anybody knows.
        game.states.manualStateRequest(GameState.LEVEL_STATE);
        Assert.Equal(1024, game.level.stateBounds.width);
    }

    /// <summary>The same seed gives the same board.</summary>
    [Fact]
    public void ALevelCanBePlayedAgainFromItsSeed()
    {
        using var game = new StartedGame();
        var boards = new string[2];
        for (var i = 0; i < 2; i++)
        {
            game.play(1, new GameStateData { replaySeed = 917 });
            boards[i] = BoardText.picture(game.field.fieldTable);
        }
        Assert.Equal(boards[0], boards[1]);
    }
}
