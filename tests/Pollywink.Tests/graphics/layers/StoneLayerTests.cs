using pellatrove.game;
using pellatrove.game.pathFinders;
using pellatrove.graphics;
using pellatrove.graphics.gfx;
using pellatrove.graphics.layers;
using Platform;
using vantex.events;
using vantex.geom;
using Xunit;

namespace Pollywink.Tests.graphics.layers;

public sealed class StoneLayerTests : IDisposable
{
    readonly ShownLevel _level = new("""
        RGBRG
        GBRGB
        RGXRG
        X plate 2
        0,0 netLevel 2
        1,0 amberLevel 4
        2,0 inkElementLevel 2
        """);

    /// <summary>The search for hints would take back what a test does to the board.</summary>
    public StoneLayerTests() => _level.get<IEventDispatcher>().dispatchEvent(new GameEvent(GameEvent.DEACTIVATE_INTERACTION));

    StoneLayer stones => _level.get<StoneLayer>();

    public void Dispose() => _level.Dispose();

    [Fact]
    public void ThickCoveringsHideTheStone()
    {
        Assert.Equal([true, false, false, true], Enumerable.Range(0, 4).Select(x => isSeen(view(x, 0))));

        view(1, 0).blockerExplode(StoneBlockerGfx.STONE_BLOCKER_AMBER);
        Assert.False(isSeen(view(1, 0)));
        view(1, 0).blockerExplode(StoneBlockerGfx.STONE_BLOCKER_AMBER);
        Assert.True(isSeen(view(1, 0)));
    }

    [Fact]
    public void ANetGoesLevelByLevelWhereverItsStoneIs()
    {
        var (stone, net) = (stoneAt(0, 0), stones.netLayer.getView(0, 0));
        Assert.Equal((32, 32), (net!.x, net.y));

        stone.netLevel = 0;
        stone.setPosition(4, 2);
        view(stone).blockerExplode(StoneBlockerGfx.STONE_BLOCKER_NET);
        Assert.Equal(1, view(stone).getBlockerLevel(StoneBlockerGfx.STONE_BLOCKER_NET));
        view(stone).blockerExplode(StoneBlockerGfx.STONE_BLOCKER_NET);
        Assert.Equal(0, stones.netLayer.numChildren);
        Assert.True(stones.withoutBlockers(stone));
    }

    [Fact]
    public void ADestroyedStoneLeavesTheBoardAtOnceAndTheScreenAtTheEnd()
    {
        var (plate, picture) = (stoneAt(2, 2), view(2, 2));
        hit(plate);
        Assert.True(stones.explodeStone(plate, onTopLayer: false, byStep: true) > 0);
        Assert.Same(picture, stones.getStoneWrapper(plate));
        _level.wait(2);
        Assert.Equal((1, picture), (picture.view!.level, stones.getStoneWrapper(plate)));

        hit(plate);
        Assert.True(stones.explodeStone(plate, onTopLayer: false, byStep: true) > 0);
        Assert.Null(stones.getStoneWrapper(plate));
        Assert.NotNull(picture.parent);
        _level.wait(2);
        Assert.Equal((null, true), (picture.parent, picture.disposed));
    }

    [Fact]
    public void AfterASilentHitWhatIsLeftIsSeenAtOnce()
    {
        var (plate, picture) = (stoneAt(2, 2), view(2, 2));
        plate.silentExplode = true;
        hit(plate);
        Assert.Equal(0, stones.explodeStone(plate, onTopLayer: false, byStep: true));
        Assert.Equal((1, true), (picture.view!.level, isSeen(picture)));

        hit(plate);
        stones.explodeStone(plate, onTopLayer: false, byStep: true);
        Assert.True(picture.disposed);
        Assert.Null(stones.getStoneWrapper(plate));
    }

    [Fact]
    public void AStoneThatLivesOnKeepsOnePicture()
    {
        var (plate, first) = (stoneAt(2, 2), view(2, 2));
        var before = countPictures();
        hit(plate);
        hit(plate);
        stones.explodeStone(plate, onTopLayer: false, byStep: true);
        plate.stoneType = StoneType.RED;
        plate.setLevel(1);
        _level.wait(2);
        Assert.Same(first, stones.getStoneWrapper(plate));

        plate.setLevel(0);
        stones.explodeStone(plate, onTopLayer: false, byStep: true);
        plate.setLevel(1);
        stones.findOrCreate(plate);
        _level.wait(2);
        Assert.Equal(before, countPictures());
        Assert.NotNull(view(plate).parent);
    }

    [Fact]
    public void AFallEndsWhenAllHaveLanded()
    {
        List<GameStone> falling = [stoneAt(0, 1), new GameStone(StoneType.BLUE, 3, 1), new GameStone(StoneType.EMPTY, 4, 1)];
        falling[0].movePath = [new PathItem(0, 2, true)];
        falling[1].movePath = [new PathItem(3, -1, false), new PathItem(3, 0, true), new PathItem(3, 1, true)];
        var landed = 0;
        stones.fallStones(falling, () => landed++);

        Assert.Equal((224, -32, false), (view(falling[1]).x, view(falling[1]).y, view(falling[1]).visible));
        _level.wait(0.3f);
        Assert.Equal(0, landed);
        _level.wait(0.5f);
        Assert.Equal(1, landed);
        Assert.Equal((32, 160), (view(falling[0]).x, view(falling[0]).y));
        Assert.Equal((224, 96, true), (view(falling[1]).x, view(falling[1]).y, view(falling[1]).visible));
        Assert.StartsWith("FallStones wrapper - null, type= empty", Host.Faults.Last());
    }

    [Fact]
    public void ShuffledStonesComeHome()
    {
        var done = false;
        var (one, two) = (stoneAt(0, 1), stoneAt(4, 2));
        _level.field.swap(one, two);
        _level.get<FieldWrapper>().shuffleStones(() => done = true);
        _level.wait(2);
        Assert.False(done);
        _level.wait(0.4f);
        Assert.True(done);
        foreach (var (stone, x, y) in new[] { (one, 288, 160), (two, 32, 96) })
            Assert.Equal((x, y, 1, 0, LayersSortOrder.LAYER_FIELD_STONE_MIDDLE),
                (view(stone).x, view(stone).y, view(stone).scaleX, view(stone).rotation, view(stone).parent!.name));
    }

    [Fact]
    public void AWayAroundACentreGoesAboutTwice()
    {
        var way = stones.getRoundPath(new Point(300, 200), new Point(400, 200), 50);
        Assert.InRange(way.Count, 6, 13);
        Assert.All(way, static point => Assert.InRange(Point.distance(point, new Point(300, 200)), 35, 65));
        Assert.All(way.Zip(way.Skip(1)), static step => Assert.True(Point.distance(step.First, step.Second) > 20));
    }

    GameStone stoneAt(int x, int y) => _level.field.getStone(x, y)!;

    StoneWrapper view(GameStone stone) => stones.getStoneWrapper(stone)!;

    StoneWrapper view(int x, int y) => view(stoneAt(x, y));

    static bool isSeen(StoneWrapper wrapper) => wrapper.view!.getChildAt(0).visible;

    int countPictures() => new[] { LayersSortOrder.LAYER_FIELD_STONE_MIDDLE, LayersSortOrder.LAYER_FIELD_STONE_BOTTOM }
        .Sum(name => stones.getDefaultLayer(name)!.numChildren);

    static void hit(GameStone stone)
    {
        stone.markExplode();
        stone.applyExplode();
    }
}
