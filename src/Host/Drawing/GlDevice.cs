/*
 * Keeps pictures as textures and draws a frame from a Batcher's vertices, indices and records,
 * which are uploaded once and then drawn batch by batch. To draw into a picture or read one,
 * BeginTarget binds a short-lived framebuffer and EndTarget goes back to framebuffer 0, which Draw
 * takes for granted when its target is 0. Bindings, colour mask, blending and stencil state
 * outlive each call, so a method can't count on defaults. The thread that runs the constructor
 * counts as the main one; DoBeside lets other threads hand work to the side thread.
 */
using System.Threading;
using Silk.NET.OpenGL;

namespace Platform;

/// <summary>Draws with OpenGL 3.3 in the context that is current.</summary>
sealed unsafe class GlDevice : IDrawDevice
{
    /// <summary>The texture unit after those of a batch's pictures.</summary>
    internal const int RecordUnit = Batch.MaxPictures;

    /// <summary>In bytes. Nobody can draw while a driver takes pixels, so that a large picture at once would hold up a frame.</summary>
    const int Portion = 1 << 20;

    readonly GL _gl;
    /// <summary>
    /// True for Mesa's llvmpipe, which runs shaders on the processor; DrawBatches then splits mixed
    /// batches by traits.
    /// </summary>
    readonly bool _isSoftware;

    /// <summary>The newer way to make a picture holds up nobody who draws meanwhile; the older one may, for a fifth of a second.</summary>
    readonly bool _findsRoomBeside;

    /// <summary>
    /// Indexed by DrawProgram. The length relies on OutlinedDeviceText being the last value, so a
    /// program added after it needs a change here.
    /// </summary>
    readonly GlProgram[] _programs = new GlProgram[(int)DrawProgram.OutlinedDeviceText + 1];
    readonly GlProgram _blur;
    /// <summary>
    /// Null without a side context; DoBeside then refuses all work.
    /// </summary>
    readonly SideThread? _side;
    readonly int _mainThread = Environment.CurrentManagedThreadId;
    /// <summary>
    /// The fence set by the latest AwaitEarlierFrame, or 0 before the first.
    /// </summary>
    nint _lastFrame;
    readonly uint _layout, _vertices, _indices, _records, _recordTexture;

    /// <param name="find">Gives a function's address by its name.</param>
    /// <param name="side">Lets another thread make pictures.</param>
    /// <exception cref="NotSupportedException">The context is older than OpenGL 3.3; the message says so.</exception>
    public GlDevice(Func<string, nint> find, SideContext? side)
    {
        _gl = GL.GetApi(find);
        // Comes before any OpenGL object is made, so that a refusal leaves none behind.
        CheckVersion();
        _isSoftware = _gl.GetStringS(StringName.Renderer).Contains("llvmpipe", StringComparison.Ordinal);
        _findsRoomBeside = _gl.IsExtensionPresent("GL_ARB_texture_storage");
        Dxt5Works = _gl.IsExtensionPresent("GL_EXT_texture_compression_s3tc");
        for (var i = 0; i < _programs.Length; i++)
            _programs[i] = new GlProgram(_gl, Shaders.For((DrawProgram)i));
        _blur = new GlProgram(_gl, Shaders.Blur);
        _layout = _gl.GenVertexArray();
        _vertices = _gl.GenBuffer();
        _indices = _gl.GenBuffer();
        _records = _gl.GenBuffer();
        _recordTexture = _gl.GenTexture();
        // Needs the buffers' numbers, because the vertex array remembers which buffers its
        // attributes and indices come from.
        DescribeVertex();
        _gl.Disable(EnableCap.DepthTest);
        _gl.Disable(EnableCap.CullFace);
        // Rows are packed without gaps. With OpenGL's default of 4, a glyph picture 5 pixels wide
        // would be read as 8 bytes a row.
        _gl.PixelStore(PixelStoreParameter.UnpackAlignment, 1);
        _gl.PixelStore(PixelStoreParameter.PackAlignment, 1);
        if (side != null)
            _side = new SideThread(side);
    }

    /// <summary>
    /// To be asked before Dxt5 is passed to MakePicture, which doesn't check it.
    /// </summary>
    public bool Dxt5Works { get; }

    /// <summary>
    /// Makes the storage first and fills it afterwards, except for Dxt5, whose data goes along with
    /// the storage in one call. Empty data asks for a blank picture. The new texture stays bound to
    /// unit 0.
    /// </summary>
    public uint MakePicture(int width, int height, PictureFormat format, ReadOnlySpan<byte> data)
    {
        var picture = _gl.GenTexture();
        Bind(0, picture);
        // Before the pixels come: drivers make room for smaller copies of a picture that may need them.
        Set(TextureParameterName.TextureMaxLevel, 0);
        Set(TextureParameterName.TextureMinFilter, (int)GLEnum.Linear);
        Set(TextureParameterName.TextureMagFilter, (int)GLEnum.Linear);
        Set(TextureParameterName.TextureWrapS, (int)GLEnum.ClampToEdge);
        Set(TextureParameterName.TextureWrapT, (int)GLEnum.ClampToEdge);
        var (w, h) = ((uint)width, (uint)height);
        if (format == PictureFormat.Dxt5)
            _gl.CompressedTexImage2D(TextureTarget.Texture2D, 0, InternalFormat.CompressedRgbaS3TCDxt5Ext, w, h, 0, (uint)data.Length, data);
        else if (_findsRoomBeside)
            _gl.TexStorage2D(TextureTarget.Texture2D, 1, (SizedInternalFormat)StoredAs(format), w, h);
        else
            _gl.TexImage2D(TextureTarget.Texture2D, 0, StoredAs(format), w, h, 0, GivenAs(format), PixelType.UnsignedByte, null);
        if (data.IsEmpty)
            Blank(picture, width, height, format);
        else if (format != PictureFormat.Dxt5)
            PutInPortions(picture, width, height, format, data);
        return picture;

        void Set(TextureParameterName name, int value) => _gl.TexParameter(TextureTarget.Texture2D, name, value);
    }

    /// <summary>
    /// Replaces a rectangle of an existing picture. The data is packed row by row in the picture's
    /// own format, and its first row lands at y.
    /// </summary>
    public void PutPixels(uint picture, PictureFormat format, int x, int y, int width, int height, ReadOnlySpan<byte> data)
    {
        Bind(0, picture);
        _gl.TexSubImage2D(TextureTarget.Texture2D, 0, x, y, (uint)width, (uint)height, GivenAs(format), PixelType.UnsignedByte, data);
    }

    public void FreePicture(uint picture) => _gl.DeleteTexture(picture);

    /// <summary>
    /// Returns false without running the work when called on the main thread or when there is no
    /// side thread; the caller then has to do it itself, as DecodedPicture does in Take.
    /// </summary>
    public bool DoBeside(Action work) => Environment.CurrentManagedThreadId != _mainThread && _side?.Do(() =>
    {
        work();
        // Textures are shared between contexts, but commands are not ordered between them. Waiting
        // here has the upload complete before the work counts as done.
        _gl.Finish();
    }) == true;

    public void Draw(Batcher batches, in View view, uint target)
    {
        if (target == 0)
        {
            DrawBatches(batches, view);
            return;
        }
        var frame = BeginTarget(target);
        // A picture brings no stencil, yet batches may use masks, so one of the view's size is
        // attached for this drawing only.
        var masks = _gl.GenRenderbuffer();
        _gl.BindRenderbuffer(RenderbufferTarget.Renderbuffer, masks);
        _gl.RenderbufferStorage(RenderbufferTarget.Renderbuffer, InternalFormat.Depth24Stencil8, (uint)view.Width, (uint)view.Height);
        _gl.FramebufferRenderbuffer(
            FramebufferTarget.Framebuffer, FramebufferAttachment.DepthStencilAttachment, RenderbufferTarget.Renderbuffer, masks);
        DrawBatches(batches, view);
        EndTarget(frame);
        _gl.DeleteRenderbuffer(masks);
    }

    /// <summary>
    /// Each call sets a fence and waits for the one from the call before, so the processor gets
    /// about one frame ahead of the graphics card and no further, unless the wait runs out.
    /// </summary>
    public void AwaitEarlierFrame()
    {
        const ulong second = 1_000_000_000;
        var earlier = _lastFrame;
        _lastFrame = _gl.FenceSync(SyncCondition.SyncGpuCommandsComplete, SyncBehaviorFlags.None);
        if (earlier == 0)
            return;
        // The flag flushes the commands, without which the fence might never be reached. The limit
        // is in nanoseconds; after one second drawing goes on regardless.
        _gl.ClientWaitSync(earlier, SyncObjectMask.Bit, second);
        _gl.DeleteSync(earlier);
    }

    /// <summary>
    /// The span must hold width times height pixels: OpenGL writes through a bare pointer and
    /// doesn't know its length.
    /// </summary>
    public void ReadPixels(uint target, int width, int height, Span<Rgba8> rowsFromBottom)
    {
        var frame = target == 0 ? 0 : BeginTarget(target);
        fixed (Rgba8* pixels = rowsFromBottom)
            _gl.ReadPixels(0, 0, (uint)width, (uint)height, PixelFormat.Rgba, PixelType.UnsignedByte, pixels);
        if (target != 0)
            EndTarget(frame);
    }

    /// <summary>
    /// Draws back and forth between the picture and a spare one, since a texture can't be read
    /// while it is drawn into. Three passes end in the spare, so a copy brings the result back; two
    /// end in the picture itself, and zero leave it untouched.
    /// </summary>
    public void Blur(uint picture, int width, int height, int passes)
    {
        var other = MakePicture(width, height, PictureFormat.Colour, default);
        // The last batch drawn may have left both on.
        _gl.Disable(EnableCap.Blend);
        _gl.Disable(EnableCap.StencilTest);
        _gl.Viewport(0, 0, (uint)width, (uint)height);
        _gl.BindVertexArray(_layout);
        var (from, to) = (picture, other);
        for (var pass = 1; pass <= passes; pass++)
            Soften(pass);
        // A pass without reach copies.
        if (from != picture)
            Soften(0);
        _gl.DeleteTexture(other);

        // Draws one triangle from one picture into the other, then swaps them, so that from holds
        // the newest result.
        void Soften(int reach)
        {
            var frame = BeginTarget(to);
            Bind(0, from);
            // The reach becomes a share of the picture's size: 2 pixels of 400 are 0.005.
            _blur.Use(_gl, new Vec4((float)reach / width, (float)reach / height, 0, 0));
            _gl.DrawArrays(PrimitiveType.Triangles, 0, 3);
            EndTarget(frame);
            (from, to) = (to, from);
        }
    }

    /// <summary>
    /// Must run with the context current. The side thread ends first, because its work uses the
    /// same _gl that goes last. Pictures are left to FreePicture.
    /// </summary>
    public void Dispose()
    {
        _side?.Dispose();
        foreach (var program in _programs)
            program.Free(_gl);
        _blur.Free(_gl);
        // OpenGL ignores a fence of 0, so this holds even if no frame was awaited.
        _gl.DeleteSync(_lastFrame);
        _gl.DeleteVertexArray(_layout);
        _gl.DeleteBuffer(_vertices);
        _gl.DeleteBuffer(_indices);
        _gl.DeleteBuffer(_records);
        _gl.DeleteTexture(_recordTexture);
        _gl.Dispose();
    }

    void CheckVersion()
    {
        // Joins both numbers for one comparison: 3.3 becomes 33 and passes, 2.1 becomes 21 and
        // fails.
        var version = _gl.GetInteger(GetPName.MajorVersion) * 10 + _gl.GetInteger(GetPName.MinorVersion);
        if (version < 33)
        {
            throw new NotSupportedException(
                $"The game needs OpenGL 3.3, but this computer's graphics driver offers only {_gl.GetStringS(StringName.Version)}.");
        }
    }

    /// <summary>New storage holds whatever was there before.</summary>
    void Blank(uint picture, int width, int height, PictureFormat format)
    {
        const int rows = 64;
        // A new array is all zeros and serves for each strip. A height of 100 takes one strip of
        // 64 rows and one of 36.
        var blank = new byte[width * rows * BytesPerPixel(format)];
        for (var y = 0; y < height; y += rows)
            PutPixels(picture, format, 0, y, width, Math.Min(rows, height - y), blank);
    }

    void PutInPortions(uint picture, int width, int height, PictureFormat format, ReadOnlySpan<byte> data)
    {
        var row = width * BytesPerPixel(format);
        // A colour picture 1024 wide has rows of 4096 bytes, so 256 go at once. A row larger than
        // a portion still goes whole, or the loop would never advance.
        var rows = Math.Max(1, Portion / row);
        for (var y = 0; y < height; y += rows)
        {
            // Without a pause, the next portion would come before a frame that waits.
            if (y > 0 && Environment.CurrentManagedThreadId != _mainThread)
                Thread.Sleep(1);
            PutPixels(picture, format, 0, y, width, Math.Min(rows, height - y), data[(y * row)..]);
        }
    }

    /// <summary>
    /// The offsets must match the fields of Vertex: two floats of place, two of uv, four colour
    /// bytes, four trait bytes and the record's number.
    /// </summary>
    void DescribeVertex()
    {
        _gl.BindVertexArray(_layout);
        _gl.BindBuffer(BufferTargetARB.ArrayBuffer, _vertices);
        _gl.BindBuffer(BufferTargetARB.ElementArrayBuffer, _indices);
        Describe(Shaders.PlaceIndex, 2, VertexAttribPointerType.Float, false, 0);
        Describe(Shaders.UvIndex, 2, VertexAttribPointerType.Float, false, 8);
        // Normalized, so bytes 0 to 255 reach the shader as 0 to 1; the traits below keep their
        // whole values.
        Describe(Shaders.ColourIndex, 4, VertexAttribPointerType.UnsignedByte, true, 16);
        Describe(Shaders.TraitsIndex, 4, VertexAttribPointerType.UnsignedByte, false, 20);
        _gl.EnableVertexAttribArray(Shaders.RecordIndex);
        // The integer form hands the number over unconverted; the other would turn it into a
        // float.
        _gl.VertexAttribIPointer(Shaders.RecordIndex, 1, VertexAttribIType.Int, Vertex.Size, (void*)24);

        void Describe(uint index, int parts, VertexAttribPointerType type, bool normalized, int offset)
        {
            _gl.EnableVertexAttribArray(index);
            _gl.VertexAttribPointer(index, parts, type, normalized, Vertex.Size, (void*)offset);
        }
    }

    void DrawBatches(Batcher batches, in View view)
    {
        _gl.Viewport(0, 0, (uint)view.Width, (uint)view.Height);
        // Clearing obeys the colour mask, which a mask batch may have left off.
        _gl.ColorMask(true, true, true, true);
        _gl.ClearColor(view.Back.R, view.Back.G, view.Back.B, 1);
        // Nobody needs the depth, but it shares its words with the stencil, and whole words are cleared faster.
        _gl.Clear(ClearBufferMask.ColorBufferBit | ClearBufferMask.DepthBufferBit | ClearBufferMask.StencilBufferBit);
        // Only after clearing, so that an empty frame still shows the back colour.
        if (batches.Batches.IsEmpty)
            return;
        Upload(batches);
        // Scale, then shift. With a half width of 400 and a centre of 100, world x 500 gives
        // 500/400 - 100/400 = 1, the right edge.
        var place = new Vec4(1 / view.Half.X, 1 / view.Half.Y, -view.Centre.X / view.Half.X, -view.Centre.Y / view.Half.Y);
        var makesHoles = false;
        foreach (ref readonly var batch in batches.Batches)
        {
            SetBlend(batch);
            SetStencil(batch);
            // The "or" belongs to the pattern, so both programs take this way only in software
            // drawing.
            if (_isSoftware && batch.Program is DrawProgram.TraitedPicture or DrawProgram.Pictures)
            {
                DrawByTraits(batches, batch, place);
            }
            else
            {
                _programs[(int)batch.Program].Use(_gl, place);
                BindPictures(batch);
                DrawTriangles(batches.Indices.Slice(batch.FirstIndex, batch.IndexCount), batch.FirstIndex);
            }
            makesHoles |= batch.Blend == Blend.Factors;
        }
        if (makesHoles)
            CloseHoles();
    }

    /// <summary>Places that a batch leaves free take its first picture: some drivers make a program anew for each mixture of kinds.</summary>
    void BindPictures(in Batch batch)
    {
        // Pictures can sample any of its places, so all get a texture; other programs need just
        // those the batch fills. With two pictures, the third place takes the first picture again.
        var places = batch.Program == DrawProgram.Pictures ? Batch.MaxPictures : batch.PictureCount;
        for (var i = 0; i < places; i++)
            Bind(i, batch.Pictures[i < batch.PictureCount ? i : 0]?.Id ?? 0);
    }

    /// <summary>Software drawing would do for every pixel what any of the batch's triangles needs. So those alike get the smallest program that does.</summary>
    void DrawByTraits(Batcher batches, in Batch batch, Vec4 place)
    {
        var vertices = batches.Vertices;
        var indices = batches.Indices.Slice(batch.FirstIndex, batch.IndexCount);
        // Walks over runs of neighbouring triangles with equal traits. Traits A, A, B give indices
        // 0 to 5, then 6 to 8. Equal runs further apart stay separate, because drawing order
        // decides what lies on top. Only a triangle's first corner is looked at, so its three
        // corners must agree.
        for (int first = 0, next; first < indices.Length; first = next)
        {
            var traits = vertices[indices[first]].Traits;
            for (next = first + 3; next < indices.Length && vertices[indices[next]].Traits == traits;)
                next += 3;
            _programs[(int)traits.Program].Use(_gl, place);
            // The smaller program reads unit 0, so the picture that the traits choose goes there,
            // whatever its slot.
            Bind(0, batch.Pictures[traits.Slot]?.Id ?? 0);
            DrawTriangles(indices[first..next], batch.FirstIndex + first);
        }
    }

    void DrawTriangles(ReadOnlySpan<int> indices, int first)
    {
        // With an index buffer bound, the pointer is an offset in bytes: index 6 starts at byte
        // 24. The span only gives the count.
        _gl.DrawElements(PrimitiveType.Triangles, (uint)indices.Length, DrawElementsType.UnsignedInt, (void*)(first * sizeof(int)));
    }

    /// <summary>
    /// Replaces the buffers' contents as a whole, so a batch's FirstIndex counts from the start of
    /// the frame's indices. Binding the vertex array brings the index buffer along.
    /// </summary>
    void Upload(Batcher batches)
    {
        _gl.BindVertexArray(_layout);
        _gl.BindBuffer(BufferTargetARB.ArrayBuffer, _vertices);
        _gl.BufferData(BufferTargetARB.ArrayBuffer, batches.Vertices, BufferUsageARB.StreamDraw);
        _gl.BufferData(BufferTargetARB.ElementArrayBuffer, batches.Indices, BufferUsageARB.StreamDraw);
        if (batches.Records.IsEmpty)
            return;
        _gl.BindBuffer(BufferTargetARB.TextureBuffer, _records);
        _gl.BufferData(BufferTargetARB.TextureBuffer, batches.Records, BufferUsageARB.StreamDraw);
        // A unit of its own, so that binding a batch's pictures doesn't push the records out.
        _gl.ActiveTexture(TextureUnit.Texture0 + RecordUnit);
        _gl.BindTexture(TextureTarget.TextureBuffer, _recordTexture);
        _gl.TexBuffer(TextureTarget.TextureBuffer, SizedInternalFormat.Rgba32f, _records);
    }

    void SetBlend(in Batch batch)
    {
        if (!batch.Blends)
        {
            _gl.Disable(EnableCap.Blend);
            return;
        }
        _gl.Enable(EnableCap.Blend);
        if (batch.Blend == Blend.Factors)
            _gl.BlendFunc(Factor(batch.Source), Factor(batch.Destination));
        else
            _gl.BlendFunc(BlendingFactor.One, BlendingFactor.OneMinusSrcAlpha);
    }

    /// <summary>
    /// A mask batch writes its number into the stencil and no colour; a batch inside a mask draws
    /// only where that number stands and leaves it there.
    /// </summary>
    void SetStencil(in Batch batch)
    {
        var writes = batch.Stencil == Stencil.Write;
        // Set for every batch, which also turns colour back on after a mask.
        _gl.ColorMask(!writes, !writes, !writes, !writes);
        if (batch.Stencil == Stencil.Off)
        {
            _gl.Disable(EnableCap.StencilTest);
            return;
        }
        _gl.Enable(EnableCap.StencilTest);
        // The stencil has eight bits and is cleared to 0, so numbers from 1 to 255 can be told
        // from unmasked ground.
        _gl.StencilFunc(writes ? StencilFunction.Always : StencilFunction.Equal, batch.MaskId, 255);
        _gl.StencilOp(StencilOp.Keep, StencilOp.Keep, writes ? StencilOp.Replace : StencilOp.Keep);
    }

    /// <summary>Some blend factors lower the target's alpha, through which a desktop may shine.</summary>
    void CloseHoles()
    {
        // With only alpha writable, the clear makes the target opaque and keeps its colours.
        _gl.ColorMask(false, false, false, true);
        _gl.ClearColor(0, 0, 0, 1);
        _gl.Clear(ClearBufferMask.ColorBufferBit);
        _gl.ColorMask(true, true, true, true);
    }

    /// <summary>
    /// Leaves the new framebuffer bound; each call needs its EndTarget.
    /// </summary>
    uint BeginTarget(uint picture)
    {
        var frame = _gl.GenFramebuffer();
        _gl.BindFramebuffer(FramebufferTarget.Framebuffer, frame);
        _gl.FramebufferTexture2D(
            FramebufferTarget.Framebuffer, FramebufferAttachment.ColorAttachment0, TextureTarget.Texture2D, picture, 0);
        return frame;
    }

    /// <summary>
    /// Goes back to framebuffer 0, not to the one bound before, so targets can't be nested.
    /// </summary>
    void EndTarget(uint frame)
    {
        _gl.BindFramebuffer(FramebufferTarget.Framebuffer, 0);
        _gl.DeleteFramebuffer(frame);
    }

    void Bind(int unit, uint picture)
    {
        _gl.ActiveTexture(TextureUnit.Texture0 + unit);
        _gl.BindTexture(TextureTarget.Texture2D, picture);
    }

    /// <summary>
    /// Glyphs are one byte a pixel, kept in the red channel. This, StoredAs and GivenAs must agree
    /// on each uncompressed format, or uploads read the wrong number of bytes.
    /// </summary>
    static int BytesPerPixel(PictureFormat format) => format == PictureFormat.Colour ? 4 : 1;

    static InternalFormat StoredAs(PictureFormat format) => format == PictureFormat.Glyphs ? InternalFormat.R8 : InternalFormat.Rgba8;

    static PixelFormat GivenAs(PictureFormat format) => format == PictureFormat.Glyphs ? PixelFormat.Red : PixelFormat.Rgba;

    /// <summary>Blend factors go by the codes that paints store.</summary>
    static BlendingFactor Factor(byte code) => code switch
    {
        0 => BlendingFactor.Zero,
        2 => BlendingFactor.DstColor,
        3 => BlendingFactor.SrcColor,
        4 => BlendingFactor.OneMinusDstColor,
        5 => BlendingFactor.SrcAlpha,
        6 => BlendingFactor.OneMinusSrcColor,
        7 => BlendingFactor.DstAlpha,
        8 => BlendingFactor.OneMinusDstAlpha,
        10 => BlendingFactor.OneMinusSrcAlpha,
        _ => BlendingFactor.One,
    };
}
