using quorlin.display;
using vantex.events;

namespace pellatrove.ui.components.scroll;

/// <summary>A scroll view of items in rows.</summary>
/// <remarks>Call <see cref="repositionItems"/> after adding some, and then <see cref="UIScrollController.setPosition"/>, which shows those in view.</remarks>
public class UIGridScrollController : UIScrollController
{
    public const int DEFAULT_MAX_PER_ROW = 1;

    protected List<IScrollableItem> _tiles = [];
    protected int _maxPerRow = DEFAULT_MAX_PER_ROW;
    protected float _topOffsetX, _topOffsetY, _bottomOffsetX, _bottomOffsetY;
    protected bool _reverseChild;

    public virtual List<IScrollableItem> tiles => _tiles;

    public virtual void addItem(IScrollableItem item, bool toStart = false)
    {
        if (_tiles.Contains(item)) return;

        _tiles.Insert(toStart ? 0 : _tiles.Count, item);
        stack(item);
    }

    public virtual void removeItem(IScrollableItem item, bool dispose)
    {
        if (_tiles.Remove(item)) container.removeChild((DisplayObject)item, dispose);
    }

    /// <param name="reverse">Whether items lie below those that were added before.</param>
    public virtual void setReverseChild(bool reverse, bool updateCurrent)
    {
        _reverseChild = reverse;
        if (!updateCurrent) return;

        container.removeChildren();
        foreach (var item in _tiles) stack(item);
    }

    public virtual void setMaxPerRow(int max)
    {
        _maxPerRow = Math.Max(max, 1);
        repositionItems();
    }

    /// <summary>Leaves room before the first item and behind the last.</summary>
    public virtual void setOffset(float topOffsetX, float topOffsetY, float bottomOffsetX, float bottomOffsetY) =>
        (_topOffsetX, _topOffsetY, _bottomOffsetX, _bottomOffsetY) = (topOffsetX, topOffsetY, bottomOffsetX, bottomOffsetY);

    /// <summary>Neither shows nor hides anything: the next movement does.</summary>
    public virtual void repositionItems()
    {
        var (x, y, right, bottom) = (_topOffsetX, _topOffsetY, 0f, 0f);
        for (var i = 0; i < _tiles.Count; i++)
        {
            var item = _tiles[i];
            var (tile, paddingX, paddingY) = (item.tileBounds, item.getGridPaddingX(), item.getGridPaddingY());
            var view = (DisplayObject)item;
            view.x = tile.x = x + paddingX;
            view.y = tile.y = y + paddingY;
            x += 2 * paddingX + tile.width;
            right = MathF.Max(right, x);
            bottom = y + 2 * paddingY + tile.height;
            if ((i + 1) % _maxPerRow == 0) (x, y) = (_topOffsetX, bottom);
        }
        updateContentSize(right + _bottomOffsetX, bottom + _bottomOffsetY);
    }

    public virtual void removeContent()
    {
        _tiles = [];
        container.removeChildren(dispose: true);
        setPosition(0, 0, false);
        deactivate();
    }

    public virtual void updateTilesByVisible(List<IScrollableItem>? tiles)
    {
        foreach (var item in tiles ?? [])
        {
            if (_currentPosition.intersects(item.tileBounds)) item.show();
            else item.hide();
        }
    }

    public override void setPositionInternalComplete()
    {
        updateTilesByVisible(_tiles);
        base.setPositionInternalComplete();
    }

    public override void onResizeFinish(Event @event)
    {
        updateScrollSize();
        repositionItems();
        setPosition(0, 0, false);
        dispatchEventWith(RESIZE_FINISH);
    }

    void stack(IScrollableItem item) => container.addChildAt((DisplayObject)item, _reverseChild ? 0 : -1);
}
