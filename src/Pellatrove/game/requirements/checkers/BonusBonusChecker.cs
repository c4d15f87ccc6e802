/*
 * Tells which stones can take part in a goal to swap two bonus stones. The goal's subtype names
 * the pair, `EFFECTS` turns it into a set of effects, and `isPartOf` looks up the stone's effect
 * there. `isStoneGoal` passes on that answer, and other code can call the static method without a
 * checker.
 */
namespace pellatrove.game.requirements.checkers;

/// <summary>Pairs of bonus stones to swap with each other.</summary>
public class BonusBonusChecker() : CounterChecker(RequirementTypes.BONUS_BONUS)
{
    /// <summary>
    /// These short names must stay above `EFFECTS`: static fields are initialised in the order of
    /// the text, and the sets would otherwise be filled with nulls.
    /// </summary>
    static readonly StoneEffect VERTICAL = StoneEffect.VERTICAL;
    static readonly StoneEffect HORIZONTAL = StoneEffect.HORIZONTAL;
    static readonly StoneEffect BOMB = StoneEffect.BOMB;
    static readonly StoneEffect SQUARE = StoneEffect.SQUARE;
    static readonly StoneEffect SUPER = StoneEffect.SUPER;
    static readonly StoneEffect DIAGONAL = StoneEffect.DIAGONAL;

    /// <summary>The effects that take part in each kind of pair.</summary>
    public static readonly Dictionary<string, HashSet<StoneEffect>> EFFECTS = new()
    {
        [RequirementSubtype.LINE_LINE] = [HORIZONTAL, VERTICAL],
        [RequirementSubtype.LINE_SQUARE] = [HORIZONTAL, VERTICAL, SQUARE],
        [RequirementSubtype.LINE_BOMB] = [HORIZONTAL, VERTICAL, BOMB],
        [RequirementSubtype.LINE_SUPER] = [HORIZONTAL, VERTICAL, SUPER],
        [RequirementSubtype.LINE_DIAGONAL] = [HORIZONTAL, VERTICAL, DIAGONAL],
        [RequirementSubtype.BOMB_SQUARE] = [BOMB, SQUARE],
        [RequirementSubtype.BOMB_BOMB] = [BOMB],
        [RequirementSubtype.BOMB_SUPER] = [BOMB, SUPER],
        [RequirementSubtype.BOMB_DIAGONAL] = [BOMB, DIAGONAL],
        [RequirementSubtype.SQUARE_SQUARE] = [SQUARE],
        [RequirementSubtype.SQUARE_SUPER] = [SQUARE, SUPER],
        [RequirementSubtype.SQUARE_DIAGONAL] = [SQUARE, DIAGONAL],
        [RequirementSubtype.SUPER_SUPER] = [SUPER],
        [RequirementSubtype.SUPER_DIAGONAL] = [SUPER, DIAGONAL],
        [RequirementSubtype.DIAGONAL_DIAGONAL] = [DIAGONAL],
    };

    public override string? subType(LevelRequirement requirement) => requirement.getSubType();

    /// <summary>
    /// Looks at one stone alone, not at its neighbours: for `LINE_BOMB`, a bomb counts even with no
    /// line stone beside it, while a square does not. A goal with no subtype, or one that `EFFECTS`
    /// lacks, wants no stone.
    /// </summary>
    public override bool isStoneGoal(LevelRequirement requirement, GameField field, GameStone stone) =>
        isPartOf(requirement, stone);

    /// <summary>Whether a stone can be one of the goal's pair.</summary>
    public static bool isPartOf(LevelRequirement requirement, GameStone stone) =>
        requirement.getSubType() is { } pair && EFFECTS.TryGetValue(pair, out var effects) && effects.Contains(stone.effect);
}
