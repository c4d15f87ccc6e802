using dorrel.console;
using pellatrove.domain;
using pellatrove.misc;

namespace pellatrove.location;

/// <summary>The table of the map's locations, as the server's configuration describes them.</summary>
public class LocationManager
{
    public const int MAX_LINEAR_LOCATIONS = 100;
    public const int MAX_LINEAR_LEVELS = 10000;

    protected static Dictionary<int, LocationData> _allLocationData = [];

    protected static List<LocationData> _sortLocation = [];
    protected static List<LocationData> _sortBonusLocation = [];

    /// <summary>The ordinary locations of this version's map, by number.</summary>
    public static List<LocationData> sortLocation => _sortLocation;

    public static List<LocationData> sortBonusLocation => _sortBonusLocation;

    /// <param name="locations">A later location takes the place of an earlier one with its number.</param>
    public static void parseLocations(List<object?>? locations)
    {
        _allLocationData = [];
        foreach (var location in (locations ?? []).Select(data => new LocationData(data as ValueMap)))
            _allLocationData[location.location] = location;
        _sortLocation = sorted(isBonus: false);
        _sortBonusLocation = sorted(isBonus: true);
    }

    /// <summary>An unknown number gives an empty location.</summary>
    public static LocationData getLocationById(int location)
    {
        if (_allLocationData.TryGetValue(location, out var data)) return data;
        Cc.error($"There is no hardcoded levels for location {location}");
        return new LocationData();
    }

    /// <summary>The location that holds a level.</summary>
    /// <param name="allowNull">None for a level beyond all locations, instead of the first location.</param>
    public static LocationData? getLocationFromLevel(int level, bool allowNull = false) =>
        _allLocationData.Values.FirstOrDefault(location => location.levelBegin <= level && level <= location.levelEnd)
        ?? (allowNull ? null : getLocationById(1));

    public static Dictionary<int, LocationData> getAllLocationData() => _allLocationData;

    public static bool isLocationExist(int location) => _allLocationData.GetValueOrDefault(location)?.exist == true;

    public static LocationData? getLastExistingLocation() => _sortLocation.LastOrDefault();

    public static bool isBonusLocation(int locId) => getLocationById(locId).isBonus;

    /// <summary>The stars that the player has won in a location.</summary>
    public static int getCurrentStarsByLocation(LocationData locationData)
    {
        var user = Repository.getInstance().user;
        var stars = 0;
        for (var level = locationData.levelBegin; level <= locationData.levelEnd; level++)
            stars += int.Max(0, user.findLevel(level)?.star ?? 0);
        return stars;
    }

    static List<LocationData> sorted(bool isBonus)
    {
        var found = _allLocationData.Values.Where(location => location.exist && location.isBonus == isBonus).ToList();
        ArrayUtils.sortFunc(found, (a, b) => a.location.CompareTo(b.location));
        return found;
    }
}
