using System;
using injection;

namespace pellatrove.game.commands;

/// <summary>Lets the player move some stones only.</summary>
[NotBuiltYet]
public class AvailableMoveStonesCommand : ICommand
{
    public virtual void execute() => throw new NotImplementedException();
}
