using System.Collections.Generic;
using System.Linq;
using pellatrove.misc;

namespace pellatrove.game.stonesComponents;

/// <summary>The colours that a flower wants to collect.</summary>
public class FlowerColorsData
{
    /// <summary>Any colour, as often as the flower has levels.</summary>
    public static readonly Dictionary<StoneEffect, FlowerColorsData> DEFAUULS = new()
    {
        [StoneEffect.FLOWER_1] = anyColours(1),
        [StoneEffect.FLOWER_2] = anyColours(2),
        [StoneEffect.FLOWER_3] = anyColours(3),
    };

    public bool created;
    public int id;
    public List<StoneType> stoneTypes = [];

    public FlowerColorsData(ValueMap? data = null)
    {
        if (data != null) parse(data);
    }

    public virtual void parse(ValueMap data)
    {
        id = data.integer("id");
        stoneTypes = data.list("stoneTypes").ConvertAll(name => StoneType.getStoneType(TextForm.of(name)));
    }

    static FlowerColorsData anyColours(int count) => new() { stoneTypes = Enumerable.Repeat(StoneType.RANDOM, count).ToList() };
}
