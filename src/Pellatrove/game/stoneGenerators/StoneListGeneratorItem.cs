using System.Globalization;
using pellatrove.dataSourcesObjs;

namespace pellatrove.game.stoneGenerators;

/// <summary>The listed stones of one cell that have not come yet.</summary>
public class StoneListGeneratorItem
{
    /// <summary>Stands between the name of a kind and a level.</summary>
    public const string SEPARATOR = "_l";

    const string MARK = "mark";

    public StoneListGeneratorItem(List<DropStoneItem> listData)
    {
        foreach (var item in listData) this.listData.Enqueue(read(item));
    }

    public Queue<StoneListGeneratorData> listData { get; } = [];

    static StoneListGeneratorData read(DropStoneItem item)
    {
        var (kind, level) = (item.type, StoneEffect.isDelayed(StoneEffect.getEffect(item.effect)) ? 2 : 1);

        // Names of kinds may hold the separator, too.
        var end = item.type.LastIndexOf(SEPARATOR, StringComparison.Ordinal);
        if (end >= 0 && int.TryParse(item.type.AsSpan(end + SEPARATOR.Length), CultureInfo.InvariantCulture, out var ownLevel))
            (kind, level) = (item.type[..end], ownLevel);
        return new StoneListGeneratorData(StoneType.getStoneType(kind), level, item.effect, item.effect == MARK);
    }
}
