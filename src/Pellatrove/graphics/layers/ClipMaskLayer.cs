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

        // Platforms reach over the board's edge. Only a board that goes on beyond the window must end right there.
        var goesOn = _fieldTable.width > _fieldTable.activeArea.width || _fieldTable.height > _fieldTable.activeArea.height;
        var free = goesOn ? 0 : MaskLayer.DISTANCE;

        _batch.beginAnew();
        add(left, top, right, -free);
        add(left, height + free, right, bottom + 1);
        add(left, -free, -free, height + free);
        add(width + free, -free, right, height + free);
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
