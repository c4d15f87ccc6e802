using Xunit;

namespace pellatrove.game.replay;

public class ReplayRecorderTests
{
    readonly ReplayRecorder _recorder = new();

    [Fact]
    public void recordsALevelAsOneLine()
    {
        Assert.Equal("", _recorder.record);
        _recorder.initialize(37, 2, 917, 1, 4);
        Assert.Equal("37,2,917,1,4", _recorder.record);

        _recorder.swap(3, 5, Direction.RIGHT, true);
        _recorder.swap(0, 8, Direction.TOP_LEFT, false);
        _recorder.boosterStart("wand");
        _recorder.boosterActivate(stone(4, 6));
        _recorder.boosterStart("hammer");
        _recorder.swipe(true, stone(0, 0), [stone(1, 0), stone(2, 0)]);
        _recorder.swipe(false, stone(7, 7), []);
        _recorder.controlCheat(stone(1, 2));
        _recorder.shiftCheat(stone(3, 4));
        _recorder.removeMoves();
        Assert.Equal(
            "37,2,917,1,4;1,3,5,4,1;1,0,8,TOP_LEFT,0;3,1;4,4,6;3,hammer;2,1,0,0,1,0,2,0;2,0,7,7;5,1,2;6,3,4;7",
            _recorder.record);

        _recorder.initialize(38, 2, -5, 0, 1);
        Assert.Equal("38,2,-5,0,1", _recorder.record);
    }

    static GameStone stone(int x, int y) => new(StoneType.RED, x, y);
}
