using pellatrove.game.data;
using pellatrove.misc;

namespace pellatrove.game.stonesComponents;

/// <summary>A cell of the road on which motion stones travel.</summary>
public class MotionData(ValueMap? data = null) : LevelRecord(data)
{
    public const int TYPE_MOVED = 0;
    public const int TYPE_START = 1;
    public const int TYPE_FINISH = 2;
    public const int TYPE_PORTAL_IN = 3;
    public const int TYPE_PORTAL_OUT = 4;
    public const int TYPE_BLOCKED = 5;

    /// <summary>The same cells as <see cref="road"/>; none where the board has none.</summary>
    public List<GameCell?> roadCells = [];
    public int subType = 1;
    public int motionType;
    public List<int> subTypes = [];
    public List<Position> road = [];
    public int id;
    /// <summary>The hits that a portal still has to take.</summary>
    public int keyCount;
    public Direction? portalPivot;
    public bool neighbour;

    public override void parse(ValueMap data)
    {
        motionType = data.integer("motionType");
        id = data.integer("id");
        keyCount = data.integer("keyCount");
        portalPivot = data.text("portalPivot") is { } name ? Direction.getDirectionByName(name) : null;
        neighbour = data.flag("neighbour");
        road = data.positions("road");
        subTypes = data.list("subTypes").ConvertAll(RecordValues.truncated);
        // Not from the level's seeded source: a level with several sub-types does not replay exactly.
        if (subTypes.Count > 0) subType = subTypes[Random.Shared.Next(subTypes.Count)];
    }

    public virtual string? toJSON() => JsonExtension.toJson(getData());

    /// <summary>The record as <see cref="parse"/> reads it.</summary>
    public virtual ValueMap getData()
    {
        var data = new ValueMap
        {
            ["motionType"] = motionType,
            ["road"] = road.ConvertAll(place => new ValueMap { ["x"] = place.x, ["y"] = place.y }),
            ["id"] = id,
            ["keyCount"] = keyCount,
            ["neighbour"] = neighbour,
            ["subTypes"] = subTypes,
        };
        if (portalPivot != null) data["portalPivot"] = portalPivot.name;
        return data;
    }
}
