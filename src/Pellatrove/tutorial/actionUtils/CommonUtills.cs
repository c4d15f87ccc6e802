using injection;
using pellatrove.game.unitTest.behaviorPatterns;
using pellatrove.graphics;
using pellatrove.ui.field.interfaces;

namespace pellatrove.tutorial.actionUtils;

/// <summary>Settles what else the player sees meanwhile: hints, the level's panels, and the way out.</summary>
public class CommonUtill : TutorialLevelActionUtil
{
    /// <summary>Seconds until a hint, where a lesson lets them come.</summary>
    const double HINT_DELAY = 1;

    [Injected] protected IGameFieldUI _ui;
    [Injected] protected HintsManager _hints;

    public override void execute(Action callback)
    {
        _ed.dispatchEvent(new GameEvent(GameEvent.LOCK_HINTS));
        if (_actionsData.skipSettings != null) _tutorialView.setSkipSettings(_actionsData.skipSettings);
        if (_actionsData.common is not { } common) return;

        if (common.hints)
        {
            _hints.stopAnalyzeCombinations();
            _ed.dispatchEvent(new GameEvent(GameEvent.UNLOCK_HINTS, HINT_DELAY));
        }
        if (common.hidePanels) _ui.hideUI();
        else _ui.showUI();
    }
}

/// <summary>Lets the picture vanish at once when the player has done it, where the script says so.</summary>
public class StepHandUtil : TutorialLevelActionUtil
{
    public override void execute(Action callback) { }

    public override void dispose()
    {
        if (_actionsData.completeHand) _tutorialView.completeStepHand(null);
    }
}

/// <summary>Reports that the player has come so far.</summary>
public class AnalyticsSendStartStepUtil : TutorialLevelActionUtil
{
    public override void execute(Action callback) => _constructor.analyticsSendStartStep(_actionsData);
}
