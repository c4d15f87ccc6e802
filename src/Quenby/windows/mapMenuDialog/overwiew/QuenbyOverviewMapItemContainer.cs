using pellatrove.domain;
using pellatrove.windows.friendsListDialog;
using pellatrove.windows.mapMenuDialog.overview;

namespace quenby.windows.mapMenuDialog.overwiew;

/// <summary>Keeps the place of a location in the list of all, and has an item only while it is in view.</summary>
/// <param name="friendAvatars">Addresses of the photos of friends who have come just so far.</param>
/// <param name="showAvatar">The player has come just so far.</param>
public class QuenbyOverviewMapItemContainer(
    LocationData locationData, ScrollElementsPool itemsPool, ScrollElementsPool lockItemsPool, List<string?>? friendAvatars, bool showAvatar)
    : OverviewMapItemContainer(locationData, itemsPool, lockItemsPool)
{
    protected bool _showAvatar = showAvatar, _selected;

    /// <summary>The map shows this location. It is seen when the item comes into view the next time.</summary>
    public virtual void setSelected() => _selected = true;

    public override void show()
    {
        if (_realItem?.parent != null) return;

        base.show();
        var item = (QuenbyOverviewMapItem)_realItem!;
        if (_selected) item.setSelected();
        item.updateAvatars(friendAvatars, _showAvatar);
    }

    public override OverviewMapItem getOrCreateFriendsListItem()
    {
        if (_realItem != null) return _realItem;

        if (Repository.getInstance().user.findLocation(_locationData.location) is { opened: true })
            return take(_itemsPool) ?? (_realItem = new QuenbyOverviewMapItem(_locationData));

        _showAvatar = false;
        return take(_lockItemsPool) ?? (_realItem = new QuenbyOverviewMapItemLock(_locationData));
    }

    public override void releaseScrollItem() =>
        (_realItem is QuenbyOverviewMapItemLock ? _lockItemsPool : _itemsPool).releaseScrollItem(_realItem!);
}
