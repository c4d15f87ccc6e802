using pellatrove.assets;
using pellatrove.domain;
using pellatrove.localProgress.user;
using pellatrove.location;
using pellatrove.quorlin.location;
using pellatrove.state;
using pellatrove.windows.dialogManager;
using Platform;
using pollywink.location;
using quorlin.display;
using vantex.geom;
using Xunit;
using static Pollywink.Tests.state.Visits;

namespace Pollywink.Tests.state;

public class MapTouchesTests
{
    [Fact]
    public void ThingsOnTheMapAnswer()
    {
        using var game = open();
        Assert.Equal(DialogList.STORYLINE_DIALOG, opensBy(((PollywinkLocationUI)game.map.locationView.locationMc).catClickArea!));
        Assert.Equal(DialogList.SHOP_COINS, opensBy(Mouse.findButton("CoinsPanelQuorlin")!));
        Assert.Equal(DialogList.SHOP_LIFE, opensBy(Mouse.findButton("LifesPanelQuorlin")!));
        Assert.Equal(DialogList.SETTINGS_DIALOG, opensBy(Mouse.findButton("settingsButton")!));

        Repository.getInstance().user.lives.showUnlimitedExpired = true;
        Repository.getInstance().dispatchEvent(new UserEvent(UserEvent.UNLIMITED_LIVES_EXPIRED));
        Assert.Equal(DialogList.UNLIMITED_LIVES_EXPIRED_DIALOG, game.dialogs.Last());
        closeAll(game);

        Assert.True(game.map.onEscapeButtonClicked());
        game.waitUntil(() => game.states.isStateStarted() && game.states.currentState!.stateName == GameState.MAIN_MENU);

        string opensBy(DisplayObject thing)
        {
            Mouse.press(thing);
            game.wait(1);
            var opened = game.dialogs.Last();
            closeAll(game);
            return opened;
        }
    }

    /// <summary>Then no dialog that waits comes any more.</summary>
    [Fact]
    public void WhoLeavesTheMapWhenUnlimitedLivesEndIsToldLater()
    {
        using var game = open();
        Repository.getInstance().dialogManager.createWindow(DialogList.SETTINGS_DIALOG);
        game.wait(1);
        Repository.getInstance().user.lives.unlimitedLifeTimeMs = 1;
        LivesRestorer.onTimerTick(0);
        game.openMap(2);
        game.waitUntil(static () => Repository.getInstance().dialogManager.getWindow(DialogList.UNLIMITED_LIVES_EXPIRED_DIALOG) is { opened: true });
        Assert.False(Repository.getInstance().user.lives.showUnlimitedExpired);
    }

    /// <summary>Whoever gets more of them in the dialog in which he is doesn't read that they are over.</summary>
    [Theory]
    [InlineData(0, 1)]
    [InlineData(600, 0)]
    public void WhoIsInADialogWhenUnlimitedLivesEndIsToldOnceAfterwards(int more, int news)
    {
        using var game = open();
        var (windows, lives) = (Repository.getInstance().dialogManager, Repository.getInstance().user.lives);
        windows.createWindow(DialogList.SHOP_LIFE);
        game.wait(1);
        lives.unlimitedLifeTimeMs = 1;
        LivesRestorer.onTimerTick(0);
        game.map.showUnlimitedExpired();
        LocalUserDataProcessor.getInstance().user.addUnlimitedLives(more);
        lives.unlimitedLifeTimeMs = more;
        for (var i = 0; i < 2; i++)
        {
            windows.currentWindow()?.close();
            game.wait(2);
        }
        Assert.Equal(news, game.dialogs.Count(static dialog => dialog == DialogList.UNLIMITED_LIVES_EXPIRED_DIALOG));
    }

    /// <summary>What a level will bring is seen while somebody points at it.</summary>
    [Fact]
    public void ALevelGivesAForetaste()
    {
        using var game = open();
        var place = game.map.locationView.findLabel(10)!.localToGlobal(new Point(0, 0));
        var chest = game.map.locationView.getRewardClip("10")!;
        Assert.False(chest.visible);
        foreach (var x in new[] { 2, 0 }) point(place.x + x, place.y, true);
        Assert.Equal((true, 0.75f), (chest.visible, chest.alpha));
        point(place.x, place.y, false);
        Assert.Equal((false, 1), (chest.visible, chest.alpha));

        void point(float x, float y, bool isDown)
        {
            Host.Point(x, y, isDown);
            game.step();
        }
    }

    [Fact]
    public void HandsPointAtMissingStars()
    {
        using var game = open();
        game.map.showEarnStars(game.map.location);
        var hands = game.map.locationsContainer.scrollContainer.children.OfType<Sprite>().Last();
        Assert.Equal(4, hands.numChildren);
        game.wait(1);
        var seen = game.map.locationsContainer.scrollController.percentPosition;
        var (x, y) = (seen.x, seen.y);
        game.map.zoomLocation(1.5f, true);
        game.wait(1.1f);
        Assert.Equal(1.5f, game.map.locationsContainer.zoom);
        seen = game.map.locationsContainer.scrollController.percentPosition;
        Assert.Equal((x, y), (seen.x, seen.y));
    }

    /// <summary>Some maps have chests, which open for a level or at the end.</summary>
    [Fact]
    public void ChestsOpenAndFireworksRise()
    {
        using var game = open();
        var map = game.map.locationView;
        var place = new PlaceWithChests(((Location)map).locationGraphics, map.locationConfig, map.locations, new LevelsManager());
        game.map.container.addChild(place.locationMc);
        Assert.Equal(["bonusChestIdle", "bonusChestIdle"], place.chests);

        BillingAction? opened = null;
        var present = new BillingAction(null);
        place.playChestOpenAnimation(present, true, (action, isLast) => opened = isLast ? action : null);
        Assert.Equal(("bonusChestOpen", null), (place.chests[0], opened));
        game.waitUntil(() => opened == present);
        Assert.Equal("bonusChestEmpty", place.chests[0]);

        var before = game.dialogs.Count();
        place.playFinishLocationAnimation(null, bonusLocation: true);
        game.waitUntil(() => place.chests[1] == "bonusChestEmpty");
        place.playFinishLocationAnimation(null, bonusLocation: false);
        game.wait(0.7f);
        Assert.InRange(place.fireworks, 1, Location.FIREWORKS_AMOUNT);
        game.wait(6);
        Assert.Equal([DialogList.BONUS_LOC_COMPLETE_DIALOG, DialogList.LOCATION_COMPLETE], game.dialogs.Skip(before));
        place.destroy();
    }

    sealed class PlaceWithChests(AssetsLibrary graphics, LocationConfiguration config, List<LocationData> locations, LevelsManager levels)
        : Location(graphics, config, locations, levels)
    {
        public string[] chests => [_chestWrapper!.getCurrentState()!, _bonusWrapper!.getCurrentState()!];
        public int fireworks => _fireworksLayer.numChildren;

        public override LocationUI createLocationUI()
        {
            var picture = base.createLocationUI();
            foreach (var name in new[] { CHEST_CONTAINER, BONUS_CHEST }) picture.addChild(new Sprite { name = name });
            return picture;
        }
    }

    static PlayedGame open()
    {
        var game = new PlayedGame(clock: TimeProvider.System, hasStore: true);
        game.setProgress([3, 3, 3, 3, 2, 3, 3, 1, 0], 1);
        LocalData.getInstance().setInt("map_hints_told", 2);
        game.openMap(1);
        closeAll(game);
        return game;
    }
}
