using pellatrove.location;

namespace pellatrove.domain;

// How far the player has come.
public partial class User
{
    /// <summary>None when the player has not come so far.</summary>
    public virtual UserLevel? findLevel(int lvl) => levels.GetValueOrDefault(lvl);

    public virtual UserLocation? findLocation(int locationId) => locations.Find(location => location.location == locationId);

    /// <summary>The level that the player is to win next.</summary>
    public virtual int findLastLevel() => findLastLevelOnLocation(findLastOpenedLocation());

    /// <summary>The first level of a location that the player hasn't won, or else the last one.</summary>
    public virtual int findLastLevelOnLocation(int location)
    {
        if (location == 0) return 0;
        var data = LocationManager.getLocationById(location);
        var level = data.levelBegin;
        while (level < data.levelEnd && isCompleteConcreteLevel(level)) level++;
        return level;
    }

    /// <summary>The number of the last location to which the player has come, 0 for none.</summary>
    /// <param name="allowNonExists">Also a location that this version's map lacks.</param>
    public virtual int findLastOpenedLocation(bool isBonus = false, bool allowNonExists = false) => locations
        .Where(location => location.locationData.isBonus == isBonus && (allowNonExists || location.locationData.exist))
        .Select(static location => location.location)
        .DefaultIfEmpty()
        .Max();

    public virtual bool isCompleteEndLevelOnLocation(int location) =>
        isCompleteConcreteLevel(LocationManager.getLocationById(location).levelEnd);

    public virtual bool isCompleteConcreteLevel(int level) => findLevel(level)?.completed == true;

    public virtual int getLevelStar(int levelNumber) => findLevel(levelNumber)?.star ?? 0;

    public virtual int starsCount() => levels.Values.Sum(static level => level.star);

    /// <summary>Over the levels in which the player has scored at all.</summary>
    public virtual int avgScore() => (int)levels.Values
        .Where(static level => level.scores >= 1)
        .Select(static level => level.scores)
        .DefaultIfEmpty()
        .Average();

    // The following answer the number of the location to which the bonus location belongs, 0 for none.

    /// <summary>The first bonus location that isn't finished.</summary>
    public virtual int findFistOpenedBonusLocation() =>
        bonusLocations().FirstOrDefault(location => !isCompleteConcreteLevel(location.levelEnd))?.parentLocation ?? 0;

    /// <summary>The unfinished bonus location with the most won levels.</summary>
    public virtual int findBonusLocationWhichHaveMaxWinLevels()
    {
        var (found, most) = (0, 0);
        foreach (var location in bonusLocations())
        {
            var count = location.levelEnd - location.levelBegin + 1;
            var won = Enumerable.Range(location.levelBegin, int.Max(0, count)).Count(isCompleteConcreteLevel);
            if (won < count && won > most) (found, most) = (location.parentLocation, won);
        }
        return found;
    }

    /// <summary>The last bonus location in which the player has more stars than open it.</summary>
    public virtual int findBonusLocationWhichNeedMinStarsForOpen() => bonusLocations()
        .LastOrDefault(static location => LocationManager.getCurrentStarsByLocation(location) > location.needStars)
        ?.parentLocation ?? 0;

    IEnumerable<LocationData> bonusLocations() =>
        locations.Select(static location => location.locationData).Where(static location => location.isBonus);
}
