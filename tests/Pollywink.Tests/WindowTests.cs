using pellatrove.dataSourcesObjs;
using pellatrove.game;
using pellatrove.game.camera;
using pellatrove.game.requirements;
using pellatrove.graphics;
using pellatrove.graphics.layers;
using pellatrove.graphics.pools;
using pellatrove.misc;
using Platform;
using Xunit;

namespace Pollywink.Tests;

/// <summary>Boards that are larger than what is seen of them.</summary>
public class WindowTests
{
    const string BOARD = """
        BGYPG
        GYPBY
        YPBGP
        BGYPG
        RRBRY
        BGYPG
        GYPBY
        YPBGP
        BGYPG
        RRBRY
        0,9 ice 1
        0,0 dropArrow 1
        1,0 dropArrow 1
        2,0 dropArrow 1
        3,0 dropArrow 1
        4,0 dropArrow 1
        """;

    [Fact]
    public void TheWindowGoesOnWhenNothingIsLeftToDoInIt()
    {
        using var level = open();
        Assert.Equal((0, 0, 25), seen(level));

        level.drag(3, 4, Direction.LEFT);
        Assert.True(level.waitFor(GameEvent.MOVE_END));
        Assert.Equal((0, -5 * CellsLayer.CELL_SIZE, 25), seen(level));
        Assert.Single(level.events, static found => found.type == GameEvent.MOVE_END);

        level.drag(3, 9, Direction.LEFT);
        Assert.True(level.waitFor(GameEvent.MOVE_END));
        Assert.Equal(GameField.LEVEL_STATUS_WON, level.field.isLevelEnd());
        Assert.Empty(Host.Faults);
    }

    /// <summary>A ghost that is left behind comes after, and what waits at the next place isn't seen before.</summary>
    [Fact]
    public void GhostsFollowTheWindow()
    {
        const string PART = """
            BGYPBGYPB
            YPBGYPBGY
            BGYPBGYPB
            YPBGYPBGY
            BGYPBGYPB
            YPBGYPBGY
            BGYPBGYPB
            YPBGYPBGY
            RRBRYPBGY

            """;
        const string LEGEND = """
            0,0 ghostSpawn 1
            8,9 ghostSpawn 1
            4,10 ice 1
            2,12 columnData {"color":0,"area":[{"x":2,"y":13}]}
            7,15 motionData {"motionType":4,"id":1,"portalPivot":"TOP","road":[{"x":7,"y":16}]}
            """;
        using var level = new ShownLevel(PART + PART + LEGEND, dress: source =>
        {
            var board = BoardText.read(PART + PART + LEGEND);
            board.levelSize = new LevelSizeDataSource(9, 18, 9, 9);
            source.levelSource = new LevelSource(board);
            source.requirements.Add(new LevelRequirement(new ValueMap { ["type"] = "ice", ["count"] = 1.0 }));
            source.cameras = new CamerasDataSource("default", false, null, [new CameraItem(4, 4), new CameraItem(4, 13)]);
            source.ghosts = new GhostDataSource(0, 1, 0, null);
        });
        Assert.Equal((0, "0,0", 800, false), seen());

        level.drag(3, 8, Direction.LEFT);
        Assert.True(level.waitFor(GameEvent.CAMERA_MOVE_ANIMATION_START));
        level.wait(0.6f);
        var ghost = level.all().Find(static stone => stone.stoneType == StoneType.GHOST);
        Assert.NotSame(level.get<StoneLayer>().ghostLayer, level.get<StoneLayer>().getStoneWrapper(ghost)!.parent);

        Assert.True(level.waitFor(GameEvent.MOVE_END));
        Assert.Equal((-576, "8,9", 224, true), seen());
        Assert.Single(level.events, static found => found.type == GameEvent.MOVE_END);
        level.check();
        Assert.Empty(Host.Faults);

        (float y, string ghosts, float column, bool portal) seen() => (
            level.get<FieldWrapper>().fieldAnimationY,
            string.Join(' ', level.all().FindAll(static stone => stone.stoneType == StoneType.GHOST).ConvertAll(static stone => $"{stone.posX},{stone.posY}")),
            level.get<ColumnLayer>().y + level.get<ColumnLayer>().getView(2, 12)!.y,
            level.get<MotionLayer>().top.getView(7, 15)!.visible);
    }

    /// <summary>Without its pictures a ghost is not seen, but the game goes on.</summary>
    [Fact]
    public void GhostsWithoutPicturesHoldNobodyUp()
    {
        using var level = new ShownLevel("RGB");
        ArmaturePool.init([], firstSession: false);
        level.open(BOARD + "\n0,1 ghostSpawn 1\n4,1 ghostSpawn 1", "50, red 40", static source => source.ghosts = new GhostDataSource(1, 1, 0, null));
        level.drag(3, 4, Direction.LEFT);
        Assert.True(level.waitFor(GameEvent.GHOST_MOVE));
        Assert.True(level.waitFor(GameEvent.MOVE_END, most: 1));
        Assert.Contains(Host.Faults, static fault => fault.Contains("ghostItem"));
    }

    [Fact]
    public void AFlightOverTheBoardEndsWhereTheGameBegins()
    {
        using var level = open();
        var board = level.get<FieldWrapper>();
        Assert.True(board.needLevelPreview);
        board.centerFieldOnLastCamera();
        Assert.Equal((0, -5 * CellsLayer.CELL_SIZE, 25), seen(level));

        level.events.Clear();
        board.startLevelPreview();
        level.wait(FieldWrapper.PREVIEW_DELAY + 2.5f * CellsLayer.CELL_SIZE / FieldWrapper.PIXES_PER_SECOND);
        Assert.InRange(board.fieldAnimationY, -2.8f * CellsLayer.CELL_SIZE, -2.2f * CellsLayer.CELL_SIZE);
        Assert.True(level.waitFor(GameEvent.LEVEL_PREVIEW_FINISH, most: 1));
        Assert.Equal((0, 0, 25), seen(level));
    }

    [Theory]
    [InlineData(0.9f)]
    [InlineData(1.5f)]
    public void ALevelLeftWhileTheWindowMovesLeavesNothingBehind(float seconds)
    {
        using var level = open();
        level.drag(3, 4, Direction.LEFT);
        level.wait(seconds);
        Assert.Contains(level.events, static found => found.type == GameEvent.CAMERA_MOVE_ANIMATION_START);
        level.open("RGB");
        level.events.Clear();
        level.wait(3);
        Assert.DoesNotContain(level.events, static found => found.type == GameEvent.CAMERA_MOVE_ANIMATION_COMPLETE);
        Assert.Empty(Host.Faults);
    }

    /// <summary>The shift of the board, and how many stones are shown, all of them in the window.</summary>
    static (float x, float y, int stones) seen(ShownLevel level)
    {
        var board = level.get<FieldWrapper>();
        var (left, top) = (-board.fieldAnimationX / CellsLayer.CELL_SIZE, -board.fieldAnimationY / CellsLayer.CELL_SIZE);
        var shown = level.all().FindAll(stone => level.get<StoneLayer>().getStoneWrapper(stone)!.visible);
        Assert.All(shown, stone => Assert.True(
            stone.posX >= left && stone.posX < left + 5 && stone.posY >= top && stone.posY < top + 5));
        return (board.fieldAnimationX, board.fieldAnimationY, shown.Count);
    }

    static ShownLevel open() => new(BOARD, dress: source =>
    {
        var board = BoardText.read(BOARD);
        board.levelSize = new LevelSizeDataSource(5, 10, 5, 5);
        source.levelSource = new LevelSource(board);
        source.requirements.Add(new LevelRequirement(new ValueMap { ["type"] = "ice", ["count"] = 1.0 }));
        source.cameras = new CamerasDataSource("default", true, null, [new CameraItem(2, 2), new CameraItem(2, 7)]);
    });
}
