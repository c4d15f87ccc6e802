using pellatrove.ui.components.scroll;
using quorlin.display;
using vantex.geom;

namespace pellatrove.windows.dialogItems;

/// <summary>An item of a list that code puts together.</summary>
public class ScrollableItem : Sprite, IScrollableItem
{
    protected Rectangle _tileBounds;

    public virtual Rectangle tileBounds => _tileBounds;

    public virtual void setTileSize(float width, float height) => _tileBounds = new Rectangle(0, 0, width, height);
    public virtual void show() => visible = true;
    public virtual void hide() => visible = false;
    public virtual float getGridPaddingX() => 0;
    public virtual float getGridPaddingY() => 0;
}
