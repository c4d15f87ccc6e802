using System;
using injection;

namespace pellatrove.game.commands;

/// <summary>Draws the flowers.</summary>
[NotBuiltYet]
public class CreateFlowersViewCommand : ICommand
{
    public virtual void execute() => throw new NotImplementedException();
}
