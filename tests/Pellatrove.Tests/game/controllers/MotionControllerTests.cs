using pellatrove.game.camera;
using pellatrove.graphics;
using vantex.events;
using Xunit;

namespace pellatrove.game.controllers;

/// <summary>Stones that travel from left to right.</summary>
public class MotionControllerTests
{
    const string FINISH = "motionData {\"motionType\":2}";

    /// <summary>Two stones behind each other owe steps. They take them together, and the stones on the way make room.</summary>
    /// <param name="turns">The pauses before the steps of the second one, who waits until the first has left its cell.</param>
    [Theory]
    [InlineData(2, 2, "RGVVY.", "2 0")]
    [InlineData(0, 1, "VRVGY.", "")]
    [InlineData(1, 0, "VVRGY.", "")]
    [InlineData(2, 4, "RGVY..", "2 0")]
    [InlineData(0, 2, "VVRGY.", "", "2,0 ice 1")]
    [InlineData(1, 2, "RVVGY.", "2", "3,0 ice 1")]
    // The road leads over the exit of another one, and over a bump.
    [InlineData(0, 1, "V.VGY.", "", "2,0 motionData {\"motionType\":4}")]
    [InlineData(0, 1, "VV.GY.", "", "2,0 motionData {\"motionType\":5}")]
    public void Stones_go_as_far_as_they_have_been_hit(int second, int first, string row, string turns, string blocker = "")
    {
        var level = open($"VVRGY.\n0,0 {start(1, 5)}\n1,0 {start(2, 5)}\n5,0 {FINISH}\n{blocker}");
        var last = level.stone(0, 0);
        hit(last, second);
        hit(level.stone(1, 0), first);

        var steps = travel(level).Contains(last) ? last.motionSwaps! : [];
        var pauses = string.Join(' ', steps.Select(static step => step.getMotionPause()));
        arrive(level);
        Assert.Equal((row, turns), (level.picture, pauses));
        Assert.Equal(first == 4 ? 1 : 0, level.get<LevelCounter>().getValue("motion"));

        // What was in the way has cost them their steps.
        Assert.Empty(travel(level));
    }

    /// <summary>A road leads into a portal that stands in the third column, and out of another one in the fifth.</summary>
    /// <param name="waiting">Others that have come out before, by their rows.</param>
    /// <param name="columns">Those that the window shows.</param>
    [Theory]
    [InlineData(0, "", 7, "BB.R.BB\nR..BVRR", 1)]
    [InlineData(1, "", 7, "BB.R.BB\nRV.B.RR", 0)]
    [InlineData(0, "1", 7, "BB.R.BB\nRV.BVRR", 0)]
    [InlineData(0, "1", 4, "BB.RVBB\nR..BVRR", 1)]
    [InlineData(0, "01", 4, "BB.RVBB\nRV.BVRR", 0)]
    public void Who_goes_into_a_portal_can_come_out(int keys, string waiting, int columns, string board, int passed)
    {
        const string PORTAL = "\"id\":1,\"portalPivot\":\"TOP\"";
        var level = open($$"""
            BBGRGBB
            VRYBYRR
            0,1 {{start(1, 2, row: 1)}}
            2,1 motionData {"motionType":3,{{PORTAL}},"keyCount":{{keys}}}
            4,1 motionData {"motionType":4,{{PORTAL}},"road":[{{road(5, 6, row: 1)}}]}
            """);
        foreach (var row in waiting) level.stone(4, row - '0').stoneType = StoneType.MOTION;
        level.field.setActiveSize(columns, 2);
        level.field.setCamera(new CameraItem(columns / 2, 1, null));
        var stone = level.stone(0, 1);
        stone.setLevel(0);

        travel(level);
        arrive(level);
        Assert.Equal(board, level.picture);
        Assert.Equal(passed, level.get<LevelCounter>().getValue(LevelCounter.MOTION_IN_PORTAL));
        Assert.Empty(travel(level));

        // The way goes on from where it stands.
        hit(stone, 1);
        Assert.Equal(passed == 1 && columns == 7 ? [stone] : [], travel(level));
    }

    /// <summary>A belt has carried a stone to a finish, and the gap that was there to its neighbour.</summary>
    [Fact]
    public void Gaps_can_be_filled_away_from_the_finish()
    {
        var level = open($"VRGB\n0,0 {start(1, 3)}\n3,0 {FINISH}");
        var (gap, stone) = (level.stone(3, 0), level.stone(2, 0));
        Assert.Equal((true, false), (gap.underMotion, stone.underMotion));

        level.field.swap(gap, stone);
        level.get<MotionController>().stonesCarried();
        Assert.Equal((false, true), (gap.underMotion, stone.underMotion));
    }

    static string start(int from, int to, int row = 0) => $"motionData {{\"motionType\":1,\"road\":[{road(from, to, row)}]}}";

    static string road(int from, int to, int row = 0) =>
        string.Join(',', Enumerable.Range(from, to - from + 1).Select(x => $"{{\"x\":{x},\"y\":{row}}}"));

    static TestLevel open(string board)
    {
        var level = new TestLevel(board);
        level.get<MotionController>().updateMotionStones();
        return level;
    }

    static void hit(GameStone stone, int times) => stone.setLevel(stone.level - times);

    static List<GameStone> travel(TestLevel level) =>
        level.get<MotionController>().internalExecuteCycleEndMechanic()?.param as List<GameStone> ?? [];

    /// <summary>The stones have been seen to travel.</summary>
    static void arrive(TestLevel level)
    {
        var stones = level.all().FindAll(static stone => stone.motionSwaps is { Count: > 0 });
        if (stones.Count > 0) level.get<IEventDispatcher>().dispatchEvent(new GameEvent(GameEvent.MOTION_MOVE_COMLETE, stones));
    }
}
