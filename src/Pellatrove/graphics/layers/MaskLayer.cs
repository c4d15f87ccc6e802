using System;
using pellatrove.game;
using quorlin.display;

namespace pellatrove.graphics.layers;

/// <summary>Lays the background behind the cells in the window, and over the stones wherever the board has holes.</summary>
public class MaskLayer
{
    public readonly BaseLayer layerBack = new(LayersSortOrder.LAYER_FIELD_MASK_BACK);
    public readonly BaseLayer layerFront = new(LayersSortOrder.LAYER_FIELD_MASK_FRONT);

    protected bool _maskVisible;

    public virtual void updateTexture(BackgroundLayer backLayer) => throw new NotImplementedException();

    public virtual bool checkNeighbour(GameCell? nearCell) => throw new NotImplementedException();

    public virtual void changeVisible(bool value) => _maskVisible = value;

    public virtual bool getMaskVisible() => _maskVisible;

    public virtual void dispose()
    {
    }
}
