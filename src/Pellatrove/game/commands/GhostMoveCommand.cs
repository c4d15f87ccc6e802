using injection;
using pellatrove.game.controllers;
using pellatrove.graphics;
using vantex.events;

namespace pellatrove.game.commands;

/// <summary>Lets ghosts vanish and others appear; then stones fall into the gaps.</summary>
public class GhostMoveCommand : ICommand
{
    [Injected] protected GhostController _ghosts;
    [Injected] protected IGhostsView _view;
    [Injected] protected IEventDispatcher _ed;

    public virtual void execute() => _view.vanish(_ghosts.leaving, relocate);

    protected virtual void relocate()
    {
        var arrived = _ghosts.relocate();
        if (arrived.Count > 0)
        {
            _ed.dispatchEvent(new GameEvent(GameEvent.UPDATE_STONES, arrived));
            _view.appear(arrived);
        }
        _ed.dispatchEvent(new Event(Exploder.STONES_EXPLODED));
    }
}
