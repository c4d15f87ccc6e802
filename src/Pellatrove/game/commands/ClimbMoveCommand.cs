using injection;
using pellatrove.graphics;
using vantex.events;

namespace pellatrove.game.commands;

/// <summary>Shows a step of the climbing stones.</summary>
public class ClimbMoveCommand : ICommand
{
    [Injected] protected IClimbView _view;
    [Injected] protected GameEvent _event;
    [Injected] protected IEventDispatcher _ed;

    public virtual void execute() => _view.climb((List<GameStone>)_event.data!, completeAllTweens);

    protected virtual void completeAllTweens() => _ed.dispatchEvent(new GameEvent(GameEvent.CLIMB_MOVE_COMLETE, _event.data));
}
