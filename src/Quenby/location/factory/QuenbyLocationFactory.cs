/*
 * Decides which locations share a map and which resources that map needs.
 * getLocationGroupForLocationId picks the group, and getLocationsConfig makes its configuration
 * once and keeps it in _configuration. On the way addLocationResources adds the pictures and
 * archives, with the dishes of the scenes told there.
 */
using pellatrove.assets;
using pellatrove.domain;
using pellatrove.domain.speak;
using pellatrove.location;
using pellatrove.quorlin.location;
using quenby.loader;
using quenby.quorlin.location;

namespace quenby.location.factory;

/// <summary>Makes this game's locations. Each map shows three of them, a bonus location has one of its own.</summary>
public class QuenbyLocationFactory : LocationFactory
{
    const int IN_A_ROW = 3;

    public override ILocation createLocationObject(AssetsLibrary locationGraphics, LocationConfiguration locationConfig,
        List<LocationData> locations, LevelsManager levelsManager) =>
        new QuenbyLocation(locationGraphics, locationConfig, locations, levelsManager);

    public override List<LocationData> getLocationGroupForLocationId(int locationNum)
    {
        var location = LocationManager.getLocationById(locationNum);
        if (location.isBonus) return [location];

        // Integer division finds the first of the three. For 5 it is (5 - 1) / 3 * 3 + 1 = 4, so
        // the group is 4, 5 and 6, and 3 still belongs to 1, 2 and 3.
        var first = (locationNum - 1) / IN_A_ROW * IN_A_ROW + 1;
        return [.. Enumerable.Range(first, IN_A_ROW).Select(LocationManager.getLocationById)];
    }

    public override LocationConfiguration getLocationsConfig(List<LocationData> locations)
    {
        // The joined numbers are both the key and part of the path: 4, 5 and 6 give
        // location4_5_6/location4_5_6.zip. The same locations in another order would make another
        // key.
        var key = string.Join('_', locations.Select(static location => location.location));
        if (_configuration.TryGetValue(key, out var known)) return known;

        var config = new LocationConfiguration { quorlinPath = $"quorlinLocations/location{key}/location{key}.zip" };
        addLocationResources(locations, config, Repository.getInstance().gameConfig.speakConfig);
        return _configuration[key] = config;
    }

    public override void addLocationResources(List<LocationData> locations, LocationConfiguration conf, SpeakConfig? speakConfig)
    {
        foreach (var location in locations)
        {
            // A scene with location 0 is counted as 1, so its dishes come with location 1. Without
            // a speakConfig no dishes are added.
            var number = location.location;
            conf.locationResources.AddRange(
                getLocationIconPath(location), getLocationStoryAvatarPath(number),
                $"locations/locationComplete/location_complete_{number}.jpg", $"locations_zip/location_{number}.zip");

            // What is told in no certain location is told early.
            foreach (var scene in speakConfig?.listData.FindAll(scene => int.Max(1, scene.location) == number) ?? [])
                conf.locationResources.AddRange((scene.dishs ?? []).Select(static dish => $"{QuenbyCoreLoader.DISH_ICON}{dish}.png"));
        }
    }

    public static string getLocationIconPath(LocationData locationData) =>
        $"locations/locationPosters/location_icon_{locationData.location}.png";

    public static string getLocationStoryAvatarPath(int avatarId) => $"locations/avatar/round_avatar_{avatarId}.png";
}
