using injection;
using pellatrove.game;
using pellatrove.matrix;
using quorlin.display;

namespace pellatrove.graphics.layers;

/// <summary>Marks, over the stones, the cells through which runes leave the board.</summary>
public class RuneEscapeLayer : BaseCellLayer, IAlphaClipLayer
{
    public const string RUNE_ESCAPE = "runeEscape";

    protected Table<Image> _items = new(0, 0);

    public RuneEscapeLayer() : base(LayersSortOrder.LAYER_FIELD_RUNE_ESCAPE_TOP) => touchable = false;

    [AfterInjection]
    public virtual void initialise() => _items = new Table<Image>(_table.width, _table.height);

    public override void updateCellGraphics(GameCell cell) => updateCellView(cell.posX, cell.posY, cell.isRuneEscape(), cell.fallDirection);

    /// <summary>A mark that is there already stays as it is.</summary>
    public virtual void updateCellView(int posX, int posY, bool isRune, Direction direction)
    {
        var marker = _items.getItem(posX, posY);
        if (isRune == (marker != null)) return;

        if (marker != null)
        {
            _items.putItem(posX, posY, null);
            removeChild(marker, dispose: true);
            return;
        }
        marker = StoneAssets.getInstance()!.getImageFromAtlas(RUNE_ESCAPE);
        (marker.x, marker.y) = CellsLayer.center(posX, posY);
        marker.rotation = (float)direction.rotation;
        addChild(marker);
        _items.putItem(posX, posY, marker);
    }

    public override DisplayObject? getView(int posX, int posY) => _items.getItem(posX, posY);

    public virtual void updateAlphaClipping(int posX, int posY, bool visible, float alpha)
    {
        if (getView(posX, posY) is not { } marker) return;
        marker.visible = visible;
        if (visible) marker.alpha = alpha;
    }

    public virtual bool hasAnyClipAlphaItem() => numChildren > 0;
}
