using pellatrove.domain;
using pellatrove.ui.map;
using Platform;
using pollywink.location;
using quorlin.display;
using vantex.geom;
using Xunit;

namespace Pollywink.Tests.state;

/// <summary>What a map can show besides the player's avatar: somebody who walks along, and what a cat says.</summary>
public class CatsOnTheMapTests
{
    [Fact]
    public void SomebodyWalksAlongTheRoadWithThePlayer()
    {
        using var game = open([1, 2, 3, 0]);
        foreach (var level in new[] { 1, 3, 4, 6 })
        {
            var point = game.map.locationView.findHolder(level)!;
            game.map.locationView.locationMc.addChild(new Sprite { name = $"mainCharacterCheckpoint{level}", x = point.x, y = point.y });
        }
        game.step();
        var first = add(game);
        Assert.Equal(first.place(4), first.character);
        game.wait(4.9f);
        Assert.Equal(0, first.cat.idles);
        game.wait(5.2f);
        Assert.Equal(1, first.cat.idles);
        first.removeFromParent(dispose: true);

        game.setProgress([1, 2, 3, 1, 1, 1, 0], 1);
        var next = add(game);
        Assert.Equal(next.place(4), next.character);
        game.wait(0.9f);
        Assert.Equal(next.place(4), next.character);
        game.wait(3);
        Assert.Equal(next.place(6), next.character);
        Assert.Equal(1, next.cat.scaleX);
        Assert.Empty(Host.Faults);
    }

    /// <summary>Above the cat if there is room, else below it, else beside it.</summary>
    [Fact]
    public void ACatTalksWhereThereIsRoom()
    {
        using var game = open([1, 0]);
        var bubble = new BubbleCatPanel();
        game.map.container.addChild(bubble);
        Assert.Equal((240, 424), placeFor(400, 500, 640));
        Assert.Equal((240, 200), placeFor(400, 100, 640));
        Assert.Equal((180, 312), placeFor(100, 300, null));
        Assert.Equal((200, 312), placeFor(600, 300, null));

        bubble.show();
        game.wait(9);
        Assert.NotNull(bubble.parent);
        Host.Point(20, 400, true);
        game.step();
        Assert.Null(bubble.parent);
        Host.Point(20, 400, false);

        (int x, int y) placeFor(float x, float y, float? stageHeight)
        {
            bubble.update("Who took the lid off my pond?", new Rectangle(x, y, 80, 100), new Point(x, y), stageHeight);
            return ((int)bubble.getChildAt(0).x, (int)bubble.getChildAt(0).y);
        }
    }

    /// <summary>The next level gives him time to read, and doesn't open over what is said.</summary>
    [Fact]
    public void ACatTellsANewcomerWhatHeCannotGuess()
    {
        using var game = open([3, 3, 3, 3, 3, 3, 3, 0]);
        var windows = Repository.getInstance().dialogManager;
        game.waitUntil(() => find() != null);
        Host.Resize(480, 360);
        game.wait(1);
        var cat = ((PollywinkLocationUI)game.map.locationView.locationMc).catClickArea!;
        Assert.InRange(find()!.getBounds(cat.stage).bottom, 0, cat.getBounds(cat.stage).y + 5);
        game.wait(5);
        Assert.NotNull(find());
        Assert.Null(windows.currentWindow());
        game.waitForDialog();
        Assert.Null(find());

        foreach (var isTold in new[] { true, false })
        {
            game.openMap(1);
            game.wait(2);
            Assert.Equal(isTold, find() != null);
        }
        Assert.Empty(Host.Faults);

        BubbleCatPanel? find() => game.map.container.withAllInside().OfType<BubbleCatPanel>().FirstOrDefault();
    }

    static PlayedGame open(int[] stars)
    {
        var game = new PlayedGame();
        game.setProgress(stars, 1);
        game.openMap(1);
        return game;
    }

    static Walkers add(PlayedGame game)
    {
        var layer = new Walkers();
        game.map.locationsContainer.scrollContainer.addChild(layer);
        layer.initialize(game.map);
        return layer;
    }

    class Walkers : MainCharacterLayer
    {
        public Cat cat = null!;

        public (int x, int y) character => rounded(new Point(cat.x, cat.y));

        public (int x, int y) place(int level) => rounded(getPointByCheckpointIndex(level)!);

        public override MainCharacterMotionClip createCharacterMotionClip() => cat = new Cat();

        static (int x, int y) rounded(Point point) => ((int)MathF.Round(point.x), (int)MathF.Round(point.y));
    }

    class Cat : MainCharacterMotionClip
    {
        public int idles;

        public override bool playRandomIdle()
        {
            idles++;
            return true;
        }
    }
}
