using pellatrove.game.stonesComponents;
using pellatrove.misc;

namespace pellatrove.domain;

/// <summary>A stretch of the map with its levels.</summary>
[NotBuiltYet]
public class LocationData
{
    public int location { get; }
    public int levelBegin { get; }
    public int levelEnd { get; }

    /// <summary>The location is part of this version's map.</summary>
    public bool exist { get; }

    public bool isBonus { get; }

    /// <summary>The number of the bonus location that belongs to it, 0 for none.</summary>
    public int numBonusLocation { get; }

    public LocationData(ValueMap? data = null)
    {
        if (data == null) return;
        location = data.integer("location");
        levelBegin = data.integer("levelBegin");
        levelEnd = data.integer("levelEnd");
        exist = data.flag("exist");
        isBonus = data.flag("isBonus");
        numBonusLocation = data.integer("bonusLocation");
    }
}
