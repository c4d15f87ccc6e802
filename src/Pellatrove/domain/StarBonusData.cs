/*
 * Carries one star bonus, filled from a map by parse. A null map changes nothing, so a new object
 * keeps 0, 0 and no item.
 */
using pellatrove.domain.answers;
using pellatrove.misc;

namespace pellatrove.domain;

/// <summary>What the player gets for a number of stars.</summary>
public class StarBonusData : IParse
{
    public virtual int count { get; private set; }
    public virtual string? item { get; private set; }
    public virtual int stars { get; private set; }

    public virtual void parse(ValueMap? data)
    {
        if (data == null) return;
        count = data.integer("count");
        item = data.text("item");
        stars = data.integer("stars");
    }
}
