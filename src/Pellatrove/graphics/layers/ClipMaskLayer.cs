using System;
using quorlin.display;

namespace pellatrove.graphics.layers;

/// <summary>Lays the background over everything outside the window.</summary>
public class ClipMaskLayer() : BaseLayer(LayersSortOrder.LAYER_FIELD_CLIP_MASK)
{
    public virtual void updateTexture(BackgroundLayer backLayer) => throw new NotImplementedException();
}
