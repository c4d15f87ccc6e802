namespace pellatrove.graphics.layers;

/// <summary>A layer whose pictures fade at the edge of the window.</summary>
public interface IAlphaClipLayer
{
    void updateAlphaClipping(int posX, int posY, bool visible, float alpha);

    /// <summary>False when the layer is empty and need not be asked.</summary>
    bool hasAnyClipAlphaItem();
}
