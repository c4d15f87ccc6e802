using Xunit;

namespace ContentBuild.Lettering;

public class PenLineTests
{
    [Theory]
    [InlineData(10, 10, 10, 5, 15, 5)] // beside an even line
    [InlineData(10, 10, 10, -13, 0, 3)] // behind its beginning
    [InlineData(0, 10, 6, 2, 5, 2.8f)] // the ink widens
    [InlineData(10, 0, 10, 0, 15, 5)] // a dot
    [InlineData(20, 4, 5, 30, 0, 10)] // the first circle holds the second
    public void TellsTheDistanceToTheInk(float radius, float toX, float toRadius, float x, float y, float distance)
    {
        var line = new PenLine(new PenPoint(0, 0, radius), new PenPoint(toX, 0, toRadius));
        Assert.Equal(distance, line.DistanceTo(x, y), 0.01);
    }
}
