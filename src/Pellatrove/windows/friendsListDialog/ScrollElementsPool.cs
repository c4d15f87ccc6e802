using quorlin.display;

namespace pellatrove.windows.friendsListDialog;

/// <summary>Keeps the heavy parts of list items that are out of view, for those that come into view.</summary>
public class ScrollElementsPool
{
    protected List<DisplayObject>? _freeItems = [];

    /// <summary>The one released last; none when a new one has to be made.</summary>
    public virtual DisplayObject? getScrollItem()
    {
        if (_freeItems is not [.., var item]) return null;

        _freeItems.RemoveAt(_freeItems.Count - 1);
        return item;
    }

    public virtual void releaseScrollItem(DisplayObject freeListItem) => _freeItems!.Add(freeListItem);

    public virtual void dispose()
    {
        foreach (var item in _freeItems ?? []) item.dispose();
        _freeItems = null;
    }
}
