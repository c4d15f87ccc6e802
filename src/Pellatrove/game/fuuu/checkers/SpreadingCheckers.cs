using pellatrove.game.requirements;
using pellatrove.game.selector;

namespace pellatrove.game.fuuu.checkers;

// Goals to clear the board of something that spreads. Their counters tell what is on the board.

/// <summary>Water.</summary>
public class FuuuWater(GameField field, LevelRequirement requirement, LevelCounter counter)
    : FuuuBase(field, requirement, counter, 5)
{
    public override int count => getCountByLevel(StoneSelector.WATER, static stone => stone.level);

    public override int getCountType(LevelRequirement requirement) => _counter.getValue(RequirementTypes.WATER);

    public override FuuuLeftData left() => new(_requirements[0], stonesLeft(StoneSelector.WATER));
}

/// <summary>Sand.</summary>
public class FuuuSand(GameField field, LevelRequirement requirement, LevelCounter counter)
    : FuuuBase(field, requirement, counter, 5)
{
    public override int count => getCountByLevel(StoneSelector.SAND, static stone => stone.sandLevel);

    public override int getCountType(LevelRequirement requirement) => _counter.getValue(RequirementSubtype.SAND);

    public override FuuuLeftData left() => new(_requirements[0], stonesLeft(StoneSelector.SAND));
}

/// <summary>Ink, on stones and on cells.</summary>
public class FuuuInkElement(GameField field, LevelRequirement requirement, LevelCounter counter)
    : FuuuBase(field, requirement, counter, 5)
{
    public override int count => getCountByLevel(StoneSelector.INK_ELEMENT_STONES, static stone => stone.inkElementLevel)
        + getCountByCellLevel(StoneSelector.INK, static cell => cell.inkLevel);

    public override int getCountType(LevelRequirement requirement) => _counter.getValue(RequirementTypes.INK_ELEMENT);

    public override FuuuLeftData left() => new(_requirements[0], stonesLeft(StoneSelector.INK_WITH_INK_ELEMENT));
}
