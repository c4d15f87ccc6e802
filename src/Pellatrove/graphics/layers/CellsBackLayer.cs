/*
 * Paints the ground of the whole board into one batch by stamping two shared images, cell after
 * cell. Whether a cell gets ground is read from the views of the cells layer, not from the game
 * data, so those views must be up to date before drawBack runs. Refreshing a single cell does
 * nothing here; a change shows after the next drawBack, which starts the batch afresh.
 */
using injection;
using pellatrove.game;
using pellatrove.graphics.cell;
using quorlin.display;

namespace pellatrove.graphics.layers;

/// <summary>The chequered ground of the board, drawn as one mesh.</summary>
public class CellsBackLayer() : BaseCellLayer(LayersSortOrder.LAYER_FIELD_CELLS)
{
    public const string BACK1 = "cellA";
    public const string BACK2 = "cellB";

    [Injected] protected CellsLayer _cells;

    protected readonly QuadBatch _batch = new();
    protected Image _backImage1;
    protected Image _backImage2;

    [AfterInjection]
    public virtual void initialise()
    {
        touchable = false;
        addChild(_batch);
        initImages();
    }

    public virtual void initImages()
    {
        _backImage1 = createImage(BACK1);
        _backImage2 = createImage(BACK2);
    }

    static Image createImage(string region)
    {
        var image = Utils.addPixelImage(region, "center", "center");
        (image.width, image.height) = (CellsLayer.CELL_SIZE, CellsLayer.CELL_SIZE);
        return image;
    }

    public virtual void drawBack()
    {
        _batch.beginAnew();
        for (var x = 0; x < _table.width; x++)
            for (var y = 0; y < _table.height; y++)
                if (hasGround(x, y)) drawCellOnBatch(_cells.getCell(x, y)!);
        _batch.endUpdate();
    }

    /// <summary>Nothing below the ground is seen there.</summary>
    public virtual bool hasGround(int posX, int posY) => _cells.getCell(posX, posY) is { visible: true, platform: false };

    public virtual void drawCellOnBatch(Cell view)
    {
        var image = getBackImage(view);
        (image.x, image.y) = CellsLayer.center(view.getPosX(), view.getPosY());
        _batch.addImage(image);
    }

    /// <summary>
    /// Neighbours differ by one in the sum, so they alternate: cell (2, 2) gives 4 and the first
    /// image, (2, 3) gives 5 and the second.
    /// </summary>
    public virtual Image getBackImage(Cell view) => (view.getPosX() + view.getPosY()) % 2 == 0 ? _backImage1 : _backImage2;

    public override DisplayObject? getView(int posX, int posY) => null;

    public override void dispose()
    {
        // The images are stamped but never added as children, so they are disposed by hand.
        _backImage1.dispose();
        _backImage2.dispose();
        base.dispose();
    }
}
