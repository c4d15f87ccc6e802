using injection;
using pellatrove.quorlin.images;
using pellatrove.social;
using pellatrove.ui;
using pellatrove.ui.constructor;
using pellatrove.ui.constructor.data;
using pellatrove.ui.constructor.elements;
using pellatrove.windows.dialogItems;
using quorlin.display;
using quorlin.text;
using Event = quorlin.events.Event;

namespace pellatrove.windows.friendsListDialog;

/// <summary>A friend who can be chosen.</summary>
public class FriendsListItem : UIOrientation
{
    public const string TEMPLATE_NAME_UNIVERSAL = "InviteFriendItem.json";
    public const string TEMPLATE_NAME_PORTRAIT = "InviteFriendItemMob.json";

    const double PHOTO_SIZE = 100;
    const int NAME_LENGTH = 10;

    [Element("CheckboxSelect")] protected UICheckBox _chkSelected;
    [Element("Avatar")] protected DisplayObject _avatar;
    [Element("Avatar.ContainerAvatar")] protected DisplayObjectContainer _containerAvatar;
    [Element("tfPlayerName")] protected TextField? _txtPlayerName;

    protected SocialUser _user;
    protected Action<FriendsListItem> _clickCallback;
    protected AvatarLoader? _avatarLoader;

    public FriendsListItem(SocialUser user, Action<FriendsListItem> clickCallback)
    {
        (_user, _clickCallback) = (user, clickCallback);
        setAtlases(AtlasManager.dialogAtlases);
        onResize(null);
    }

    public override TemplateData? getTemplateSocialLandscape() => UITemplateManager.dialogTemplate(TEMPLATE_NAME_UNIVERSAL);
    public override TemplateData? getTemplateMobilePortrait() => UITemplateManager.dialogTemplate(TEMPLATE_NAME_PORTRAIT);

    /// <summary>The whole item is a check box, with the friend before it.</summary>
    public override void onUIInitialized()
    {
        base.onUIInitialized();
        _avatar.touchable = false;
        _txtPlayerName?.touchable = false;
        _chkSelected.addEventListener(Event.TRIGGERED, chkSelected_triggeredHandler);
    }

    /// <summary>The item is used again for another friend.</summary>
    public virtual void reInit(SocialUser user, Action<FriendsListItem> clickCallback)
    {
        (_user, _clickCallback) = (user, clickCallback);
        _avatarLoader?.removeFromParent(dispose: true);
        _avatarLoader = null;
        onResize(null);
    }

    public virtual void updateUser()
    {
        if (_avatarLoader != null) return;

        _txtPlayerName?.text = SocialUser.shorten(_user.firstName, NAME_LENGTH);
        _containerAvatar.addChild(_avatarLoader = new AvatarLoader(_user.photo, PHOTO_SIZE, PHOTO_SIZE));
    }

    public virtual bool getSelected() => _chkSelected.@checked;
    public virtual void setSelected(bool value) => _chkSelected.@checked = value;
    public virtual void chkSelected_triggeredHandler(Event @event) => _clickCallback(this);
}

/// <summary>Keeps a friend's place in the list, and has an item only while it is in view.</summary>
public class FriendsListItemAbstract(SocialUser friend, Action<FriendsListItem> clickCallback, ScrollElementsPool srollElementsPool) : ScrollableItem
{
    protected FriendsListItem? _realItem;
    protected Quad? _quad;
    protected bool _isSelected;

    public virtual SocialUser user => friend;
    public virtual FriendsListItem? realItem => _realItem;

    public virtual FriendsListItem getOrCreateFriendsListItem()
    {
        if (_realItem != null) return _realItem;
        if (srollElementsPool.getScrollItem() is not FriendsListItem item) return _realItem = new FriendsListItem(friend, clickCallback);

        item.reInit(friend, clickCallback);
        return _realItem = item;
    }

    public override void show()
    {
        if (_realItem?.parent != null) return;

        addChild(getOrCreateFriendsListItem());
        _realItem!.updateUser();
        _realItem.setSelected(_isSelected);
    }

    public override void hide()
    {
        _isSelected = getSelected();
        release();
    }

    public virtual bool getSelected() => _realItem?.parent != null ? _isSelected = _realItem.getSelected() : _isSelected;

    public virtual void setSelected(bool value)
    {
        _isSelected = value;
        _realItem?.setSelected(value);
    }

    /// <summary>The list can be dragged by a place whose item isn't there.</summary>
    public virtual void addTouchableTransparentQuad(float width, float height)
    {
        if (_quad == null) addChildAt(_quad = new Quad(width, height, 0) { alpha = 0 }, 0);
    }

    public override void dispose()
    {
        release();
        base.dispose();
    }

    void release()
    {
        if (_realItem == null) return;

        _realItem.removeFromParent();
        srollElementsPool.releaseScrollItem(_realItem);
        _realItem = null;
    }
}
