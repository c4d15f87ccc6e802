using pellatrove.game.stonesComponents;
using pellatrove.misc;

namespace pellatrove.game.requirements;

/// <summary>One goal of a level.</summary>
[NotBuiltYet]
public class LevelRequirement
{
    public string? type;
    public string? subType;
    public string? stone;
    public int count;
    public int queue;

    public LevelRequirement()
    {
    }

    public LevelRequirement(ValueMap data)
    {
        type = data.text("type");
        subType = data.text("subType");
        stone = data.text("stone");
        count = data.integer("count");
        queue = data.integer("queue");
    }

    public virtual string? getType() => type;
}
