using injection;
using pellatrove.game.data;
using pellatrove.graphics;

namespace pellatrove.game.commands;

/// <summary>Lets a point fly from the board to whoever has earned it.</summary>
public class FlyFromFieldYoComboPointCommand : ICommand
{
    [Injected] protected IBossView _view;
    [Injected] protected GameEvent @event;

    public virtual void execute() => _view.flyPoint((FlyFromFieldYoComboPointCommandData)@event.data!);
}
