using quorlin.display;

namespace pellatrove.graphics.layers;

/// <summary>Keeps a place between the board and what moves above it.</summary>
public class UpPanelLayer : BaseLayer
{
    public UpPanelLayer() : base(LayersSortOrder.LAYER_FIELD_UP_PANEL) => touchable = false;
}
