using System.Threading;
using pellatrove;
using pellatrove.domain;
using pellatrove.domain.answers;
using pellatrove.misc;
using pellatrove.net;
using pellatrove.net.methods;
using pellatrove.state;
using pellatrove.windows.dialogManager;
using Platform;
using pollywink;
using pollywink.sibling;
using Pollywink.Tests.state;
using quenby.state;
using quenby.ui.map;
using quorlin.display;
using quorlin.text;
using vantex.geom;
using Xunit;

namespace Pollywink.Tests;

/// <summary>The sibling game, from its comic to its map.</summary>
public sealed class SiblingTests : IDisposable
{
    const float FRAME = 1 / 60f;

    readonly PlayedGame _game = new(clock: TimeProvider.System, prepare: SiblingGame.choose);
    float _time;

    public SiblingTests() => _game.waitUntil(static () => screen is QuenbyGrannyState { initialized: true });

    static Repository game => Repository.getInstance();

    static GameState? screen => game.stateManager?.currentState;

    [Fact]
    public void TheComicLeadsANewcomerIntoTheFirstLevelOnce()
    {
        List<float> requests = [];
        var begin = _time;
        game.stateManager.eventProxy.addEventListener(
            StateEvent.REQUEST_STATE, _ => requests.Add(MathF.Round(_time - begin)));
        wait(25);
        Assert.Equal([19], requests);
        Assert.Equal("lvl1", game.selectedLevel);
        Assert.IsAssignableFrom<LevelState>(screen);
        Assert.Empty(Host.Faults);
    }

    /// <summary>A start looks at all public classes, and loads what they need.</summary>
    [Fact]
    public void ThisGameStartsWithoutTheSibling() =>
        Assert.DoesNotContain(typeof(Program).Assembly.GetExportedTypes(), static type => type.Namespace == typeof(SiblingGame).Namespace);

    [Fact]
    public void TheMainMenuLeadsANewcomerToTheComic()
    {
        game.stateManager.manualStateRequest(GameState.MAIN_MENU);
        _game.waitUntil(static () => screen is MainMenuState { active: true });
        wait(1);
        click("ButtonPlay");
        _game.waitUntil(static () => screen is QuenbyGrannyState { initialized: true });
        Assert.Empty(Host.Faults);
    }

    /// <summary>Level 7 brings two stars to the 17 that there are. Then it is lost.</summary>
    [Fact]
    public void NewStarsFlyToTheBonusPlace()
    {
        foreach (var stars in new[] { 3, 3, 3, 3, 3, 2, 2 }) play(stars);
        goToMap();
        var layer = find<StarsToLevelLayer>().Single();
        wait(0.1f);
        Assert.Equal((1, "17/20"), (layer.numChildren, panel()));
        wait(0.5f);
        Assert.Equal((2, "17/20"), (layer.numChildren, panel()));
        wait(1.3f);
        Assert.Equal((2, 0, "17/20"), (layer.numChildren, find<StarsFromLevelToBonusLayer>().Single().numChildren, panel()));
        wait(0.2f);
        Assert.Equal((0, 1, "17/20"), (layer.numChildren, find<StarsFromLevelToBonusLayer>().Single().numChildren, panel()));
        wait(1);
        Assert.Equal("19/20", panel());
        Assert.Empty(Host.Faults);

        static string panel() => find<UIBonusLocationStarsPanel>().Single().children.OfType<TextField>().Single().text;
    }

    [Theory]
    [InlineData(0), InlineData(2)]
    public void AfterALevelTheMapCanBeTouched(int stars)
    {
        for (var level = 1; level < 7; level++) play(3);
        play(stars);
        goToMap();
        wait(10);
        game.dialogManager.closeAll();
        wait(1);

        // A level that was won leads to the lesson about the letter box.
        if (stars > 0)
        {
            var coins = game.user.currency.coins;
            click("animation_locationAnimMailbox__1");
            _game.waitUntil(static () => game.dialogManager.isWindowOpened(DialogList.MAILBOX_DIALOG));
            _game.waitUntil(() => game.user.currency.coins != coins);
            Assert.Equal(coins + 10, game.user.currency.coins);
            game.dialogManager.closeAll();
            wait(1);
        }
        click("lvl1");
        Assert.True(game.dialogManager.isWindowOpened(DialogList.GAME_START));
        Assert.Empty(Host.Faults);
    }

    static T[] find<T>() => [.. ApplicationLayers.getInstance().withAllInside().OfType<T>()];

    void click(string name)
    {
        var point = find<DisplayObject>().Last(thing => thing.name == name).localToGlobal(new Point(0, 0));
        foreach (var down in new[] { false, true, false })
        {
            Host.Point(point.x, point.y, down);
            wait(0.1f);
        }
    }

    /// <summary>What the dialog at a level's end does.</summary>
    /// <param name="stars">None for a level that is lost.</param>
    void play(int stars)
    {
        var (user, result, isWon) = (game.user, game.levelResult, stars > 0);
        ValueMap? answer = null;
        ApiConnector.getInstance().call(Methods.makeLevelEnd(user.findLastLevel(), 5000, stars, isWon, 0), map => answer = map.part("response"));
        _game.waitUntil(() => answer != null);
        user.updateData(answer!);
        (result.previousStar, result.endedLevel) = (0, user.updateLevel(answer!.part("ended")));
        result.openedLevel = answer!.part("openedLv") is { } opened ? user.addLevel(opened) : null;
        result.result = isWon ? LevelResultDO.WIN_RESULT : LevelResultDO.LOSE_RESULT;
    }

    void goToMap()
    {
        QuenbyMapState.openNextMap();
        _game.waitUntil(static () => screen is QuenbyMapState { active: true });
    }

    void wait(float seconds)
    {
        for (var end = _time + seconds; _time < end; _time += FRAME)
        {
            Host.Step(FRAME);
            Thread.Sleep(0);
        }
    }

    public void Dispose() => _game.Dispose();
}
