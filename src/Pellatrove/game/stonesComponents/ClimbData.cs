/*
 * Holds one end of a climbing way; parse fills type, visible and area, while the other fields keep
 * their initial values until other code sets them.
 */
using pellatrove.game.data;
using pellatrove.misc;

namespace pellatrove.game.stonesComponents;

/// <summary>A cell where climbing stones start or end their way.</summary>
public class ClimbData(ValueMap? data = null) : LevelRecord(data)
{
    public const int TYPE_START = 1;
    public const int TYPE_END = 2;

    public int type;
    public bool visible;
    public bool hide;
    public List<Position> area = [];
    public bool active = true;
    public bool showExplosion;

    /// <summary>
    /// Called from the base constructor, after the field initialisers, so what it reads replaces
    /// them.
    /// </summary>
    public override void parse(ValueMap data)
    {
        type = data.integer("type");
        visible = data.flag("visible");
        area = data.positions("area");
    }
}
