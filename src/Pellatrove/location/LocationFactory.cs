using pellatrove.assets;
using pellatrove.domain;
using pellatrove.domain.speak;
using pellatrove.locale;
using pellatrove.quorlin.location;
using vantex.errors;

namespace pellatrove.location;

/// <summary>
/// Makes what the map shows of a group of locations, and lets its graphics go when no screen needs them any more. The first
/// location of a group names it.
/// </summary>
public class LocationFactory
{
    protected Dictionary<string, LocationConfiguration> _configuration = [];

    /// <summary>How many screens use the graphics of a group.</summary>
    protected Dictionary<string, int> _lockData = [];

    public virtual ILocation createLocation(List<LocationData> locationsData, LevelsManager levelsManager)
    {
        var config = getLocationsConfig(locationsData);
        var location = createLocationObject(AssetManager.getByName(config.quorlinPath)!, config, locationsData, levelsManager);
        noAnimationsHandler(location);
        return location;
    }

    public virtual ILocation createLocationObject(AssetsLibrary locationGraphics, LocationConfiguration locationConfig,
        List<LocationData> locations, LevelsManager levelsManager) =>
        new Location(locationGraphics, locationConfig, locations, levelsManager);

    /// <summary>The archive of the group's graphics, when it must still be loaded.</summary>
    public virtual LocationPartData? getLocationZipInfo(List<LocationData> locations) =>
        getLocationsConfig(locations)?.quorlinPath is { } path && AssetManager.getByName(path) == null
            ? new LocationPartData(path, path, "zip")
            : null;

    public virtual LocationPartData? getBackTransitionsLocationsZipInfo(List<LocationData> locations) => null;

    public virtual string getLocationTitle(int locationNum) => T.domainText("title", getLocationId(locationNum));

    public virtual string getLocationCompleteTitle(int locationNum) => T.domainText("complete", getLocationId(locationNum));

    /// <summary>The locations that the map shows together with this one.</summary>
    public virtual List<LocationData> getLocationGroupForLocationId(int locationNum) =>
        [LocationManager.getLocationById(locationNum)];

    public virtual LocationConfiguration getLocationsConfig(List<LocationData> locations)
    {
        var key = locations[0].location.ToString();
        if (_configuration.TryGetValue(key, out var known)) return known;

        var config = new LocationConfiguration { quorlinPath = $"quorlinLocations/location{key}/location{key}.zip" };
        addLocationResources(locations, config, null);
        return _configuration[key] = config;
    }

    /// <summary>Each game adds the files of its own.</summary>
    public virtual void addLocationResources(
        List<LocationData> locations, LocationConfiguration conf, SpeakConfig? speakConfig) =>
        throw new Error("Override me");

    public virtual string getLocationId(int locationNum) => $"location{locationNum}";

    public virtual void noAnimationsHandler(ILocation location) { }

    public virtual string getLocationLockKey(List<LocationData> locationsData) =>
        string.Concat(locationsData.ConvertAll(data => data.location));

    public virtual void lockLocationAssets(List<LocationData> locationsData)
    {
        var key = getLocationLockKey(locationsData);
        _lockData[key] = _lockData.GetValueOrDefault(key) + 1;
    }

    public virtual void unlockLocationAssets(List<LocationData> locationsData)
    {
        if (_lockData.Count == 0) return;
        var key = getLocationLockKey(locationsData);
        _lockData[key] = int.Max(0, _lockData.GetValueOrDefault(key) - 1);
        if (_lockData[key] == 0) AssetManager.getByName(getLocationsConfig(locationsData).quorlinPath)?.destroy();
    }
}
