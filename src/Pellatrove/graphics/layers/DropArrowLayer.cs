using corvant;
using corvant.data;
using pellatrove.game;
using quorlin.display;

namespace pellatrove.graphics.layers;

/// <summary>Marks the cells at which new stones come onto the board.</summary>
public class DropArrowLayer : PlatformMovedCellLayer, IVisibleClipLayer
{
    public const string TEXTURE_NAME = "arrowCell";

    /// <summary>In seconds.</summary>
    const float FADE = 0.15f;

    public DropArrowLayer() : base(LayersSortOrder.LAYER_FIELD_CELLS_ARROWS) => touchable = false;

    /// <summary>An arrow that is shown already stays as it is.</summary>
    public override void updateCellGraphics(GameCell cell)
    {
        var isEntrance = !cell.isNull && CellDropArrowType.isVisibleDropArrow(cell.dropData);
        if (isEntrance == (getView(cell.posX, cell.posY) != null)) return;

        if (isEntrance) add(cell, StoneAssets.getInstance()!.getImageFromAtlas(TEXTURE_NAME));
        else remove(cell);
    }

    public override DisplayObject getClone(DisplayObject view)
    {
        var copy = StoneAssets.getInstance()!.getImageFromAtlas(TEXTURE_NAME);
        copy.rotation = view.rotation;
        return copy;
    }

    /// <summary>Fades out over a cell that a platform takes away.</summary>
    public override void updateTable()
    {
        base.updateTable();
        foreach (var (cell, arrow) in _cells!)
            if (cell.isNull) TweenLite.to(arrow, FADE, new TweenLiteVars().prop(nameof(arrow.alpha), 0));
    }

    public virtual void updateVisibility(int posX, int posY, bool visibility) => getView(posX, posY)?.visible = visibility;

    public virtual bool hasAnyClipVisibleItem() => numChildren > 0;
}
