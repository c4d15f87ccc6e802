namespace Platform;

/// <summary>The base of pictures that the host itself draws, above all layers of the game.</summary>
abstract class Overlay : IDrawOrder
{
    protected readonly Node _node;
    protected readonly QuadList _quads = new();

    protected Overlay(string name) => _node = new Node(name) { DrawOrder = this };

    void IDrawOrder.Fill(DrawList list)
    {
        list.BeginLayer(_node.Name);
        list.AddOwn(_node);
        list.EndLayer();
    }

    /// <param name="glyphs">For a painter of text.</param>
    protected Painter AddPainter(Rgba colour, Picture? glyphs = null)
    {
        var painter = _node.Add<Painter>();
        painter.Mesh = new TriMesh();
        painter.Paint = new Paint(glyphs == null ? "Quorlin/Sprite" : "Quorlin/DynamicFont") { Main = glyphs };
        painter.Paint.Set("_Color", colour);
        painter.Layer = Layers.Ids[^1];
        return painter;
    }
}
