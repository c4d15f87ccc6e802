using pellatrove.location;

namespace com.morvane.pellatrove.analytics;

/// <summary>Names how far levels have come.</summary>
public static class CategoryProgression
{
    public const string STATUS_START = "Start";
    public const string STATUS_FAIL = "Fail";
    public const string STATUS_COMPLETE = "Complete";

    /// <summary>Names the location that holds a level.</summary>
    public static string areaLocationByLevel(int level) => Analytics.areaLocation(LocationManager.getLocationFromLevel(level, allowNull: true)?.location ?? 1);
}
