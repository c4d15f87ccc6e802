/*
 * Holds shared, stateless selectors that field searches and other selectors ask about one cell at
 * a time. A StoneCondition sees only the stone and refuses an empty cell, while a CellCondition
 * gets the whole cell and must deal with a missing stone itself. Many build on others, so a change
 * to BLOCKERS or BOSS_FIGHT_SPAWN reaches all that call them. The conditions read the other fields
 * only when they run, so the order of declaration doesn't matter to them.
 */
namespace pellatrove.game.selector;

/// <summary>Coverings, blocker stones, cell layers, and what a blast, an inkwell or a boss may reach.</summary>
public static partial class StoneSelector
{
    /// <summary>
    /// A stone blocks either by its covering or by its kind, so an uncovered stone still counts
    /// when its kind has the RUNES flag.
    /// </summary>
    public static readonly StoneCondition BLOCKERS = new(stone =>
        !isUncovered(stone) || stone.stoneType.hinders.HasFlag(Hindered.RUNES));

    /// <summary>
    /// Differs from BLOCKERS only in the flag, so a kind can block for one and not for the other.
    /// </summary>
    public static readonly StoneCondition BLOCKERS_CAMERA = new(stone =>
        !isUncovered(stone) || stone.stoneType.hinders.HasFlag(Hindered.CAMERA));

    /// <summary>Answers for cells without a stone too.</summary>
    public static readonly CellCondition BLOCKERS_CELLS = new(cell =>
        cell.hasPuddle() || cell.hasIce() || cell.hasInk() || BLOCKERS.check(cell));

    /// <summary>
    /// MOTION_BLOCKERS asks this about the next cell of a road. An empty cell blocks only by its
    /// puddle, ice or ink, as the comparison with true turns a missing stone into false.
    /// </summary>
    public static readonly CellCondition MOTION_BLOCKERS_CELLS = new(cell =>
        BLOCKERS_CELLS.check(cell) || cell.getStone()?.stoneType.hinders.HasFlag(Hindered.ROADS) == true);

    /// <summary>
    /// Amber and sand make a barrier of any kind of stone; a net or ink on it doesn't.
    /// </summary>
    public static readonly StoneCondition BARRIERS = new(stone =>
        stone.stoneType.barrier || stone.isAmber || stone.isSand);

    // Coverings

    public static readonly StoneCondition NET = new(stone => stone.isNet || stone.stoneType == StoneType.EMPTY_NET);
    public static readonly StoneCondition AMBER = new(stone => stone.isAmber);
    public static readonly StoneCondition SAND = new(stone => stone.isSand);
    /// <summary>
    /// Sand under a net is left out here, though SAND takes it.
    /// </summary>
    public static readonly StoneCondition SAND_ACTIVE_IDLE = new(stone => stone.isSand && !stone.isNet);
    public static readonly StoneCondition INK_ELEMENT_STONES = new(stone => stone.isInkElement);

    // Blocker stones

    public static readonly StoneCondition WATER = new(stone => stone.getStoneType() == StoneType.WATER);
    public static readonly StoneCondition WATER_LVL1 = new(stone => isOpenWater(stone, 1));
    public static readonly StoneCondition WATER_LVL2 = new(stone => isOpenWater(stone, 2));

    /// <summary>
    /// Looser than isOpenWater: any level above 0 will do, and only amber rules the stone out.
    /// Water at level 1 under a net passes here but not in WATER_LVL1.
    /// </summary>
    public static readonly StoneCondition WATER_ACTIVE_IDLE = new(stone =>
        stone.stoneType == StoneType.WATER && stone.level > 0 && !stone.isAmber);

    public static readonly StoneCondition MILK = new(stone => stone.stoneType == StoneType.MILK);

    /// <summary>
    /// Milk is told apart by effect, where water and plates go by level.
    /// </summary>
    public static readonly StoneCondition MILK_2 = new(stone =>
        stone.getStoneType() == StoneType.MILK && stone.effect == StoneEffect.MILK_2);

    public static readonly StoneCondition MILK_3 = new(stone =>
        stone.getStoneType() == StoneType.MILK && stone.effect == StoneEffect.MILK_3);

    public static readonly StoneCondition MILK_WITHOUT_BLOKERS = new(stone =>
        stone.stoneType == StoneType.MILK && isUncovered(stone));

    public static readonly StoneCondition PLATE = new(stone => stone.stoneType == StoneType.PLATE);

    public static readonly StoneCondition DOUBLE_PLATE = new(stone =>
        stone.stoneType == StoneType.PLATE && stone.getLevel() > 1);

    public static readonly StoneCondition SWIRL_STONE = new(stone => stone.getStoneType() == StoneType.SWIRL);
    public static readonly StoneCondition GLASS = new(stone => stone.stoneType == StoneType.GLASS);
    public static readonly StoneCondition LOCK = new(stone => stone.getStoneType() == StoneType.LOCK);
    public static readonly StoneCondition FISH = new(stone => stone.getStoneType() == StoneType.FISH);
    public static readonly StoneCondition HORN = new(stone => stone.getStoneType() == StoneType.HORN);
    public static readonly StoneCondition CRAFT = new(stone => stone.getStoneType() == StoneType.CRAFT);
    public static readonly StoneCondition INKWELL = new(stone => stone.stoneType == StoneType.INKWELL);

    /// <summary>What the lists of targets don't know by name.</summary>
    public static readonly StoneCondition OTHER_BLOCKERS = new(stone => stone.stoneType.hinders.HasFlag(Hindered.PLAYER));

    // Cell layers. Where a barrier counts, the cell must hold a stone.

    public static readonly CellCondition ICE = new(cell => cell.hasIce());
    /// <summary>
    /// The level is compared first, so the stone is asked for only on cells with ice at level 1.
    /// The match is exact: a cell at level 2 belongs to DOUBLE_ICE alone, and ICE takes it too.
    /// </summary>
    public static readonly CellCondition SINGLE_ICE = new(cell => cell.iceLevel == 1 && !cell.getStone()!.isBarrier());
    public static readonly CellCondition DOUBLE_ICE = new(cell => cell.iceLevel == 2 && !cell.getStone()!.isBarrier());
    public static readonly CellCondition TRIPLE_ICE = new(cell => cell.iceLevel == 3 && !cell.getStone()!.isBarrier());

    public static readonly CellCondition INK = new(cell => cell.hasInk());
    public static readonly CellCondition DESTRUCTABLE_INK = new(cell => cell.hasInk() && !cell.getStone()!.isBarrier());

    /// <summary>
    /// Takes ink in either place, in the cell or on the stone, so an inked cell without a stone is
    /// selected as well.
    /// </summary>
    public static readonly CellCondition INK_WITH_INK_ELEMENT = new(cell =>
        cell.hasInk() || INK_ELEMENT_STONES.check(cell));

    public static readonly CellCondition PUDDLE = new(cell => cell.hasPuddle());

    public static readonly CellCondition DESTRUCTABLE_PUDDLE = new(cell =>
        cell.hasPuddle() && !cell.getStone()!.isBarrier());

    public static readonly CellCondition MIRROR_STONES = new(cell => cell.mirror);

    // Targets

    public static readonly StoneCondition DESTRUCTIBLE = new(stone =>
        (!stone.isDelayedExplosion() && !stone.isIndestructible()) || stone.stoneType == StoneType.SWIPE);

    /// <summary>
    /// Flowers are taken out after the general test, so a SWIPE stone still passes even if it is
    /// indestructible or its explosion is delayed.
    /// </summary>
    public static readonly StoneCondition DESTRUCTIBLE_FROM_POSTER = new(stone =>
        DESTRUCTIBLE.checkStone(stone) && stone.stoneType != StoneType.FLOWER);

    /// <summary>
    /// A mirror cell is accepted only while ice or a puddle lies on it. The pattern also refuses
    /// empty cells and stones with amber, sand or ink, but not a stone for its net.
    /// </summary>
    public static readonly CellCondition FOR_INKWELL = new(cell =>
        !cell.hasInk() && (!cell.mirror || cell.hasIce() || cell.hasPuddle())
        && cell.getStone() is { isAmber: false, isSand: false, isInkElement: false } stone
        && !stone.stoneType.hinders.HasFlag(Hindered.INKWELLS));

    /// <summary>
    /// Looks at the stone only. Selectors that care about ice, ink, mirrors or posters add those
    /// tests themselves, as BOSS_FIGHT_SPAWN_ICE does with the ice level.
    /// </summary>
    public static readonly StoneCondition BOSS_FIGHT_SPAWN = new(stone =>
        stone.getStoneType().regular && stone.effect != StoneEffect.KEY && !stone.mark && isUncovered(stone));

    public static readonly StoneCondition BOSS_FIGHT_SPAWN_FLOWER = new(stone =>
        BOSS_FIGHT_SPAWN.checkStone(stone) && stone.effect != StoneEffect.CLIMB);

    public static readonly CellCondition BOSS_FIGHT_SPAWN_NO_MIRROR = new(cell =>
        !cell.mirror && !cell.hasInk() && BOSS_FIGHT_SPAWN.check(cell));

    /// <summary>
    /// The level must match exactly, so water at level 2 fails for WATER_LVL1, and water at level 0
    /// fails for both callers.
    /// </summary>
    static bool isOpenWater(GameStone stone, int level) =>
        stone.getStoneType() == StoneType.WATER && stone.level == level
        && !stone.isAmber && !stone.isNet && !stone.isInkElement;
}
