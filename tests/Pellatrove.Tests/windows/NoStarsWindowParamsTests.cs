using pellatrove.windows.dialogManager.dialogWindowParams;
using Xunit;

namespace pellatrove.windows;

public class NoStarsWindowParamsTests
{
    [Theory]
    [InlineData(3, 12, 0.25f, "3/12 0/12 9")]
    [InlineData(3, 0, 1, "3/0 0/0 -3")]
    public void The_stars_are_told_as_a_part_and_in_words(int has, int needs, float part, string words)
    {
        var stars = new NoStarsWindowParams(has, needs, 1001, null);
        Assert.Equal(part, stars.sizeProgress);
        Assert.Equal(words, $"{stars.starsProgress} {stars.starsProgressEmpty} {stars.starsRemain}");
    }
}
