using dorrel.console;
using pellatrove.domain;
using pellatrove.domain.answers;
using pellatrove.location;
using pellatrove.misc;
using vantex.errors;
using static pellatrove.localProgress.user.LocalRecords;

namespace pellatrove.localProgress.user;

/// <summary>The player's locations in the game's own copy of the player.</summary>
public class LocalUserLocationsProcessor(LocalUserDataProcessor dataProcessor)
{
    const string CHANNEL = "LocalUserLocationsProcessor";

    readonly LocalRecords _locations = new("location");

    public virtual void setLocations(List<object?>? locations)
    {
        Cc.log("LocalUserLocationsProcessor :: setLocations : count(locations) == ", locations?.Count ?? -1);
        _locations.items = locations;
    }

    public virtual void setLocationsIfEmpty(List<object?>? locations)
    {
        if (_locations.items == null) setLocations(locations);
    }

    public virtual void updateFromResponse(ValueMap updatedData)
    {
        foreach (var key in new[] { "rewardLocation", "rewardBonusLocation" })
            if (updatedData.part(key)?.part("location") is { } opened) updateLocationFromResponse(opened);
        if (updatedData.part("location") is { } location) updateLocationFromResponse(location);
        foreach (var each in updatedData.parts("locations")) updateLocationFromResponse(each);
    }

    public virtual void updateLocationFromResponse(ValueMap updatedLocation)
    {
        _locations.put(updatedLocation);
        dataProcessor.userChanged = true;
    }

    /// <summary>All levels of a location are won. Answers its record.</summary>
    public virtual ValueMap completeLocation(int locationId)
    {
        var location = findLocation(locationId) ?? throw new Error("Never supposed to be here");
        if (location.flag("completed")) return location;

        location["completed"] = true;
        location["isChanged"] = true;
        dataProcessor.userChanged = true;
        return location;
    }

    /// <summary>The record of the bonus location that the stars of a location have just opened; none when they haven't.</summary>
    public virtual ValueMap? tryOpenBonusLocation(int locationId)
    {
        var location = LocationManager.getLocationById(locationId);
        var bonus = location.numBonusLocation;
        if (bonus == 0 || findLocation(bonus) != null) return null;

        var stars = dataProcessor.levels.getStarsFromTo(location.levelBegin, location.levelEnd);
        return stars >= LocationManager.getLocationById(bonus).needStars ? createLocation(bonus) : null;
    }

    public virtual ValueMap openNextLocation(int locationId) => createLocation(locationId + 1);

    /// <summary>The record of a location, a new one if there is none.</summary>
    public virtual ValueMap createLocation(int locationNumber)
    {
        if (findLocation(locationNumber) is { } known) return known;

        var location = new ValueMap
        {
            ["lastRestoreTime"] = 0,
            ["opened"] = true,
            ["updated"] = "",
            ["added"] = "",
            ["addedMs"] = 0,
            ["completed"] = false,
            ["bonus"] = locationNumber > LocationManager.MAX_LINEAR_LOCATIONS,
            ["reqLv"] = null,
            ["coins"] = 0,
            ["medal"] = 0,
            ["catShowed"] = false,
            ["location"] = locationNumber,
            ["showed"] = false,
            ["mailboxRewarded"] = false,
        };
        UserLocalTimestamp.updateLocationAdded(location, -1);
        _locations.add(location);
        dataProcessor.userChanged = true;
        return location;
    }

    public virtual ValueMap? findLocation(int locationId) => _locations.find(locationId);

    public virtual void updateCatShowed(int locatinId, bool catShowed) => updateBoolField(locatinId, "catShowed", true);

    public virtual void updateBoolField(int locatinId, string propertyName, bool value)
    {
        if (findLocation(locatinId) is not { } location)
        {
            Cc.warnch(CHANNEL, $"Can't update {propertyName}. Location {locatinId} doen't exits");
            return;
        }
        location[propertyName] = value;
        location[NEED_SYNC] = true;
        dataProcessor.userChanged = true;
    }

    /// <summary>The server knows this one.</summary>
    public virtual void makeLocationSynced(int locatinId)
    {
        if (findLocation(locatinId) is not { } location)
        {
            Cc.warnch(CHANNEL, $"Can't make location synced. Location {locatinId} doen't exits");
            return;
        }
        location.Remove(NEED_SYNC);
        dataProcessor.userChanged = true;
    }

    public virtual void makeAllLocationsSynced()
    {
        if (_locations.items == null) Cc.error("LocalUserLocationsProcessor :: makeAllLocationsSynced : _locations is not initialized!");
        _locations.makeSynced();
    }
}
