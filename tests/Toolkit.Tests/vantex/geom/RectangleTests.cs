using vantex.geom;
using Xunit;

namespace Toolkit.Tests.vantex.geom;

public class RectangleTests
{
    readonly Rectangle _rectangle = new(0, 0, 10, 10);

    [Theory]
    [InlineData(1, 1, 8, 8, true, "Rectangle(1,1 8x8)")]
    [InlineData(1, 1, 9, 9, false, "Rectangle(1,1 9x9)")]
    [InlineData(0, 0, 10, 10, false, "Rectangle(0,0 10x10)")]
    [InlineData(5, 5, 10, 10, false, "Rectangle(5,5 5x5)")]
    [InlineData(10, 0, 5, 5, false, "Rectangle(0,0 0x0)")]
    [InlineData(12, 2, -5, 5, false, "Rectangle(0,0 0x0)")]
    public void Far_edges_do_not_belong_to_it(float x, float y, float width, float height, bool contained, string common)
    {
        var other = new Rectangle(x, y, width, height);
        Assert.Equal(contained, _rectangle.containsRect(other));
        Assert.Equal(common, _rectangle.intersection(other).toString());
        Assert.Equal(common != "Rectangle(0,0 0x0)", _rectangle.intersects(other));
    }

    [Fact]
    public void Edges_move_alone_and_the_top_left_corner_takes_all_along()
    {
        _rectangle.left = 4;
        _rectangle.bottom = 8;
        Assert.Equal("Rectangle(4,0 6x8)", _rectangle.toString());

        _rectangle.topLeft = new Point(1, 1);
        Assert.Equal("Rectangle(1,1 6x8)", _rectangle.toString());

        _rectangle.extendBounds(new Rectangle(-1, 3, 20, 1));
        Assert.Equal("Rectangle(-1,1 20x8)", _rectangle.toString());
    }

    [Fact]
    public void A_transformed_rectangle_is_the_box_around_its_corners()
    {
        var quarterTurn = new Matrix();
        quarterTurn.setTo(0, 1, -1, 0, 5, 7);
        Assert.Equal("Rectangle(-15,7 20x10)", new Rectangle(0, 0, 10, 20).transform(quarterTurn).toString());
    }
}
