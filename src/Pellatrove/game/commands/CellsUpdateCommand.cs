using System.Collections;
using injection;
using pellatrove.game.data;
using pellatrove.graphics;

namespace pellatrove.game.commands;

/// <summary>Redraws a cell, or those of a list, which may name them by their places.</summary>
public class CellsUpdateCommand : ICommand
{
    [Injected] protected IFieldView _view;
    [Injected] protected GameField _field;
    [Injected] protected GameEvent _event;

    public virtual void execute()
    {
        if (_event.data is GameCell cell) _view.updateCell(cell);
        else
            foreach (var item in (IEnumerable)_event.data!)
                if (find(item) is { } found) _view.updateCell(found);
    }

    GameCell? find(object? item) => item is Position place ? _field.getCell(place.x, place.y) : item as GameCell;
}
