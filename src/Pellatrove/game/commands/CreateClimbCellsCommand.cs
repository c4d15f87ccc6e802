using injection;

namespace pellatrove.game.commands;

/// <summary>Turns cells into exits for climbing stones.</summary>
[NotBuiltYet]
public class CreateClimbCellsCommand : ICommand
{
    public virtual void execute() { }
}
