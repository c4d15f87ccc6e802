using injection;
using pellatrove.graphics;

namespace pellatrove.game.commands;

/// <summary>Shows developers which stones a boss could have hit.</summary>
public class HighlightSpawnTargetCellCommand : ICommand
{
    [Injected] protected IBossView _view;
    [Injected] protected GameEvent _event;

    public virtual void execute() => _view.mark((List<GameStone>)_event.data!);
}
