using com.morvane.pellatrove.analytics;
using injection;
using pellatrove.booster;
using pellatrove.domain.tutorial;
using pellatrove.graphics;
using pellatrove.tutorial.actionUtils;

namespace pellatrove.tutorial.steps;

/// <summary>Teaches all that can be taught in a level, and reports how far the player comes.</summary>
public class TutorialLevelConstructor(TutorialData tutorialData) : TutorialLevelStepBase(tutorialData)
{
    public override TutorialActionItem? getAction(TutorialActionsData data)
    {
        List<TutorialActionUtil>? utils = data.actionType switch
        {
            TutorialActionsData.COMBINATION => [new ActionFieldUtill(), new ArrowUtil(), new DialogUtil()],
            TutorialActionsData.CLICK => [new ActionClickUtill(), new ActionFieldUtill(), new ArrowUtil(), new DialogUtil()],
            TutorialActionsData.SWIPE => [new ActionFieldUtill(), new ShowSwipeUtill(), new ArrowUtil(), new DialogUtil()],
            TutorialActionsData.ACTION_SHOW_DIALOG => [new DialogUtil()],
            TutorialActionsData.ACTION_REQUIREMENT => [new RequirementUtill(), new ArrowUtil(), new DialogUtil()],
            TutorialActionsData.ACTION_BOSS_REQUIREMENT => [new BossRequirementUtill(), new ArrowUtil(), new DialogUtil()],
            TutorialActionsData.ACTION_BOSS_PROGRESS => [new BossProgressUtill(), new ArrowUtil(), new DialogUtil()],
            TutorialActionsData.BOOSTER_LOLLIPOP_APPLY or TutorialActionsData.BOOSTER_SWAP_APPLY
                or TutorialActionsData.BOOSTER_SWORD_APPLY or TutorialActionsData.BOOSTER_WAND_APPLY =>
                [new ActionFieldUtill(), new ApplyBoosterUtill(), new DialogUtil()],
            TutorialActionsData.BOOSTER_LOLLIPOP_SELECT or TutorialActionsData.BOOSTER_PAW_SELECT or TutorialActionsData.BOOSTER_SWAP_SELECT
                or TutorialActionsData.BOOSTER_SWORD_SELECT or TutorialActionsData.BOOSTER_WAND_SELECT =>
                [new BoosterSelectUtill(), new DialogUtil()],
            TutorialActionsData.BOOSTER_SWAP_CLICK =>
                [new BoosterFieldClickUtill(), new ActionClickUtill(), new ActionFieldUtill(), new ArrowUtil(), new DialogUtil()],
            _ => null,
        };
        return utils == null ? null : itemFactory(data, utils);
    }

    protected virtual TutorialActionItem itemFactory(TutorialActionsData data, List<TutorialActionUtil> utils) =>
        new(data, [.. utils, new StepHandUtil(), new AnalyticsSendStartStepUtil(), new CommonUtill()]);

    public override void prepare()
    {
        base.prepare();
        report(CategoryTutorial.STEP_START, CategoryTutorial.DESC_START);
    }

    public override void startTutorial()
    {
        skipUtils();
        base.startTutorial();
    }

    protected override void report(int step, string description) => CategoryTutorial.sendEvent(level, step, description);

    public override void closeMessageCallback(bool nextStep = true)
    {
        base.closeMessageCallback(nextStep);
        if (moves > 0 || _actionQueue.Count > 0) return;

        _tutorialView.hideSkip();
        _levelState!.getUI()!.showUI();
    }

    public override void skipTutorial()
    {
        report(actionIndex, CategoryTutorial.DESC_SKIP);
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
}
