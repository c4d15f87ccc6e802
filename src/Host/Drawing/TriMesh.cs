namespace Platform;

/// <summary>Triangles in a node's own space. Setters copy, so callers may reuse their arrays.</summary>
/// <remarks>The arrays may disagree in length until the mesh is drawn: missing tints are white, missing picture places (0, 0),
/// and triangles with missing points are left out.</remarks>
public sealed class TriMesh
{
    Vec2[] _points = [];
    Vec2[] _uvs = [];
    Rgba8[] _tints = [];
    Vec4[] _rects = [];
    int[] _indices = [];
    int _pointCount, _uvCount, _tintCount, _rectCount, _indexCount, _usedIndices;
    int _drawnPoints, _drawnIndices;
    bool _oneTint, _changed;
    Box _extent;

    /// <summary>How many of the indices are drawn; <see cref="SetTriangles"/> sets it to all.</summary>
    public int UsedIndices
    {
        get => _usedIndices;
        set
        {
            _usedIndices = Math.Clamp(value, 0, _indexCount);
            _changed = true;
        }
    }

    /// <summary>The box around all points that drawn triangles use.</summary>
    public Box Extent
    {
        get
        {
            Settle();
            return _extent;
        }
    }

    // Valid after Settle: what the drawn triangles need, with nothing missing.
    internal ReadOnlySpan<Vec2> Points => _points.AsSpan(0, _drawnPoints);
    internal ReadOnlySpan<Vec2> Uvs => _uvs.AsSpan(0, _drawnPoints);
    internal ReadOnlySpan<Rgba8> Tints => _tints.AsSpan(0, _drawnPoints);
    internal ReadOnlySpan<int> Indices => _indices.AsSpan(0, _drawnIndices);

    /// <summary>Empty unless every point has one.</summary>
    internal ReadOnlySpan<Vec4> Rects => _rectCount < _drawnPoints ? default : _rects.AsSpan(0, _drawnPoints);

    internal bool HasOneTint => _oneTint;

    public void Clear()
    {
        _pointCount = _uvCount = _tintCount = _rectCount = _indexCount = _usedIndices = 0;
        _changed = true;
    }

    public void SetPoints(ReadOnlySpan<Vec3> points)
    {
        Grow(ref _points, points.Length);
        for (var i = 0; i < points.Length; i++)
            _points[i] = new Vec2(points[i].X, points[i].Y);
        _pointCount = points.Length;
        _changed = true;
    }

    public void SetUvs(ReadOnlySpan<Vec2> uvs) => Take(uvs, ref _uvs, ref _uvCount);

    public void SetTints(ReadOnlySpan<Rgba8> tints) => Take(tints, ref _tints, ref _tintCount);

    /// <summary>For each point the part of the picture (left, bottom, right, top) that its glyph may show.</summary>
    public void SetRects(ReadOnlySpan<Vec4> rects) => Take(rects, ref _rects, ref _rectCount);

    public void SetTriangles(ReadOnlySpan<int> indices)
    {
        Take(indices, ref _indices, ref _indexCount);
        _usedIndices = _indexCount;
    }

    /// <summary>Makes the arrays agree after a change.</summary>
    internal void Settle()
    {
        if (!_changed)
            return;
        _changed = false;
        MeasureTriangles();
        Fill(ref _uvs, _uvCount, _drawnPoints, default);
        Fill(ref _tints, _tintCount, _drawnPoints, Rgba8.White);
        _oneTint = _drawnPoints == 0 || !Tints.ContainsAnyExcept(_tints[0]);
    }

    void MeasureTriangles()
    {
        Vec2 min = new(float.MaxValue, float.MaxValue), max = new(float.MinValue, float.MinValue);
        var last = -1;
        _drawnIndices = _usedIndices - _usedIndices % 3;
        for (var i = 0; i < _drawnIndices; i++)
        {
            var index = _indices[i];
            if ((uint)index >= (uint)_pointCount)
            {
                // Points are still to come; until then the mesh ends before this triangle.
                _drawnIndices = i - i % 3;
                break;
            }
            last = Math.Max(last, index);
            var p = _points[index];
            min = new Vec2(MathF.Min(min.X, p.X), MathF.Min(min.Y, p.Y));
            max = new Vec2(MathF.Max(max.X, p.X), MathF.Max(max.Y, p.Y));
        }
        _drawnPoints = last + 1;
        _extent = last < 0 ? default : new Box(min, max);
    }

    void Take<T>(ReadOnlySpan<T> from, ref T[] to, ref int count)
    {
        Grow(ref to, from.Length);
        from.CopyTo(to);
        count = from.Length;
        _changed = true;
    }

    /// <summary>Leaves the count alone: it says how many the caller gave.</summary>
    static void Fill<T>(ref T[] array, int count, int needed, T value)
    {
        if (count >= needed)
            return;
        if (array.Length < needed)
            Array.Resize(ref array, needed);
        array.AsSpan(count, needed - count).Fill(value);
    }

    static void Grow<T>(ref T[] array, int needed)
    {
        if (array.Length < needed)
            array = new T[Math.Max(needed, Math.Min(array.Length * 2, needed + 4096))];
    }
}
