using quorlin.display;
using vantex.geom;
using Xunit;

namespace Toolkit.Tests.quorlin.display;

public class FlashMatrixHelperTests
{
    [Theory]
    [InlineData(1, 1, 30)]
    [InlineData(2, 3, 0)]
    [InlineData(0.5f, 2, 90)]
    [InlineData(-1, 1, 20)]
    [InlineData(2, 2, 200)]
    [InlineData(0, 0, 0)]
    [InlineData(0, 2, 30)]
    public void PartsPutTogetherGiveTheMatrixAgain(float scaleX, float scaleY, float degrees)
    {
        var (sin, cos) = MathF.SinCos(degrees * MathF.PI / 180);
        var matrix = new Matrix();
        matrix.setTo(cos * scaleX, sin * scaleX, -sin * scaleY, cos * scaleY, 10, 20);
        var sprite = new Sprite { transformationMatrix = matrix };

        var again = sprite.transformationMatrix;

        Assert.Equal((10, 20), (sprite.x, sprite.y));
        Assert.Equal(matrix.a, again.a, 1e-5f);
        Assert.Equal(matrix.b, again.b, 1e-5f);
        Assert.Equal(matrix.c, again.c, 1e-5f);
        Assert.Equal(matrix.d, again.d, 1e-5f);
    }

    [Fact]
    public void AQuarterTurnSurvivesRounding()
    {
        var matrix = new Matrix();
        matrix.setTo(-1e-8f, 2, -3, 1e-8f, 0, 0);

        var again = new Sprite { transformationMatrix = matrix }.transformationMatrix;

        Assert.Equal((2, -3), (MathF.Round(again.b, 4), MathF.Round(again.c, 4)));
    }

    [Fact]
    public void ASkewLeavesTheRotationOfThatObject()
    {
        var turned = new Matrix();
        turned.rotate(0.5f);
        var skewed = new Matrix();
        skewed.setTo(1, 0, 0.5f, 1, 0, 0);
        Sprite first = new() { transformationMatrix = turned }, second = new() { transformationMatrix = skewed };

        first.transformationMatrix = skewed;

        Assert.Equal(0.5f, first.rotation, 1e-5f);
        Assert.Equal(0, second.rotation);
    }
}
