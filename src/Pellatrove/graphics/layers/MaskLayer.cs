using injection;
using pellatrove.game;
using quorlin.display;
using vantex.geom;

namespace pellatrove.graphics.layers;

/// <summary>Lays the background over the stones wherever the board has no cell, and behind cells without ground.</summary>
public class MaskLayer
{
    /// <summary>How far the cells of a platform reach over their sides.</summary>
    public const int DISTANCE = 4;

    const int CELL = CellsLayer.CELL_SIZE;

    [Injected] protected FieldTable _fieldTable;
    [Injected] protected FieldWrapper _wrapper;
    [Injected] protected CellsBackLayer _ground;

    public readonly BaseLayer layerBack = new(LayersSortOrder.LAYER_FIELD_MASK_BACK);
    public readonly BaseLayer layerFront = new(LayersSortOrder.LAYER_FIELD_MASK_FRONT);

    protected readonly QuadBatch _batchFront = new();
    protected readonly QuadBatch _batchBack = new();
    protected QImage? _image;
    protected bool _maskVisible;

    /// <summary>How much smaller the tile is than a cell: x and y at its upper left, width and height in all.</summary>
    protected readonly Rectangle _helpRect = new(0, 0, 0, 0);

    [AfterInjection]
    public virtual void initialize()
    {
        layerBack.addChild(_batchBack);
        layerFront.addChild(_batchFront);
        changeVisible(true);
    }

    /// <summary>Cuts all tiles anew, one place beyond the window's sides.</summary>
    public virtual void updateTexture(BackgroundLayer backLayer)
    {
        _image ??= new QImage(backLayer.texture);
        _batchBack.beginAnew();
        _batchFront.beginAnew();
        var window = _fieldTable.activeArea;
        var margin = _wrapper.hasVerticalScroll ? 0 : 1;
        for (var i = -1; i <= window.width; i++)
            for (var j = -margin; j < window.height + margin; j++)
            {
                var (posX, posY) = (window.posX + i, window.posY + j);
                var isMasked = MaskLayer.isMasked(_fieldTable.getCell(posX, posY));
                if (!isMasked && _ground.hasGround(posX, posY)) continue;

                if (isMasked) updateRectFront(posX, posY);
                else updateRectBack(posX, posY);
                backLayer.cut(
                    _image, CELL * i + _helpRect.x, CELL * j + _helpRect.y, CELL - _helpRect.width, CELL - _helpRect.height);
                addImage(_image, isMasked);
            }
        _batchBack.endUpdate();
        _batchFront.endUpdate();
    }

    /// <summary>Teleports may stand in holes, and must be seen there.</summary>
    static bool isMasked(GameCell? cell) => cell == null || cell.isNull && !cell.isTeleportIn() && !cell.isTeleportOut();

    /// <summary>A tile over a hole leaves free what the neighbours draw beyond their sides.</summary>
    public virtual void updateRectFront(int posX, int posY)
    {
        var left = gap(posX - 1, posY);
        var top = gap(posX, posY - 1);
        _helpRect.setTo(left, top, left + gap(posX + 1, posY), top + gap(posX, posY + 1));
    }

    public virtual void updateRectBack(int posX, int posY)
    {
        var overhang = gap(posX, posY);
        _helpRect.setTo(-overhang, -overhang, -2 * overhang, -2 * overhang);
    }

    int gap(int posX, int posY) => checkNeighbour(_fieldTable.getCell(posX, posY)) ? DISTANCE : 0;

    public virtual bool checkNeighbour(GameCell? nearCell) => nearCell?.platformOrUnion() == true;

    public virtual void addImage(Image image, bool front) => (front ? _batchFront : _batchBack).addImage(image);

    public virtual void changeVisible(bool value) => _batchFront.visible = _batchBack.visible = _maskVisible = value;

    public virtual bool getMaskVisible() => _maskVisible;

    public virtual void dispose()
    {
        _image?.dispose();
        _batchFront.dispose();
        _batchBack.dispose();
    }
}
