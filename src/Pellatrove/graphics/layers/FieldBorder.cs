using System;
using quorlin.display;

namespace pellatrove.graphics.layers;

/// <summary>The frame around every group of cells.</summary>
public class FieldBorder
{
    public readonly BaseLayer layerBack = new(LayersSortOrder.LAYER_FIELD_BORDER_BACK) { touchable = false };
    public readonly BaseLayer layerFront = new(LayersSortOrder.LAYER_FIELD_BORDER_FRONT) { touchable = false };

    public virtual void initElementsConfigs() => throw new NotImplementedException();

    public virtual void init() => initElementsConfigs();

    public virtual void populate() => throw new NotImplementedException();

    public virtual void dispose()
    {
    }
}
