namespace pellatrove.tutorial.actionUtils.mapActions;

/// <summary>Places the way out: where the script says, or else where the layout has it.</summary>
public class SkipSettingsUtill : TutorialMapActionUtil
{
    public override void execute(Action callback) => _tutorialView.setSkipSettings(_actionsData.skipSettings);
}

/// <summary>Reports that the player has come so far.</summary>
public class MapAnalyticsSendStartStepUtil : TutorialMapActionUtil
{
    public override void execute(Action callback) => _constructor.analyticsSendStartStep(_actionsData);
}
