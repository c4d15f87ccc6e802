using injection;
using pellatrove.graphics;
using vantex.events;

namespace pellatrove.game.commands;

/// <summary>Lets the start boosters come onto the board.</summary>
public class StartBoostersDropCommand : ICommand
{
    [Injected] protected GameEvent _event;
    [Injected] protected FieldFlow _flow;
    [Injected] protected IEventDispatcher _ed;
    [Injected] protected IStartBoostersView _view;

    protected List<Combination> _combinations = [];

    public virtual void execute()
    {
        _combinations = (List<Combination>)_event.data!;
        _ed.dispatchEvent(new GameEvent(GameEvent.DEACTIVATE_INTERACTION, true));
        _view.drop(_combinations, explode);
    }

    void explode() => _flow.explode(_combinations);
}
