namespace pellatrove.game.requirements.checkers;

/// <summary>Points to score; more than enough shows in the progress.</summary>
public class ScoreChecker() : CounterChecker(RequirementTypes.SCORES)
{
    public override double progress(LevelRequirement requirement, LevelCounter counter) =>
        share(count(requirement, counter), requirement);
}
