using SkiaSharp;

namespace Platform;

/// <summary>Draws the scene's tree.</summary>
public static class Renderer
{
    static readonly DrawList _list = new();
    static readonly Batcher _batcher = new();
    static bool _drawing;

    /// <summary>Set once the window's context is current. Pictures belong to the device they were made for.</summary>
    internal static IDrawDevice Device { get; set; } = new NullDevice();

    /// <summary>Draws by the painters' layer and order numbers, for comparison with the tree's order.</summary>
    public static bool SortsByNumber { get; set; }

    /// <summary>How many draw calls the last frame took. Software drawing gets mixed ones in parts, which don't count.</summary>
    public static int DrawCalls { get; private set; }

    /// <summary>Draws one frame; the caller presents it.</summary>
    public static void DrawFrame() => Draw(Eye.View, 0);

    /// <summary>What <see cref="DrawFrame"/> would draw now, a line for each painter, then the number of draw calls.</summary>
    public static string Listing()
    {
        var listing = new DrawListing(Eye.View);
        Collect();
        _batcher.Begin(Eye.View);
        foreach (var layer in _list.FilledLayers)
        {
            foreach (var painter in layer.Painters)
            {
                var first = _batcher.Vertices.Length;
                if (_batcher.Add(painter))
                    listing.Add(layer.Name, painter, _batcher.Vertices[first].Colour);
            }
        }
        return listing.End(_batcher.Batches.Length);
    }

    /// <summary>The frame that was just drawn, as a PNG without transparency. Call before presenting.</summary>
    public static byte[] FrameAsPng()
    {
        var view = Eye.View;
        var pixels = new Rgba8[view.Width * view.Height];
        Device.ReadPixels(0, view.Width, view.Height, pixels);
        foreach (ref var pixel in pixels.AsSpan())
            pixel.A = 255;
        return Picture.Encode(view.Width, view.Height, pixels, SKEncodedImageFormat.Png, 100);
    }

    /// <summary>Removes all nodes and goes back to the first state, keeping the device.</summary>
    public static void Reset()
    {
        Node.Root.Remove();
        _list.Clear();
        _batcher.Begin(default);
        Eye.Back = Rgba.Black;
        SortsByNumber = false;
        DrawCalls = 0;
    }

    internal static void DrawInto(Picture picture)
    {
        if (picture.Id == 0 || _drawing)
            return;
        Draw(Eye.ViewOn(picture.Width, picture.Height), picture.Id);
        picture.IsOpaque = true;
    }

    static void Draw(View view, uint target)
    {
        _drawing = true;
        try
        {
            Collect();
            _batcher.Begin(view);
            foreach (var layer in _list.FilledLayers)
            {
                foreach (var painter in layer.Painters)
                    _batcher.Add(painter);
            }
            _batcher.End();
            Device.Draw(_batcher, view, target);
            DrawCalls = _batcher.Batches.Length;
        }
        finally
        {
            _drawing = false;
        }
    }

    static void Collect()
    {
        _list.Clear();
        _list.AddTree(Node.Root);
        if (SortsByNumber)
            _list.SortByNumber();
    }
}
