using pellatrove.game.data;
using pellatrove.misc;

namespace pellatrove.game.stonesComponents;

/// <summary>A booster that the player can take into a level, and where on the board it may appear.</summary>
public class StartBoosterData(ValueMap? data = null) : LevelRecord(data)
{
    public const string TYPE = "type";
    public const string AVAILABLE = "available";
    public const string TEST = "test";
    public const string COUNT = "count";
    public const string SPAWN_AREA = "spawnArea";

    public string? type;
    public bool available;
    public bool test;
    public int count = 1;
    public List<Position> spawnArea = [];

    public override void parse(ValueMap data)
    {
        type = data.text(TYPE);
        available = data.flag(AVAILABLE);
        test = data.flag(TEST);
        count = data.integer(COUNT, 1);
        spawnArea = data.positions(SPAWN_AREA);
    }
}
