using injection;
using pellatrove.ui.field.interfaces;

namespace pellatrove.game.commands;

/// <summary>Refreshes the number of moves on its panel.</summary>
public class UpdateMovesCountCommand : ICommand
{
    [Injected] protected IGameFieldUI _gameFieldUi;

    public virtual void execute() => _gameFieldUi.movesPanel.updateMovesCount();
}
