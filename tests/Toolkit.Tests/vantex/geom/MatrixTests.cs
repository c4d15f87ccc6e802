using vantex.geom;
using Xunit;

namespace Toolkit.Tests.vantex.geom;

public class MatrixTests
{
    [Fact]
    public void What_is_added_later_is_applied_later()
    {
        var matrix = new Matrix();
        matrix.translate(10, 0);
        var twice = new Matrix();
        twice.scale(2, 2);

        Assert.Equal("(x=22, y=0)", matrix.mult(twice).transformPoint(new Point(1, 0)).toString());

        matrix.concat(matrix);
        Assert.Equal(20, matrix.tx);
    }

    [Theory]
    [InlineData(2, 0, 0, 4, 10, 20, "[ 0.5 0 0 0.25 -5 -5 ]")]
    [InlineData(0, 2, -1, 0, 3, 4, "[ 0 -1 0.5 0 -2 3 ]")]
    [InlineData(2, 4, 1, 2, 5, 6, "[ 0 0 0 0 -5 -6 ]")]
    public void Inverting_undoes_and_flattens_what_has_no_inverse(float a, float b, float c, float d, float tx, float ty, string expected)
    {
        var matrix = new Matrix();
        matrix.setTo(a, b, c, d, tx, ty);
        Assert.Equal(expected, matrix.invert().toString().Replace("-0 ", "0 "));
    }

    [Fact]
    public void A_box_equals_its_steps_and_turns_against_setRotation()
    {
        Matrix box = new(), steps = new(), turned = new();
        box.createBox(2, 3, 0.5f, 5, 6);
        steps.rotate(0.5f);
        steps.scale(2, 3);
        steps.translate(5, 6);
        turned.setRotation(-0.5f);

        foreach (var point in new[] { new Point(1, 0), new Point(0, 1) })
        {
            Assert.True(Point.distance(box.transformPoint(point), steps.transformPoint(point)) < 1e-5f);
            var turnedPoint = turned.transformPoint(point);
            Assert.True(Point.distance(steps.transformPoint(point), new Point(turnedPoint.x * 2 + 5, turnedPoint.y * 3 + 6)) < 1e-5f);
        }
    }

    [Fact]
    public void Turns_in_space_are_right_handed_and_survive_being_taken_apart()
    {
        var matrix = new Matrix3D();
        matrix.appendTranslation(10, 0, 0);
        matrix.appendRotation(90, Vector3D.Z_AXIS, new Vector3D(5));
        Assert.True(matrix.transformVector(new Vector3D(1)).nearEquals(new Vector3D(5, 11), 1e-5f));

        Vector3D[] parts = [new(1, 2, 3), new(0.1f, 0.2f, 0.3f), new(2, 3, -4)];
        Assert.True(matrix.recompose([.. parts]));
        var found = matrix.decompose();
        for (var i = 0; i < parts.Length; i++) Assert.True(found[i].nearEquals(parts[i], 1e-5f), $"{found[i]}");

        Assert.True(matrix.invert());
        Assert.Equal(-1 / 24f, matrix.determinant, 1e-6f);
        matrix.appendScale(0, 1, 1);
        Assert.False(matrix.invert());
    }
}
