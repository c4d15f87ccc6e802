/*
 * Holds the stone counts that a trigger asks for, filled by parse, and tracks the active type
 * together with the one before it through setActiveType.
 */
using pellatrove.game.data;
using pellatrove.misc;

namespace pellatrove.game.stonesComponents;

/// <summary>What a button or lever must collect before it moves its platform.</summary>
public class PlatformTriggerData(ValueMap? data = null) : LevelRecord(data)
{
    public StoneTypeCount? activeType;
    public StoneTypeCount? previousActiveType;
    public bool destroyed;
    public bool recharge;
    public int id;
    public List<StoneTypeCount> stoneTypes = [];

    public override void parse(ValueMap data)
    {
        id = data.integer("id");
        // Elements that are not a ValueMap are dropped silently.
        stoneTypes = data.list("stoneTypes").OfType<ValueMap>().Select(StoneTypeCount.parse).ToList();
    }

    public virtual int getSumCounts() => stoneTypes.Sum(type => type.count);

    public virtual void setActiveType(StoneTypeCount? type)
    {
        // Must run before activeType is overwritten. With no active type yet, both fields get the
        // new one; A and then B leaves A as previous and B as active.
        previousActiveType = activeType ?? type;
        activeType = type;
    }
}
