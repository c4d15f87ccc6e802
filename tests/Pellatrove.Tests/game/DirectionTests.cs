/*
 * Checks how drags, offsets and angles become directions and how directions turn. The y axis
 * points down, so a negative y means TOP.
 */
using vantex.geom;
using Xunit;

namespace pellatrove.game;

public class DirectionTests
{
    [Theory]
    [InlineData(10, -9, "RIGHT")]
    [InlineData(1, -10, "TOP")]
    [InlineData(-9, -10, "TOP")]
    [InlineData(-10, -9, "LEFT")]
    [InlineData(5, 5, "RIGHT")] // on the boundary: the earlier sector
    [InlineData(-5, 5, "BOTTOM")]
    [InlineData(0, 0, "BOTTOM")]
    [InlineData(float.NaN, 0, null)]
    public void Drag_means_the_nearest_straight_direction(float x, float y, string? expected) =>
        Assert.Equal(expected, Direction.getDirectionByAngle(new Point(0, 0), new Point(x, y))?.name);

    [Fact]
    public void Offsets_of_any_length_have_a_direction()
    {
        // The length doesn't matter here, only the sign, and an offset on both axes needs the
        // diagonal variant. getByCoords is stricter and rejects 2,0 because it isn't a single
        // step.
        Assert.Equal(Direction.LEFT, Direction.getDirection(-5, 0));
        Assert.Null(Direction.getDirection(1, 1));
        Assert.Null(Direction.getDirection(0, 0));
        Assert.Equal(Direction.TOP_RIGHT, Direction.getDirectionDiagonal(3, -2));
        Assert.Null(Direction.getByCoords(2, 0));
    }

    [Fact]
    public void Directions_turn()
    {
        // The plain inversion knows straight directions only and answers null for a diagonal.
        Assert.Null(Direction.invert(Direction.TOP_LEFT));
        Assert.Equal(Direction.BOTTOM_RIGHT, Direction.invertDiagonal(Direction.TOP_LEFT));
        // The two ways of turning run opposite: rotate goes a quarter anticlockwise on the screen,
        // while a positive angle goes clockwise, from RIGHT to BOTTOM.
        Assert.Equal(Direction.LEFT, Direction.rotate(Direction.TOP));
        Assert.Equal(Direction.BOTTOM, Direction.rotateByAngel(Direction.RIGHT, Math.PI / 2));
        Assert.Equal(Direction.TOP_RIGHT, Direction.rotateByAngel(Direction.TOP, Math.PI / 4));
    }
}
