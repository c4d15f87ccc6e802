using pellatrove.domain;
using pellatrove.domain.speak;
using pellatrove.misc;
using Xunit;

namespace pellatrove.location;

public sealed class LocationTests : System.IDisposable
{
    public LocationTests() => LocationManager.parseLocations(
        [location(3, 41), location(1, 1), location(3, 21), location(1003, 1001, isBonus: true), location(2, 11, exists: false)]);

    public void Dispose()
    {
        LocationManager.parseLocations(null);
        Repository.getInstance().isMobile = false;
    }

    [Fact]
    public void The_map_has_existing_locations_in_order()
    {
        Assert.Equal([1, 3], LocationManager.sortLocation.Select(data => data.location));
        Assert.Equal([1003], LocationManager.sortBonusLocation.Select(data => data.location));
        Assert.Equal(3, LocationManager.getLastExistingLocation()!.location);

        LocationManager.parseLocations(null);
        Assert.Empty(LocationManager.sortLocation);
    }

    [Fact]
    public void Levels_lie_in_locations()
    {
        Assert.Equal([1, 2, 3, 1],
            new[] { 10, 11, 30, 45 }.Select(level => LocationManager.getLocationFromLevel(level)!.location));
        Assert.Null(LocationManager.getLocationFromLevel(45, allowNull: true));
    }

    [Fact]
    public void The_next_locations_are_fetched_once_each()
    {
        var downloader = new Downloader(new Factory());
        List<LocationData> shown = [LocationManager.getLocationById(1), LocationManager.getLocationById(2)];

        downloader.checkSilentDownload(shown);
        Assert.Empty(downloader.checkedPaths);

        Repository.getInstance().isMobile = true;
        downloader.checkSilentDownload(shown);
        Assert.Equal(["location1", "location2", "location3", "location1003"],
            downloader.checkedPaths.Select(path => path.Split('/')[1]));
    }

    static ValueMap location(int number, int firstLevel, bool exists = true, bool isBonus = false) => new()
    {
        ["location"] = (double)number,
        ["levelBegin"] = (double)firstLevel,
        ["levelEnd"] = firstLevel + 9.0,
        ["exist"] = exists,
        ["isBonus"] = isBonus,
        ["bonusLocation"] = number == 3 ? 1003.0 : 0.0,
    };

    class Factory : LocationFactory
    {
        public override void addLocationResources(
            List<LocationData> locations, LocationConfiguration conf, SpeakConfig? speakConfig)
        { }
    }

    class Downloader : LocationDownloader
    {
        public readonly List<string> checkedPaths = [];

        public Downloader(LocationFactory factory) => _locationFactory = factory;

        public override bool processResource(string? libId)
        {
            checkedPaths.Add(libId!);
            return false;
        }
    }
}
