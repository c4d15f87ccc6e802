using injection;
using pellatrove.game.core.controllers.swapblock;
using pellatrove.graphics;
using vantex.events;

namespace pellatrove.game.commands;

/// <summary>Shows the fences that have moved, and then lets the stones fall.</summary>
public class SwapblockMoveCommand : ICommand
{
    [Injected] protected ISwapblocksView _view;
    [Injected] protected IEventDispatcher ed;
    [Injected] protected GameEvent @event;

    public virtual void execute() => _view.move((List<Swapblock>)@event.data!, completeTimeLine);

    public virtual void completeTimeLine() => ed.dispatchEvent(new Event(Exploder.STONES_EXPLODED));
}
