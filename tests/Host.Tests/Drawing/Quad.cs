namespace Platform;

/// <summary>Puts rectangles into the scene.</summary>
static class Quad
{
    /// <param name="y">Downwards, as on the screen.</param>
    public static Node Add(Node? parent, string name, float x, float y, float width, float height, Paint paint, Rgba8? tint = null)
    {
        var node = new Node(name) { Place = new Vec3(x, -y) };
        node.Attach(parent);
        var painter = node.Add<Painter>();
        painter.Paint = paint;
        painter.Mesh = Mesh(width, height, tint ?? Rgba8.White);
        return node;
    }

    static TriMesh Mesh(float width, float height, Rgba8 tint)
    {
        var mesh = new TriMesh();
        mesh.SetPoints([new(0, -height), new(width, -height), new(0, 0), new(width, 0)]);
        mesh.SetUvs([new(0, 0), new(1, 0), new(0, 1), new(1, 1)]);
        mesh.SetTints([tint, tint, tint, tint]);
        mesh.SetTriangles([0, 1, 2, 1, 3, 2]);
        return mesh;
    }
}
