using dorrel.console;
using injection;
using pellatrove.domain;
using pellatrove.loader;
using pellatrove.loader.nativeLoaders;
using vantex.events;

namespace pellatrove.location;

/// <summary>Fetches the next locations while the player looks at the map, so that they open without a wait.</summary>
public class LocationDownloader
{
    /// <summary>How many locations after the shown ones are fetched.</summary>
    public const int LOCATIONS_TO_CHECK = 2;

    const string CHANNEL = "LocationDownloader";

    [Injected] protected LocationFactory _locationFactory;

    protected CoreResourceLoader _loader = new("LocationLoader");
    protected VersionsFactory _versionFactory = ApplicationConfig.getInstance().versionsFactory;

    public LocationDownloader()
    {
        _loader.start();
        _loader.addEventListener(CoreResourceLoader.COMPLETE, onAllCompelte);
    }

    public virtual void checkSilentDownload(List<LocationData> locationsData)
    {
        if (!Repository.getInstance().isMobile) return;
        foreach (var config in locationsData.SelectMany(ahead).SelectMany(configurations).Distinct().ToList())
            checkAndDownloadLocation(config);
    }

    public virtual void checkAndDownloadLocation(LocationConfiguration location)
    {
        if (processResource(location.quorlinPath))
            Cc.logch(CHANNEL, $"Downloading location {location.quorlinPath} in background");
        foreach (var resource in location.locationResources)
            if (processResource(resource))
                Cc.logch(CHANNEL, $"Downloading location's resource {resource} in background");
    }

    /// <summary>The file is only kept on the device; whoever needs it decodes it.</summary>
    public virtual ResourceLoadParams createParams(string libId) =>
        new() { libId = libId, autoRemoveItemFromLoader = true, ignoreErrors = true };

    /// <returns>Whether a download began.</returns>
    public virtual bool processResource(string? libId)
    {
        if (libId == null || !resourceExists(libId) || !needDownLoad(libId)) return false;
        _loader.addLibWithParams(libId, createParams(libId));
        return true;
    }

    public virtual void onAllCompelte(Event @event) => _loader.removeAll();

    public virtual bool resourceExists(string libId) => _versionFactory.hasStaticFile(libId);

    public virtual bool needDownLoad(string libId) => !_loader.localLoader.hasLib(libId) && !_loader.embedLoader.hasLib(libId);

    static IEnumerable<int> ahead(LocationData location) =>
        Enumerable.Range(location.location, LOCATIONS_TO_CHECK + 1).Where(LocationManager.getAllLocationData().ContainsKey);

    IEnumerable<LocationConfiguration> configurations(int location)
    {
        var group = _locationFactory.getLocationGroupForLocationId(location);
        return group.Where(member => member.numBonusLocation != 0)
            .Select(member => _locationFactory.getLocationGroupForLocationId(member.numBonusLocation))
            .Prepend(group)
            .Select(_locationFactory.getLocationsConfig);
    }
}
