namespace pellatrove.graphics.layers;

/// <summary>A layer whose pictures are hidden while their cells lie outside the window.</summary>
public interface IVisibleClipLayer
{
    void updateVisibility(int posX, int posY, bool visibility);

    /// <summary>False when the layer is empty and need not be asked.</summary>
    bool hasAnyClipVisibleItem();
}
