/*
 * Keeps a private list of corner points and works out area, hit test and triangles from it. Points
 * are cloned on the way in and out, so a caller can't move a corner except through setVertex. The
 * side from the last corner back to the first is implied by wrapping the index.
 */
using vantex.geom;

namespace quorlin.geom;

/// <summary>A closed shape with straight sides that don't cross each other.</summary>
public class Polygon(params Point[] vertices)
{
    readonly List<Point> mCoords = [.. vertices.Select(static p => p.clone())];

    public int numVertices => mCoords.Count;

    /// <summary>Below 0 for corners that are given against the clock.</summary>
    public float area => mCoords.Select((p, i) => cross(p, mCoords[(i + 1) % numVertices])).Sum() / 2;

    public Point getVertex(int index) => mCoords[index].clone();

    public virtual void setVertex(int index, float x, float y) => mCoords[index].setTo(x, y);

    public virtual void addVertices(params Point[] vertices) => mCoords.AddRange(vertices.Select(static p => p.clone()));

    public bool containsPoint(Point point)
    {
        // Counts the sides that a ray to the right of the point crosses: an odd number means
        // inside. Level sides fail the first test, so the division by their zero height isn't
        // reached.
        var isInside = false;
        for (var i = 0; i < numVertices; i++)
        {
            var (from, to) = (mCoords[i], mCoords[(i + 1) % numVertices]);
            if (from.y > point.y != to.y > point.y && point.x < from.x + (point.y - from.y) * (to.x - from.x) / (to.y - from.y))
                isInside = !isInside;
        }
        return isInside;
    }

    /// <summary>Adds the corners of triangles that fill the shape.</summary>
    public void triangulate(List<int> result)
    {
        List<int> rest = [.. Enumerable.Range(0, numVertices)];
        // The sign of the area tells which way the corners run; refused counts the corners turned
        // down in a row. A full round without success ends the loop, even if part of the shape
        // stays unfilled.
        var (turn, refused) = (area, 0);
        for (var i = 0; rest.Count > 2 && refused < rest.Count; i++)
        {
            int a = rest[i % rest.Count], b = rest[(i + 1) % rest.Count], c = rest[(i + 2) % rest.Count];
            var corner = new Polygon(mCoords[a], mCoords[b], mCoords[c]);
            refused++;
            // A corner can be cut off if it bends the same way as the shape and no other remaining
            // corner lies in it. A square gives 0, 1, 2 and then 2, 3, 0.
            if (corner.area * turn < 0 || rest.Any(other => other != a && other != b && other != c && corner.containsPoint(mCoords[other])))
                continue;
            result.AddRange([a, b, c]);
            rest.Remove(b);
            refused = 0;
        }
    }

    static float cross(Point a, Point b) => a.x * b.y - a.y * b.x;
}
