using pellatrove.game.requirements;
using pellatrove.misc;
using Xunit;

namespace pellatrove.game.controllers;

public class ShuffleControllerTests
{
    [Theory]
    [InlineData("RGBR\nGBRG\nBRGB\nRGBR", "shuffle", false)]
    [InlineData("RGB", null, true)]
    [InlineData("RRGR\nGBBG\nBRGB\nGBRB", null, false)]
    public void Mixes_the_stones_when_no_move_is_left(string board, string? result, bool isOver)
    {
        var goal = new LevelRequirement(new ValueMap { ["type"] = "stone", ["stone"] = "red", ["count"] = 9.0 });
        var level = new TestLevel(board, new FieldBuilderDO { requirements = [goal] });
        level.get<LevelCounter>().setCounterValue(LevelCounter.HAS_MOVES, 5);
        var shuffle = level.get<ShuffleController>();
        shuffle.markExecuted();
        Assert.True(shuffle.permitExecute(GameField.LEVEL_STATUS_PLAY));
        Assert.False(shuffle.permitExecute(GameField.LEVEL_STATUS_WON));
        Assert.Equal(result, shuffle.executeCycleEndMechanic()?.type);
        Assert.Equal(isOver, level.get<LevelCounter>().noAvailableMoves);
    }
}
