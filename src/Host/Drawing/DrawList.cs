using System.Runtime.InteropServices;

namespace Platform;

/// <summary>Everything that one frame draws: painters in drawing order, in layers that lie one above the other.</summary>
public sealed class DrawList
{
    // Layers and their arrays are kept for the next frame.
    readonly List<Layer> _layers = [new()];
    int _layerCount = 1;
    Layer _filled;

    internal DrawList() => _filled = _layers[0];

    internal ReadOnlySpan<Layer> FilledLayers => CollectionsMarshal.AsSpan(_layers)[.._layerCount];

    /// <summary>Adds the painters of a node, then its whole subtree, leaving out what isn't shown.</summary>
    public void AddTree(Node node)
    {
        if (!node.Shown)
            return;
        if (node.DrawOrder != null)
        {
            node.DrawOrder.Fill(this);
            return;
        }
        AddOwn(node);
        for (var child = node.FirstChild; child != null; child = child.NextSibling)
            AddTree(child);
    }

    /// <summary>Adds a node's own painters, without those below it.</summary>
    public void AddOwn(Node node)
    {
        for (var painter = node.FirstPainter; painter != null; painter = painter.NextPainter)
        {
            if (painter.Enabled)
                _filled.Add(painter);
        }
    }

    /// <summary>Until <see cref="EndLayer"/>, painters go to a new layer above all that were begun before.</summary>
    public void BeginLayer(string name)
    {
        if (_layerCount == _layers.Count)
            _layers.Add(new Layer());
        var layer = _layers[_layerCount++];
        layer.Begin(name, _filled);
        _filled = layer;
    }

    /// <summary>Returns to the layer that was filled before <see cref="BeginLayer"/>.</summary>
    public void EndLayer() => _filled = _filled.Below ?? throw new InvalidOperationException("No layer was begun.");

    internal void Clear()
    {
        foreach (var layer in FilledLayers)
            layer.Clear();
        _layerCount = 1;
        _filled = _layers[0];
    }

    /// <summary>Puts all painters into one layer, sorted by their layer and order numbers; mask shapes come last among equals.</summary>
    internal void SortByNumber()
    {
        var all = new List<Painter>();
        foreach (var layer in FilledLayers)
            all.AddRange(layer.Painters);
        Clear();
        foreach (var painter in all.OrderBy(static p => (p.Layer, p.Order, p.Paint?.Stencil == Stencil.Write)))
            _filled.Add(painter);
    }

    /// <summary>The painters of one layer, the lowest first.</summary>
    internal sealed class Layer
    {
        Painter[] _painters = new Painter[64];
        int _count;

        public string Name { get; private set; } = "";

        /// <summary>The layer that is filled again when this one ends.</summary>
        public Layer? Below { get; private set; }

        public ReadOnlySpan<Painter> Painters => _painters.AsSpan(0, _count);

        public void Begin(string name, Layer below) => (Name, Below) = (name, below);

        public void Add(Painter painter)
        {
            if (_count == _painters.Length)
                Array.Resize(ref _painters, _count * 2);
            _painters[_count++] = painter;
        }

        public void Clear()
        {
            // Removed painters must not be kept alive by a screen that once was full.
            Array.Clear(_painters, 0, _count);
            _count = 0;
        }
    }
}
