using injection;
using pellatrove.game;
using pellatrove.graphics;
using pellatrove.graphics.events;
using vantex.events;

namespace pellatrove.tutorial.actionUtils;

/// <summary>Waits for the player to touch a stone.</summary>
public class ActionClickUtill : TutorialLevelActionUtil
{
    [Injected] protected GameField _field;

    /// <summary>A stone that can't be moved doesn't answer.</summary>
    public override bool isPossible => !_actionsData.tutorialPoints.Exists(static point => point.unlocked)
        || _actionsData.tutorialPoints.Exists(point => point.unlocked && _field.getStone(point.x, point.y)?.isMovable() == true);

    public override void execute(Action callback)
    {
        _ed.addEventListener(SwipeEvent.START, onTouched);
        _ed.addEventListener(InteractiveStoneMouseEvent.RAW_CLICK, stoneClickHandler);
    }

    public override void dispose()
    {
        _ed.removeEventListener(SwipeEvent.START, onTouched);
        _ed.removeEventListener(InteractiveStoneMouseEvent.RAW_CLICK, stoneClickHandler);
    }

    void stoneClickHandler(Event @event)
    {
        if (((InteractiveStoneMouseEvent)@event).cell.stone?.isMovable() == true) onTouched(@event);
    }

    void onTouched(Event @event)
    {
        dispose();
        _constructor.closeMessageCallback();
    }
}
