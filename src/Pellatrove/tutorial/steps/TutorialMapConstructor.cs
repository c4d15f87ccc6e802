using com.morvane.pellatrove.analytics;
using injection;
using pellatrove.domain.tutorial;

namespace pellatrove.tutorial.steps;

/// <summary>A lesson on the map. It ends by itself after the last thing to learn.</summary>
public abstract class TutorialMapConstructor(TutorialData tutorialData) : TutorialActionStepBase(tutorialData)
{
    [Injected] protected IInjector _injector;

    protected override IInjector injector => _injector;

    public override void prepare()
    {
        clean();
        base.prepare();
        skipUtils();
        _tutorialView.isTutorial = true;
        report(CategoryTutorial.STEP_START, CategoryTutorial.DESC_START);
    }

    public override void next()
    {
        if (!execute()) clean();
    }

    /// <summary>The player has read it, or has done it in a dialog.</summary>
    public virtual void dialogClosed() => next();

    public override void clean()
    {
        _tutorialView.hideSkip();
        _tutorialView.isTutorial = false;
        base.clean();
    }

    protected override void report(int step, string description) =>
        CategoryTutorial.sendMapEvent(tutorialData.stepData.tutorialType!, step, description);
}
