using injection;
using pellatrove.graphics;

namespace pellatrove.game.commands;

/// <summary>Redraws the outline of the board.</summary>
public class MaskUpdateCommand : ICommand
{
    [Injected] protected IFieldView _view;

    public virtual void execute() => _view.updateMask();
}
