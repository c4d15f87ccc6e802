using System.Globalization;
using pellatrove.assets;
using pellatrove.domain;
using pellatrove.domain.top;
using pellatrove.location;
using pellatrove.quorlin.images;
using pellatrove.social;
using pellatrove.ui.hint;
using pellatrove.ui.tree;
using pellatrove.windows.dialogManager.dialogWindowParams;
using quorlin.display;
using quorlin.events;
using vantex.geom;
using BusEvent = vantex.events.Event;

namespace pollywink.ui.tree;

/// <summary>Shows on the tree how far the player's friends have come. Lives can be sent to them from there.</summary>
public class TreeFriendsController
{
    const string CONTAINER = "ContainerFriends", SKELETON = "AvatarOnTree";
    const float OFFSET_X = 2, OFFSET_Y = 87;
    const double PHOTO_SIZE = 32;

    /// <summary>The upper edge of the framed photo, which hangs beside its origin, where it covers no cat.</summary>
    const double HINT_X = 63, HINT_Y = -84;

    protected readonly Dictionary<int, TileLocationData> _pivots = [];
    protected readonly Sprite _view = new();
    protected ISocialApi _social;

    public virtual bool visible { set => _view.visible = value; }

    public virtual void init(DisplayObjectContainer treeView)
    {
        _social = SocialApi.getInstance();
        foreach (var location in LocationManager.getAllLocationData().Values)
            if (treeView.getChildByName(TreeUI.LOCK + TreeUI.nameOf(location.location)) is DisplayObjectContainer anchor)
                _pivots[location.location] = placeAt(anchor, location.location);
        treeView.addChild(_view);
        reloadFriends();
    }

    public virtual void reloadFriends()
    {
        var top = GameTopHelper.getInstance();
        top.removeEventListener(BusEvent.COMPLETE, updateTop);
        top.addEventListener(BusEvent.COMPLETE, updateTop);
        top.friendsTop();
    }

    public virtual void updateTop(BusEvent? @event)
    {
        GameTopHelper.getInstance().removeEventListener(BusEvent.COMPLETE, updateTop);
        foreach (var pivot in _pivots.Values)
        {
            pivot.clearLists();
            pivot.movie?.removeFromParent(true);
            pivot.movie = null;
        }
        foreach (var friend in GameTopHelper.getInstance().friendsTopCache ?? []) add(friend);
        foreach (var pivot in _pivots.Values.Where(static pivot => pivot.movie != null)) describe(pivot);
    }

    /// <summary>A cat has appeared.</summary>
    public virtual void updateLocations()
    {
        foreach (var pivot in _pivots.Values) place(pivot);
    }

    public virtual void destroy() => GameTopHelper.getInstance().removeEventListener(BusEvent.COMPLETE, updateTop);

    static TileLocationData placeAt(DisplayObjectContainer anchor, int location)
    {
        var friends = anchor.getChildByName(CONTAINER);
        return new TileLocationData(location, new Point(anchor.x + OFFSET_X, anchor.y + OFFSET_Y),
            new Point(anchor.x + (friends?.x ?? 0), anchor.y + (friends?.y ?? 0)));
    }

    void add(SocialUser friend)
    {
        if (!_pivots.TryGetValue(LocationManager.getLocationFromLevel(friend.level)!.location, out var pivot)) return;

        pivot.addFriend(friend);
        pivot.addLive(friend);
        if (pivot.movie == null) addPicture(pivot, friend);
    }

    void addPicture(TileLocationData pivot, SocialUser friend)
    {
        if (AssetManager.common?.createRigwellAnimationClip(SKELETON, typeof(TreeFriendItem)) is not TreeFriendItem picture)
            return;

        pivot.movie = picture;
        picture.setStateIdle();
        picture.toggleButtonLifeVisible(false);
        picture.addEventListener(TouchEvent.TOUCH, onFriendTouch);
        picture.setUserAvatarView(new AvatarLoader(friend.photo, PHOTO_SIZE, PHOTO_SIZE));
        picture.hint = new HintEX(picture, "", HINT_X, HINT_Y);
        picture.user = friend;
        _view.addChild(picture);
        place(pivot);
    }

    static void describe(TileLocationData pivot)
    {
        var (picture, others) = (pivot.movie!, pivot.friends.Count - 1);
        picture.toggleMultiFriendsVisible(others > 0);
        if (others > 0) picture.setTextFieldValue("+" + others.ToString(CultureInfo.InvariantCulture));
        picture.toggleTextFieldVisible(others > 0);
        picture.toggleButtonLifeVisible(true);
        picture.hint!.text = HintsTexts.getHintText("tree_friend", [picture.user!.firstName, picture.user.lastName, others]);
    }

    static void place(TileLocationData pivot)
    {
        if (pivot.movie == null) return;

        var position = Repository.getInstance().user.findLocation(pivot.location) == null ? pivot.pLock : pivot.pComplete;
        (pivot.movie.x, pivot.movie.y) = (position.x, position.y);
    }

    void onFriendTouch(Event @event)
    {
        if (_pivots.Values.FirstOrDefault(pivot => pivot.movie != null && pivot.movie == @event.currentTarget) is not { } pivot) return;
        if (!pivot.movie!.getBtnLifeVisible() || ((TouchEvent)@event).getTouch(pivot.movie, TouchPhase.ENDED) == null) return;

        _social.openFriendListDialog(new FriendsListParams
        {
            giftId = "Life",
            select = pivot.live,
            callback = () => updateTop(null),
        });
    }
}
