using pellatrove.dataSourcesObjs;
using pellatrove.game;
using pellatrove.game.camera;
using pellatrove.game.requirements;
using pellatrove.graphics;
using pellatrove.graphics.layers;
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
        Assert.True(level.waitFor(GameEvent.CAMERA_MOVE_ANIMATION_COMPLETE));
        Assert.Equal((0, -5 * CellsLayer.CELL_SIZE, 25), seen(level));
        Assert.Single(level.events, static found => found.type == GameEvent.MOVE_END);

        level.drag(3, 9, Direction.LEFT);
        Assert.True(level.waitFor(GameEvent.MOVE_END));
        Assert.Equal(GameField.LEVEL_STATUS_WON, level.field.isLevelEnd());
        Assert.Empty(Host.Faults);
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
