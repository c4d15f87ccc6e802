using pellatrove.domain;
using pellatrove.location;

namespace quenby.windows.mapMenuDialog.overwiew;

/// <summary>A location to which the player hasn't come yet.</summary>
public class QuenbyOverviewMapItemLock(LocationData locationData) : QuenbyOverviewMapItem(locationData)
{
    /// <summary>So many locations lie on one map.</summary>
    const int GROUP = 3;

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

    bool isMapReached()
    {
        var first = (parentLocation - 1) / GROUP * GROUP + 1;
        return Enumerable.Range(first, GROUP).Any(location => user.findLocation(location) != null);
    }
}
