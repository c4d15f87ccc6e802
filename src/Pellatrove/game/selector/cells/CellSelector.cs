/*
 * Holds the shared tests for what a cell is or carries: teleports, arrows, spawns, columns,
 * conveyors and the like. Most of them first rule out holes through isNull; those that don't can
 * also pick a hole. They read the cell at the moment of the check and keep nothing.
 */
using pellatrove.game.stonesComponents;

namespace pellatrove.game.selector.cells;

/// <summary>What the game asks about the cells of its board; holes are cells too.</summary>
public static class CellSelector
{
    /// <summary>
    /// Asks for a stone object only, so a hole that has one passes; ALL_REAL_CELLS leaves it out.
    /// </summary>
    public static readonly CellCondition ALL_CELLS = new(cell => cell.getStone() != null);
    public static readonly CellCondition ALL_REAL_CELLS = new(cell => !cell.isNull && cell.getStone() != null);

    public static readonly CellCondition ALL_MOTION_CONTROLLER = new(cell =>
        !cell.isNull && cell.getStone() is { } stone && stone.stoneType != StoneType.MOTION);

    public static readonly CellCondition DROP_ARROWS = new(cell =>
        !cell.isNull && CellDropArrowType.hasDropArrow(cell.dropData));

    public static readonly CellCondition GHOST_SPAWNS = new(cell => !cell.isNull && cell.ghostSpawn > 0);
    public static readonly CellCondition MIRROR_CELLS = new(cell => !cell.isNull && cell.mirror);
    public static readonly CellCondition POSTER_CELLS = new(cell => !cell.isNull && cell.poster != null);

    /// <summary>
    /// Ink of the cell itself is enough. Without a stone the second part compares null with 1,
    /// which is false.
    /// </summary>
    public static readonly CellCondition INK_FOR_CONTROLLER = new(cell =>
        cell.hasInk() || cell.getStone()?.inkElementLevel == 1);

    /// <summary>Entrances and exits, on holes too.</summary>
    public static readonly CellCondition TELEPORT_CELLS = new(cell => cell.isTeleportIn() || cell.isTeleportOut());

    public static readonly CellCondition MOTION_CELLS = new(cell => cell.isMotion());

    /// <summary>
    /// Takes climb starts whether active or not, unlike StoneSelector.CLIMB_SPAWN_CELLS, which
    /// wants active ones.
    /// </summary>
    public static readonly CellCondition CLIMB_START_CELLS = new(cell =>
        !cell.isNull && cell.getClimb() is { type: ClimbData.TYPE_START });

    public static readonly CellCondition COLUMN_CELLS = new(cell => !cell.isNull && cell.isColumn());
    public static readonly CellCondition COLUMN_WORK_CELLS = new(cell => !cell.isNull && cell.workColumn());

    public static readonly CellCondition CONVEYOR_CELLS = new(cell => !cell.isNull && cell.isConveyor());
    public static readonly CellCondition PLATFORM_CELLS = new(cell => !cell.isNull && cell.isPlatform());

    /// <summary>
    /// The union of the two selectors above, so a change to either rule belongs here as well.
    /// </summary>
    public static readonly CellCondition CONVEYOR_PLATFORM_CELLS = new(cell =>
        !cell.isNull && (cell.isConveyor() || cell.isPlatform()));

    public static readonly CellCondition SWAPBLOCK_CELLS = new(cell => !cell.isNull && cell.hasSwapblocks());
}
