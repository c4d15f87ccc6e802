using injection;
using pellatrove.game;
using quorlin.display;

namespace pellatrove.graphics.layers;

/// <summary>Lays the background over everything outside the window.</summary>
public class ClipMaskLayer() : BaseLayer(LayersSortOrder.LAYER_FIELD_CLIP_MASK)
{
    [Injected] protected FieldTable _fieldTable;

    protected readonly QuadBatch _batch = new();
    protected QImage? _image;

    [AfterInjection]
    public virtual void initialize()
    {
        touchable = false;
        addChild(_batch);
    }

    /// <summary>Cuts four bands around the window, as far as the background reaches.</summary>
    public virtual void updateTexture(BackgroundLayer backLayer)
    {
        _image ??= new QImage(backLayer.texture);
        var (left, top) = (backLayer.x, backLayer.y);
        var right = left + backLayer.texture.width * backLayer.scaleX;
        var bottom = top + backLayer.texture.height * backLayer.scaleY;
        var width = _fieldTable.activeArea.width * CellsLayer.CELL_SIZE;
        var height = _fieldTable.activeArea.height * CellsLayer.CELL_SIZE;

        _batch.beginAnew();
        add(left, top, right, 0);
        add(left, height, right, bottom + 1);
        add(left, 0, 0, height);
        add(width, 0, right, height);
        _batch.endUpdate();

        void add(float x, float y, float toX, float toY)
        {
            backLayer.cut(_image, x, y, toX - x, toY - y);
            _batch.addImage(_image);
        }
    }

    public override void dispose()
    {
        _image?.dispose();
        base.dispose();
    }
}
