using pellatrove.misc;

namespace pellatrove.game.stonesComponents;

/// <summary>The colours that a flower wants to collect.</summary>
public class FlowerColorsData(ValueMap? data = null) : LevelRecord(data)
{
    public bool created;
    public int id;
    public List<StoneType> stoneTypes = [];

    /// <summary>For a flower of which the level names no colours: any stone takes them.</summary>
    public static FlowerColorsData ofAnyColour(int count) => new() { stoneTypes = [.. Enumerable.Repeat(StoneType.RANDOM, count)] };

    public override void parse(ValueMap data)
    {
        id = data.integer("id");
        stoneTypes = data.list("stoneTypes").ConvertAll(name => StoneType.getStoneType(TextForm.of(name)));
    }
}
