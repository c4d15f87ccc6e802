using pellatrove.misc;

namespace pellatrove.game.data;

/// <summary>A number of stones of one kind.</summary>
public class StoneTypeCount(StoneType pStoneType, int pCount)
{
    public int count = pCount;
    public StoneType stoneType = pStoneType;

    public static StoneTypeCount parse(ValueMap data) =>
        new(StoneType.getStoneType(data["stoneType"] as string), ValueForm.toInt(data["count"]));

    public virtual ValueMap jsonData() => new() { ["stoneType"] = stoneType.name, ["count"] = (double)count };
}
