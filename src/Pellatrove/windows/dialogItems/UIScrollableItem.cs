using pellatrove.ui.components.scroll;
using pellatrove.ui.constructor;
using vantex.geom;

namespace pellatrove.windows.dialogItems;

/// <summary>An item of a list that has a layout.</summary>
public class UIScrollableItem : UIConstructor, IScrollableItem
{
    protected Rectangle _tileBounds;

    public virtual Rectangle tileBounds => _tileBounds;

    public virtual void setTileSize(float width, float height) => _tileBounds = new Rectangle(0, 0, width, height);
    public virtual void show() => visible = true;
    public virtual void hide() => visible = false;
    public virtual float getGridPaddingX() => 0;
    public virtual float getGridPaddingY() => 0;

    /// <summary>Builds the item, as large as its layout.</summary>
    protected void useLayout(string name)
    {
        buildFrom(name);
        setTileSize(width, height);
    }
}
