using System.Diagnostics;
using Platform;

namespace Benchmarks;

/// <summary>10,000 small pictures, all moving, turned and tinted, each a node of its own.</summary>
static class Quads
{
    const int Count = 10_000;

    static readonly Node[] _nodes = new Node[Count];

    public static void Run()
    {
        Host.Start(HostMode.OffScreen, 850, 640);
        Build();
        FrameTimes.Print("quads", $"{Count} moving quads", Frame);
        Host.Reset();
    }

    /// <summary>Milliseconds from the first node's move until the picture is drawn.</summary>
    static double Frame(int frame)
    {
        var start = Stopwatch.GetTimestamp();
        for (var i = 0; i < Count; i++)
        {
            var node = _nodes[i];
            node.Place = new Vec3((i * 7 + frame) % 850, -(i * 13 + frame) % 640);
            node.Angle = i + frame;
        }
        FrameTimes.Step();
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    }

    static void Build()
    {
        var pixels = new Rgba8[16];
        Array.Fill(pixels, new Rgba8(255, 200, 100, 220));
        var paint = new Paint("Quorlin/Sprite") { Main = Picture.FromPixels(4, 4, pixels) };
        for (var i = 0; i < Count; i++)
        {
            var mesh = new TriMesh();
            mesh.SetPoints([new(-2, -2), new(2, -2), new(-2, 2), new(2, 2)]);
            mesh.SetUvs([new(0, 0), new(1, 0), new(0, 1), new(1, 1)]);
            var tint = new Rgba8((byte)i, (byte)(i >> 4), 200);
            mesh.SetTints([tint, tint, tint, tint]);
            mesh.SetTriangles([0, 1, 2, 1, 3, 2]);
            _nodes[i] = new Node("quad");
            var painter = _nodes[i].Add<Painter>();
            (painter.Mesh, painter.Paint) = (mesh, paint);
        }
    }
}
