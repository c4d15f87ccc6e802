using injection;

namespace pellatrove.game.commands;

/// <summary>Paints cells of the board.</summary>
[NotBuiltYet]
public class CreateColorCellsCommand : ICommand
{
    public virtual void execute() { }
}
