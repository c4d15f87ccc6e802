using injection;
using pellatrove.game.core.controllers.conveyor;
using pellatrove.graphics;
using vantex.events;

namespace pellatrove.game.commands;

/// <summary>Shows the belts that have moved, and then lets the stones fall.</summary>
public class ConveyorsMoveCommand : ICommand
{
    [Injected] protected IConveyorsView _view;
    [Injected] protected IEventDispatcher ed;
    [Injected] protected GameEvent @event;

    public virtual void execute() => _view.move((List<Conveyor>)@event.data!, completeTimeLine);

    public virtual void completeTimeLine() => ed.dispatchEvent(new Event(Exploder.STONES_EXPLODED));
}
