using quorlin.display;

namespace pellatrove.graphics.layers;

/// <summary>Keeps the place of a layer whose mechanic is not built yet.</summary>
[NotBuiltYet]
public class LayerToCome : BaseCellLayer
{
    public LayerToCome(string layerName) : base(layerName) => touchable = false;

    public override DisplayObject? getView(int posX, int posY) => null;
}
