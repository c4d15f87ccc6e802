using pellatrove.misc;

namespace pellatrove.game.stonesComponents;

/// <summary>What the data of a level say about a part of it. Without data it keeps its defaults.</summary>
public abstract class LevelRecord
{
    protected LevelRecord(ValueMap? data)
    {
        if (data != null) parse(data);
    }

    public abstract void parse(ValueMap data);
}
