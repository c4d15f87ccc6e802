using pellatrove.tutorial.steps;

namespace pellatrove.tutorial.actionUtils;

/// <summary>Does so in a level.</summary>
public abstract class TutorialLevelActionUtil : TutorialActionUtil
{
    protected TutorialLevelConstructor _constructor;

    public override void init(TutorialActionItem container, TutorialActionStepBase step)
    {
        base.init(container, step);
        _constructor = (TutorialLevelConstructor)step;
    }
}
