using quorlin.display;

namespace pellatrove.graphics.layers;

/// <summary>Where the lollipop's effects are seen.</summary>
public class BonusLollipopLayer() : BaseLayer(LayersSortOrder.LAYER_FIELD_LOLLIPOP);
