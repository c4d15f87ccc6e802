using Platform;
using quorlin.utils;

namespace quorlin.particles;

/// <summary>The quads of a particle system.</summary>
/// <remarks>Corners are always in the order bottom left, bottom right, top left, top right.</remarks>
public class VertexData
{
    // What the mesh doesn't know yet.
    public const int INVALID_INDECES = 1;
    public const int INVALID_VERTICES = 2;
    public const int INVALID_UVS = 4;
    public const int INVALID_COLORS = 8;
    public const int INVALID_FULL = 15;

    static readonly int[] TRIANGLES = [0, 1, 2, 1, 3, 2];

    int mInvalidFlag = INVALID_FULL;
    Vec3[] mVertexes = [];
    Vec2[] mUVs = [];
    Rgba8[] mColors = [];
    int[] mIndices = [];

    /// <param name="startCapacity">How many white quads there are at first.</param>
    public VertexData(int startCapacity = 0)
    {
        rezize(startCapacity);
        Array.Fill(mColors, Rgba8.White);
        for (var i = 0; i < mIndices.Length; i++)
            mIndices[i] = i / 6 * 4 + TRIANGLES[i % 6];
    }

    public int numVertices => mVertexes.Length;

    /// <summary>In quads.</summary>
    public int capacity => numVertices / 4;

    public void setPosition(int vertexID, float x, float y)
    {
        mVertexes[vertexID] = new Vec3(x, y);
        mInvalidFlag |= INVALID_VERTICES;
    }

    public void setTexCoords(int vertexID, Vec2 uv)
    {
        mUVs[vertexID] = uv;
        mInvalidFlag |= INVALID_UVS;
    }

    public void setColor32(int vertexID, Rgba8 color)
    {
        mColors[vertexID] = color;
        mInvalidFlag |= INVALID_COLORS;
    }

    /// <param name="color">As 0xRRGGBB.</param>
    public void setColorAndAlpha(int vertexID, uint color, float alpha) => setColor32(vertexID, Color.toEngineColor32(color, alpha));

    /// <summary>Adds copies of other quads.</summary>
    public void append(VertexData data, int times = 1)
    {
        var (vertex, index) = (numVertices, mIndices.Length);
        rezize(capacity + Math.Max(times, 0) * data.capacity);
        for (; vertex < numVertices; vertex += data.numVertices)
        {
            data.mVertexes.CopyTo(mVertexes, vertex);
            data.mUVs.CopyTo(mUVs, vertex);
            data.mColors.CopyTo(mColors, vertex);
            foreach (var corner in data.mIndices)
                mIndices[index++] = vertex + corner;
        }
    }

    /// <param name="newCapacity">In quads. Those that have room stay.</param>
    public void rezize(int newCapacity)
    {
        Array.Resize(ref mVertexes, newCapacity * 4);
        Array.Resize(ref mUVs, newCapacity * 4);
        Array.Resize(ref mColors, newCapacity * 4);
        Array.Resize(ref mIndices, newCapacity * 6);
        mInvalidFlag = INVALID_FULL;
    }

    public void clear() => rezize(0);

    /// <param name="fullUpdate">Otherwise the mesh gets only what has changed since it was here.</param>
    public void toMesh(TriMesh mesh, bool fullUpdate = false)
    {
        if (fullUpdate)
        {
            mesh.Clear();
            mInvalidFlag = INVALID_FULL;
        }
        if ((mInvalidFlag & INVALID_VERTICES) != 0)
            mesh.SetPoints(mVertexes);
        if ((mInvalidFlag & INVALID_UVS) != 0)
            mesh.SetUvs(mUVs);
        if ((mInvalidFlag & INVALID_INDECES) != 0)
            mesh.SetTriangles(mIndices);
        if ((mInvalidFlag & INVALID_COLORS) != 0)
            mesh.SetTints(mColors);
        mInvalidFlag = 0;
    }
}
