using pellatrove.graphics;
using pellatrove.graphics.events;
using vantex.events;

namespace pellatrove.tutorial.actionUtils;

/// <summary>Waits for the player to use a booster where the lesson says. It goes on when the board rests.</summary>
public class ApplyBoosterUtill : BoosterFieldClickUtill
{
    public override void execute(Action callback)
    {
        base.execute(callback);
        _ed.addEventListener(GameEvent.APPLY_BOOSTER, applyBoosterHandler);
        _ed.addEventListener(InteractiveStoneMouseEvent.CLICK, clickWandHandler, priority: int.MaxValue);
    }

    public override void dispose()
    {
        _ed.removeEventListener(GameEvent.APPLY_BOOSTER, applyBoosterHandler);
        _ed.removeEventListener(InteractiveStoneMouseEvent.CLICK, clickWandHandler);
        base.dispose();
    }

    /// <summary>Hears of each click before the booster does.</summary>
    void clickWandHandler(Event @event)
    {
        if (((InteractiveStoneMouseEvent)@event).cell.stone?.allowedMove == false) @event.stopImmediatePropagation();
    }

    void applyBoosterHandler(Event @event) => _constructor.closeMessageCallback(nextStep: false);
}
