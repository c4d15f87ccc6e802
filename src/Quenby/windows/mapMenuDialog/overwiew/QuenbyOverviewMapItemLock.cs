using pellatrove.domain;
using pellatrove.location;

namespace quenby.windows.mapMenuDialog.overwiew;

/// <summary>A location to which the player hasn't come yet.</summary>
public class QuenbyOverviewMapItemLock(LocationData locationData) : QuenbyOverviewMapItem(locationData)
{
    public override string getTemplateName() => "overviewMapItemLock.json";

    public override void updateLocation()
    {
        _highlightBg.visible = false;
        showDone(false);
        updateStarsProgress();
        _tfTtitle.text = _locationData.isBonus
            ? levelsText("txtUnlockLevels", LocationManager.getLocationById(parentLocation))
            : text("txtUnlock");
        _buttonPlay.visible = user.findLocation(_locationData.location) != null || (_locationData.isBonus && isMapReached());
        if (_buttonPlay.visible) _buttonPlayLabel.text = text("btnPlay");
    }

    bool isMapReached() => _repository.locationFactory.getLocationGroupForLocationId(parentLocation)
        .Exists(location => user.findLocation(location.location) != null);
}
