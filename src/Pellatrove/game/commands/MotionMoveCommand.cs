using injection;
using pellatrove.graphics;
using vantex.events;

namespace pellatrove.game.commands;

/// <summary>Shows the way of the travelling stones.</summary>
public class MotionMoveCommand : ICommand
{
    [Injected] protected IMotionView _view;
    [Injected] protected GameEvent _event;
    [Injected] protected IEventDispatcher _ed;

    public virtual void execute() => _view.travel((List<GameStone>)_event.data!, complete);

    protected virtual void complete() => _ed.dispatchEvent(new GameEvent(GameEvent.MOTION_MOVE_COMLETE, _event.data));
}
