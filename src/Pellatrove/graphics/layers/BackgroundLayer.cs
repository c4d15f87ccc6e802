using injection;
using pellatrove.assets;
using pellatrove.loader;
using quorlin.display;
using quorlin.textures;
using vantex.errors;

namespace pellatrove.graphics.layers;

/// <summary>
/// The level's background, laid out over the whole screen. At rest the masks show it, in pieces; the layer itself shows the part
/// behind the window while the board moves.
/// </summary>
public class BackgroundLayer() : BaseLayer(LayersSortOrder.LAYER_FIELD_BACKGOUND)
{
    /// <summary>How far the background shows beyond the window's sides, in pixels of the board.</summary>
    const int MARGIN = 16;

    [Injected] protected FieldWrapper _wrapper;

    /// <summary>Never seen: holds the picture.</summary>
    protected Image _back;

    protected Image? _particalBack;

    public virtual QuorlinTexture texture => _back.texture!;

    public virtual void initBackground(string assetId)
    {
        var picture = AssetManager.getTexture(assetId) ?? AssetManager.getTexture(CoreLoader.USUAL_BACKGROUND)
            ?? throw new Error($"The background \"{assetId}\" is not loaded");
        _back = new Image(picture) { visible = false };
        addChild(_back);
    }

    public virtual void updateParticalBackgound()
    {
        if (_particalBack == null) addChild(_particalBack = new Image(texture));
        var window = _wrapper.activeArea;
        var marginY = _wrapper.hasVerticalScroll ? 0 : MARGIN;
        applyImageSettings(
            (-MARGIN - x) / scaleX, (-marginY - y) / scaleY,
            (window.width * CellsLayer.CELL_SIZE + 2 * MARGIN) / scaleX,
            (window.height * CellsLayer.CELL_SIZE + 2 * marginY) / scaleY);
    }

    /// <summary>Shows a part of the picture where it lies, in the picture's own pixels.</summary>
    public virtual void applyImageSettings(float x, float y, float w, float h)
    {
        var part = _particalBack!;
        part.setTexCoordsTo(0, x / texture.width, y / texture.height);
        part.setTexCoordsTo(3, (x + w) / texture.width, (y + h) / texture.height);
        part.applyUVChanges();
        (part.x, part.y, part.width, part.height) = (x, y, w, h);
    }

    /// <summary>Lays a stamp on the board, in the board's pixels, and lets it show what the background has there.</summary>
    public void cut(QImage stamp, float x, float y, float w, float h)
    {
        var (width, height) = (texture.width * scaleX, texture.height * scaleY);
        stamp.setTexCoordsTo(0, (x - this.x) / width, (y - this.y) / height);
        stamp.setTexCoordsTo(3, (x - this.x + w) / width, (y - this.y + h) / height);
        (stamp.x, stamp.y, stamp.width, stamp.height) = (x, y, w, h);
    }
}
