using System.Runtime.InteropServices;
using Platform;
using quorlin.display;

namespace quorlin.text;

/// <summary>Puts a text's mesh together from one quad for each glyph, in scratch space that all texts share.</summary>
static class TextMesh
{
    static readonly List<Vec4> _rects = [];

    public static void begin()
    {
        Helpers.mVertsHelper.Clear();
        Helpers.mUvsHelper.Clear();
        Helpers.mTrisHelper.Clear();
        _rects.Clear();
    }

    /// <param name="uvs">For bottom left, bottom right, top left and top right.</param>
    public static void addQuad(Vec2 bottomLeft, Vec2 topRight, ReadOnlySpan<Vec2> uvs)
    {
        var first = Helpers.mVertsHelper.Count;
        Helpers.mVertsHelper.Add(new Vec3(bottomLeft.X, bottomLeft.Y));
        Helpers.mVertsHelper.Add(new Vec3(topRight.X, bottomLeft.Y));
        Helpers.mVertsHelper.Add(new Vec3(bottomLeft.X, topRight.Y));
        Helpers.mVertsHelper.Add(new Vec3(topRight.X, topRight.Y));
        Helpers.mUvsHelper.AddRange(uvs);
        foreach (var corner in Quad.HELPER_TRIANGLES)
            Helpers.mTrisHelper.Add(first + corner);
    }

    /// <summary>Keeps the quad that was added last from showing more of the picture than this.</summary>
    public static void limitQuad(Vec4 rect)
    {
        for (var corner = 0; corner < 4; corner++)
            _rects.Add(rect);
    }

    public static void copyTo(TriMesh mesh)
    {
        mesh.Clear();
        mesh.SetPoints(CollectionsMarshal.AsSpan(Helpers.mVertsHelper));
        mesh.SetUvs(CollectionsMarshal.AsSpan(Helpers.mUvsHelper));
        mesh.SetRects(CollectionsMarshal.AsSpan(_rects));
        mesh.SetTriangles(CollectionsMarshal.AsSpan(Helpers.mTrisHelper));
    }
}
