using pellatrove.misc;

namespace pellatrove.game.stonesComponents;

/// <summary>One thing that a chest can drop.</summary>
public class ChestDataItem(ValueMap? record = null) : LevelRecord(record)
{
    public string? key;
    /// <summary>The kind or the effect that the key names, else the key itself.</summary>
    public object? data;
    /// <summary>In percent; 100 drops always.</summary>
    public int chance;
    public int count;
    public int level;

    public virtual void setData(string? key, int chance, int count, int level)
    {
        this.key = key;
        this.chance = chance;
        this.count = count;
        this.level = level;
        data = keyToData(key);
    }

    public override void parse(ValueMap data) =>
        setData(data.text("key"), data.integer("chance"), data.integer("count"), data.integer("level"));

    public virtual object? keyToData(string? key)
    {
        if (key == null) return null;
        var kind = StoneType.getStoneType(key);
        if (kind != StoneType.EMPTY) return kind;
        var effect = StoneEffect.getEffect(key);
        return effect != StoneEffect.NONE ? effect : key;
    }
}
