using quorlin.display;
using vantex.geom;
using Xunit;

namespace pellatrove.graphics.wrapperAnimators;

public class BezierAnimatorTests
{
    [Theory]
    [InlineData("100,30 200,30", 0.5f, 150, 30)]
    [InlineData("100,30 200,30", 0.25f, 125, 30)]
    [InlineData("0,0 50,0 100,0", 0.5f, 50, 0)]
    [InlineData("10,20 60,90 110,20", 0.5f, 60, 90)]
    [InlineData("10,20 60,90 110,20 300,7", 0, 10, 20)]
    [InlineData("10,20 60,90 110,20 300,7", 1, 300, 7)]
    [InlineData("5,5 5,5", 0.3f, 5, 5)]
    [InlineData("5,5 5,5 9,5", 0, 5, 5)]
    public void theWayLeadsThroughItsPoints(string points, float progress, float x, float y)
    {
        var moved = new Sprite();
        _ = new BezierAnimator(moved, read(points)) { progress = progress };
        Assert.Equal(x, moved.x, 0.01);
        Assert.Equal(y, moved.y, 0.01);
    }

    /// <summary>Neither the pace nor the direction jumps where two segments meet.</summary>
    [Fact]
    public void theWayHasNoCorners()
    {
        var moved = new Sprite();
        var animator = new BezierAnimator(moved, read("0,0 100,100 200,0 300,100"));
        animator.alignRotation(true);
        var angles = Enumerable.Range(0, 400).Select(i =>
        {
            animator.progress = i / 400f;
            return moved.rotation;
        }).Skip(2).ToArray();
        Assert.All(angles.Zip(angles.Skip(1)), pair => Assert.InRange(Math.Abs(Math.IEEERemainder(pair.First - pair.Second, Math.Tau)), 0, 0.1));
    }

    [Fact]
    public void anAlignedObjectPointsBack()
    {
        var moved = new Sprite();
        var animator = new BezierAnimator(moved, read("0,0 100,0"));
        animator.alignRotation(true, 1);
        animator.progress = 0.5f;
        Assert.Equal(1 + MathF.PI, moved.rotation, 0.001);
    }

    static List<Point> read(string points) => [.. points.Split(' ').Select(point => point.Split(','))
        .Select(numbers => new Point(float.Parse(numbers[0]), float.Parse(numbers[1])))];
}
