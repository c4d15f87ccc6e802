namespace Platform;

/// <summary>Turns painters into one stream of corners and as few draw calls as their order allows.</summary>
/// <remarks>Meshes are tiny and change often, so they are moved to their places here and not by the graphics library.</remarks>
sealed class Batcher
{
    /// <summary>Pixels from which a picture is worth a draw call of its own: among others, a photograph would be blended and what it covers drawn.</summary>
    const float LargeArea = 100_000;

    /// <summary>How many batches a painter may go down to find one that it fits into.</summary>
    const int Reach = 8;

    Vertex[] _vertices = new Vertex[4096];
    int[] _indices = new int[8192], _sorted = [];
    Stroke[] _strokes = new Stroke[1024];
    Vec4[] _records = new Vec4[256];
    Batch[] _batches = new Batch[16];
    int _vertexCount, _indexCount, _recordCount, _batchCount, _strokeCount;

    /// <summary>How many of the lowest batches lie under an opaque picture that fills the view.</summary>
    int _hidden;

    bool _isMixed;
    View _view;
    Box _seen;
    float _pixelsPerSquare;

    public ReadOnlySpan<Vertex> Vertices => _vertices.AsSpan(0, _vertexCount);
    public ReadOnlySpan<int> Indices => _indices.AsSpan(0, _indexCount);

    /// <summary>Values for text, three for each record; see <see cref="TextRecord"/>.</summary>
    public ReadOnlySpan<Vec4> Records => _records.AsSpan(0, _recordCount);

    /// <summary>Without those that nothing is seen of.</summary>
    public ReadOnlySpan<Batch> Batches => _batches.AsSpan(_hidden, _batchCount - _hidden);

    public void Begin(in View view)
    {
        // Pictures of the last frame must not be kept alive.
        Array.Clear(_batches, 0, _batchCount);
        _vertexCount = _indexCount = _recordCount = _batchCount = _strokeCount = _hidden = 0;
        _isMixed = false;
        _view = view;
        _seen = new Box(view.Centre - view.Half, view.Centre + view.Half);
        _pixelsPerSquare = view.Zoom * view.Zoom;
    }

    /// <summary>Adds a painter, unless nothing of it can be seen.</summary>
    public bool Add(Painter painter)
    {
        var mesh = painter.Mesh;
        var paint = painter.Paint;
        if (mesh == null || paint is not { IsReady: true })
            return false;
        var colour = painter.Value(paint, ValueName.Color);
        if (colour.W <= 0 && paint.Stencil != Stencil.Write)
            return false;
        var extent = mesh.Extent;
        if (mesh.Indices.IsEmpty)
            return false;
        ref readonly var world = ref painter.Node.World;
        var place = extent.Through(world);
        var area = SeenArea(place);
        if (area <= 0)
            return false;

        var found = FindBatch(paint, place, area, out var slot);
        ref var batch = ref _batches[found];
        batch.Area += area;
        var traits = new Traits
        {
            Slot = (byte)slot,
            Plain = paint.Main == null ? (byte)1 : (byte)0,
            Straight = paint.Main is { IsStraight: true } ? (byte)1 : (byte)0,
            Opaque = paint.Blend == Blend.None ? (byte)1 : (byte)0,
        };
        if (batch.Program == DrawProgram.Picture && traits.Program != DrawProgram.Picture)
            batch.Program = DrawProgram.TraitedPicture;
        AddStroke(found, place, mesh.Indices.Length);
        AddIndices(mesh.Indices);
        var added = AddVertices(mesh, paint, world, traits);
        if (paint.Program < DrawProgram.FieldText)
            AddTints(added, mesh, colour, paint.Blend == Blend.Add);
        else
            AddText(added, mesh, painter, paint, colour);
        var isOpaque = paint is { Main.IsOpaque: true, Program: DrawProgram.Picture, Blend: not Blend.Factors } && LetsNothingThrough(added);
        batch.Blends |= !isOpaque;
        if (isOpaque && paint.Stencil == Stencil.Off && Fills(added) && !HasMask(found))
            _hidden = found;
        return true;
    }

    /// <summary>Call after the last painter: puts each batch's triangles side by side.</summary>
    public void End()
    {
        if (!_isMixed)
            return;
        var next = 0;
        foreach (ref var batch in _batches.AsSpan(0, _batchCount))
        {
            batch.FirstIndex = next;
            next += batch.IndexCount;
            batch.IndexCount = 0;
        }
        if (_sorted.Length < _indexCount)
            _sorted = new int[_indices.Length];
        foreach (ref readonly var stroke in _strokes.AsSpan(0, _strokeCount))
        {
            ref var batch = ref _batches[stroke.Batch];
            Array.Copy(_indices, stroke.FirstIndex, _sorted, batch.FirstIndex + batch.IndexCount, stroke.IndexCount);
            batch.IndexCount += stroke.IndexCount;
        }
        (_indices, _sorted) = (_sorted, _indices);
    }

    /// <summary>The pixels that a box of the world takes on the target.</summary>
    float SeenArea(in Box box)
    {
        var width = MathF.Min(box.Max.X, _seen.Max.X) - MathF.Max(box.Min.X, _seen.Min.X);
        var height = MathF.Min(box.Max.Y, _seen.Max.Y) - MathF.Max(box.Min.Y, _seen.Min.Y);
        return width <= 0 || height <= 0 ? 0 : width * height * _pixelsPerSquare;
    }

    static bool LetsNothingThrough(ReadOnlySpan<Vertex> vertices)
    {
        foreach (ref readonly var vertex in vertices)
        {
            if (vertex.Colour.A < 255)
                return false;
        }
        return true;
    }

    /// <summary>Whether it is a quad with a corner beyond each of the view's. At the edges, a sliver holds no pixel's middle.</summary>
    bool Fills(ReadOnlySpan<Vertex> quad)
    {
        const float sliver = 0.25f;
        var corners = 0;
        foreach (ref readonly var vertex in quad)
        {
            var way = vertex.Place - _view.Centre;
            if (MathF.Abs(way.X) > _view.Half.X - sliver && MathF.Abs(way.Y) > _view.Half.Y - sliver)
                corners |= 1 << (way.X < 0 ? 0 : 1) + (way.Y < 0 ? 0 : 2);
        }
        return quad.Length == 4 && corners == 0b1111;
    }

    /// <summary>Masks are needed by what lies above them, whatever hides the rest of their batches.</summary>
    bool HasMask(int batches) => Array.FindIndex(_batches, 0, batches, static batch => batch.Stencil == Stencil.Write) >= 0;

    /// <summary>The highest batch that the paint fits into, unless something above it would be covered wrongly; else a new one.</summary>
    int FindBatch(Paint paint, in Box place, float area, out int slot)
    {
        var lowest = paint.Stencil == Stencil.Off ? Math.Max(_batchCount - Reach, 0) : _batchCount - 1;
        for (var i = _batchCount - 1; i >= lowest && i >= 0; i--)
        {
            if (FitsState(_batches[i], paint) && FindSlot(ref _batches[i], paint, area, out slot))
                return i;
            if (Touches(_batches[i], place))
                break;
        }
        if (_batchCount == _batches.Length)
            Array.Resize(ref _batches, _batchCount * 2);
        ref var batch = ref _batches[_batchCount];
        batch = new Batch
        {
            Program = paint.Program,
            Stencil = paint.Stencil,
            MaskId = paint.MaskId,
            Blend = paint.Blend == Blend.Factors ? Blend.Factors : Blend.Normal,
            Source = paint.Source,
            Destination = paint.Destination,
            FirstIndex = _indexCount,
            Place = place,
            LastStroke = -1,
        };
        FindSlot(ref batch, paint, area, out slot);
        return _batchCount++;
    }

    bool Touches(in Batch batch, in Box place)
    {
        if (!batch.Place.Overlaps(place))
            return false;
        for (var i = batch.LastStroke; i >= 0; i = _strokes[i].Previous)
        {
            if (_strokes[i].Place.Overlaps(place))
                return true;
        }
        return false;
    }

    void AddStroke(int to, in Box place, int indexCount)
    {
        ref var batch = ref _batches[to];
        ref var stroke = ref Take(ref _strokes, ref _strokeCount, 1)[0];
        stroke = new Stroke { Place = place, FirstIndex = _indexCount, IndexCount = indexCount, Batch = to, Previous = batch.LastStroke };
        batch.LastStroke = _strokeCount - 1;
        batch.Place = batch.Place.With(place);
        batch.IndexCount += indexCount;
        _isMixed |= to < _batchCount - 1;
    }

    static bool FitsState(in Batch batch, Paint paint)
    {
        var program = batch.Program <= DrawProgram.Pictures ? DrawProgram.Picture : batch.Program;
        return program == paint.Program
            && batch.Stencil == paint.Stencil
            && (batch.MaskId == paint.MaskId || paint.Stencil == Stencil.Off)
            && (batch.Blend == Blend.Factors) == (paint.Blend == Blend.Factors)
            && (batch.Blend != Blend.Factors || batch.Source == paint.Source && batch.Destination == paint.Destination);
    }

    static bool FindSlot(ref Batch batch, Paint paint, float area, out int slot)
    {
        slot = 0;
        if (batch.PictureCount > 1 && area > LargeArea && paint.Program == DrawProgram.Picture)
            return false;
        if (paint.Main == null || paint.Program == DrawProgram.Mask)
            return true;
        if (paint.Program == DrawProgram.SplitPicture)
            return FindSplitSlots(ref batch, paint);
        for (; slot < batch.PictureCount; slot++)
        {
            if (batch.Pictures[slot] == paint.Main)
                return true;
        }
        if (slot == (paint.Program == DrawProgram.Picture ? Batch.MaxPictures : 1) || slot == 1 && batch.Area + area > LargeArea)
            return false;
        batch.Pictures[slot] = paint.Main;
        batch.PictureCount++;
        if (slot == 1)
            batch.Program = DrawProgram.Pictures;
        return true;
    }

    static bool FindSplitSlots(ref Batch batch, Paint paint)
    {
        if (batch.PictureCount > 0)
            return batch.Pictures[0] == paint.Main && batch.Pictures[1] == paint.Alpha;
        batch.PictureCount = 2;
        batch.Pictures[0] = paint.Main;
        batch.Pictures[1] = paint.Alpha;
        return true;
    }

    void AddIndices(ReadOnlySpan<int> indices)
    {
        var to = Take(ref _indices, ref _indexCount, indices.Length);
        var first = _vertexCount;
        for (var i = 0; i < indices.Length; i++)
            to[i] = indices[i] + first;
    }

    Span<Vertex> AddVertices(TriMesh mesh, Paint paint, in Affine world, Traits traits)
    {
        var points = mesh.Points;
        var uvs = mesh.Uvs;
        var to = Take(ref _vertices, ref _vertexCount, points.Length);
        for (var i = 0; i < points.Length; i++)
        {
            ref var vertex = ref to[i];
            vertex.Place = world.Apply(points[i]);
            vertex.Uv = uvs[i];
            vertex.Traits = traits;
        }
        if (paint.MainScale != Vec2.One)
            ScaleUvs(to, paint.MainScale);
        return to;
    }

    /// <summary>A negative scale counts from the picture's other side, so that no place lies outside of it.</summary>
    static void ScaleUvs(Span<Vertex> vertices, Vec2 scale)
    {
        var shift = new Vec2(scale.X < 0 ? 1 : 0, scale.Y < 0 ? 1 : 0);
        foreach (ref var vertex in vertices)
            vertex.Uv = new Vec2(vertex.Uv.X * scale.X + shift.X, vertex.Uv.Y * scale.Y + shift.Y);
    }

    static void AddTints(Span<Vertex> vertices, TriMesh mesh, Vec4 colour, bool adds)
    {
        var tints = mesh.Tints;
        if (mesh.HasOneTint)
        {
            var tint = Premultiply(tints[0], colour, adds);
            foreach (ref var vertex in vertices)
                vertex.Colour = tint;
            return;
        }
        for (var i = 0; i < vertices.Length; i++)
            vertices[i].Colour = Premultiply(tints[i], colour, adds);
    }

    static Rgba8 Premultiply(Rgba8 tint, Vec4 colour, bool adds)
    {
        var alpha = tint.A * colour.W;
        var share = alpha / 255;
        return new Rgba8(
            ToByte(tint.R * colour.X * share),
            ToByte(tint.G * colour.Y * share),
            ToByte(tint.B * colour.Z * share),
            adds ? (byte)0 : ToByte(alpha));
    }

    static byte ToByte(float value) => (byte)(Math.Clamp(value, 0, 255) + 0.5f);

    /// <summary>Text shaders ignore tints: what a glyph may show travels in its record.</summary>
    void AddText(Span<Vertex> vertices, TriMesh mesh, Painter painter, Paint paint, Vec4 colour)
    {
        if (paint.SnapsToPixels)
            SnapToPixels(vertices, painter);
        var fill = Premultiply(Rgba8.White, colour, paint.Blend == Blend.Add);
        var rects = paint.Program == DrawProgram.OutlinedDeviceText ? mesh.Rects : default;
        var record = -1;
        for (var i = 0; i < vertices.Length; i++)
        {
            if (record < 0 || !rects.IsEmpty && rects[i] != rects[i - 1])
            {
                record = _recordCount;
                var to = Take(ref _records, ref _recordCount, TextRecord.Size);
                TextRecord.Write(to, painter, paint, colour, rects.IsEmpty ? new Vec4(0, 0, 1, 1) : rects[i]);
            }
            vertices[i].Colour = fill;
            vertices[i].Record = record;
        }
    }

    /// <summary>Text that stands still and upright starts on a whole pixel; moving text would jitter.</summary>
    void SnapToPixels(Span<Vertex> vertices, Painter painter)
    {
        ref readonly var world = ref painter.Node.World;
        var place = new Vec2(world.X, world.Y);
        var rests = place == painter.LastPlace;
        painter.LastPlace = place;
        if (!rests || world.A != 1 || world.D != 1 || world.B != 0 || world.C != 0 || _view.Zoom != 1)
            return;
        var pixel = _view.ToPixels(place);
        var shift = new Vec2(MathF.Round(pixel.X) - pixel.X, pixel.Y - MathF.Round(pixel.Y));
        foreach (ref var vertex in vertices)
            vertex.Place += shift;
    }

    static Span<T> Take<T>(ref T[] array, ref int count, int more)
    {
        if (count + more > array.Length)
            Array.Resize(ref array, Math.Max(array.Length * 2, count + more));
        count += more;
        return array.AsSpan(count - more, more);
    }
}
