using System;
using Platform;
using quorlin.display;

namespace quorlin.particles;

/// <summary>The quads of a particle system.</summary>
/// <remarks>Corners are always in the order bottom left, bottom right, top left, top right.</remarks>
public class VertexData
{
    Vec3[] mVertexes = [];
    Vec2[] mUVs = [];
    Rgba8[] mColors = [];
    int[] mIndices = [];

    /// <summary>Whether there are quads that the mesh doesn't know yet.</summary>
    bool _grown;

    /// <summary>In quads.</summary>
    public int capacity => mVertexes.Length / 4;

    /// <param name="uvs">For the corners of each new quad.</param>
    public void grow(int newCapacity, ReadOnlySpan<Vec2> uvs)
    {
        var old = capacity;
        Array.Resize(ref mVertexes, newCapacity * 4);
        Array.Resize(ref mUVs, newCapacity * 4);
        Array.Resize(ref mColors, newCapacity * 4);
        Array.Resize(ref mIndices, newCapacity * 6);
        for (var quad = old; quad < newCapacity; quad++)
        {
            var first = quad * 4;
            uvs.CopyTo(mUVs.AsSpan(first));
            for (var i = 0; i < 6; i++)
                mIndices[quad * 6 + i] = first + Quad.HELPER_TRIANGLES[i];
        }
        _grown = true;
    }

    /// <param name="across">From the quad's middle to that of its right side.</param>
    /// <param name="up">From the quad's middle to that of its upper side.</param>
    public void setQuad(int quad, Vec2 middle, Vec2 across, Vec2 up, Rgba8 color)
    {
        var corners = mVertexes.AsSpan(quad * 4, 4);
        corners[0] = toPoint(middle - across - up);
        corners[1] = toPoint(middle + across - up);
        corners[2] = toPoint(middle - across + up);
        corners[3] = toPoint(middle + across + up);
        mColors.AsSpan(quad * 4, 4).Fill(color);

        static Vec3 toPoint(Vec2 p) => new(p.X, p.Y);
    }

    /// <summary>Lets the mesh show the first quads and no others.</summary>
    public void toMesh(TriMesh mesh, int quads)
    {
        if (_grown)
        {
            mesh.SetUvs(mUVs);
            mesh.SetTriangles(mIndices);
            _grown = false;
        }
        mesh.SetPoints(mVertexes.AsSpan(0, quads * 4));
        mesh.SetTints(mColors.AsSpan(0, quads * 4));
        mesh.UsedIndices = quads * 6;
    }
}
