/*
 * Tells for goals on ice, puddles, posters, paint and columns whether a stone is worth hitting, by
 * testing the cell under it. The counting is left to CounterChecker, which reads the counter named
 * by counterKey. A stone whose cell isn't found is no goal, except glass, which serves puddle
 * goals by its kind alone.
 */
namespace pellatrove.game.requirements.checkers;

/// <summary>Ice to clear.</summary>
public class IceChecker() : CounterChecker(RequirementTypes.ICE)
{
    public override bool isStoneGoal(LevelRequirement requirement, GameField field, GameStone stone) =>
        cellOf(stone, field)?.hasIce() == true;
}

/// <summary>Puddles to clear, which glass makes.</summary>
public class PuddleChecker() : CounterChecker(RequirementTypes.PUDDLE)
{
    public override bool isStoneGoal(LevelRequirement requirement, GameField field, GameStone stone) =>
        stone.getStoneType() == StoneType.GLASS || cellOf(stone, field)?.hasPuddle() == true;
}

/// <summary>Posters to free of their ice.</summary>
public class PosterChecker() : CounterChecker(RequirementTypes.POSTER)
{
    public override bool isStoneGoal(LevelRequirement requirement, GameField field, GameStone stone) =>
        cellOf(stone, field) is { } cell && cell.hasIce() && cell.getActivePoster();
}

/// <summary>Cells to paint in a colour.</summary>
public class CellColorChecker() : CounterChecker(RequirementTypes.CELL_COLOR)
{
    /// <summary>
    /// The subtype is both the colour wanted and, through the inherited counterKey, the counter
    /// read; a null subtype leaves the count at 0.
    /// </summary>
    public override string? subType(LevelRequirement requirement) => requirement.getSubType();

    /// <summary>
    /// Mirror cells are refused, and so are cells that already have the goal's colour.
    /// </summary>
    public override bool isStoneGoal(LevelRequirement requirement, GameField field, GameStone stone) =>
        cellOf(stone, field) is { mirror: false } cell && cell.cellColor != CellColor.getColor(requirement.getSubType());
}

/// <summary>Columns to break.</summary>
public class ColumnChecker() : CounterChecker(RequirementTypes.COLUMN)
{
    /// <summary>
    /// Without this override the subtype would be the key; so column goals of different subtypes
    /// share one total.
    /// </summary>
    protected override string counterKey(LevelRequirement requirement) => LevelCounter.COLUMN_DESTROY;

    public override string? subType(LevelRequirement requirement) => requirement.getSubType();

    public override bool isStoneGoal(LevelRequirement requirement, GameField field, GameStone stone) =>
        cellOf(stone, field)?.isColumn() == true;

    public static int getDestroyed(LevelRequirement requirement, LevelCounter counter) =>
        counter.getValue(LevelCounter.COLUMN_DESTROY);
}
