using pellatrove.windows.dialogItems;

namespace pollywink.ui.tree;

/// <summary>The place of a cat in the scrolled tree. The cat itself is made when it is first seen.</summary>
public class TreeLocationTileContainer(TreeLocationTileParams pParams) : ScrollableItem
{
    protected readonly TreeLocationTileParams _params = pParams;
    protected TreeLocationTile? _realItem;
    protected bool _arrowAnimateDoAnimate;

    public virtual TreeLocationTile getOrCreateTreeListItem()
    {
        if (_realItem != null) return _realItem;

        _realItem = new TreeLocationTile(_params) { name = name };
        _realItem.setStateIdle();
        _realItem.arrowAnimate(_arrowAnimateDoAnimate);
        return _realItem;
    }

    public override void show()
    {
        var tile = getOrCreateTreeListItem();
        if (tile.parent == null) addChild(tile);
        tile.visible = true;
    }

    public override void hide() => _realItem?.visible = false;

    public virtual void setStatePortraitAnimation(Action<TreeLocationTile>? callback = null) =>
        getOrCreateTreeListItem().setStatePortraitAnimation(callback);

    public virtual void setStateCloseAndVanish(Action<TreeLocationTile>? callback = null) =>
        getOrCreateTreeListItem().setStateCloseAndVanish(callback);

    public virtual void arrowAnimate(bool on)
    {
        _arrowAnimateDoAnimate = on;
        _realItem?.arrowAnimate(on);
    }

    public override void dispose()
    {
        // It may never have been shown.
        _realItem?.dispose();
        base.dispose();
    }
}
