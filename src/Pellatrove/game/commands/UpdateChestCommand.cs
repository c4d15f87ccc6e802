using injection;

namespace pellatrove.game.commands;

/// <summary>Refreshes the chests.</summary>
[NotBuiltYet]
public class UpdateChestCommand : ICommand
{
    public virtual void execute() { }
}
