/*
 * Sets up the spreading goals for water, ink and sand by naming two counters each, what is left
 * and what was destroyed, between which SpreadingChecker chooses. BlockerChecker also serves
 * coverings that don't spread, and these are judged by the number destroyed alone.
 */
using pellatrove.game.controllers;

namespace pellatrove.game.requirements.checkers;

/// <summary>Water to dry up.</summary>
public class WaterChecker() : SpreadingChecker(RequirementTypes.WATER, RequirementTypes.WATER, WaterController.WATER_DESTROY)
{
    public override bool isStoneGoal(LevelRequirement requirement, GameField field, GameStone stone) =>
        stone.getStoneType() == StoneType.WATER;
}

/// <summary>Ink to clean off, from cells and from stones.</summary>
public class InkElementChecker()
    : SpreadingChecker(RequirementTypes.INK_ELEMENT, LevelCounter.INK_ELEMENT, InkController.INK_ELEMENT_DESTROY)
{
    /// <summary>
    /// Ink in the cell is enough, whatever the stone, but a stone without a cell is no goal even
    /// when it is inked itself.
    /// </summary>
    public override bool isStoneGoal(LevelRequirement requirement, GameField field, GameStone stone) =>
        cellOf(stone, field) is { } cell && (cell.hasInk() || stone.isInkElement);
}

/// <summary>Coverings to take off stones. Only sand spreads.</summary>
public class BlockerChecker()
    : SpreadingChecker(RequirementTypes.BLOCKER, RequirementSubtype.SAND, SandController.SAND_DESTROY)
{
    /// <summary>
    /// False makes the base class ignore the sand counter and compare the destroyed count with the
    /// goal's, on boss levels or not.
    /// </summary>
    protected override bool spreads(LevelRequirement requirement) => requirement.getSubType() == RequirementSubtype.SAND;

    /// <summary>
    /// A sand goal reads SAND_DESTROY; an amber goal reads the counter named by its subtype.
    /// </summary>
    protected override string? counterKey(LevelRequirement requirement) =>
        spreads(requirement) ? base.counterKey(requirement) : requirement.getSubType();

    public override string? subType(LevelRequirement requirement) => requirement.getSubType();

    public override bool isStoneGoal(LevelRequirement requirement, GameField field, GameStone stone) =>
        requirement.getSubType() switch
        {
            RequirementSubtype.AMBER => stone.isAmber,
            RequirementSubtype.NET => stone.isNet,
            RequirementSubtype.SAND => stone.isSand,
            _ => false,
        };
}
