using pellatrove.game;
using pellatrove.graphics;
using pellatrove.graphics.layers;
using Platform;
using Xunit;

namespace Pollywink.Tests;

public class PlatformTests
{
    /// <summary>Two moves of waiting on the way there, one on the way back. Stone and ice ride along, the entrance stays at home.</summary>
    [Fact]
    public void APlatformKeepsItsTimetable()
    {
        using var level = open("X##", """0,0 ice 2, dropArrow "regular", """ + platform("1,0 2,0", 2, "\"period\":[2],\"backwardPeriod\":[1]"));
        var (rides, moves) = (level.field.getStone(0, 0)!, 0);
        List<int> columns = [];
        for (var i = 0; i < 8; i++)
        {
            moves += play(level);
            columns.Add(rides.posX);
            Assert.Equal([rides.posX], Enumerable.Range(0, 3).Where(x => level.field.getCell(x, 0)!.iceLevel == 2));
            Assert.Equal(rides.posX == 0, Enumerable.Range(0, 3).Any(x =>
                level.field.getCell(x, 0) is { isNull: false } cell && CellDropArrowType.isVisibleDropArrow(cell.dropData)));
        }
        Assert.Equal([0, 1, 1, 2, 1, 0, 0, 1], columns);
        Assert.Equal(5, moves);
    }

    /// <summary>The first one wants to go where the second one rests, and follows as soon as that leaves.</summary>
    [Fact]
    public void APlatformWaitsForTheOneInItsWay()
    {
        using var level = open("XU#", "0,0 " + platform("1,0", 1, "\"period\":[1]"), "1,0 " + platform("2,0", 1, "\"period\":[3]"));
        var (first, second) = (level.field.getStone(0, 0)!, level.field.getStone(1, 0)!);
        List<(int, int)> columns = [];
        for (var i = 0; i < 3; i++)
        {
            play(level);
            columns.Add((first.posX, second.posX));
        }
        Assert.Equal([(0, 1), (0, 1), (1, 2)], columns);
        Assert.Same(first, level.field.getStone(1, 0));
        Assert.Same(second, level.field.getStone(2, 0));
    }

    /// <summary>Half a turn, after which each end of the road lies where the other one was.</summary>
    [Fact]
    public void RoadsStayTurnedWithTheirPlatform()
    {
        using var level = open("XXX", "0,0 roadType 7", "2,0 roadType 8", """
            1,0 platformData {"typeActivation":1,"speed":2,"typeMove":4,"path":[],"period":[1],"union":[{"x":0,"y":0},{"x":2,"y":0}]}
            """);
        play(level);
        var road = level.get<MotionRoadLayer>().getView(0, 0)!;
        Assert.Equal("road8", road.name);
        Assert.Equal(MathF.PI, MathF.Abs(road.rotation), 0.001f);
    }

    /// <param name="row">Has no colours and lies aside, so that nothing on the board of plain stones below ever hits it.</param>
    static ShownLevel open(string row, params string[] legend)
    {
        var entrances = Enumerable.Range(5, 6).Select(static x => $"{x},2 dropArrow \"regular\"");
        return new ShownLevel(
            string.Join('\n', [row + "########", "###########", .. Enumerable.Repeat("#####??????", 5), .. legend, .. entrances]), "50, red 500");
    }

    static string platform(string path, int way, string periods)
    {
        var cells = path.Split(' ').Select(static place => $"{{\"x\":{place[0]},\"y\":{place[2]}}}");
        return $"platformData {{\"typeActivation\":1,\"speed\":1,\"typeMove\":{way},\"path\":[{string.Join(',', cells)}],{periods}}}";
    }

    /// <summary>Makes a move, and says how often platforms have moved then.</summary>
    static int play(ShownLevel level)
    {
        while (!level.field.active) level.step();
        level.events.Clear();
        Mouse.move(level.screen.injector);
        Assert.True(level.waitFor(GameEvent.CYCLE_END, 60));
        level.wait(0.5f);
        level.check();
        Assert.Empty(Host.Faults);
        return level.events.Count(static news => news.type == GameEvent.PLATFORMS_MOVE);
    }
}
