using injection;
using pellatrove.domain;
using pellatrove.graphics;
using vantex.events;

namespace pellatrove.game.commands;

/// <summary>Shows how inkwells spill their ink.</summary>
public class InkwellSpawnInkCommand : ICommand
{
    [Injected] protected IInkView _view;
    [Injected] protected GameEvent _event;
    [Injected] protected IEventDispatcher _ed;

    public virtual void execute() => _view.spill((InkwellSpawnData)_event.data!, completeEffect);

    protected virtual void completeEffect() => _ed.dispatchEvent(new GameEvent(GameEvent.EXPLOSIONS_COMPLETE));
}
