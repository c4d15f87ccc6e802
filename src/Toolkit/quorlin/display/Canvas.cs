/*
 * Turns each shape into a polygon, triangulates it and appends its corners, colours and indices to
 * the batch's lists. The fill is copied to each corner as the shape is drawn, so beginFill comes
 * first, and later changes leave earlier shapes as they are.
 */
using Platform;
using quorlin.geom;
using quorlin.utils;

namespace quorlin.display;

/// <summary>Draws filled shapes, each in one colour.</summary>
public class Canvas : QuadBatch
{
    Rgba8 _fill = Rgba8.White;

    public Canvas() => name = "Canvas";

    /// <summary>Chooses the colour of the shapes that follow.</summary>
    public void beginFill(uint color = Color.WHITE, float alpha = 1) => _fill = Color.toEngineColor32(color, alpha);

    public void endFill() => _fill = Rgba8.White;

    public void drawRectangle(float x, float y, float width, float height) => drawPolygon(new Rectangle(x, y, width, height));

    /// <param name="x">Of the middle.</param>
    public void drawCircle(float x, float y, float radius) => drawPolygon(new Ellipse(x, y, radius, radius));

    /// <param name="x">Of the left side.</param>
    public void drawEllipse(float x, float y, float width, float height) =>
        drawPolygon(new Ellipse(x + width / 2, y + height / 2, width / 2, height / 2));

    public void drawPolygon(Polygon polygon)
    {
        List<int> triangles = [];
        polygon.triangulate(triangles);
        // Must run before the corners are added, since their count is the offset: after a shape of
        // 4 corners, corner 2 becomes 6.
        foreach (var corner in triangles)
            _triangles.Add(_vertices.Count + corner);
        for (var i = 0; i < polygon.numVertices; i++)
        {
            var corner = polygon.getVertex(i);
            // Shapes count y downwards, the mesh upwards.
            _vertices.Add(new Vec3(corner.x, -corner.y));
            _colors.Add(_fill);
        }
        if (mAutoUpdate)
            updateMesh();
    }

    public void clear() => reset();
}
