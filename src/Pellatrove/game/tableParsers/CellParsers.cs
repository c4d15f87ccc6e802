/*
 * Writes single values of a level table onto a cell. CellParser takes the call of ITableParser and
 * hands just the cell and the raw value to the action that a derived class gives its constructor.
 * Those actions are static and capture nothing, so a parser holds no state between cells. The raw
 * values are converted by ValueForm and RecordValues. TeleportParser stands apart and implements
 * the interface itself, because it has to see the key.
 */
using pellatrove.game.stonesComponents;
using pellatrove.misc;
using static pellatrove.game.stonesComponents.RecordValues;
using static pellatrove.misc.ValueForm;

namespace pellatrove.game.tableParsers;

/// <summary>Sets something on the cell.</summary>
public class CellParser(Action<GameCell, object?> apply) : ITableParser
{
    /// <summary>
    /// The table, stone, key and cfg are dropped here; a parser that needs one of them must
    /// implement ITableParser directly, as TeleportParser does.
    /// </summary>
    public void parse(FieldTable fieldTable, GameStone? stone, GameCell cell, string key, object? value, ValueMap cfg) =>
        apply(cell, value);
}

// The cell and its layers

/// <summary>Makes the cell a hole.</summary>
public class UnusedParser() : CellParser(static (cell, _) =>
{
    /// <summary>
    /// The value is ignored, so even a 0 makes a hole. The empty stone takes its position from the
    /// cell, which must therefore have its own already.
    /// </summary>
    cell.putStone(new GameStone(StoneType.EMPTY, cell.posX, cell.posY));
    cell.isNull = true;
});

/// <summary>
/// Sets the flag both ways: 1 makes a hole and any other number clears it. Unlike UnusedParser, it
/// leaves the stone alone.
/// </summary>
public class IsNulCelllParser() : CellParser(static (cell, value) => cell.isNull = toInt(value) == 1);
public class IceParser() : CellParser(static (cell, value) => cell.iceLevel = toInt(value));
public class PuddleParser() : CellParser(static (cell, value) => cell.puddleLevel = toInt(value));
/// <summary>
/// A null value reaches getColor as null, not as a text.
/// </summary>
public class CellColorParser() : CellParser(static (cell, value) => cell.cellColor = CellColor.getColor(text(value)));
public class BorderTypeParser() : CellParser(static (cell, value) => cell.borderType = toInt(value));

// Ways of falling

public class DirectionParser() : CellParser(static (cell, value) => cell.setDirection(text(value) switch
{
    "left" => Direction.LEFT,
    "right" => Direction.RIGHT,
    "top" => Direction.TOP,
    _ => Direction.BOTTOM,
}));

public class ClinchParser() : CellParser(static (cell, value) => cell.setClinch(toInt(value)));
public class BlockEmptyFallParser() : CellParser(static (cell, value) => cell.blockEmptyFall = toFlag(value));
/// <summary>
/// Only 1 counts as an escape; 0 and 2 both give false.
/// </summary>
public class RuneEscapeParser() : CellParser(static (cell, value) => cell.setRuneEscape(toInt(value) == 1));

/// <summary>An entrance or an exit, as the key says.</summary>
public class TeleportParser : ITableParser
{
    public void parse(FieldTable fieldTable, GameStone? stone, GameCell cell, string key, object? value, ValueMap cfg)
    {
        // One parser serves two keys, and any other key leaves the cell untouched.
        if (key == FieldTable.TELEPORT_IN) cell.setTeleportIn(toInt(value));
        else if (key == FieldTable.TELEPORT_OUT) cell.setTeleportOut(toInt(value));
    }
}

// Mechanics that live on cells

public class MirrorParser() : CellParser(static (cell, value) => cell.mirror = toFlag(value));
public class GhostSpawnParser() : CellParser(static (cell, value) => cell.ghostSpawn = toInt(value));
public class RoadTypeParser() : CellParser(static (cell, value) => cell.roadType = toInt(value));
public class ConveyorEmptyParser() : CellParser(static (cell, value) => cell.conveyorEmpty = toFlag(value));
public class PlatformEmptyParser() : CellParser(static (cell, value) => cell.platformEmpty = toFlag(value));
/// <summary>
/// As with the data parsers below, the value may be a decoded object or its JSON text. A null value
/// passes a null record to the constructor, while a value of another type, such as a number, throws
/// an InvalidCastException.
/// </summary>
public class MotionDataParser() : CellParser(static (cell, value) => cell.motionData = new MotionData(record(value)));
public class ClimbDataParser() : CellParser(static (cell, value) => cell.setClimb(new ClimbData(record(value))));
public class PlatformDataParser() : CellParser(static (cell, value) => cell.platformData = new PlatformData(record(value)));
public class ConveyorDataParser() : CellParser(static (cell, value) => cell.conveyorData = new ConveyorData(record(value)));
public class ColumnDataParser() : CellParser(static (cell, value) => cell.columnData = new ColumnData(record(value)));

/// <summary>
/// Replaces the whole container, so swap blocks added to the cell earlier are no longer in it.
/// </summary>
public class SwapblockDataContainerParser() : CellParser(static (cell, value) =>
    cell.swapblocks = new SwapblockDataContainer(record(value)));
