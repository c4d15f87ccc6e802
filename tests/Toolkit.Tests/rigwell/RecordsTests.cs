using System.Text;
using rigwell.objects;
using rigwell.utils;
using vantex.errors;
using vantex.geom;
using Xunit;

namespace Toolkit.Tests.rigwell;

public class RecordsTests
{
    [Theory]
    [InlineData(0, 0, 1, 1, 0.3f, 0.3f)]
    [InlineData(0, 0, 1, 1, 0.99f, 0.99f)]
    [InlineData(0, 1, 0, 1, 0.125f, 0.875f)]
    public void CurvesBendTheWay(float x1, float y1, float x2, float y2, float progress, float expected)
    {
        var curve = new CurveData { pointList = [new Point(x1, y1), new Point(x2, y2)] };
        Assert.Equal(expected, curve.getValueByProgress(progress), 0.01f);
        Assert.Equal(y1 != 0, curve.isCurve);
    }

    [Theory]
    [InlineData(-180, 180)]
    [InlineData(270, -90)]
    [InlineData(-630, 90)]
    [InlineData(30, 30)]
    public void AnglesLoseTheirFullTurns(float degrees, float expected)
    {
        var transform = new DBTransform { rotation = degrees * ConstValues.ANGLE_TO_RADIAN };
        transform.normalizeRotation();
        Assert.Equal(expected, transform.skewY * ConstValues.RADIAN_TO_ANGLE, 0.001f);
    }

    [Theory]
    [InlineData("CWS", BytesType.SWF)]
    [InlineData("\u0089PNG", BytesType.PNG)]
    [InlineData("\u00FF\u00D8", BytesType.JPG)]
    [InlineData("ATF", BytesType.ATF)]
    [InlineData("PK", BytesType.ZIP)]
    [InlineData("P", "")]
    public void FilesAreKnownByTheirFirstBytes(string start, string expected) =>
        Assert.Equal(expected, BytesType.getType(Encoding.Latin1.GetBytes(start)));

    [Fact]
    public void SkeletonsFindTheirArmatures()
    {
        var (first, second) = (new ArmatureData { name = "a" }, new ArmatureData { name = "b" });
        var skeleton = new RigwellData();
        skeleton.addArmatureData(first);
        skeleton.addArmatureData(second);
        Assert.Throws<ArgumentError>(() => skeleton.addArmatureData(first));
        Assert.Same(second, skeleton.getArmatureDataByName("b"));
        Assert.Same(first, skeleton.getArmatureDataByName(""));
        skeleton.removeArmatureDataByName("a");
        Assert.Same(second, skeleton.getArmatureDataByName(null));
    }
}
