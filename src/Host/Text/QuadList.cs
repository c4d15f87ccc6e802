using System.Runtime.InteropServices;

namespace Platform;

/// <summary>Collects upright rectangles for a mesh.</summary>
sealed class QuadList
{
    readonly List<Vec3> _points = [];
    readonly List<Vec2> _uvs = [];
    readonly List<int> _triangles = [];

    internal void Clear()
    {
        _points.Clear();
        _uvs.Clear();
        _triangles.Clear();
    }

    internal void Add(float left, float bottom, float right, float top, in Glyph glyph = default)
    {
        var first = _points.Count;
        _points.AddRange([new(left, top), new(right, top), new(right, bottom), new(left, bottom)]);
        _uvs.AddRange([glyph.UvTL, glyph.UvTR, glyph.UvBR, glyph.UvBL]);
        _triangles.AddRange([first, first + 1, first + 2, first + 2, first + 3, first]);
    }

    /// <param name="x">Where the pen stands.</param>
    internal void Add(in Glyph glyph, float x, float y, float scale = 1)
    {
        if (glyph.Width > 0)
            Add(x + glyph.MinX * scale, y + glyph.MinY * scale, x + glyph.MaxX * scale, y + glyph.MaxY * scale, glyph);
    }

    internal void CopyTo(TriMesh mesh)
    {
        mesh.SetPoints(CollectionsMarshal.AsSpan(_points));
        mesh.SetUvs(CollectionsMarshal.AsSpan(_uvs));
        mesh.SetTriangles(CollectionsMarshal.AsSpan(_triangles));
    }
}
