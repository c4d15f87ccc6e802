using injection;
using pellatrove.graphics;
using vantex.events;
using BoardPlatform = pellatrove.game.core.controllers.platform.Platform;

namespace pellatrove.game.commands;

/// <summary>Shows the platforms that have moved, and then lets the stones fall.</summary>
public class PlatformsMoveCommand : ICommand
{
    [Injected] protected IPlatformsView _view;
    [Injected] protected IEventDispatcher ed;
    [Injected] protected GameEvent @event;

    public virtual void execute() => _view.move((List<BoardPlatform>)@event.data!, complete);

    public virtual void complete() => ed.dispatchEvent(new Event(Exploder.STONES_EXPLODED));
}
