using corvant;
using corvant.data;
using dorrel.console;
using pellatrove.domain;
using pellatrove.domain.top;
using pellatrove.location;
using pellatrove.quorlin.location;
using pellatrove.social;
using pellatrove.ui.map;
using quorlin.display;
using vantex.events;
using vantex.geom;

namespace pellatrove.state;

/// <remarks>This part moves the map, and the player and the friends on it.</remarks>
public partial class MapState
{
    protected const float SCROLLING = 0.8f;
    const float ZOOMING = 1, WALK = 2, WELCOME = 0.5f;

    /// <summary>The kind of a friend's avatar.</summary>
    const int FRIEND = 3;

    /// <summary>The friends who have a place, one at a level.</summary>
    protected List<SocialUser> _currentlyShownPlayersAvatars = [];

    /// <summary>Where the player's avatar stands, 0 for nowhere.</summary>
    protected int _currentAvatarLevel;

    // The map

    /// <summary>The place of a level in the space of the avatars; none for a level that isn't shown.</summary>
    /// <param name="forAvatarHolder">Where an avatar stands, and not the middle of the level's point.</param>
    public virtual Point? getHolderPoint(int lv, bool forAvatarHolder)
    {
        if (_location.findHolder(lv) is not { parent: { } parent } holder) return null;

        var area = holder.bounds;
        var place = forAvatarHolder ? new Point(holder.x, holder.y) : new Point(area.x + area.width / 2, area.y + area.height / 2);
        return _avatarsLayer.globalToLocal(parent.localToGlobal(place));
    }

    public virtual void setMapPosition() => centeredMap(false);

    /// <summary>Brings the chosen level, or else the one that the player has to win, to the middle.</summary>
    public virtual void centeredMap(bool animate)
    {
        var level = _level;
        if (!isShown(level)) level = _repository.user.findLastLevel();
        if (!isShown(level)) level = _repository.user.findLastLevelOnLocation(_locationsData[^1].location);
        var place = getHolderPoint(level, false) ?? _location.center;
        scrollMap(place.x, place.y, animate);
    }

    public virtual void scrollMap(float pX, float pY, bool animate, float duration = SCROLLING)
    {
        var zoom = _locationsContainer.zoom;
        _locationsContainer.scrollController.setScrollTo(pX * zoom, pY * zoom, animate, duration);
    }

    public virtual void scrollMapToLevel(int level)
    {
        var place = getHolderPoint(level, false) ?? _location.center;
        scrollMap(place.x, place.y, false);
    }

    public virtual void zoomLocation(float zoom, bool animate)
    {
        if (animate) TweenLite.to(_locationsContainer, ZOOMING, new TweenLiteVars().prop("zoom", zoom));
        else _locationsContainer.zoom = zoom;
    }

    /// <summary>Points at the levels of a location in which there are stars to win.</summary>
    public virtual void scrollAndShowStars(LocationData location, bool animate)
    {
        _location.showStarsHint(location, _hintLayer);
        var middle = location.levelBegin + (int)((location.levelEnd - location.levelBegin) * 0.5);
        if (getHolderPoint(middle, false) is { } place) scrollMap(place.x, place.y, animate);
    }

    /// <summary>Where the player can earn stars for a bonus location.</summary>
    public virtual void showEarnStars(LocationData earnLocation)
    {
        if (!_locationsData.Exists(part => part.location == earnLocation.location))
            _repository.stateManager.manualStateRequest(
                MAP_STATE, new GameStateData { location = earnLocation, showStarsHint = !earnLocation.isBonus });
        else if (!earnLocation.isBonus) scrollAndShowStars(earnLocation, true);
    }

    public virtual DisplayObject? getBonusStateView(int locationId) =>
        _location.locationMc.getChildByName(LocationUI.BONUS_CLICK_AREA_PREFIX + locationId);

    // The player

    /// <summary>Lets the player's avatar walk from the level that was just won to the next one.</summary>
    /// <param name="callback">None only places it.</param>
    public virtual void startAvatar(Action? callback)
    {
        var here = location.location;
        var level = _repository.user.findLastLevelOnLocation(here);
        var start = _levelResult.endedLevel is { } ended && ended.level + 1 == level ? ended.level : level;
        var isShown = _location.findHolder(level) != null && (start == LocationManager.getLastExistingLocation()?.levelEnd
            || !_repository.user.isCompleteEndLevelOnLocation(here));
        Cc.logch(LOG, "startAvatar", isShown);
        if (isShown)
        {
            moveAvatarToLevel(userId, start, level, WALK, _repository.socialUser!.photo, callback);
            return;
        }
        _avatarsLayer.removeAvatar(userId);
        callback?.Invoke();
    }

    public virtual void moveAvatarToLevel(
        string avatarId, int levelFrom, int levelTo, float durationSec, string? photo, Action? callback)
    {
        _currentAvatarLevel = levelFrom == 0 ? 0 : levelTo;
        if (levelFrom == 0 || getHolderPoint(levelTo, true) is not { } target)
        {
            callback?.Invoke();
            return;
        }
        var avatar = _avatarsLayer.getAvatar(avatarId) ?? _avatarsLayer.addAvatar(avatarId, photo);
        avatar.removeTween();
        var start = getHolderPoint(levelFrom, true) ?? target;
        (avatar.x, avatar.y) = (start.x, start.y);
        if (callback == null) return;

        avatar.moveTo(target.x, target.y, levelFrom == levelTo ? 0 : durationSec, _ => avatarMovementComplete(levelFrom, levelTo, callback));
    }

    /// <summary>The level's point welcomes the player.</summary>
    public virtual void avatarMovementComplete(int levelFrom, int levelTo, Action callback)
    {
        TweenLite.killTweensOf(_location.findLabelOrEvent(levelFrom));
        if (_location.findLabelOrEvent(levelTo) is { } point)
            TweenLite.to(point, WELCOME, new TweenLiteVars().scale(1).onComplete(callback));
        else callback();
    }

    // Friends

    public virtual void updateAvatars()
    {
        GameTopHelper.getInstance().addEventListener(Event.COMPLETE, updateFriendsTop);
        GameTopHelper.getInstance().friendsTop();
    }

    /// <summary>Of several friends at a level, the first one is shown.</summary>
    public virtual void updateFriendsTop(Event @event)
    {
        GameTopHelper.getInstance().removeEventListener(Event.COMPLETE, updateFriendsTop);
        _avatarsLayer.clearFriends();
        _currentlyShownPlayersAvatars = [];
        foreach (var friend in GameTopHelper.getInstance().friendsTopCache ?? [])
        {
            if (!isShown(friend.level) || _currentlyShownPlayersAvatars.Exists(other => other.level == friend.level)) continue;
            if (getHolderPoint(friend.level, true) is not { } place) continue;

            _avatarsLayer.addAvatar(friend.userId!, friend.photo, isFriend: true, lifeAvailable: true, FRIEND).moveTo(place.x, place.y, 0);
            _currentlyShownPlayersAvatars.Add(friend);
        }
    }

    public virtual void onUpdateAvatarsAfterSync(Event @event)
    {
        if (active) updateAvatars();
    }

    /// <summary>An avatar that walks goes on.</summary>
    public virtual void updateAvatarsPositions()
    {
        if (_currentAvatarLevel != 0) place(_avatarsLayer.getAvatar(userId), _currentAvatarLevel);
        foreach (var friend in _currentlyShownPlayersAvatars) place(_avatarsLayer.getAvatar(friend.userId!), friend.level);
    }

    void place(AvatarHolder? avatar, int level)
    {
        if (avatar is { isMoving: false } && getHolderPoint(level, true) is { } point) (avatar.x, avatar.y) = (point.x, point.y);
    }

    bool isShown(int level) => level != 0
        && _locationsData.Min(static part => part.levelBegin) <= level && level <= _locationsData.Max(static part => part.levelEnd);
}
