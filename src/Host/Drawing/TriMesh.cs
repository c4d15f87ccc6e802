using System;

namespace Platform;

/// <summary>Triangles in a node's own space. Setters copy, so callers may reuse their arrays.</summary>
/// <remarks>The arrays may disagree in length until the mesh is drawn: missing tints are white, missing picture places (0, 0).</remarks>
public sealed class TriMesh
{
    public void Clear() => throw new NotImplementedException();

    public void SetPoints(ReadOnlySpan<Vec3> points) => throw new NotImplementedException();

    public void SetUvs(ReadOnlySpan<Vec2> uvs) => throw new NotImplementedException();

    public void SetTints(ReadOnlySpan<Rgba8> tints) => throw new NotImplementedException();

    /// <summary>For each point the part of the picture (left, bottom, right, top) that its glyph may show.</summary>
    public void SetRects(ReadOnlySpan<Vec4> rects) => throw new NotImplementedException();

    public void SetTriangles(ReadOnlySpan<int> indices) => throw new NotImplementedException();

    /// <summary>How many of the indices are drawn; <see cref="SetTriangles"/> sets it to all.</summary>
    public int UsedIndices { get; set; }

    /// <summary>The box around all points that drawn triangles use.</summary>
    public Box Extent => throw new NotImplementedException();
}
