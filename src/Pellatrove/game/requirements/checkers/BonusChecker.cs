/*
 * Counts bonus stones for a goal that lists one or more effects. The effect's name links the
 * parts: `goalCounterKey` recognises a counter by it, and `getDestroyed` reads the counter under
 * it. A goal without a list of effects wants no stone and counts 0.
 */
namespace pellatrove.game.requirements.checkers;

/// <summary>Bonus stones to set off, of any of the goal's effects.</summary>
public class BonusChecker() : CounterChecker(RequirementTypes.BONUS)
{
    public override int count(LevelRequirement requirement, LevelCounter counter) => getDestroyed(requirement, counter);

    public override string? subType(LevelRequirement requirement) => requirement.getSubType();

    public override bool isStoneGoal(LevelRequirement requirement, GameField field, GameStone stone) =>
        requirement.getEffects()?.Contains(stone.effect) == true;

    public override bool goalCounterKey(LevelRequirement requirement, string key) =>
        requirement.getEffects()?.Exists(effect => effect.name == key) == true;

    /// <summary>
    /// Adds up the effects of the goal: 2 of one and 3 of another give 5. An effect listed twice is
    /// counted twice.
    /// </summary>
    public static int getDestroyed(LevelRequirement requirement, LevelCounter counter) =>
        requirement.getEffects()?.Sum(effect => counter.getValue(effect.name)) ?? 0;
}
