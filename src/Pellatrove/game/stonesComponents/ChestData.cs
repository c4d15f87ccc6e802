using pellatrove.misc;

namespace pellatrove.game.stonesComponents;

/// <summary>What a chest can drop, and how often it does.</summary>
public class ChestData(ValueMap? data = null) : LevelRecord(data)
{
    public List<ChestDataItem> items = [];
    /// <summary>The level that the chest is set back to after each drop. At 0 it would open again at once, without end.</summary>
    public int levelCount = 1;
    /// <summary>The number of drops after which the chest leaves the board; 0 never.</summary>
    public int cycleCount;
    public bool flowerRandom;
    public int cycle;
    public Dictionary<ChestDataItem, GameStone>? drop;

    public override void parse(ValueMap data)
    {
        levelCount = Math.Max(1, data.integer("levelCount"));
        cycleCount = data.integer("cycleCount");
        flowerRandom = data.flag("flowerRandom");

        if (data.ContainsKey("counts")) parseCounts(data);
        else parseItems(data);
        ArrayUtils.sortFunc(items, sortKeys);
    }

    /// <summary>
    /// By name. A roll picks an item by its place, so this order is part of every level with a chest; two equal names
    /// never count as equal, which leaves some lists not quite sorted.
    /// </summary>
    public virtual int sortKeys(ChestDataItem a, ChestDataItem b) =>
        TextForm.compare(nameOf(a.data), nameOf(b.data)) > 0 ? 1 : -1;

    void parseCounts(ValueMap data)
    {
        if (data["counts"] is not ValueMap counts || data["chance"] is not ValueMap chances) return;
        var levels = data["levels"] as ValueMap;
        foreach (var key in counts.Keys)
        {
            var item = new ChestDataItem();
            item.setData(key, chances.integer(key), counts.integer(key), levels?.integer(key) ?? 0);
            items.Add(item);
        }
    }

    void parseItems(ValueMap data)
    {
        foreach (var element in data.list("items")) items.Add(new ChestDataItem(element as ValueMap));
    }

    static string nameOf(object? data) => data switch
    {
        StoneType kind => kind.name,
        StoneEffect effect => effect.name,
        _ => TextForm.of(data),
    };
}
