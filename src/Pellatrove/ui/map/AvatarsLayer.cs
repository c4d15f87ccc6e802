using com.morvane.pellatrove.analytics;
using pellatrove.domain;
using pellatrove.quorlin.location;
using pellatrove.social;
using pellatrove.windows;
using quorlin.display;
using quorlin.events;
using vantex.errors;
using BusEvent = vantex.events.Event;

namespace pellatrove.ui.map;

/// <summary>Shows the player and the friends at their levels. A tap on a friend sends a life.</summary>
public class AvatarsLayer : Sprite
{
    const int PLAYER_OF_BONUS = 1, PLAYER = 2, FRIEND = 3;

    protected readonly Dictionary<string, AvatarHolder> _avatars = [];
    protected List<string> _listIdFriends = [];

    /// <summary>Friends who could get a life when they were added.</summary>
    protected List<string> _listLive = [];

    protected int _defaultAvatarType = PLAYER;
    protected LocationContainer? _locationsQuorlinContainer;

    /// <summary>The friend who is being sent a life.</summary>
    protected AvatarHolder? _target;

    protected string? _lastTapTarget;
    protected double _lastTapTimestamp;

    public virtual void setAvatarType(bool isBonus) => _defaultAvatarType = isBonus ? PLAYER_OF_BONUS : PLAYER;

    /// <summary>Tells whether a touch has dragged the map.</summary>
    public virtual void setLocationsQuorlinContainer(LocationContainer container) => _locationsQuorlinContainer = container;

    public virtual AvatarHolder? getAvatar(string id) => _avatars.GetValueOrDefault(id);

    public virtual AvatarHolder getAvatarHolderByType(int type) => type switch
    {
        PLAYER_OF_BONUS => new AvatarHolderV(),
        PLAYER => new AvatarHolderH(),
        FRIEND => new AvatarHolderF(),
        _ => throw new Error($"Unknown avatar holder Type [{type}] must be 1, 2 or 3"),
    };

    /// <param name="id">An avatar that is there keeps its kind; only its photo is loaded again.</param>
    /// <param name="lifeAvailable">The friend can be sent a life.</param>
    /// <param name="avatarType">0 for the player's.</param>
    public virtual AvatarHolder addAvatar(
        string id, string? url, bool isFriend = false, bool lifeAvailable = false, int avatarType = 0)
    {
        // Signing in gives the player another id.
        var holder = getAvatar(id) ?? (isFriend ? null : getAvatar(SocialUser.NOBODY));
        if (holder == null)
        {
            holder = _avatars[id] = getAvatarHolderByType(avatarType == 0 ? _defaultAvatarType : avatarType);
            holder.toggleButtonLife(isFriend && lifeAvailable);

            // The player stands on the level that he taps next.
            holder.touchable = isFriend;
            if (isFriend) addFriend(id, holder, lifeAvailable);
            else holder.listenSocialUserChange();
            addChildAt(holder, 0);
        }
        holder.setAvatar(id, url);
        return holder;
    }

    public virtual void removeAvatar(string id)
    {
        if (!_avatars.Remove(id, out var holder)) return;

        if (holder == _target) _target = null;
        holder.removeFromParent(true);
    }

    public virtual void clearFriends()
    {
        _listIdFriends.ForEach(removeAvatar);
        (_listIdFriends, _listLive) = ([], []);
    }

    public override void dispose()
    {
        GiftHelper.getInstance().removeListetenerRequestToFriend(onRequestSuccess, onRequestFail);
        base.dispose();
    }

    void addFriend(string id, AvatarHolder holder, bool lifeAvailable)
    {
        _listIdFriends.Add(id);
        if (!lifeAvailable) return;

        _listLive.Add(id);
        holder.addEventListener(TouchEvent.TOUCH, onFriendTouched);
    }

    void onFriendTouched(Event @event)
    {
        if (@event.currentTarget is not AvatarHolder holder || !holder.canSendLife()) return;

        var touch = (TouchEvent)@event;
        if (touch.getTouch(holder, TouchPhase.BEGAN) != null) _lastTapTarget = holder.id;
        if (touch.getTouch(holder, TouchPhase.ENDED) is not { } end || end.timestamp == _lastTapTimestamp
            || holder.id != _lastTapTarget || _locationsQuorlinContainer?.scrollController.moved == true) return;

        _lastTapTimestamp = end.timestamp;
        if (!ConnectDialog.showIfOffline()) sendLife(holder);
    }

    void sendLife(AvatarHolder holder)
    {
        _target = holder;
        Analytics.trackDesign(CategoryViral.FRIENDS_ON_MAP_SEND_LIFE_CLICK, 1, "");
        GiftHelper.getInstance().addListetenerRequestToFriend(onRequestSuccess, onRequestFail);
        GiftHelper.getInstance().requestToFriend(
            holder.id, SocialTexts.getText(SocialTexts.HI_KEEP_YOUR_LIFE), requestKey: "lifeSendMap", @ref: "send");
    }

    /// <summary>Nobody gets two lives.</summary>
    void onRequestSuccess(BusEvent @event)
    {
        GiftHelper.getInstance().removeListetenerRequestToFriend(onRequestSuccess, onRequestFail);
        if (_target is not { id: { } friend }) return;

        Analytics.trackDesign(CategoryViral.FRIENDS_ON_MAP_SEND_LIFE_SUCCESS, 1, "");
        GiftHelper.getInstance().sendGiftToFriend(friend, Reward.TH_LIFE);
        _target.toggleButtonLife(false);
        _target = null;
    }

    void onRequestFail(BusEvent @event)
    {
        GiftHelper.getInstance().removeListetenerRequestToFriend(onRequestSuccess, onRequestFail);
        Analytics.trackDesign(CategoryViral.FRIENDS_ON_MAP_SEND_LIFE_FAIL, 1, "");
    }
}
