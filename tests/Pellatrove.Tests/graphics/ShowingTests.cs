using Platform;
using Xunit;

namespace pellatrove.graphics;

public class ShowingTests
{
    /// <summary>The rules go on once, when the last picture has ended, failed or been given up.</summary>
    [Theory]
    [InlineData("ends twice", 0)]
    [InlineData("fails", 0)]
    [InlineData("never ends", 3.1)]
    public void GoesOnOnce(string picture, double seconds)
    {
        var shown = 0;
        var showing = new Showing(this, "a test's picture", () => shown++);
        showing.play(1, static ended => ended());
        showing.play(1, ended =>
        {
            if (picture == "fails") throw new InvalidOperationException();
            if (picture == "never ends") return;
            ended();
            ended();
        });
        Assert.Equal(0, shown);

        showing.begun();
        Assert.Equal(seconds == 0 ? 1 : 0, shown);
        TweenEngine.Advance((float)seconds);
        Assert.Equal(1, shown);
        TweenEngine.Advance(10);
        Assert.Equal(1, shown);
    }
}
