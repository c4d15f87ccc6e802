/*
 * Judges goals by the stones that lie in an area of the board at the moment of asking, not by what
 * a counter has added up. `AreaChecker` does the selecting and comparing, and each subclass gives
 * it a goal type and a selector. As nothing is stored here, a goal that was reached can become
 * unreached when stones leave the area.
 */
using injection;
using pellatrove.game.selector;

namespace pellatrove.game.requirements.checkers;

/// <summary>Goals to gather stones in one part of the board.</summary>
public abstract class AreaChecker(string requirementType, IStoneSelector stones) : CounterChecker(requirementType)
{
    [Injected] protected FieldTable _field;

    protected override string? counterKey(LevelRequirement requirement) => null;

    /// <summary>
    /// A goal without an area is never complete. The target includes what was added during play: a
    /// count of 3 with 1 added needs 4 stones.
    /// </summary>
    public override bool isComplete(LevelRequirement requirement, LevelCounter counter, bool? forModeTrigger = null) =>
        requirement.area is { } area
        && _field.selectStones(stones, SelectType.ALL_FIELD, area).Count >= requirement.getCount();

    /// <summary>
    /// All or nothing: 2 stones of 3 still give 0.
    /// </summary>
    public override double progress(LevelRequirement requirement, LevelCounter counter) =>
        isComplete(requirement, counter) ? 1 : 0;

    public override string? subType(LevelRequirement requirement) => requirement.getStone();
}

/// <summary>Travelling stones to bring together.</summary>
public class MotionAreaChecker() : AreaChecker(RequirementTypes.MOTION_AREA, new MOTION_STONE());

/// <summary>Runes to bring together.</summary>
public class RuneAreaChecker() : AreaChecker(RequirementTypes.RUNE_AREA, StoneSelector.RUNE)
{
    /// <summary>
    /// Accepts a rune anywhere on the board, inside the goal's area or not.
    /// </summary>
    public override bool isStoneGoal(LevelRequirement requirement, GameField field, GameStone stone) => stone.stoneType.rune;
}
