using pellatrove.game.data;
using pellatrove.misc;

namespace pellatrove.game.stonesComponents;

/// <summary>A column that stands on a group of cells until it has taken enough hits.</summary>
public class ColumnData(ValueMap? data = null) : LevelRecord(data)
{
    public int health;
    public Dictionary<GameCell, bool> cells = [];
    public Dictionary<GameCell, GameStone> exploded = [];
    public Direction? direction;
    public int color;
    public List<Position> area = [];

    public override void parse(ValueMap data)
    {
        color = data.integer("color");
        area = data.positions("area");
    }
}
