using System.Collections;
using injection;
using pellatrove.graphics;
using vantex.geom;

namespace pellatrove.game.commands;

/// <summary>Redraws a stone, the stone at a place, or the stones of a list.</summary>
public class StonesUpdateCommand : ICommand
{
    [Injected] protected FieldFlow _flow;
    [Injected] protected GameField _field;
    [Injected] protected GameEvent _event;

    public virtual void execute()
    {
        switch (_event.data)
        {
            case GameStone stone:
                _flow.updateStone(stone);
                break;
            case Point place when _field.getStone((int)place.x, (int)place.y) is { } stone:
                _flow.updateStone(stone);
                break;
            case IEnumerable list:
                foreach (var item in list)
                    if (item is GameStone stone) _flow.updateStone(stone);
                break;
        }
    }
}
