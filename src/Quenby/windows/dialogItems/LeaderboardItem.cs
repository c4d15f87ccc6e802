/*
 * Shows the rows of a leaderboard and uses them again as the list scrolls. A
 * LeaderboardItemContainer stands for one player and borrows a LeaderboardItem between show and
 * hide. show takes a row from the pool, or makes one when the pool has none, and fills it through
 * updateUser; hide gives it back. A pooled row goes through reInit first, because the place of the
 * player decides its template.
 */
using System.Globalization;
using injection;
using pellatrove.game.data;
using pellatrove.quorlin.images;
using pellatrove.ui;
using pellatrove.ui.constructor;
using pellatrove.ui.constructor.data;
using pellatrove.windows.dialogItems;
using pellatrove.windows.friendsListDialog;
using quorlin.display;
using quorlin.text;

namespace quenby.windows.dialogItems;

/// <summary>A player in a leaderboard.</summary>
public class LeaderboardItem : UIOrientation
{
    public const string TEMPLATE_FIRST = "leaderBoardItemFirst.json";
    public const string TEMPLATE_SECOND = "leaderBoardItem.json";

    const double PHOTO_SIZE = 100;
    /// <summary>
    /// Places up to MEDALS have a picture of their own instead of a number; places up to TOP get a
    /// highlight.
    /// </summary>
    const int MEDALS = 3, TOP = 10;

    [Element("Avatar.ContainerAvatar")] protected DisplayObjectContainer _containerAvatar;
    [Element("tfPlace")] protected TextField _tfPlace;
    [Element("Place_1")] protected DisplayObject _place1;
    [Element("Place_2")] protected DisplayObject _place2;
    [Element("Place_3")] protected DisplayObject _place3;
    [Element("tfName")] protected TextField _tfName;
    [Element("tfStarsCount")] protected TextField _tfStarsCount;
    [Element("tfPointsCount")] protected TextField _tfPointsCount;
    [Element("PlayerSelection")] protected DisplayObject _playerSelection;
    [Element("Top10Selection")] protected DisplayObject _top10Selection;

    protected LeaderboardUser _user;
    protected AvatarLoader? _avatarLoader;

    /// <summary>
    /// The user is stored before onResize, since the choice of template reads the user's position.
    /// </summary>
    public LeaderboardItem(LeaderboardUser user)
    {
        _user = user;
        setAtlases(AtlasManager.dialogAtlases);
        onResize(null);
    }

    public virtual string getTempleteName() => _user.position == 1 ? TEMPLATE_FIRST : TEMPLATE_SECOND;
    public override TemplateData? getTemplateSocialLandscape() => UITemplateManager.dialogTemplate(getTempleteName());

    /// <summary>The item is used again for another player.</summary>
    public virtual void reInit(LeaderboardUser user)
    {
        _user = user;
        // The photo of the former player goes before the layout is chosen anew for the new one.
        removePhoto();
        onResize(null);
    }

    /// <param name="isPlayer">It is the player's own place.</param>
    public virtual void updateUser(bool isPlayer)
    {
        var place = _user.position;
        _tfName.text = _user.name;
        _tfStarsCount.text = text(_user.totalStars);
        _tfPointsCount.text = text(_user.avgScore);
        (_place1.visible, _place2.visible, _place3.visible) = (place == 1, place == 2, place == MEDALS);
        // Place 3 shows a medal and no number, place 4 a number and no medal. A place of 0 shows
        // neither.
        _tfPlace.visible = place > MEDALS;
        _tfPlace.text = text(place);
        _playerSelection.visible = isPlayer;
        // The player's own row keeps only its own highlight: at place 7 another player gets the
        // top ten mark, the player doesn't.
        _top10Selection.visible = !isPlayer && place is >= 1 and <= TOP;
        // Each update makes a new loader, so the old one is removed first, or photos would pile up
        // in the container.
        removePhoto();
        _containerAvatar.addChild(_avatarLoader = new AvatarLoader(_user.photo, PHOTO_SIZE, PHOTO_SIZE));
    }

    void removePhoto()
    {
        _avatarLoader?.removeFromParent(dispose: true);
        // Forgetting the loader lets the method be called again without disposing of it twice.
        _avatarLoader = null;
    }

    static string text(int number) => number.ToString(CultureInfo.InvariantCulture);
}

/// <summary>Keeps the place of a player in the list, and has an item only while it is in view.</summary>
/// <param name="isPlayer">It is the player's own place.</param>
public class LeaderboardItemContainer(LeaderboardUser user, ScrollElementsPool itemsPool, bool isPlayer) : ScrollableItem
{
    protected LeaderboardItem? _realItem;

    public override void show()
    {
        // A row that is already on display is left alone, so repeated calls neither add nor fill
        // it again.
        if (_realItem?.parent != null) return;

        addChild(getOrCreateFriendsListItem());
        _realItem!.updateUser(isPlayer);
    }

    public override void hide()
    {
        if (_realItem == null) return;

        // The row leaves this container before the pool gets it, and the reference is dropped
        // after, for another container may soon hold the same row.
        _realItem.removeFromParent();
        itemsPool.releaseScrollItem(_realItem);
        _realItem = null;
    }

    public virtual LeaderboardItem getOrCreateFriendsListItem()
    {
        if (_realItem != null) return _realItem;
        // The pattern also fails on null, so an empty pool leads to a new row. That one already
        // has its user and needs no reInit.
        if (itemsPool.getScrollItem() is not LeaderboardItem item) return _realItem = new LeaderboardItem(user);

        item.reInit(user);
        return _realItem = item;
    }

    public override void dispose()
    {
        // Gives the row back first, so it is no longer a child when the base disposes of the
        // container.
        hide();
        base.dispose();
    }
}
