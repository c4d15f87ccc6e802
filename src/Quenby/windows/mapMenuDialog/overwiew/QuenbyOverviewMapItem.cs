/*
 * Fills one row of the location list with title, levels, progress and photos, and leads to the
 * location when asked. updateLocation first puts everything that depends on the location back to
 * its hidden state, then lets the star progress show what applies. A regular location counts its
 * own stars; a bonus one shows the stars that open it, or its levels once it is open. Rows are
 * used again through reInit, while setSelected and updateAvatars add what the list knows about the
 * player and friends.
 */
using injection;
using pellatrove.domain;
using pellatrove.locale;
using pellatrove.location;
using pellatrove.quorlin.images;
using pellatrove.state;
using pellatrove.windows.mapMenuDialog.overview;
using quenby.location.factory;
using quorlin.display;
using quorlin.text;

namespace quenby.windows.mapMenuDialog.overwiew;

/// <summary>A location in the list of all: what the player has won there, who else has come so far, and the way to it.</summary>
[ElementMoved("ContainerLocationImg", "Avatar.ContainerAvatar")]
public class QuenbyOverviewMapItem(LocationData locationData) : OverviewMapItem(locationData)
{
    const double PHOTO_SIZE = 46;
    /// <summary>
    /// The most stars one level gives, from which the total of a location is worked out.
    /// </summary>
    const int STARS_OF_LEVEL = 3;

    /// <summary>The map shows this location.</summary>
    [Element("OverviewSelectedBg")] protected DisplayObject _highlightBg;

    // The end of a location that is done looks different.
    [Element("MedalGoldBg")] protected DisplayObject _medal;
    [Element("OverviewDefaultRibbon")] protected DisplayObject _defaultRibbon;
    [Element("OverviewCurrentRibbon")] protected DisplayObject _goldRibbon;

    /// <summary>
    /// Nullable, so a layout may do without the player's photo; the friends' places are expected to
    /// be there.
    /// </summary>
    [Element("SmallAvatarPlayer")] protected DisplayObjectContainer? _avatarPlayer;
    [Element("SmallAvatarPlayer.ContainerAvatar")] protected DisplayObjectContainer? _avatarPlayerContainer;
    [Element("SmallAvatarFriends_1")] protected DisplayObjectContainer _avatarFriend1;
    [Element("SmallAvatarFriends_1.ContainerAvatar")] protected DisplayObjectContainer _avatarFriend1Container;
    [Element("SmallAvatarFriends_2")] protected DisplayObjectContainer _avatarFriend2;
    [Element("SmallAvatarFriends_2.ContainerAvatar")] protected DisplayObjectContainer _avatarFriend2Container;
    [Element("SmallAvatarFriends_3")] protected DisplayObjectContainer _avatarFriend3;
    [Element("SmallAvatarFriends_3.ContainerAvatar")] protected DisplayObjectContainer _avatarFriend3Container;
    [Element("tfLevel")] protected TextField _tfLevel;

    public override void reInit(LocationData locationData)
    {
        // Photos belong to the former location and are disposed of before the row takes the new
        // one.
        removePhotos();
        base.reInit(locationData);
    }

    public override void updateLocation()
    {
        // Starts from hidden, because a row that is used again still shows the state of its last
        // location.
        _levelsIcon?.visible = _highlightBg.visible = false;
        _starIcon.visible = _tfStarsCount.visible = false;
        // Has to come before updateStarsProgress, which for a regular location only ever turns the
        // done look on.
        showDone(false);
        _buttonPlayLabel.text = text("btnPlay");
        // Bonus locations are titled by their rank in sortBonusLocation, counted from one: the
        // entry at index 0 becomes 1.
        _tfTtitle.text = _locationData.isBonus
            ? T.domainText("common", "candyfactory_title", [LocationManager.sortBonusLocation.IndexOf(_locationData) + 1])
            : _repository.locationFactory.getLocationTitle(_locationData.location);
        _tfLevel.visible = !_locationData.isBonus;
        if (_tfLevel.visible) _tfLevel.text = levelsText("txtLevels", _locationData);
        updateStarsProgress();
        showPicture(QuenbyLocationFactory.getLocationIconPath(_locationData));
    }

    // What the player has won

    public override void updateStarsProgress()
    {
        if (_locationData.isBonus) updateBonusStarProgress();
        else updateRegularStarProgress();
    }

    public virtual void updateBonusStarProgress()
    {
        // Null means that the user has no record of this bonus location.
        _bonusUserLocation = user.findLocation(_locationData.location);
        var (collected, needed) = (parentStars(), _locationData.needStars);
        // Closed only when both hold. With 20 of 30 stars and no record the row shows 20/30; with
        // a record it counts as open even at 20.
        if (collected < needed && _bonusUserLocation == null)
        {
            updateStarValues(collected, needed);
            return;
        }
        _enableBonusLocation = true;
        _starIcon.visible = _tfStarsCount.visible = false;
        updateLevelsProgress();
        // Takes its answer from the icon, so it must follow updateLevelsProgress, and it brings
        // the medal and ribbons into line.
        showDone(_levelDoneIcon.visible);
        _levelsIcon?.visible = true;
    }

    public virtual void updateRegularStarProgress()
    {
        _enableBonusLocation = true;
        // Both ends count: levels 11 to 20 are 10 levels, which makes 30 stars.
        var levels = _locationData.levelEnd - _locationData.levelBegin + 1;
        updateStarValues(LocationManager.getCurrentStarsByLocation(_locationData), STARS_OF_LEVEL * levels);
    }

    public virtual void updateStarValues(int collected, int needed)
    {
        // The first test keeps a location that needs no stars from looking done at 0/0.
        if (needed > 0 && collected >= needed) showDone(true);
        _tfStarsCount.text = $"{collected}/{needed}";
        _starIcon.visible = _tfStarsCount.visible = true;
        // Stars and the count of levels take turns, so showing one hides the other.
        _levelsIcon?.visible = false;
        _tfLevelCount?.visible = false;
    }

    /// <summary>
    /// Only turns the highlight on. updateLocation turns it off, so this has to be called after it.
    /// </summary>
    public virtual void setSelected() => _highlightBg.visible = true;

    // Who has come so far

    /// <summary>The player hides the friends, and only the first three of them are seen.</summary>
    /// <param name="friendAvatars">Addresses of their photos.</param>
    public virtual void updateAvatars(List<string?>? friendAvatars, bool showAvatar)
    {
        _avatarPlayer?.visible = showAvatar;
        if (showAvatar) addPhoto(_avatarPlayerContainer, _repository.socialUser?.photo);

        // An empty list stands in both when the player is shown and when there are no friends, so
        // the lines below need no further checks.
        var friends = showAvatar ? [] : friendAvatars ?? [];
        // Places open in the order 2, 3, 1: one friend shows the second, two add the third, and
        // three add the first.
        _avatarFriend1.visible = friends.Count > 2;
        _avatarFriend2.visible = friends.Count > 0;
        _avatarFriend3.visible = friends.Count > 1;
        // A single friend goes to place 2, the only one visible then; the order below would put
        // the photo into the hidden place 3.
        if (friends.Count == 1)
        {
            addPhoto(_avatarFriend2Container, friends[0]);
            return;
        }
        // For two friends A and B, A goes to place 3 and B to place 2. A third goes to place 1.
        DisplayObjectContainer[] places = [_avatarFriend3Container, _avatarFriend2Container, _avatarFriend1Container];
        // Stops at the shorter of the two, so a fourth friend is left out and two friends leave
        // place 1 without a photo.
        for (var i = 0; i < friends.Count && i < places.Length; i++) addPhoto(places[i], friends[i]);
    }

    // Going there

    public override void checkoutToLocation()
    {
        // When a map is already the current state it shows the earned stars itself, and no new
        // state is asked for. From elsewhere a map state is requested, with the hint about stars
        // only for regular locations.
        if (_repository.stateManager.currentState is MapState map) map.showEarnStars(_locationData);
        else
            _repository.stateManager.manualStateRequest(
                GameState.MAP_STATE, new GameStateData { location = _locationData, showStarsHint = !_locationData.isBonus });
        // Runs on both ways, so the list doesn't stay over the map.
        _repository.dialogManager.closeAll();
    }

    /// <summary>
    /// Puts the range into the translated text: levels 11 and 20 become 11 - 20.
    /// </summary>
    protected static string levelsText(string id, LocationData location) =>
        text(id).Replace("{{levels}}", $"{location.levelBegin} - {location.levelEnd}");

    /// <summary>
    /// Switches the four parts together, so that just one of the two ribbons is visible.
    /// </summary>
    protected void showDone(bool isDone)
    {
        _levelDoneIcon.visible = _medal.visible = _goldRibbon.visible = isDone;
        _defaultRibbon.visible = !isDone;
    }

    void removePhotos()
    {
        _avatarPlayerContainer?.removeChildren(dispose: true);
        foreach (var place in new[] { _avatarFriend1Container, _avatarFriend2Container, _avatarFriend3Container })
            place.removeChildren(dispose: true);
    }

    static void addPhoto(DisplayObjectContainer? place, string? photo)
    {
        // Emptying the place first means a second call replaces the photo instead of laying
        // another on it. With no place, no loader is made either.
        place?.removeChildren(dispose: true);
        place?.addChild(new AvatarLoader(photo, PHOTO_SIZE, PHOTO_SIZE));
    }
}
