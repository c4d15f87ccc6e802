/*
 * Carries a conveyor's settings from the level data, read once by parse during construction;
 * without data the initial values below stand.
 */
using pellatrove.game.data;
using pellatrove.misc;

namespace pellatrove.game.stonesComponents;

/// <summary>A conveyor that carries stones along its way, from cell to cell or through portals.</summary>
public class ConveyorData(ValueMap? data = null) : LevelRecord(data)
{
    public int color;
    public int id;
    public int typeActivation = 1;
    public int speed = 1;
    public int period = 1;
    public bool glowed;
    public List<Position> path = [];
    public List<PortalPosition> portals = [];
    public bool moveDrop;
    public bool moveClimbSpawn;
    public bool moveGhostSpawn;
    public bool moveClinch;

    public override void parse(ValueMap data)
    {
        color = data.integer("color");
        id = data.integer("id");
        typeActivation = data.integer("typeActivation");
        speed = data.integer("speed");
        // Hands over its initial 1 as the fallback for a missing entry; speed and typeActivation
        // pass none, so their initial values count only when there is no data at all.
        period = data.integer("period", period);
        glowed = data.flag("glowed");
        path = data.positions("path");
        // Entries that are not maps are skipped, so this list can be shorter than the one in the
        // data.
        portals = data.list("portals").OfType<ValueMap>().Select(PortalPosition.parse).ToList();
        moveDrop = data.flag("moveDrop");
        moveClimbSpawn = data.flag("moveClimbSpawn");
        moveGhostSpawn = data.flag("moveGhostSpawn");
        moveClinch = data.flag("moveClinch");
    }
}
