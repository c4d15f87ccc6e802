using pellatrove.game.stonesComponents;

namespace pellatrove.game.selector;

/// <summary>Moving and climbing stones, runes, ghosts, keys and locks, flowers, columns and platform triggers.</summary>
public static partial class StoneSelector
{
    // Roads and climbing

    public static readonly StoneCondition MOTION_OR_CLIMB_STONE = new(stone =>
        stone.getStoneType() == StoneType.MOTION || stone.effect == StoneEffect.CLIMB);

    /// <summary>Portal entrances that still want keys.</summary>
    public static readonly CellCondition PORTAL_IN = new(cell =>
        cell.motionData is { motionType: MotionData.TYPE_PORTAL_IN, keyCount: > 0 });

    public static readonly StoneCondition CLIMB_STONE = new(stone => stone.effect == StoneEffect.CLIMB);
    public static readonly CellCondition CLIMB_CELLS = new(cell => cell.getClimb() is { active: true });

    public static readonly CellCondition CLIMB_OUT_VISISIBLE = new(cell =>
        cell.getClimb() is { visible: true, hide: false, active: true });

    public static readonly CellCondition CLIMB_SPAWN_CELLS = new(cell =>
        cell.getClimb() is { active: true, type: ClimbData.TYPE_START });

    // Runes

    /// <summary>No test for EMPTY is needed: that kind is no rune.</summary>
    public static readonly StoneCondition RUNE = new(stone => stone.stoneType.rune);

    public static readonly StoneCondition RUNE_WITHOUT_BLOCKERS = new(stone =>
        stone.stoneType.rune && stone.getBlockersLevel() == 0);

    /// <summary>Runes that stand free on an exit.</summary>
    public static readonly CellCondition RUNE_COMPLETE = new(cell =>
        cell.isRuneEscape() && RUNE.check(cell) && !BLOCKERS.check(cell) && !cell.getStone()!.underMotion);

    // Ghosts, keys and locks

    public static readonly CellCondition GHOST_CHEST = new(cell =>
        cell.getStone() is { spawn: false, explodedCount: 0 } stone && stone.stoneType != StoneType.GHOST
        && cell.isAvailableForGhost());

    public static readonly StoneCondition LOCK_AND_GHOSTS2LVL = new(stone =>
        stone.getStoneType() == StoneType.LOCK
        || (stone.getStoneType() == StoneType.GHOST && stone.level >= 2 && !stone.exploded));

    static readonly GHOST_BY_LEVEL GHOST_LEVEL_2 = new(2);

    /// <summary>What takes a key: portal entrances, locks, and ghosts of level 2 only.</summary>
    public static readonly CellCondition NEED_KEY_DESTROY = new(cell =>
        PORTAL_IN.check(cell) || LOCK.check(cell) || GHOST_LEVEL_2.check(cell));

    // Chests, flowers, columns, platforms

    public static readonly StoneCondition CHEST = new(stone => stone.getStoneType() == StoneType.CHEST);
    public static readonly StoneCondition FLOWER_STONES = new(stone => stone.getStoneType() == StoneType.FLOWER);

    /// <summary>Free flowers that have yet to blossom.</summary>
    public static readonly StoneCondition FLOWER_NO_CREATED = new(stone =>
        stone.getStoneType() == StoneType.FLOWER && stone.flowerColors is { created: false }
        && stone.getBlockersLevel() == 0);

    public static readonly CellCondition COLUMN_WORK_STONE = new(cell => !cell.isNull && cell.workColumn());

    public static readonly StoneCondition PLATFORM_TRIGGER_STONES = new(stone =>
        stone.platformTrigger is { stoneTypes.Count: > 0 });
}
