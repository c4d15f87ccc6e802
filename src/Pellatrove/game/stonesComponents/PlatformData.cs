/*
 * Turns the record of a moving platform into typed fields, with the readers of RecordValues doing
 * the conversion. Most fields are overwritten outright by parse, so their initial values do not
 * outlast it. Only speedTime and the two periods can keep theirs, when the record gives nothing
 * usable for them. The move flags read here are what needSaveClones later judges by.
 */
using pellatrove.game.data;
using pellatrove.misc;

namespace pellatrove.game.stonesComponents;

/// <summary>A platform that moves over the board: its way, its timing and what travels with it.</summary>
public class PlatformData(ValueMap? data = null) : LevelRecord(data)
{
    public int color;
    public int id;
    public int typeActivation = 1;
    public int typeMove = 1;
    public int speed = 1;
    public int speedTime = 65;
    public List<int> period = [1];
    public List<int> backwardPeriod = [];
    public bool glowed;
    public bool collision;
    public List<Position> path = [];
    public List<Position> union = [];
    public bool moveDrop;
    public bool moveClimbSpawn;
    public bool moveGhostSpawn;
    public bool moveRuneOut;
    public bool moveClimbEnd;
    public bool moveTeleport;
    /// <summary>
    /// Has no say in needSaveClones: once the other six move flags are set, no clones are needed,
    /// whatever this one holds.
    /// </summary>
    public bool moveClinch;

    /// <summary>Whether some feature of the cells stays behind when the platform leaves.</summary>
    public virtual bool needSaveClones() =>
        !(moveDrop && moveClimbSpawn && moveGhostSpawn && moveRuneOut && moveClimbEnd && moveTeleport);

    public override void parse(ValueMap data)
    {
        color = data.integer("color");
        id = data.integer("id");
        typeActivation = data.integer("typeActivation");
        typeMove = data.integer("typeMove");
        speed = data.integer("speed");
        // The current value serves as the fallback, so a record without the key keeps 65.
        speedTime = data.integer("speedTime", speedTime);
        parsePeriods(data);
        glowed = data.flag("glowed");
        collision = data.flag("collision");
        path = data.positions("path");
        union = data.positions("union");
        moveDrop = data.flag("moveDrop");
        moveClimbSpawn = data.flag("moveClimbSpawn");
        moveGhostSpawn = data.flag("moveGhostSpawn");
        moveRuneOut = data.flag("moveRuneOut");
        moveClimbEnd = data.flag("moveClimbEnd");
        moveTeleport = data.flag("moveTeleport");
        moveClinch = data.flag("moveClinch");
    }

    /// <summary>
    /// A lone number becomes a list of one, so 3 gives [3]; a missing key leaves the list as it
    /// was.
    /// </summary>
    void parsePeriods(ValueMap data)
    {
        if (data.TryGetValue("period", out var forward)) period = RecordValues.integers(forward);
        if (!data.TryGetValue("backwardPeriod", out var backward)) return;
        // A lone number counts only above zero, while a list is taken whatever it holds: 0 changes
        // nothing, 2 gives [2], and [0] gives [0].
        if (backward is List<object?> || ValueForm.toInt(backward) > 0) backwardPeriod = RecordValues.integers(backward);
    }
}
