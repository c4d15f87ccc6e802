using pellatrove.domain.tutorial;
using pellatrove.tutorial.steps;

namespace pellatrove.tutorial;

/// <summary>Makes lessons from their descriptions.</summary>
public class TutorialStepsFactory
{
    /// <returns>None for a kind of lesson that this game doesn't have.</returns>
    public virtual TutorialStepBase? createStep(TutorialData data) => data.stepData.tutorialType switch
    {
        TutorialStepData.TYPE_LEVEL => new TutorialLevelConstructor(data),
        TutorialStepData.TYPE_START_BOOSTER => new TutorialStartBoosterConstructor(data),
        TutorialStepData.TYPE_START_BOOSTER_REMINDER => new TutorialStartBoosterReminderConstructor(data),
        TutorialStepData.TYPE_START_BOOSTER_BUY => new TutorialStartBoosterBuyConstructor(data),
        TutorialStepData.TYPE_BONUS_LOCATION_OPEN => new TutorialBonusLocationOpenConstructor(data),
        TutorialStepData.TYPE_LEADERBOARD => new TutorialLeaderboardConstructor(data),
        _ => null,
    };
}
