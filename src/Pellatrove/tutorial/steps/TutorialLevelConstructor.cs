using com.morvane.pellatrove.analytics;
using injection;
using pellatrove.booster;
using pellatrove.domain.tutorial;
using pellatrove.game.unitTest.behaviorPatterns;
using pellatrove.graphics;
using pellatrove.tutorial.actionUtils;

namespace pellatrove.tutorial.steps;

/// <summary>Teaches all that can be taught in a level, and reports how far the player comes.</summary>
public class TutorialLevelConstructor(TutorialData tutorialData) : TutorialLevelStepBase(tutorialData)
{
    /// <summary>Seconds until a hint, where a lesson lets them come.</summary>
    const double HINT_DELAY = 1;

    public override TutorialActionItem? getAction(TutorialActionsData data) => data.actionType switch
    {
        TutorialActionsData.COMBINATION => new(data, new ActionFieldUtill(), new ArrowUtil(), new DialogUtil()),
        TutorialActionsData.CLICK => new(data, new ActionClickUtill(), new ActionFieldUtill(), new ArrowUtil(), new DialogUtil()),
        TutorialActionsData.SWIPE => new(data, new ActionFieldUtill(), new ShowSwipeUtill(), new ArrowUtil(), new DialogUtil()),
        TutorialActionsData.ACTION_SHOW_DIALOG => new(data, new DialogUtil()),
        TutorialActionsData.ACTION_REQUIREMENT => new(data, new RequirementUtill(), new ArrowUtil(), new DialogUtil()),
        TutorialActionsData.ACTION_BOSS_REQUIREMENT => new(data, new BossRequirementUtill(), new ArrowUtil(), new DialogUtil()),
        TutorialActionsData.ACTION_BOSS_PROGRESS => new(data, new BossProgressUtill(), new ArrowUtil(), new DialogUtil()),
        TutorialActionsData.BOOSTER_LOLLIPOP_APPLY or TutorialActionsData.BOOSTER_SWAP_APPLY
            or TutorialActionsData.BOOSTER_SWORD_APPLY or TutorialActionsData.BOOSTER_WAND_APPLY =>
            new(data, new ActionFieldUtill(), new ApplyBoosterUtill(), new DialogUtil()),
        TutorialActionsData.BOOSTER_LOLLIPOP_SELECT or TutorialActionsData.BOOSTER_PAW_SELECT or TutorialActionsData.BOOSTER_SWAP_SELECT
            or TutorialActionsData.BOOSTER_SWORD_SELECT or TutorialActionsData.BOOSTER_WAND_SELECT =>
            new(data, new BoosterSelectUtill(), new DialogUtil()),
        TutorialActionsData.BOOSTER_SWAP_CLICK =>
            new(data, new BoosterFieldClickUtill(), new ActionClickUtill(), new ActionFieldUtill(), new ArrowUtil(), new DialogUtil()),
        _ => null,
    };

    public override void prepare()
    {
        base.prepare();
        report(0, "LevelStart");
    }

    public override void startTutorial()
    {
        if (tutorialData.stepData.skip) _tutorialView.showSkip(skipTutorial);
        base.startTutorial();
    }

    public override bool execute()
    {
        if (!base.execute()) return false;

        setUpScreen(_action!.data);
        return true;
    }

    protected override void report(int step, string description) => CategoryTutorial.sendEvent(level, step, description);

    public override void closeMessageCallback(bool nextStep = true)
    {
        base.closeMessageCallback(nextStep);
        if (moves <= 0 && _actionQueue.Count == 0) _tutorialView.hideSkip();
    }

    public override void skipTutorial()
    {
        report(actionIndex, "LevelSkip");
        base.skipTutorial();
        _ed.dispatchEvent(new GameEvent(GameEvent.UNLOCK_HINTS));
    }

    public override void clean()
    {
        _tutorialView.hideSkip();
        if (_action is { data.booster: not null }) injector.Get<BoosterController>().cancelUseBooster();
        _levelState?.getUI()?.showUI();
        base.clean();
    }

    void setUpScreen(TutorialActionsData data)
    {
        _ed.dispatchEvent(new GameEvent(GameEvent.LOCK_HINTS));
        if (data.skipSettings != null) _tutorialView.setSkipSettings(data.skipSettings);
        if (data.common == null) return;

        if (data.common.hints)
        {
            injector.Get<HintsManager>().stopAnalyzeCombinations();
            _ed.dispatchEvent(new GameEvent(GameEvent.UNLOCK_HINTS, HINT_DELAY));
        }
        if (data.common.hidePanels) _levelState!.getUI()!.hideUI();
        else _levelState!.getUI()!.showUI();
    }
}
