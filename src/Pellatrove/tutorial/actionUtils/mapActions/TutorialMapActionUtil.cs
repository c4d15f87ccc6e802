using injection;
using pellatrove.domain.tutorial;
using pellatrove.tutorial.steps;
using pellatrove.ui.menu;
using quorlin.display;

namespace pellatrove.tutorial.actionUtils.mapActions;

/// <summary>Does so on the map and in its dialogs.</summary>
public abstract class TutorialMapActionUtil : TutorialActionUtil
{
    /// <summary>Of an arrow, compared with those on the board.</summary>
    const float ARROW_SCALE = 0.6f;

    [Injected] protected ITutorialManager _tutorialManager;

    protected TutorialMapDialogConstructor _constructor;

    protected MapMenuQuorlin? menu => _tutorialManager.stateManager.currentState?.ui as MapMenuQuorlin;

    public override void init(TutorialActionItem container, TutorialActionStepBase step)
    {
        base.init(container, step);
        _constructor = (TutorialMapDialogConstructor)step;
    }

    /// <param name="side">Where the arrow stands.</param>
    /// <param name="x">Where it points, from the origin of the thing.</param>
    protected static blockerData.ShowArrowData arrow(DisplayObject thing, string side, float x, float y) =>
        new(new TutorialActionArrowData { direction = side, scale = ARROW_SCALE, pX = (int)x, pY = (int)y }, thing);
}
