using injection;
using pellatrove.graphics;

namespace pellatrove.game.commands;

/// <summary>Explodes combinations that no swap has made, as a move of their own.</summary>
public class ExplodeCombinationsCommand : ICommand
{
    [Injected] protected FieldFlow _flow;
    [Injected] protected GameEvent _event;

    public virtual void execute()
    {
        _flow.moveBegin();
        _flow.explode((List<Combination>)_event.data!);
    }
}
