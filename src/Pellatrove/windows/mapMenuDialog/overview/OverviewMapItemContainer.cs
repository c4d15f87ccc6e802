using pellatrove.domain;
using pellatrove.windows.dialogItems;
using pellatrove.windows.friendsListDialog;

namespace pellatrove.windows.mapMenuDialog.overview;

/// <summary>Keeps a place in the list of locations, and has an item only while it is in view.</summary>
/// <param name="itemsPool">The items of locations to which the player has come.</param>
/// <param name="lockItemsPool">Those of the others.</param>
public class OverviewMapItemContainer(LocationData locationData, ScrollElementsPool itemsPool, ScrollElementsPool lockItemsPool)
    : ScrollableItem
{
    protected readonly LocationData _locationData = locationData;
    protected readonly ScrollElementsPool _itemsPool = itemsPool, _lockItemsPool = lockItemsPool;
    protected OverviewMapItem? _realItem;

    public override void show()
    {
        if (_realItem?.parent != null) return;

        addChild(getOrCreateFriendsListItem());
        _realItem!.updateLocation();
    }

    public override void hide()
    {
        if (_realItem == null) return;

        _realItem.removeFromParent();
        releaseScrollItem();
        _realItem = null;
    }

    public virtual OverviewMapItem getOrCreateFriendsListItem()
    {
        if (_realItem != null) return _realItem;

        return Repository.getInstance().user.findLocation(_locationData.parentLocation) != null
            ? take(_itemsPool) ?? (_realItem = new OverviewMapItem(_locationData))
            : take(_lockItemsPool) ?? (_realItem = new OverviewMapItemLock(_locationData));
    }

    public virtual void releaseScrollItem() =>
        (_realItem is OverviewMapItemLock ? _lockItemsPool : _itemsPool).releaseScrollItem(_realItem!);

    public override void dispose()
    {
        hide();
        base.dispose();
    }

    /// <returns>None when a new item has to be made.</returns>
    protected OverviewMapItem? take(ScrollElementsPool pool)
    {
        if (pool.getScrollItem() is not OverviewMapItem item) return null;

        item.reInit(_locationData);
        return _realItem = item;
    }
}
