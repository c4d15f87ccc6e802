using injection;
using pellatrove.game;
using pellatrove.matrix;
using quorlin.display;

namespace pellatrove.graphics.layers;

/// <summary>Marks the cells at which new stones come onto the board.</summary>
public class DropArrowLayer : BaseCellLayer, IVisibleClipLayer
{
    public const string TEXTURE_NAME = "arrowCell";

    protected Table<DisplayObject> _items = new(0, 0);

    public DropArrowLayer() : base(LayersSortOrder.LAYER_FIELD_CELLS_ARROWS) => touchable = false;

    [AfterInjection]
    public virtual void initialize() => _items = new Table<DisplayObject>(_table.width, _table.height);

    /// <summary>An arrow that is shown already stays as it is.</summary>
    public override void updateCellGraphics(GameCell cell)
    {
        var isEntrance = !cell.isNull && CellDropArrowType.isVisibleDropArrow(cell.dropData);
        var arrow = getView(cell.posX, cell.posY);
        if (isEntrance == (arrow != null)) return;

        if (arrow != null)
        {
            removeChild(arrow, dispose: true);
            _items.putItem(cell.posX, cell.posY, null);
            return;
        }
        arrow = StoneAssets.getInstance()!.getImageFromAtlas(TEXTURE_NAME);
        (arrow.x, arrow.y) = CellsLayer.center(cell.posX, cell.posY);
        arrow.rotation = (float)cell.fallDirection.rotation;
        addChild(arrow);
        _items.putItem(cell.posX, cell.posY, arrow);
    }

    public override DisplayObject? getView(int posX, int posY) => _items.getItem(posX, posY);

    public virtual void updateVisibility(int posX, int posY, bool visibility) => getView(posX, posY)?.visible = visibility;

    public virtual bool hasAnyClipVisibleItem() => numChildren > 0;
}
