using injection;
using pellatrove.graphics;
using vantex.events;

namespace pellatrove.game.commands;

/// <summary>Shows how stones soak up the ink under them.</summary>
public class InkElementCreateCommand : ICommand
{
    [Injected] protected IInkView _view;
    [Injected] protected GameEvent _event;
    [Injected] protected IEventDispatcher _ed;

    public virtual void execute() => _view.soakUp((List<GameCell>)_event.data!, createComplete);

    protected virtual void createComplete() => _ed.dispatchEvent(new GameEvent(GameEvent.EXPLOSIONS_COMPLETE));
}
