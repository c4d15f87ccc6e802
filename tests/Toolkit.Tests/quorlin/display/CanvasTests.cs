/*
 * Covers vector drawing: the canvas that collects filled shapes, and the polygons that it is
 * given. Canvas results are read from its size and from the host's drawing list. Polygons are
 * checked by area, triangulation and point tests, mostly on one hollow shape whose numbers can be
 * worked out by hand.
 */
using Platform;
using quorlin.display;
using quorlin.geom;
using vantex.errors;
using vantex.geom;
using Xunit;

namespace Toolkit.Tests.quorlin.display;

public sealed class CanvasTests : StageTestBase
{
    /// <summary>
    /// An arrowhead with a notch at (4, 5). The outer triangle has an area of 50 and the notch
    /// takes away 20, which leaves 30.
    /// </summary>
    static Polygon arrow() => new(new(0, 0), new(10, 5), new(0, 10), new(4, 5));

    [Fact]
    public void ShapesAreFilledAndCanBeWipedOff()
    {
        var canvas = new Canvas();
        _root.addChild(canvas);
        canvas.beginFill(0xFF0000, 0.5f);
        canvas.drawCircle(50, 50, 20);
        canvas.endFill();
        canvas.drawEllipse(100, 30, 40, 10);
        canvas.drawRectangle(200, 30, 10, 20);
        canvas.drawPolygon(arrow());
        // The rectangle reaches x = 210 and the circle reaches y = 70, while the arrow starts at 0
        // on both axes.
        Assert.Equal((210, 70), (canvas.width, canvas.height));
        // Red at half alpha, with the colour already multiplied by it: 255 times 0.5 is 7f in both
        // channels.
        Assert.Contains("#7f00007f", Host.Listing());

        canvas.clear();
        Assert.StartsWith("0 ", Host.Listing());
    }

    /// <summary>The triangles must cover the shape and nothing else, whichever way its corners run.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AHollowShapeFallsIntoTriangles(bool reversed)
    {
        var shape = arrow();
        if (reversed)
            shape = new Polygon([.. Enumerable.Range(0, 4).Reverse().Select(shape.getVertex)]);
        List<int> corners = [];
        shape.triangulate(corners);

        var areas = corners.Chunk(3).Select(t => new Polygon([.. t.Select(shape.getVertex)]).area);
        // The cut runs from the notch to the tip and gives two triangles of 15 each. The sign of
        // an area depends on the direction of the corners, hence the absolute values.
        Assert.Equal([15, 15], areas.Select(float.Abs));
        Assert.Equal(30, float.Abs(shape.area));
        Assert.True(shape.containsPoint(new Point(6, 5)));
        // (2, 5) lies in the notch: inside the outer triangle but outside the shape.
        Assert.False(shape.containsPoint(new Point(2, 5)));
    }

    [Fact]
    public void OnlyPlainPolygonsChange()
    {
        var shape = new Polygon(new(0, 0), new(10, 0));
        shape.addVertices(new Point(0, 5));
        // Moves the third corner from (0, 5) to (0, 10), which gives a right triangle with sides
        // of 10.
        shape.setVertex(2, 0, 10);
        Assert.Equal(50, shape.area);

        var circle = new Ellipse(0, 0, 5, 5, numSides: 6);
        Assert.Equal(6, circle.numVertices);
        // An ellipse works out its corners from its measures, so setting or adding one by hand is
        // refused.
        Assert.Throws<IllegalOperationError>(() => circle.setVertex(0, 1, 1));
        Assert.Throws<IllegalOperationError>(() => circle.addVertices(new Point(0, 0)));
    }
}
