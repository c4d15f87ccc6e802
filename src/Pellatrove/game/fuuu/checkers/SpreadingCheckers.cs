/*
 * Three goals that are reached by clearing water, sand or ink off the board. Each class differs
 * from the others only in the selectors, level types and counter key it hands to FuuuBase. The
 * count is taken from the board, getCountType reads the level's counter, and left pairs the first
 * requirement with the stones still to clear.
 */
using pellatrove.game.requirements;
using pellatrove.game.selector;

namespace pellatrove.game.fuuu.checkers;

// Goals to clear the board of something that spreads. Their counters tell what is on the board.

/// <summary>Water.</summary>
public class FuuuWater(GameField field, LevelRequirement requirement, LevelCounter counter)
    : FuuuBase(field, requirement, counter, 5)
{
    public override int count => getCountByLevel(StoneSelector.WATER, LevelType.STONE_LEVEL);

    /// <summary>
    /// The requirement passed in is not looked at; the key is fixed by the class.
    /// </summary>
    public override int getCountType(LevelRequirement requirement) => _counter.getValue(RequirementTypes.WATER);

    public override FuuuLeftData left() => new(_requirements[0], stonesLeft(StoneSelector.WATER));
}

/// <summary>Sand.</summary>
public class FuuuSand(GameField field, LevelRequirement requirement, LevelCounter counter)
    : FuuuBase(field, requirement, counter, 5)
{
    public override int count => getCountByLevel(StoneSelector.SAND, LevelType.STONE_SAND_LEVEL);

    public override int getCountType(LevelRequirement requirement) => _counter.getValue(RequirementSubtype.SAND);

    public override FuuuLeftData left() => new(_requirements[0], stonesLeft(StoneSelector.SAND));
}

/// <summary>Ink, on stones and on cells.</summary>
public class FuuuInkElement(GameField field, LevelRequirement requirement, LevelCounter counter)
    : FuuuBase(field, requirement, counter, 5)
{
    /// <summary>
    /// Ink lies in two places with a level type each, so stones and cells are counted apart and
    /// added; dropping one term would ignore the ink there.
    /// </summary>
    public override int count => getCountByLevel(StoneSelector.INK_ELEMENT_STONES, LevelType.STONE_INK_ELEMENT_LEVEL)
        + getCountByCellLevel(StoneSelector.INK, LevelType.CELL_INK_LEVEL);

    public override int getCountType(LevelRequirement requirement) => _counter.getValue(RequirementTypes.INK_ELEMENT);

    public override FuuuLeftData left() => new(_requirements[0], stonesLeft(StoneSelector.INK_WITH_INK_ELEMENT));
}
