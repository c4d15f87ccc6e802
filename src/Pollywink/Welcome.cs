using System;
using Platform;

namespace pollywink;

/// <summary>A board of bobbing gems that pop when they are clicked.</summary>
sealed class Welcome : Script
{
    const int COLUMNS = 8;
    const int ROWS = 6;
    const float CELL = 80;

    static readonly (int corners, Rgba8 colour)[] KINDS =
    [
        (4, new Rgba8(236, 72, 96)), (6, new Rgba8(255, 166, 43)), (3, new Rgba8(88, 196, 112)),
        (24, new Rgba8(72, 156, 240)), (5, new Rgba8(170, 110, 232)),
    ];

    readonly Node[] _gems = new Node[COLUMNS * ROWS];
    readonly float[] _sizes = new float[COLUMNS * ROWS];

    public override void Woken()
    {
        Eye.Back = new Rgba(0.99f, 0.93f, 0.80f);
        var paint = new Paint("Quorlin/Sprite");
        for (var i = 0; i < _gems.Length; i++)
        {
            var (corners, colour) = KINDS[(i * 3 + i / COLUMNS * 4) % KINDS.Length];
            _gems[i] = new Node("gem");
            _gems[i].Attach(Node);
            var painter = _gems[i].Add<Painter>();
            (painter.Mesh, painter.Paint) = (createGem(corners, colour), paint);
        }
        addTitle();
    }

    public override void EachFrame()
    {
        Eye.HalfHeight = Surface.Height / 2;
        Eye.Place = new Vec3(0, 0);
        var pointer = Eye.ToWorld(Pointer.Place);
        for (var i = 0; i < _gems.Length; i++)
        {
            var place = new Vec2((i % COLUMNS - (COLUMNS - 1) * 0.5f) * CELL, ((ROWS - 1) * 0.5f - i / COLUMNS) * CELL - 30);
            if (Pointer.WentDown && MathF.Abs(pointer.X - place.X) < CELL / 2 && MathF.Abs(pointer.Y - place.Y) < CELL / 2)
                _sizes[i] = 0;
            _sizes[i] = MathF.Min(1, _sizes[i] + Clock.Step * 1.5f);

            var phase = (float)Clock.SinceScene * 2 + i % COLUMNS * 0.5f + i / COLUMNS * 0.8f;
            var size = MathF.Sin(_sizes[i] * 2) / MathF.Sin(2);
            _gems[i].Place = new Vec3(place.X, place.Y + MathF.Sin(phase) * 4);
            _gems[i].Angle = MathF.Sin(phase * 0.7f) * 8;
            _gems[i].Scale = new Vec3(size, size);
        }
    }

    /// <summary>A shape with a bright middle.</summary>
    static TriMesh createGem(int corners, Rgba8 colour)
    {
        var points = new Vec3[corners + 1];
        var tints = new Rgba8[corners + 1];
        var triangles = new int[corners * 3];
        (points[0], tints[0]) = (new Vec3(-6, 8), new Rgba8(255, 250, 235));
        for (var i = 0; i < corners; i++)
        {
            var (sin, cos) = MathF.SinCos(MathF.Tau * i / corners);
            points[i + 1] = new Vec3(sin * CELL * 0.44f, cos * CELL * 0.44f);
            tints[i + 1] = colour;
            (triangles[i * 3], triangles[i * 3 + 1], triangles[i * 3 + 2]) = (0, i + 1, (i + 1) % corners + 1);
        }
        var mesh = new TriMesh();
        mesh.SetPoints(points);
        mesh.SetTints(tints);
        mesh.SetTriangles(triangles);
        return mesh;
    }

    void addTitle()
    {
        const string title = "Pollywink";
        var font = DeviceFont.Open("Arial Bold", 40);
        font.Render(title, 40, FontLook.Normal);
        var paint = new Paint("Quorlin/DynamicFont") { Main = font.Glyphs };
        paint.Set("_Color", new Rgba(0.45f, 0.22f, 0.32f));
        var x = -100f;
        foreach (var c in title)
        {
            font.TryGlyph(c, 40, FontLook.Normal, out var glyph);
            var letter = new Node("letter") { Place = new Vec3(x, 250) };
            letter.Attach(Node);
            var painter = letter.Add<Painter>();
            (painter.Mesh, painter.Paint) = (createLetter(glyph), paint);
            x += glyph.Advance;
        }
    }

    static TriMesh createLetter(in Glyph glyph)
    {
        var mesh = new TriMesh();
        mesh.SetPoints([new(glyph.MinX, glyph.MaxY), new(glyph.MaxX, glyph.MaxY), new(glyph.MaxX, glyph.MinY), new(glyph.MinX, glyph.MinY)]);
        mesh.SetUvs([glyph.UvTL, glyph.UvTR, glyph.UvBR, glyph.UvBL]);
        mesh.SetTriangles([0, 1, 2, 2, 3, 0]);
        return mesh;
    }
}
