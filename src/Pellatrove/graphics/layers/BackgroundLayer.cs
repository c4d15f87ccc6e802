using System;
using injection;
using quorlin.display;
using quorlin.textures;

namespace pellatrove.graphics.layers;

/// <summary>
/// The level's background, laid out over the whole screen. It is the masks that show it, in pieces; the layer itself shows the
/// part behind the window while the board moves.
/// </summary>
public class BackgroundLayer() : BaseLayer(LayersSortOrder.LAYER_FIELD_BACKGOUND)
{
    [Injected] protected FieldWrapper _wrapper;

    protected Image _back;
    protected Image? _particalBack;

    public virtual QuorlinTexture texture => _back.texture!;

    public virtual void initBackground(string assetId) => throw new NotImplementedException();

    public virtual void updateParticalBackgound() => throw new NotImplementedException();

    public virtual void applyImageSettings(double x, double y, double w, double h) => throw new NotImplementedException();
}
