namespace pellatrove.game.requirements.checkers;

/// <summary>A boss to beat, by the damage done to it.</summary>
public class BossChecker() : CounterChecker(RequirementTypes.BOSS_FIGHT)
{
    public override string? subType(LevelRequirement requirement) => requirement.getType();

    public override bool goalCounterKey(LevelRequirement requirement, string key) => false;
}
