using pellatrove.game;
using pellatrove.game.pathFinders;
using Xunit;

namespace pellatrove.graphics.wrapperAnimators;

public class FallAnimatorTests
{
    /// <summary>Seconds for ways of different forms, and where the stone is halfway.</summary>
    [Theory]
    [InlineData("1,2", 0.366f, 96, 160)]
    [InlineData("1,2 1,3 1,4", 0.623f, 96, 219.1f)]
    [InlineData("2,2", 0.259f, 128, 128)]
    [InlineData("1,1 1,2", 0.505f, 96, 128)]
    public void Falls_faster_and_faster_and_bounces_unless_it_slid(string path, float seconds, float x, float y)
    {
        var stone = new StoneWrapper(new GameStone(StoneType.EMPTY, 1, 1), null!, null!, null!, 96, 96);
        var points = new List<PathItem>();
        foreach (var place in path.Split(' '))
        {
            var (column, row) = (place[0] - '0', place[2] - '0');
            points.Add(new PathItem(column, row, true) { x = column * 64 + 32, y = row * 64 + 32 });
        }

        var fall = new FallAnimator(stone, 350, 600, points) { progress = 0.5f };
        Assert.Equal(seconds, fall.totalTime, 0.001f);
        Assert.Equal((x, y), (stone.x, stone.y), (a, b) => (a.x - b.x) * (a.x - b.x) + (a.y - b.y) * (a.y - b.y) < 1);

        fall.progress = 1;
        Assert.Equal((points[^1].x, points[^1].y, 1, 1), (stone.x, stone.y, stone.scaleX, stone.scaleY));
    }
}
