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

    public override void updateCellGraphics(GameCell cell)
    {
        if (cell.isNull || !CellDropArrowType.isVisibleDropArrow(cell.dropData)) remove(cell);
        else if (getView(cell.posX, cell.posY) is { } arrow) fade(arrow, 1);
        else add(cell, StoneAssets.getInstance()!.getImageFromAtlas(TEXTURE_NAME));
    }

    public override DisplayObject getClone(DisplayObject view)
    {
        var copy = StoneAssets.getInstance()!.getImageFromAtlas(TEXTURE_NAME);
        copy.rotation = view.rotation;
        return copy;
    }

    /// <summary>No arrow is seen where a platform takes its cell away, until another one has come there.</summary>
    public override void swap(GameCell cell1, GameCell cell2)
    {
        base.swap(cell1, cell2);
        fade(getView(cell2.posX, cell2.posY), 0);
    }

    static void fade(DisplayObject? arrow, float alpha)
    {
        if (arrow != null && arrow.alpha != alpha) TweenLite.to(arrow, FADE, new TweenLiteVars().prop(nameof(arrow.alpha), alpha));
    }

    public virtual void updateVisibility(int posX, int posY, bool visibility) => getView(posX, posY)?.visible = visibility;

    public virtual bool hasAnyClipVisibleItem() => numChildren > 0;
}
